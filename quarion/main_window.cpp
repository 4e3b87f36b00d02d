#include "quarion/main_window.h"

#include "qlmsmlib/commands.h"
#include "qlmsmlib/devices.h"
#include "quarion/main_client.h"
#include "quarion/resources.h"
#include "quarion/sounds.h"
#include "quarion/splash.h"
#include "winlib/controls/dialog.h"
#include "winlib/host/host.h"
#include "winlib/modules/profile.h"
#include "winlib/system/help_viewer.h"
#include "winlib/window/desktop.h"

#include <algorithm>

namespace
{

constexpr const char* profileSection = "quarion.exe";
constexpr int separator = 0;

// In this file alone: the simulation manager has a TAboutDialog too.
struct TAboutDialog : TDialog {
    explicit TAboutDialog(TWindow* parent) : TDialog(parent, DLG_ABOUT) {}
};

struct TAuthorsDialog : TDialog {
    explicit TAuthorsDialog(TWindow* parent) : TDialog(parent, DLG_AUTHORS) {}
};

// All of a small screen; on a large one the explanations stand beside it.
TRect DefaultPlace()
{
    constexpr int menuBar = 26;
    constexpr int gap = 8;
    constexpr int lessonWidth = 1300; // of a simulation with its panels and an exercise
    constexpr TSize most(1700, 1100);
    TRect room = RoomForMainWindows();
    room.top += menuBar;
    if (room.Width() - THelpViewer::width - gap >= lessonWidth)
        room.right -= THelpViewer::width + gap;
    return {std::max(room.left, room.right - most.cx), room.top, room.right,
            std::min(room.bottom, room.top + most.cy)};
}

// It may lie across several of them.
bool FitsScreens(const TRect& place)
{
    const std::vector<TRect> screens = Host().Screens();
    TRect all;
    for (const TRect& screen : screens)
        all |= screen;
    return all.Contains(place) &&
           std::ranges::any_of(screens, [&](const TRect& screen) { return screen.Touches(place); });
}

} // namespace

TMyMainWindow::TMyMainWindow(const string& title) : TMyMainWindow(title, new TMyWWM) {}

TMyMainWindow::TMyMainWindow(const string& title, TMyWWM* client)
    : TOleMDIFrame(title.c_str(), MENU_MAIN, *client, true, &TModule::Program())
{
    RestorePlace();
    SetIcon(GetModule(), ICON_MAIN);
    SetIconSm(GetModule(), ICON_MAIN);
    auto* const hints = new THintDevice(this);
    Insert(*hints, TLocation::Bottom);
    client->SetHintDevice(hints);
    InsertToolBar();
    SetHintMode(THintMode::Over);
    TBorvaneSplashScreen::isMainWindowBuilt = true;
}

void TMyMainWindow::RestorePlace()
{
    const TRect usual = DefaultPlace();
    const TProfile profile(profileSection);
    // No screen is that large, and sums stay in range.
    const auto read = [&](const char* key, int otherwise) {
        return std::clamp(profile.GetInt(key, otherwise), -1'000'000, 1'000'000);
    };
    const TRect saved(TPoint(read("x", usual.left), read("y", usual.top)),
                      TSize(read("w", usual.Width()), read("h", usual.Height())));
    const TRect place = FitsScreens(saved) ? saved : usual;
    Attr.X = place.left;
    Attr.Y = place.top;
    Attr.W = place.Width();
    Attr.H = place.Height();
}

bool TMyMainWindow::WasMaximized()
{
    return TProfile(profileSection).GetInt("maximized") != 0;
}

void TMyMainWindow::CleanupWindow()
{
    TProfile profile(profileSection);
    profile.WriteInt("x", Attr.X);
    profile.WriteInt("y", Attr.Y);
    profile.WriteInt("w", Attr.W);
    profile.WriteInt("h", Attr.H);
    profile.WriteInt("maximized", IsZoomed());
    TOleMDIFrame::CleanupWindow();
}

void TMyMainWindow::InsertToolBar()
{
    auto* const bar = new TControlBar(this, GetModule());
    for (const int command :
         {CM_EXIT, separator, CM_MAKELIST, separator, CM_PAUSE, CM_DOSTEP, CM_CONTINUE, separator, CM_RUNALL,
          CM_RUNACTIVE, separator, CM_KILLSOUND, separator, CM_ABOUT, separator})
        if (command == separator)
            bar->Insert(std::make_unique<TSeparatorGadget>());
        else
            bar->Insert(std::make_unique<TButtonGadget>(command, command, false));
    Insert(*bar, TLocation::Top);
}

bool TMyMainWindow::Find(TEventInfo& e)
{
    using W = TMyMainWindow;
    static constexpr TResponse<W> table[] = {OnCommand<W, &W::CmAbout>(CM_ABOUT),
                                             OnCommand<W, &W::CmAuthors>(CM_AUTHORS),
                                             OnCommand<W, &W::CmKillSound>(CM_KILLSOUND)};
    return Lookup(e, this, table) || TOleMDIFrame::Find(e);
}

void TMyMainWindow::CmAbout()
{
    TAboutDialog(this).Execute();
}

void TMyMainWindow::CmAuthors()
{
    TAuthorsDialog(this).Execute();
}

void TMyMainWindow::CmKillSound()
{
    KillSound();
}
