#pragma once

#include "winlib/draw/objects.h"
#include "winlib/window/window.h"

// Shows the square frames of a vertical strip one after the other, from the last to the first.
class TScrollingBmpControl : public TWindow
{
public:
    TScrollingBmpControl(TWindow* parent, const TBitmap& strip);
    void SetupWindow() override;
    void CleanupWindow() override;
    bool Find(TEventInfo& e) override;

private:
    void EvPaint();
    void EvTimer(uint id);
    TBitmap strip_;
    int frameSize_;
    int frameCount_;
    int frame_ = 0;
};
