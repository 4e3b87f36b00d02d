#include "plugins/geometric_optics/doubleoptic/doubleoptic_area.h"

#include "gliv/controls/band.h"
#include "plugin_frame/own_resources.h"
#include "plugins/geometric_optics/doubleoptic/resources.h"
#include "plugins/shared/text/print_value.h"
#include "winlib/values/numbers.h"

#include <cmath>
#include <numbers>

namespace
{

constexpr int lensHalfHeight = 80;
constexpr double aperture = 60; // no ray passes a lens farther from the axis
constexpr double curvaturePerDioptre = 7e-5;

// From the source to x, with a label above it
void DrawDistance(TDC& dc, double x, int y, int textId, double labelX)
{
    const TPoint begin(0, y), end(TruncInt(x), y);
    DrawArrow(dc, begin, end, 9);
    DrawPointer(dc, end, begin, 9);
    PrintText(dc, {TruncInt(labelX), y - 10}, textId, TA_CENTER | TA_MIDDLE);
}

TRect TravelOf(const TFloatingBand* band)
{
    return {RoundInt(band->Min()), 0, RoundInt(band->Max()) + 1, 1};
}

} // namespace

DoubleopticArea::DoubleopticArea(TObjWindow* parent, TFloatingBand* position1, TFloatingBand* position2)
    : TSchemeArea(parent, ID_AREA, evValuesChanged), position1_(position1), position2_(position2)
{
    refPoint = {20, Height() / 2 - 18};
    falling_ = {AddLightRay(this, ID_RAY1), AddLightRay(this, ID_RAY2)};
    between_ = {AddLightRay(this, ID_RAY3), AddLightRay(this, ID_RAY4)};
    leaving_ = {AddLightRay(this, ID_RAY5, 500, 0.3), AddLightRay(this, ID_RAY6, 500, 0.3)};
    toFirstImage_ = {AddGuideRay(this, ID_RAY7), AddGuideRay(this, ID_RAY8)};
    toFinalImage_ = {AddGuideRay(this, ID_RAY9), AddGuideRay(this, ID_RAY10)};
    first_.lens = AddThinLens(this, ID_LENS1, lensHalfHeight);
    second_.lens = AddThinLens(this, ID_LENS2, lensHalfHeight);
    new TInRectDND(first_.lens, ID_DRAG1, TravelOf(position1));
    new TInRectDND(second_.lens, ID_DRAG2, TravelOf(position2));
    for (TDrawnLens* lens : {&first_, &second_}) {
        lens->backFocus = AddFocusMark(this);
        lens->frontFocus = AddFocusMark(this);
    }
    new TAsteriskDecoration(this, {}, TColor::LtRed);
    firstImage_ = new TAsteriskDecoration(this, {}, TColor::LtGreen);
    finalImage_ = new TAsteriskDecoration(this, {}, TColor::LtMagenta);
    UpdateScheme();
}

TSchemeGrid DoubleopticArea::Grid() const
{
    TSchemeGrid grid(GetRect(), 0);
    grid.rowsAbove = 3;
    grid.rowsBelow = 5;
    return grid;
}

void DoubleopticArea::Show(TDC& dc) const
{
    TSchemeArea::Show(dc);
    const TPenSaver saver(dc);
    dc.SelectObject(TPen(TColor::White));
    DrawDistance(dc, lenses_.X1(), Height() / 2 - 8, TEXT_X1, lenses_.X1() / 2);
    DrawDistance(dc, lenses_.X2(), Height() / 2 + 4, TEXT_X2, (lenses_.X1() + lenses_.X2()) / 2);
}

void DoubleopticArea::TDrawnLens::Place(double x, double power) const
{
    const double focalLength = TruncInt(power) != 0 ? 1000 / power : TLensPair::farPlace;
    lens->refPoint = OnAxis(TruncInt(x));
    SetLensCurvature(lens, power * curvaturePerDioptre);
    backFocus->refPoint = OnAxis(RoundInt(x + focalLength));
    frontFocus->refPoint = OnAxis(RoundInt(x - focalLength));
}

