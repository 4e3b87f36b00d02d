#include "quarion/splash.h"

#include "qlmislib/bitmaps.h"
#include "quarion/resources.h"

#include <algorithm>

namespace
{

constexpr uint timerId = 0;
constexpr uint shownAtLeast = 2000; // milliseconds

constexpr TRect regions[] = {{85, 190, 195, 247}, {265, 190, 375, 247}, {445, 190, 556, 247}};

} // namespace

bool TBorvaneSplashScreen::isMainWindowBuilt = false;
bool TDravikSplashScreen::isDismissed = false;

TPictureScreen::TPictureScreen(int dialogId, int bitmapId)
    : TDialog(nullptr, dialogId, &TModule::Program()), picture_(TModule::Program(), bitmapId)
{
    Attr.W = picture_.Width();
    Attr.H = picture_.Height();
}

bool TPictureScreen::Find(TEventInfo& e)
{
    using W = TPictureScreen;
    static constexpr TResponse<W> table[] = {On<W, &W::EvPaint>(WM_PAINT)};
    return Lookup(e, this, table) || TDialog::Find(e);
}

void TPictureScreen::EvPaint()
{
    TPaintDC dc(*this);
    DrawBitmap(dc, picture_, TPoint());
}

TBorvaneSplashScreen::TBorvaneSplashScreen(int dialogId) : TPictureScreen(dialogId, BITMAP_SPLASH)
{
    Create();
    UpdateWindow();
}

void TBorvaneSplashScreen::SetupWindow()
{
    TPictureScreen::SetupWindow();
    SetTimer(timerId, shownAtLeast);
}

void TBorvaneSplashScreen::CleanupWindow()
{
    KillTimer(timerId);
    TPictureScreen::CleanupWindow();
}

bool TBorvaneSplashScreen::Find(TEventInfo& e)
{
    using W = TBorvaneSplashScreen;
    static constexpr TResponse<W> table[] = {On<W, &W::EvTimer>(WM_TIMER)};
    return Lookup(e, this, table) || TPictureScreen::Find(e);
}

void TBorvaneSplashScreen::EvTimer(uint)
{
    DefaultProcessing();
    if (isMainWindowBuilt)
        Destroy(IDCANCEL);
}

TDravikSplashScreen::TDravikSplashScreen(bool withRegions)
    : TPictureScreen(DLG_SPLASH, withRegions ? BITMAP_SPLASH : BITMAP_PLAINSPLASH), withRegions_(withRegions)
{
    Create();
    UpdateWindow();
}

bool TDravikSplashScreen::Find(TEventInfo& e)
{
    using W = TDravikSplashScreen;
    static constexpr TResponse<W> table[] = {On<W, &W::EvLButtonUp>(WM_LBUTTONUP),
                                             On<W, &W::EvDestroy>(WM_DESTROY)};
    return Lookup(e, this, table) || TPictureScreen::Find(e);
}

void TDravikSplashScreen::EvLButtonUp(uint, TPoint& p)
{
    if (!withRegions_ || std::ranges::any_of(regions, [&](const TRect& r) { return r.Contains(p); }))
        Destroy(IDCANCEL);
}

void TDravikSplashScreen::EvDestroy()
{
    isDismissed = true;
    DefaultProcessing();
}
