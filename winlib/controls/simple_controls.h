#pragma once

#include "winlib/controls/control.h"
#include "winlib/controls/scroll_track.h"

// Text, or an icon whose size it takes.
class TStatic : public TControl
{
public:
    TStatic(TWindow* parent, int id, const char* text, int x, int y, int w, int h, uint textLimit = 0,
            TModule* module = nullptr);
    TStatic(TWindow* dialog, int id, uint textLimit = 0, TModule* module = nullptr);
    ~TStatic() override;
    const char* GetClassName() override { return "STATIC"; }

    void ShowIcon(const TIcon& icon);

protected:
    void PaintControl(TDC& dc) override;

private:
    std::unique_ptr<TIcon> icon_;
};

// Sends WM_HSCROLL or WM_VSCROLL to its parent, whose default handling hands it back: then the thumb moves.
class TScrollBar : public TControl
{
public:
    TScrollBar(TWindow* parent, int id, int x, int y, int w, int h, bool horizontal,
               TModule* module = nullptr);
    TScrollBar(TWindow* dialog, int id, TModule* module = nullptr);
    ~TScrollBar() override;
    const char* GetClassName() override { return "SCROLLBAR"; }
    LRESULT DefWindowProc(const TMsg& msg) override;

    void SetRange(int low, int high);
    void GetScrollRange(int& low, int& high) const;
    int GetScrollPosition() const { return position_; }
    void SetScrollPosition(int position); // clamped into the range
    int LineMagnitude = 1;
    int PageMagnitude = 10;

protected:
    void PaintControl(TDC& dc) override;

private:
    bool IsHorizontal() const { return !(Attr.Style & SBS_VERT); }
    TScrollTrack Track() const;
    void TellParent(uint code, int position);
    void FollowScroll(uint code, int position);
    int low_ = 0;
    int high_ = 100;
    int position_ = 0;
    TScrollHand hand_{*this, [this](uint code, int position) { TellParent(code, position); }};
};
