#include "quarion/splash.h"

#include "qlmislib/bitmaps.h"
#include "quarion/resources.h"
#include "winlib/window/desktop.h"

namespace
{

constexpr uint timerId = 0;
constexpr uint shownAtLeast = 2000; // milliseconds

} // namespace

bool TBorvaneSplashScreen::isMainWindowBuilt = false;

TBorvaneSplashScreen::TBorvaneSplashScreen(int dialogId)
    : TDialog(nullptr, dialogId, &TModule::Program()), picture_(TModule::Program(), BITMAP_SPLASH)
{
    Attr.W = picture_.Width();
    Attr.H = picture_.Height();
    Attr.X = (GetSystemMetrics(TUIMetric::CxScreen) - Attr.W) / 2;
    Attr.Y = (GetSystemMetrics(TUIMetric::CyScreen) - Attr.H) / 2;
    Attr.ExStyle |= WS_EX_TOPMOST;
    Create();
    UpdateWindow();
}

void TBorvaneSplashScreen::SetupWindow()
{
    TDialog::SetupWindow();
    SetTimer(timerId, shownAtLeast);
}

void TBorvaneSplashScreen::CleanupWindow()
{
    KillTimer(timerId);
    TDialog::CleanupWindow();
}

bool TBorvaneSplashScreen::Find(TEventInfo& e)
{
    using W = TBorvaneSplashScreen;
    static constexpr TResponse<W> table[] = {On<W, &W::EvTimer>(WM_TIMER), On<W, &W::EvPaint>(WM_PAINT)};
    return Lookup(e, this, table) || TDialog::Find(e);
}

void TBorvaneSplashScreen::EvTimer(uint)
{
    DefaultProcessing();
    if (isMainWindowBuilt)
        Destroy(IDCANCEL);
}

void TBorvaneSplashScreen::EvPaint()
{
    TPaintDC dc(*this);
    DrawBitmap(dc, picture_, TPoint());
}
