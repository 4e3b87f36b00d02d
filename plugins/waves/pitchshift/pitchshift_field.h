#pragma once

#include "gliv/core/bitmaps.h"
#include "gliv/core/object_window.h"
#include "plugins/waves/pitchshift/passing.h"
#include "plugins/waves/pitchshift/wavefronts.h"

class TThinArrowDec;

inline constexpr TMode modeReady = 1;
inline constexpr TMode modeRunning = 2;

// What the field tells, each with a double in hertz
inline constexpr TEvent evFrequencyShift = 4;
inline constexpr TEvent evHeardFrequency = 8;

// Moves listener and source with the clock, and draws them with their speeds and the wavefronts.
class TPitchshiftObjectField : public TBufWindow
{
public:
    explicit TPitchshiftObjectField(TObjWindow* parent);
    void Show(TDC& dc) const override;
    void DoStep(TDC& dc) override;

    double HeardFrequency() const { return passing_.HeardFrequency(); }
    double FrequencyShift() const { return HeardFrequency() - choice_.sourceFrequency; }

    void RfSetListenerSpeed(const TEvInfoBase* info) { Choose(choice_.listenerSpeed, info); }
    void RfSetSourceSpeed(const TEvInfoBase* info) { Choose(choice_.sourceSpeed, info); }
    void RfSetSourceFrequency(const TEvInfoBase* info) { Choose(choice_.sourceFrequency, info); }
    void RfStart(const TEvInfoBase*);
    void RfInit(const TEvInfoBase*);

private:
    using TFrames = std::vector<std::unique_ptr<TTranBmp>>;
    static TFrames LoadFrames(int firstId, int count);

    TPassing FirstPassing() const;
    TDOPCircleList FirstCircles() const;
    void Choose(double& quantity, const TEvInfoBase* info);
    void Reset();
    void Move();
    void ReportFrequencies();

    int Ground() const { return 3 * Height() / 4; }
    TPoint SourceCorner() const;
    TPoint ListenerCorner() const;
    int SourceMiddle() const { return passing_.SourceX() + sourceFrames_[0]->Width() / 2; }
    void PlaceArrows();
    void DrawWavefronts(TDC& dc) const;

    const TFrames walkRight_;
    const TFrames walkLeft_;
    const TFrames sourceFrames_;
    TPassing::TChoice choice_;
    TPassing passing_;
    TDOPCircleList circles_;
    int tick_ = 0; // within a step
    size_t frame_ = 0;
    TThinArrowDec* listenerArrow_;
    TThinArrowDec* sourceArrow_;
};
