#include "qlmislib/environment.h"
#include "quarion/main_window.h"
#include "quarion/node_description.h"
#include "quarion/resources.h"
#include "quarion/sounds.h"
#include "quarion/splash.h"
#include "winlib/host/host.h"
#include "winlib/loop/application.h"

#include <algorithm>
#include <optional>

class TMyApp : public TApplication
{
public:
    TMyApp() : TApplication("TovinLumiantShell") {}

protected:
    void InitMainWindow() override
    {
        if (TMyMainWindow::WasMaximized())
            CmdShow = SW_SHOWMAXIMIZED;
        SetMainWindow(new TMyMainWindow(TModule::Program().LoadText(TEXT_TITLE)));
    }
};

// Desktops without a component registry have nothing to register the program with. What is left: a command
// line that asks for that alone opens no window.
static bool AsksToRegister(int argc, char* argv[])
{
    return std::any_of(argv + 1, argv + argc, [](const char* argument) {
        const bool isSwitch = *argument == '-' || *argument == '/';
        return isSwitch &&
               (EqualNoCase(argument + 1, "RegServer") || EqualNoCase(argument + 1, "UnregServer"));
    });
}

int OwlMain(int argc, char* argv[])
{
    const bool registersOnly = AsksToRegister(argc, argv);
    std::optional<TBorvaneSplashScreen> splash;
    if (!registersOnly)
        splash.emplace(DLG_SPLASH);
    const TEnvironment environment(argv[0]);
    TNodeDescription::LoadDefIcons();
    const int result = registersOnly ? 0 : TMyApp().Run();
    KillSound();
    return result;
}
