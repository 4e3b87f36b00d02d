#pragma once

#include "gliv/controls/sliders.h"
#include "gliv/core/counters.h"
#include "gliv/core/object_window.h"
#include "gliv_ext/gliv_opt/spectrum.h"
#include "qlmislib/properties.h"

// A slider whose track is the spectrum. Its position is a wavelength in nanometres.
class TWLEqualizer : public TEqBase
{
public:
    TWLEqualizer(TWindow* parent, TExternalCtlsContainer* container, const TRect& rect, int nm);
    void MouseButtonDown(const TPoint& p) override;
    void MouseButtonUp(const TPoint& p) override;
    void DrawBackground(TDC& dc) const override;
    TPoint PointFromCoord(int coord) const override { return {coord, Attr.H}; }
    int CoordFromPoint(const TPoint& p) const override { return p.x; }
};

// Value box, spectrum and slider, kept in step.
class TWLBandImpl : public TFloatCtlsContainer
{
public:
    TWLBandImpl(TWindow* parent, const TRect& rect, int boxWidth, int nm);
    void SetupWindow() override;
    void KeyPressed(uint key) override; // only the slider with the buttons takes keys
    void KeyReleased(uint key) override;
    string GetValueString(double value) const override;

    int GetPos() const { return twoButtons_->GetPos(); } // nanometres
    double GetValue() const { return equalizer_->GetPos(); }
    void SetPos(int nm);
    void DrawValue(double value) { valueBox_->SetValue(value); }

    class TWLEqualizerItem : public TWLEqualizer
    {
    public:
        TWLEqualizerItem(TWLBandImpl* owner, const TRect& rect, int nm);
        void EventMove() override;
        void EventStop() override { owner_->EventStop(); }

    private:
        TWLBandImpl* owner_;
    };
    class TWLEq2BtnItem : public TEq2Btn
    {
    public:
        TWLEq2BtnItem(TWLBandImpl* owner, const TRect& rect, int nm, const TIntRange& range);
        void EventMove() override;
        void EventStop() override { owner_->EventStop(); }

    private:
        TWLBandImpl* owner_;
    };

private:
    TWLEqualizerItem* equalizer_;
    TWLEq2BtnItem* twoButtons_;
    TInputBox* valueBox_;
};

// The band by which students choose visible light: an object that raises evChoice while the wavelength moves
// and evSet at the end of each gesture, both with an int, and an integer property. 32 pixels high.
class TWavelengthBand : public TWLBandImpl, public TObjWindow, public TIntegerPropertyBase
{
public:
    TWavelengthBand(TObjWindow* parent, int id, const TRect& rect, int boxWidth, int nm,
                    TModule* module = nullptr);
    ~TWavelengthBand() override;

    void SetupWindow() override;
    void Paint(TDC& dc, bool erase, TRect& rect) override { TWLBandImpl::Paint(dc, erase, rect); }
    bool Find(TEventInfo& e) override { return TWLBandImpl::Find(e) || TObjWindow::Find(e); }
    string GetValueString(double value) const override;
    void EventMove() override { Report(evChoice); }
    void EventStop() override { Report(evSet); }
    void Show(TDC&) const override {}
    void DoStep(TDC& dc) override;
    void ChangeState() override { SetState(AreDataShown()); }

    bool CanSet() const override { return CanBeWorked(); }
    void Set(short nm) override;
    short Get() const override { return static_cast<short>(GetPos()); }
    short Min() const override { return TSpectrum::minWL; }
    short Max() const override { return TSpectrum::maxWL; }
    bool IsCorrect(short nm) const override { return nm >= Min() && nm <= Max(); }

    void SetPosition(int nm, TEvent event);      // clamps; raises the event even if nothing moves
    void RfSetPosition(const TEvInfoBase* info); // an int

private:
    void Report(TEvent event);
    THoldingPtr<THintRgn> hintRgn_;
    string format_;
    bool eventsOn_ = true;
};
