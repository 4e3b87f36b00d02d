#pragma once

#include "gliv/core/object_window.h"
#include "gliv/core/region.h"

struct TAirGap;

// The plate seen from the side, with lens and rays on it.
class TNRScheme : public TBufWindow
{
public:
    TNRScheme(TObjWindow* parent, const TAirGap& gap);
    void Show(TDC& dc) const override;

    // In pixels from the point of contact
    int LensRadius() const;
    int LensFaceAt(int x) const; // its row, 0 or above

    TColor LightColor() const;

private:
    const TAirGap& gap_;
    const double pixelsPerCentimetre_;
};

// The reference point of lens and rays is the point of contact.
class TNRLense : public TRgn
{
public:
    TNRLense(TNRScheme* scheme, const TPoint& contact, int halfWidth);
    void Show(TDC& dc) const override;
    bool Contains(const TPoint& p) const override;
    TRect GetRoughRect() const override { return {-halfWidth_, Top(), halfWidth_, 0}; }

private:
    int Top() const { return scheme_.LensFaceAt(halfWidth_); }

    const TNRScheme& scheme_;
    const int halfWidth_;
};

// The incident beam; its last ray is reflected by the lens and by the plate.
class TNRRays : public TRgnDecoration
{
public:
    TNRRays(TNRScheme* scheme, const TPoint& contact, int halfWidth, int height);
    void Show(TDC& dc) const override;

private:
    const TNRScheme& scheme_;
    const int halfWidth_;
    const int height_;
};
