#pragma once

#include "gliv/core/mouse_regions.h"
#include "plugins/wave_optics/lightfilter/polaroid_pair.h"

class TPolarisPNC;

// A polaroid seen obliquely, with the light around it. The mouse turns it: then it raises evChoice with its
// angle, a double. After every turn it raises evSet.
class TPolarisRgn : public TRgn, public TMouseOperatingRgn::TPointConvertor
{
public:
    enum TRole { polariser, analyser };

    TPolarisRgn(TObjWindow* window, TRole role, TPolaroidPair& pair);
    void Show(TDC& dc) const override;
    bool Contains(const TPoint& p) const override { return RimFraction(p) < 1; }
    TRect GetRoughRect() const override { return rect_; }
    TPoint GetNearestPoint(const TPoint& p) const override; // keeps the handle on the disc, off its centre

    bool IsNearCentre(const TPoint& p) const { return RimFraction(p) < 0.1; }
    void RfSetDegrees(const TEvInfoBase* info); // double

private:
    void RfSetAngleFromPoint(const TEvInfoBase* info);

    // In the direction of the angle, at the fraction of the way from the centre to the rim.
    TPoint GetAxisPoint(double angle, double fraction) const;
    double RimFraction(const TPoint& p) const;
    TPoint OnBeam(int shift) const; // so many pixels to the right of the centre

    void DrawLightBehind(TDC& dc) const;
    void DrawDisc(TDC& dc) const;
    void DrawDifference(TDC& dc) const;
    void DrawLightBefore(TDC& dc) const;
    void DrawField(TDC& dc, double angle, double amplitude, int shift) const;

    const TRole role_;
    const TPolaroidPair& pair_;
    double& angle_; // its own in the pair
    const TRect rect_;
    const TPoint centre_; // also the half axes of the disc
    TPolarisPNC* handle_;
};

// The invisible handle by which a polaroid is turned: all of its disc but the centre.
class TPolarisPNC : public TPointAndClick
{
public:
    TPolarisPNC(TPolarisRgn* polaroid, int id, const TPoint& position);
    bool Contains(const TPoint& p) const override;

private:
    const TPolarisRgn& polaroid_;
};
