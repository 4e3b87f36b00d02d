#pragma once

#include "gliv/core/counters.h"
#include "gliv/core/object_window.h"
#include "gliv_ext/gliv_td/thermo_tube.h"
#include "qlmislib/properties.h"

// Tube, buttons and the value box at their foot, kept in step.
class TThermometerImpl : public TFloatCtlsContainer
{
public:
    TThermometerImpl(TWindow* parent, const TRect& rect, double value, TVRuler* ruler);
    void SetupWindow() override;
    void KeyPressed(uint key) override; // only the tube takes keys
    void KeyReleased(uint key) override;
    string GetValueString(double value) const override;

    int GetPos() const { return tubeItem_->GetPos(); }
    double GetValue() const { return scale_->ValueFromPos(GetPos()); }
    void SetPos(int position);
    void DrawValue(double value) { valueBox_->SetValue(value); }

    class TThermo2BtnItem : public TThermo2Btn
    {
    public:
        TThermo2BtnItem(TThermometerImpl* owner, const TRect& rect, double value, TVRuler* ruler);
        void EventMove() override;
        void EventStop() override { owner_->EventStop(); }

    private:
        TThermometerImpl* owner_;
    };

private:
    const TVRuler* scale_;
    TThermo2BtnItem* tubeItem_;
    TInputBox* valueBox_;
};

// A thermometer that students set: an object that raises evChoice while its column moves and evSet at the end
// of each gesture, both with a double, and a floating property.
class TThermometer : public TThermometerImpl, public TObjWindow, public TFloatingPropertyBase
{
public:
    TThermometer(TObjWindow* parent, int id, const TRect& rect, int formatId, double value, double min,
                 double max, double step, int pixelsPerStep, TModule* module = nullptr);
    // Takes the ruler over.
    TThermometer(TObjWindow* parent, int id, const TRect& rect, int formatId, double value, TVRuler* ruler,
                 TModule* module = nullptr);
    ~TThermometer() override;

    void SetupWindow() override;
    void Paint(TDC& dc, bool erase, TRect& rect) override { TCtlBase::Paint(dc, erase, rect); }
    bool Find(TEventInfo& e) override { return TThermometerImpl::Find(e) || TObjWindow::Find(e); }
    string GetValueString(double value) const override { return FormatValue(format_, value); }
    void EventMove() override { Report(evChoice); }
    void EventStop() override;
    void Show(TDC&) const override {}
    void DoStep(TDC& dc) override;
    void ChangeState() override { SetState(AreDataShown()); }

    bool CanSet() const override { return CanBeWorked(); }
    void Set(double value) override;
    double Get() const override { return value_; }
    double Min() const override { return ruler_->ValueFromPos(ruler_->range.first); }
    double Max() const override { return ruler_->ValueFromPos(ruler_->range.second); }

    void SetFactorOrder(int order); // before the window is there: box and labels show value · 10^order
    // The column goes to the nearest step, the box shows the value itself. It is not clamped, and the
    // simulation's host is not told.
    void SetPosition(double value, TEvent event);
    void RfSetPosition(const TEvInfoBase* info);

private:
    void Report(TEvent event);

    THoldingPtr<TVRuler> ruler_;
    THoldingPtr<THintRgn> hintRgn_;
    double value_;
    string format_;
    bool eventsOn_ = true;
};
