#pragma once

#include "plugins/shared/wave_optics/developing_picture.h"
#include "plugins/shared/wave_optics/light_levels.h"

struct TAirGap;

// The colour of the light for an intensity between 0 and 1. The brightness follows the amplitude.
class TNRColorCache
{
public:
    explicit TNRColorCache(TColor light);
    TColor operator()(double intensity) const;

private:
    TLightLevels levels_;
};

// The rings, seen from above, around the reference point.
class TNRDisplay : public TDevelopingPicture
{
public:
    TNRDisplay(TObjWindow* parent, const TAirGap& gap);
    void Show(TDC& dc) const override; // only the middle column

    void RfClear(const TEvInfoBase*);
    void RfRestart(const TEvInfoBase*);

private:
    void DrawColumn(TDC& dc, int column) const override;
    void DrawFirstRadius(TDC& dc) const;

    const TAirGap& gap_;
    const double pixelsPerMillimetre_;
};
