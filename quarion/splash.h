#pragma once

#include "winlib/controls/dialog.h"

// A picture in the middle of the screen, above all other windows.
class TPictureScreen : public TDialog
{
public:
    bool Find(TEventInfo& e) override;

protected:
    TPictureScreen(int dialogId, int bitmapId);

private:
    void EvPaint();
    TBitmap picture_;
};

// What is shown while the program starts: at least two seconds, and until the main window is built.
class TBorvaneSplashScreen : public TPictureScreen
{
public:
    explicit TBorvaneSplashScreen(int dialogId); // shows it at once
    void SetupWindow() override;
    void CleanupWindow() override;
    bool Find(TEventInfo& e) override;

    static bool isMainWindowBuilt;

private:
    void EvTimer(uint id);
};

// One that stays until the user clicks it: anywhere, or in one of three places of the picture.
class TDravikSplashScreen : public TPictureScreen
{
public:
    explicit TDravikSplashScreen(bool withRegions); // shows it at once
    bool Find(TEventInfo& e) override;

    static bool isDismissed;

private:
    void EvLButtonUp(uint keys, TPoint& p);
    void EvDestroy();
    bool withRegions_;
};
