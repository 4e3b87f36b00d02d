#pragma once

#include "gliv/controls/painted_controls.h"
#include "gliv/core/bitmaps.h"

// A button drawn from three bitmaps that repeats while held: EventMove at the press, after 250 ms and then
// every 50 ms; EventStop at the release.
class TBmpButton : public TMouseCtl
{
public:
    TBmpButton(TWindow* parent, TExternalCtlsContainer* container, const TPoint& position, int normalId,
               int pressedId, int disabledId, TModule* module);
    void GainFocus() override {}
    void KillFocus() override {}
    void EventTick(long milliseconds) override;
    void ShowEnabled(TDC& dc) override;
    void ShowDisabled(TDC& dc) override;
    void MouseButtonDown(const TPoint& p) override;
    void MouseButtonUp(const TPoint& p) override;
    void MouseMove(const TPoint& p) override;
    void ChangePointer(TDC& dc, int id);
    void DrawBmp(TDC& dc);

private:
    TBmp image_;
    int normalId_, pressedId_, disabledId_;
    TModule* module_;
    bool pressed_ = false;
    bool pressStarted_ = false;
    long lastRepeat_ = 0;
    int repeatInterval_ = 0;
};

// A slider whose thumb is a sprite over a painted background.
class TEqBase : public TLineCtl
{
public:
    TEqBase(TWindow* parent, TExternalCtlsContainer* container, const TRect& rect, int enabledThumb,
            int disabledThumb, int focusedThumb, int thumbMask, int position, const TIntRange& range,
            TModule* module);
    ~TEqBase() override;

    void SetupWindow() override;
    void PaintBackground(TDC& dc) override;
    void ShowEnabled(TDC& dc) override { ChangeThumb(dc, enabledThumb_); }
    void ShowDisabled(TDC& dc) override { ChangeThumb(dc, disabledThumb_); }
    void ShowFocused(TDC& dc) override { ChangeThumb(dc, focusedThumb_); }
    void ShowHidden(TDC& dc) override;
    void MouseButtonDown(const TPoint& p) override { FollowMouse(p); }
    void MouseMove(const TPoint& p) override { FollowMouse(p); }
    TIntRange GetPosRange() const override { return posRange_; }
    void Draw(TDC& dc, int coord) override;
    int CoordFromPos(int position) const override;
    int PosFromCoord(int coord) const override;

    virtual TPoint PointFromCoord(int coord) const = 0;
    virtual int CoordFromPoint(const TPoint& p) const = 0;
    virtual void DrawBackground(TDC& dc) const = 0;

protected:
    void ChangeThumb(TDC& dc, int id);
    void FollowMouse(const TPoint& p) { DragTo(coordRange_.Clamp(CoordFromPoint(p))); }

    int enabledThumb_, disabledThumb_, focusedThumb_;
    TModule* module_;
    TExSpriteOnBitmap thumb_;
    THoldingPtr<TBitmap> background_;
    TIntRange posRange_;
    TIntRange coordRange_;
};

// The horizontal slider.
class TEqualizer : public TEqBase
{
public:
    // An empty range makes one position a pixel.
    TEqualizer(TWindow* parent, TExternalCtlsContainer* container, const TRect& rect, int position,
               const TIntRange& range);
    TPoint PointFromCoord(int coord) const override { return {coord, 0}; }
    int CoordFromPoint(const TPoint& p) const override { return p.x; }
    void DrawBackground(TDC& dc) const override;
    void SetRange(const TIntRange& range);
};

// A line control with a button at each end.
class TComplexEq : public TInternalCtlsContainer
{
public:
    using TInternalCtlsContainer::TInternalCtlsContainer;
    void SetupWindow() override;
    int SetPos(int position) { return line_->SetPos(position); }
    int GetPos() const { return line_->GetPos(); }
    TIntRange GetPosRange() const { return line_->GetPosRange(); }

    class TStepButton : public TBmpButton // uses the bitmaps n, n + 1, n + 2
    {
    public:
        TStepButton(TComplexEq* owner, const TPoint& position, int firstBmp, bool up, TModule* module);
        void EventMove() override;
        void EventStop() override;

    private:
        TComplexEq* owner_;
        bool up_;
    };
    struct TDecButton : TStepButton {
        TDecButton(TComplexEq* owner, const TPoint& position, int firstBmp, TModule* module)
            : TStepButton(owner, position, firstBmp, false, module)
        {
        }
    };
    struct TIncButton : TStepButton {
        TIncButton(TComplexEq* owner, const TPoint& position, int firstBmp, TModule* module)
            : TStepButton(owner, position, firstBmp, true, module)
        {
        }
    };

protected:
    TDecButton* decButton_ = nullptr; // made by the derived class, like the line
    TIncButton* incButton_ = nullptr;
    TLineCtl* line_ = nullptr;
};

// The slider with its two step buttons. Every change is its own EventMove, the end of each gesture its own
// EventStop.
class TEq2Btn : public TComplexEq
{
public:
    TEq2Btn(TWindow* parent, TExternalCtlsContainer* container, const TRect& rect, int position,
            const TIntRange& range);
    void SetRange(const TIntRange& range);

    class TEqItem : public TEqualizer
    {
    public:
        TEqItem(TEq2Btn* owner, const TRect& rect, int position, const TIntRange& range);
        void EventMove() override;
        void EventStop() override;

    private:
        TEq2Btn* owner_;
    };

private:
    TEqItem* item_;
};

// A sunken box that shows a value as markup text.
class TInputBox : public TMouseCtl
{
public:
    TInputBox(TFloatCtlsContainer* container, const TRect& rect, double value);
    void PaintBackground(TDC& dc) override;
    void ShowDisabled(TDC& dc) override;
    void ShowHidden(TDC& dc) override;
    void SetupWindow() override;
    virtual string GetValueString(double value) const;
    void SetValue(double value);
    double GetValue() const { return value_; }
    void DrawValue(TDC& dc, double value) const;

protected:
    void UpdateBuffer();
    TBmp buffer_;
    TColor frameColor_;
    double value_;
    TFloatCtlsContainer* floatContainer_;
};
