#pragma once

#include "winlib/controls/dialog.h"

// The picture that is shown while the program starts: at least two seconds, and until the main window is
// built.
class TBorvaneSplashScreen : public TDialog
{
public:
    explicit TBorvaneSplashScreen(int dialogId); // shows it at once
    void SetupWindow() override;
    void CleanupWindow() override;
    bool Find(TEventInfo& e) override;

    static bool isMainWindowBuilt;

private:
    void EvTimer(uint id);
    void EvPaint();
    TBitmap picture_;
};
