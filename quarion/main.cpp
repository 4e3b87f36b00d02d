#include "quarion/main_window.h"
#include "quarion/resources.h"
#include "winlib/host/host.h"
#include "winlib/loop/application.h"

class TMyApp : public TApplication
{
public:
    TMyApp() : TApplication("quarion") {}

protected:
    void InitMainWindow() override
    {
        SetMainWindow(new TMyMainWindow(TModule::Program().LoadText(TEXT_TITLE)));
    }
};

int OwlMain(int, char*[])
{
    return TMyApp().Run();
}
