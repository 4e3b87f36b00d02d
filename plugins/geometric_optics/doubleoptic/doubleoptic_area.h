#pragma once

#include "plugins/geometric_optics/doubleoptic/lens_pair.h"
#include "plugins/shared/rays/scheme_area.h"
#include "plugins/shared/rays/scheme_pieces.h"

class TFloatingBand;

inline constexpr TEvent evValuesChanged = 16;

// The source, two lenses that can be dragged, both images and the edges of the beam. A pixel is a millimetre.
class DoubleopticArea : public TSchemeArea
{
public:
    // The bands of the lenses' positions tell how far these go, and follow them.
    DoubleopticArea(TObjWindow* parent, TFloatingBand* position1, TFloatingBand* position2);
    void Show(TDC& dc) const override;
    const TLensPair& Lenses() const { return lenses_; }

    void RfDragLens1(const TEvInfoBase* info); // TPoint
    void RfDragLens2(const TEvInfoBase* info);
    void RfSetPosition1(const TEvInfoBase* info); // double
    void RfSetPosition2(const TEvInfoBase* info);
    void RfSetPower1(const TEvInfoBase* info); // double
    void RfSetPower2(const TEvInfoBase* info);

private:
    // A ray and its mirror image in the axis
    struct TRayPair {
        void Stretch(const TRayPair* after, double x, double y) const; // after null: from the source
        void Send(const TRayPair& after, double angle) const;
        void Enable(bool on) const;
        TOptRay *upper, *lower;
    };
    struct TDrawnLens {
        void Place(double x, double power) const;
        TOptLens* lens;
        TCrossDecoration *backFocus, *frontFocus;
    };

    TSchemeGrid Grid() const override;
    void UpdateScheme() override;
    void BuildRays(double image1, double image2);
    void FollowLenses();

    TLensPair lenses_;
    TFloatingBand *position1_, *position2_;
    TRayPair falling_, between_, leaving_;
    TRayPair toFirstImage_, toFinalImage_; // where the light does not reach them
    TDrawnLens first_, second_;
    TAsteriskDecoration *firstImage_, *finalImage_;
};
