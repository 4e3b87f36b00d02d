#pragma once

#include "gliv/core/object_window.h"
#include "plugins/shared/drawing/color_ring.h"

#include <array>

class TOrbit;
class TPlanetpathBody;
class TRgn;

inline constexpr TEvent evTime = 0x200; // with the seconds since the start, a double

// Space with the Earth at its origin. Moves the satellites with the clock; the sectors of the second law
// exist only as pixels.
class TPlanetpathArea : public TBufWindow
{
public:
    explicit TPlanetpathArea(TObjWindow* parent);
    void Show(TDC& dc) const override;
    void DoStep(TDC& dc) override;
    void ChangeAppearance() override {} // whoever asks for a mode has drawn already

    TPlanetpathBody& Body(int index) const { return *bodies_[index]; } // the second works under the third law
    void SetOrbit(TPlanetpathBody& body, const TOrbit& orbit);

    void RfStart(const TEvInfoBase*);
    void RfStop(const TEvInfoBase*);
    void RfChooseLaw(const TEvInfoBase* info); // int, from 0

private:
    std::vector<TPlanetpathBody*> ShownBodies() const;
    bool IsRunning() const;
    bool CanRun() const;
    double Time() const;
    void Stop();
    void StepBodies(TDC& dc);
    void StepSweep(TDC& dc);

    std::array<TPoint, 80> stars_;
    std::array<TPlanetpathBody*, 2> bodies_;
    const TRgn* relief_;
    TColorRing sweepColors_{TColor::LtGray, TColor::LtRed};
    int law_ = 0;
    int steps_ = 0;      // since the start
    int sweptSteps_ = 0; // in this revolution
};
