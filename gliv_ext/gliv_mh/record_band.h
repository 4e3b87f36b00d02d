#pragma once

#include "gliv/core/object_window.h"
#include "gliv_ext/gliv_mh/record_band_impl.h"
#include "gliv_ext/gliv_mh/resources.h"
#include "qlmislib/properties.h"

class TRecordBand;

// Presses a button of the band, whatever value it is set to.
class TRecBandBoolPropertyBase : public TBoolPropertyBase
{
public:
    explicit TRecBandBoolPropertyBase(TRecordBand* band);
    bool CanSet() const override;
    void Set(bool value) override;
    bool Get() const override { return false; }
    virtual void DoAction() = 0;

protected:
    TRecBandBoolPropertyBase(TRecordBand* band, int nameId);
    TRecordBandImpl* band_;
};

// The commands differ in nothing but their name and their button.
template <int nameId, void (TRecordBandImpl::*action)()>
struct TRecBandCommand : TRecBandBoolPropertyBase {
    explicit TRecBandCommand(TRecordBand* band) : TRecBandBoolPropertyBase(band, nameId) {}
    void DoAction() override { (band_->*action)(); }
};
using TRBBCPlay = TRecBandCommand<NAME_PLAY, &TRecordBandImpl::OnPlayButton>;
using TRBBCStop = TRecBandCommand<NAME_STOP, &TRecordBandImpl::OnStopButton>;
using TRBBCReverse = TRecBandCommand<NAME_REVERSE, &TRecordBandImpl::OnRevsButton>;
using TRBBCNext = TRecBandCommand<NAME_NEXT, &TRecordBandImpl::OnNextButton>;
using TRBBCPrevious = TRecBandCommand<NAME_PREVIOUS, &TRecordBandImpl::OnPrevButton>;
using TRBBCEnd = TRecBandCommand<NAME_END, &TRecordBandImpl::OnEnd>;

// The strip at the bottom of a host, as an object of it and as the setting "time_band_pos". That setting has
// 16 bits: it tells later frames as 32767.
class TRecordBand : public TRecordBandImpl, public TObjWindow, public TIntegerPropertyBase
{
public:
    TRecordBand(THostWindow* host, int endFrame);
    void PreDoStep(); // once in every step, before the objects'

    void SetupWindow() override;
    void Paint(TDC& dc, bool erase, TRect& rect) override { TRecordBandImpl::Paint(dc, erase, rect); }
    bool Find(TEventInfo& e) override;
    void Show(TDC&) const override {}
    void ChangeState() override { SetState(AreDataShown()); }

    bool CanSet() const override { return CanBeWorked(); }
    void Set(short frame) override; // a jump, as if the slider were moved
    short Get() const override;
    short Min() const override { return 0; }
    short Max() const override;
    bool IsCorrect(short frame) const override { return frame >= 0 && frame <= GetLastFrame(); }

private:
    TRBBCPlay play_{this};
    TRBBCStop stop_{this};
    TRBBCReverse reverse_{this};
    TRBBCNext next_{this};
    TRBBCPrevious previous_{this};
    TRBBCEnd end_{this};
};
