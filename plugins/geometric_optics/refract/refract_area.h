#pragma once

#include "gliv/core/object_window.h"
#include "gliv/core/property_objects.h"
#include "plugins/geometric_optics/refract/refraction.h"

inline constexpr TEvent evIncidenceChanged = 8; // by the mouse; a double, in degrees
inline constexpr TEvent evAnglesChanged = 16;

// A half disc of glass on a dial, with the falling, the reflected and the refracted ray.
class TRefractArea : public TBufWindow
{
public:
    TRefractArea(TObjWindow* parent, const TRefraction& start);
    void Show(TDC& dc) const override;
    const TRefraction& Refraction() const { return refraction_; }

    void RfSetSourcePoint(const TEvInfoBase* info); // TPoint
    void RfSetIndex(const TEvInfoBase* info);       // double
    void RfSetIncidence(const TEvInfoBase* info);   // double

private:
    void Renew();
    void DrawDial(TDC& dc) const;
    void DrawLimit(TDC& dc) const;
    void DrawSample(TDC& dc) const;
    void DrawFallingRay(TDC& dc) const;
    void DrawReflectedRay(TDC& dc) const;
    void DrawRefractedRay(TDC& dc, int angle) const;

    TRefraction refraction_;
    int circleRadius_, sampleRadius_;
    TAutoObjBase fallingRay_, reflectedRay_, refractedRay_;
};
