#pragma once

#include "gliv/controls/sliders.h"
#include "gliv/core/counters.h"
#include "gliv/core/object_window.h"
#include "gliv/core/ruler.h"
#include "qlmislib/properties.h"

// A strip that shows a window onto a long ruler, dragged like a tape under a pointer in its middle.
class TScrollRuler : public TLineCtl
{
public:
    TScrollRuler(TWindow* parent, TExternalCtlsContainer* container, const TRect& rect, double value,
                 THRuler* ruler);
    void SetupWindow() override;
    void PaintBackground(TDC& dc) override { Draw(dc, coord_); }
    void ShowEnabled(TDC& dc) override { ChangePointer(dc, 27200); }
    void ShowFocused(TDC& dc) override { ChangePointer(dc, 27201); }
    void ShowDisabled(TDC& dc) override { ChangePointer(dc, 27202); }
    void ShowHidden(TDC& dc) override { Draw(dc, coord_); }
    void MouseButtonDown(const TPoint& p) override;
    void MouseButtonUp(const TPoint& p) override;
    void MouseMove(const TPoint& p) override;
    TIntRange GetPosRange() const override { return ruler_->range; }
    void Draw(TDC& dc, int coord) override;
    int CoordFromPos(int position) const override { return ruler_->CoordFromPos(position); }
    int PosFromCoord(int coord) const override { return ruler_->PosFromCoord(coord); }

    double GetValue() const { return ruler_->ValueFromPos(position_); }
    void SetBmpFromRuler();
    void SetRange(double low, double high); // never wider than at construction

private:
    void ChangePointer(TDC& dc, int id);
    void DrawPointer(TDC& dc) const { pointer_.Draw(dc, {Attr.W / 2, 0}); }
    TTranBmp pointer_;
    THRuler* ruler_;
    TScrollBmp rulerPicture_;
    int dragAnchor_ = 0;
    double firstValue_, lastValue_;
};

// Value box, tape and slider, kept in step.
class TFloatingBandImpl : public TFloatCtlsContainer
{
public:
    TFloatingBandImpl(TWindow* parent, const TRect& rect, int boxWidth, double value, THRuler* ruler);
    void SetupWindow() override;
    void KeyPressed(uint key) override; // only the slider takes keys
    void KeyReleased(uint key) override;
    string GetValueString(double value) const override;
    void SetRange(double low, double high);

    class TScrollRulerItem : public TScrollRuler
    {
    public:
        TScrollRulerItem(TFloatingBandImpl* owner, const TRect& rect, double value, THRuler* ruler);
        void EventMove() override;
        void EventStop() override;

    private:
        TFloatingBandImpl* owner_;
    };
    class TEq2BtnItem : public TEq2Btn
    {
    public:
        TEq2BtnItem(TFloatingBandImpl* owner, const TRect& rect, int position, const TIntRange& range);
        void EventMove() override;
        void EventStop() override;

    private:
        TFloatingBandImpl* owner_;
    };

protected:
    TScrollRulerItem* scrollRuler_;
    TEq2BtnItem* slider_;
    TInputBox* valueBox_;
};

// The band by which students set nearly every quantity: an object that raises evChoice while the value moves
// and evSet at the end of each gesture, and a floating property. 32 pixels high.
class TFloatingBand : public TFloatingBandImpl, public TObjWindow, public TFloatingPropertyBase
{
public:
    TFloatingBand(TObjWindow* parent, int id, const TRect& rect, int formatId, int boxWidth, double value,
                  double min, double max, double step, int pixelsPerStep, TModule* module = nullptr);
    // Takes the ruler over.
    TFloatingBand(TObjWindow* parent, int id, const TRect& rect, int formatId, int boxWidth, double value,
                  THRuler* ruler, TModule* module = nullptr);
    ~TFloatingBand() override;

    void SetupWindow() override;
    void Paint(TDC& dc, bool erase, TRect& rect) override { TFloatingBandImpl::Paint(dc, erase, rect); }
    bool Find(TEventInfo& e) override;
    string GetValueString(double value) const override;
    void EventMove() override;
    void EventStop() override;
    void Show(TDC&) const override {}
    void DoStep(TDC& dc) override;
    void ChangeState() override;

    bool CanSet() const override { return CanBeWorked(); }
    void Set(double value) override;
    double Get() const override { return value_; }
    double Min() const override;
    double Max() const override;

    void SetFactorOrder(int order);
    // May be called from inside the band's own event. The value is not clamped; the simulation's host is not
    // told.
    void SetPosition(double value, TEvent event);
    void RfSetPosition(const TEvInfoBase* info);
    void SetRange(double low, double high, TEvent event);
    using TSetRangeStruct = ::TSetRangeStruct;
    void RfSetRange(const TEvInfoBase* info); // a TSetRangeStruct
    const THRuler& GetRuler() const { return *ruler_; }

private:
    void Report(bool final);
    template <class F>
    void MoveQuietly(F move); // raises no events meanwhile
    void MoveTo(double value);
    THoldingPtr<THRuler> ruler_;
    THoldingPtr<THintRgn> hintRgn_;
    double value_;
    string format_;
    bool notify_ = true;
};
