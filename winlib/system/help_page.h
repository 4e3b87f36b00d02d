#pragma once

#include "winlib/system/help_layout.h"
#include "winlib/window/window.h"

#include <functional>

// One topic, scrolled and with links to press.
class THelpPage : public TWindow
{
public:
    explicit THelpPage(TWindow* parent);

    void ShowTopic(const THelpTopic& topic);
    void ScrollTo(int top); // clamped
    int GetTop() const { return top_; }
    int GetLowestTop() const;

    std::function<void(int topic)> Follow;
    std::function<void()> Scrolled; // or laid out anew
    std::function<void(uint key)> OtherKey;

    void Paint(TDC& dc, bool erase, TRect& rect) override;
    bool Find(TEventInfo& e) override;

private:
    void EvSize(uint kind, TSize& size);
    void EvLButtonDown(uint keys, TPoint& p);
    void EvMouseWheel(uint steps, TPoint& p);
    void EvKeyDown(uint key, uint repeat, uint flags);
    void LayOut();

    const THelpTopic* topic_ = nullptr;
    THelpLayout layout_;
    int top_ = 0;
};
