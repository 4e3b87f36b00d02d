#pragma once

#include "plugins/geometric_optics/magnifier/microscope.h"
#include "plugins/shared/rays/scheme_area.h"
#include "plugins/shared/rays/scheme_pieces.h"

inline constexpr TEvent evValuesChanged = 0x10;

// A small object, both lenses, both images and three rays from the object's tip. A pixel is a millimetre.
class TMCRArea : public TSchemeArea
{
public:
    TMCRArea(TObjWindow* parent, const TMicroscope& start);
    const TMicroscope& Microscope() const { return microscope_; }

    void RfSetObjective(const TEvInfoBase* info); // double
    void RfSetEyepiece(const TEvInfoBase* info);

private:
    static constexpr int beamRays = 3;

    TSchemeGrid Grid() const override;
    void UpdateScheme() override;
    void BuildRays();

    TMicroscope microscope_;
    TOptRay *falling_[beamRays], *inTube_[beamRays], *leaving_[beamRays], *continued_[beamRays];
    TOptLens *objective_, *eyepiece_;
    TCrossDecoration *objectiveFoci_[2], *eyepieceFoci_[2];
    TOptObject *objectiveImage_, *eyepieceImage_;
};
