#pragma once

#include "plugins/geometric_optics/eye/sight.h"
#include "plugins/shared/rays/scheme_area.h"
#include "plugins/shared/rays/scheme_pieces.h"

inline constexpr TMode modeGlasses = 2;
inline constexpr TMode modeNoGlasses = 4;

inline constexpr TEvent evSourceMoved = 0x10; // by the mouse; a double, in centimetres
inline constexpr TEvent evFocusChanged = 0x20;
inline constexpr TEvent evSourceMovable = 0x40; // bool

// The source, the glasses at x = 0, the eye, and the edges of the beam that enters it.
class TEyeArea : public TSchemeArea
{
public:
    static constexpr int minDistance = 10, maxDistance = 150; // centimetres

    explicit TEyeArea(TObjWindow* parent);
    const TSight& Sight() const { return sight_; }

    void RfSetSourcePoint(const TEvInfoBase* info);  // TPoint
    void RfSetSourcePos(const TEvInfoBase* info);    // double
    void RfSetInfinity(const TEvInfoBase* info);     // bool
    void RfSetGlasses(const TEvInfoBase* info);      // bool
    void RfSetGlassesPower(const TEvInfoBase* info); // double
    void RfSetEyeType(const TEvInfoBase* info);      // int
    void RfSetAccomodType(const TEvInfoBase* info);  // int

private:
    void UpdateScheme() override;
    void BuildRays();
    int HeightAtGlasses() const;

    TSight sight_;
    TOptRay *falling_[2], *behindGlasses_[2], *inEye_[2];
    TOptLens *glassesLens_, *eyeLens_;
    TAsteriskDecoration *sourceMark_, *imageMark_;
    TRectPNC* sourceDrag_;
};
