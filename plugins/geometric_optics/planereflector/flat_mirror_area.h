#pragma once

#include "plugins/geometric_optics/planereflector/flat_mirror.h"
#include "plugins/shared/rays/scheme_area.h"
#include "plugins/shared/rays/scheme_pieces.h"

// The mirror, the source at the tip of an arrow, three rays and the image. A pixel is a millimetre.
class TFlmArea : public TSchemeArea
{
public:
    static constexpr TEvent evXChanged = 16; // by a click; a double
    static constexpr TEvent evYChanged = 32;
    static constexpr TEvent evImageChanged = 64;
    static constexpr int arrowLength = 50; // the source is never lower

    explicit TFlmArea(TObjWindow* parent);
    const TFlatMirror& Mirror() const { return mirror_; }

    void RfSetObjectPoint(const TEvInfoBase* info); // TPoint
    void RfSetObjectX(const TEvInfoBase* info);     // double
    void RfSetObjectY(const TEvInfoBase* info);

private:
    static constexpr int rayCount = 3;

    TSchemeGrid Grid() const override;
    void UpdateScheme() override;

    TFlatMirror mirror_;
    TOptRay *falling_[rayCount], *reflected_[rayCount], *continued_[rayCount];
    TThickArrow *object_, *image_;
};