void DoubleopticArea::UpdateScheme()
{
    const double image1 = lenses_.FirstImage(), image2 = lenses_.FinalImage();
    first_.Place(lenses_.X1(), lenses_.power1);
    second_.Place(lenses_.X2(), lenses_.power2);
    firstImage_->refPoint = OnAxis(RoundInt(image1));
    finalImage_->refPoint = OnAxis(RoundInt(image2));
    BuildRays(image1, image2);
}

void DoubleopticArea::BuildRays(double image1, double image2)
{
    const double x1 = lenses_.X1(), x2 = lenses_.X2();

    // Where the upper ray meets the lenses; y points down
    double y1 = -aperture;
    double y2 = image1 < TLensPair::farPlace ? y1 * (image1 - x2) / (image1 - x1) : y1;
    if (std::abs(y2) > aperture) {
        y1 *= aperture / std::abs(y2);
        y2 = std::copysign(aperture, y2);
    }
    falling_.Stretch(nullptr, x1, y1);
    between_.Stretch(&falling_, x2, y2);

    const bool isFirstVirtual = image1 < x1;
    const bool isFirstIntercepted = x2 < image1 && image1 < TLensPair::farPlace;
    toFirstImage_.Enable(isFirstVirtual || isFirstIntercepted);
    if (isFirstVirtual)
        toFirstImage_.Send(falling_, std::atan2(y1, image1 - x1));
    else
        toFirstImage_.Send(between_, std::atan2(y2, image1 - x2));

    const bool isFinalVirtual = image2 < x2;
    const double toFinal = image2 < TLensPair::farPlace ? std::atan2(y2, image2 - x2) : 0;
    toFinalImage_.Enable(isFinalVirtual);
    toFinalImage_.Send(between_, toFinal);
    if (image1 == x2) // through the centre of the second lens
        leaving_.Send(between_, between_.upper->GetAngle());
    else
        leaving_.Send(between_, isFinalVirtual ? toFinal + std::numbers::pi : toFinal);
}

void DoubleopticArea::TRayPair::Stretch(const TRayPair* after, double x, double y) const
{
    StretchRay(upper, after ? EndOfRay(after->upper) : TPoint(), {TruncInt(x), RoundInt(y)});
    StretchRay(lower, after ? EndOfRay(after->lower) : TPoint(), {TruncInt(x), RoundInt(-y)});
}

void DoubleopticArea::TRayPair::Send(const TRayPair& after, double angle) const
{
    SendRay(upper, EndOfRay(after.upper), angle);
    SendRay(lower, EndOfRay(after.lower), -angle);
}

void DoubleopticArea::TRayPair::Enable(bool on) const
{
    upper->EnableWork(on);
    lower->EnableWork(on);
}

void DoubleopticArea::FollowLenses()
{
    position1_->SetPosition(lenses_.X1(), evNothing);
    position2_->SetPosition(lenses_.X2(), evNothing);
    Renew();
}

void DoubleopticArea::RfDragLens1(const TEvInfoBase* info)
{
    lenses_.MoveFirst(EvValue<TPoint>(info).x);
    FollowLenses();
}

void DoubleopticArea::RfDragLens2(const TEvInfoBase* info)
{
    lenses_.MoveSecond(EvValue<TPoint>(info).x);
    FollowLenses();
}

void DoubleopticArea::RfSetPosition1(const TEvInfoBase* info)
{
    lenses_.MoveFirst(EvValue<double>(info));
    FollowLenses();
}

void DoubleopticArea::RfSetPosition2(const TEvInfoBase* info)
{
    lenses_.MoveSecond(EvValue<double>(info));
    FollowLenses();
}

void DoubleopticArea::RfSetPower1(const TEvInfoBase* info)
{
    lenses_.power1 = EvValue<double>(info);
    Renew();
}

void DoubleopticArea::RfSetPower2(const TEvInfoBase* info)
{
    lenses_.power2 = EvValue<double>(info);
    Renew();
}
