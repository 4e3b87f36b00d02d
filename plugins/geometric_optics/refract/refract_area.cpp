#include "plugins/geometric_optics/refract/refract_area.h"

#include "gliv/core/drawing.h"
#include "gliv/core/meta_text.h"
#include "gliv/core/ruler.h"
#include "plugin_frame/own_resources.h"
#include "plugins/geometric_optics/refract/resources.h"
#include "plugins/shared/drawing/circles.h"
#include "winlib/values/angles.h"
#include "winlib/values/numbers.h"

#include <cmath>

namespace
{

// From which half of the normal an angle counts, and to which side: the signs of x and y below 90°.
struct TQuadrant {
    int x, y;
    TPoint At(int radius, int angle) const
    {
        return {x * RoundInt(radius * std::sin(angle * degree)),
                y * RoundInt(radius * std::cos(angle * degree))};
    }
};
constexpr TQuadrant upperLeft{-1, -1}, upperRight{1, -1}, lowerLeft{-1, 1}, lowerRight{1, 1};

// The radii of the arcs differ, so that angles that overlap can be told apart.
constexpr int limitArc = 52, fallingArc = 44, reflectedArc = 42, refractedArc = 60;
constexpr int labelGap = 8;
constexpr int roomForLetter = 12; // degrees

void DrawRay(TDC& dc, const TPoint& from, const TPoint& to)
{
    dc.SelectObject(TPen(TColor::LtYellow));
    DrawLine(dc, from, to);
    DrawPointer(dc, from, {(from.x + to.x) / 2, (from.y + to.y) / 2}, 9);
}

// Counter-clockwise
void DrawAngle(TDC& dc, int radius, const TPoint& from, const TPoint& to)
{
    dc.SelectObject(TPen(TColor::LtGray));
    if (from != to)
        dc.Arc(SquareAroundPixel({}, radius), from, to);
}

// In the middle of the angle, or beside a narrow one.
void LabelAngle(TDC& dc, int textId, const TQuadrant& quadrant, int arcRadius, int angle)
{
    const int direction = angle >= roomForLetter ? angle / 2 : angle + roomForLetter * 2 / 3;
    TMetaTextEngine label(TextOf(textId));
    label.SetMetaTextUniformColor(TColor::LtGray); // the ground is black in every look
    label.Draw(dc, quadrant.At(arcRadius + labelGap, direction), TA_CENTER | TA_MIDDLE);
}

} // namespace

TRefractArea::TRefractArea(TObjWindow* parent, const TRefraction& start)
    : TBufWindow(parent, ID_AREA, RectOf(ID_AREA), {}), refraction_(start), circleRadius_(IntOf(DIAL_RADIUS)),
      sampleRadius_(IntOf(SAMPLE_RADIUS)), fallingRay_(this, ID_FALLING_RAY, nullptr),
      reflectedRay_(this, ID_REFLECTED_RAY, nullptr), refractedRay_(this, ID_REFRACTED_RAY, nullptr)
{
    refPoint = {Width() / 2, Height() / 2};
    SetBkColor(TColor::Black);
}

void TRefractArea::RfSetSourcePoint(const TEvInfoBase* info)
{
    const TPoint source = EvValue<TPoint>(info);
    refraction_.incidence = RoundInt(std::atan2(-source.x, -source.y) / degree); // the centre itself gives 0
    RaiseEvent(evIncidenceChanged, TEvInfo<double>(refraction_.incidence));
    Renew();
}

void TRefractArea::RfSetIndex(const TEvInfoBase* info)
{
    refraction_.index = EvValue<double>(info);
    Renew();
}

void TRefractArea::RfSetIncidence(const TEvInfoBase* info)
{
    refraction_.incidence = RoundInt(EvValue<double>(info));
    Renew();
}

void TRefractArea::Renew()
{
    ShowAll();
    RaiseEvent(evAnglesChanged);
}

void TRefractArea::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    DrawRelief(dc, GetRect(), rsField, false);
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    DrawDial(dc);
    if (refraction_.HasBoundary())
        DrawLimit(dc);
    DrawSample(dc);
    if (fallingRay_.AreDataShown())
        DrawFallingRay(dc);
    if (reflectedRay_.AreDataShown() && refraction_.HasBoundary())
        DrawReflectedRay(dc);
    if (const auto angle = refraction_.RefractionAngle(); angle && refractedRay_.AreDataShown())
        DrawRefractedRay(dc, *angle);
}

// With the normal. Its zero is at the top.
void TRefractArea::DrawDial(TDC& dc) const
{
    dc.SelectObject(TPen(TColor::White));
    dc.SelectObject(TBrush(TColor::Black));
    dc.Ellipse(SquareAround({}, circleRadius_));

    // The dashes point inwards: that before "270" would read as a minus.
    for (const uint flags : {rfNoDashes, rfNoLabels | rfOtherSide}) {
        TRRuler dial(0.0, 350.0, 10.0, TFraction{10, 1}, flags);
        dial.radius = circleRadius_;
        dial.SetColors(TColor::White, TColor::White);
        dial.SetBlock(&TScale::block3);
        dial.zeroPos = dial.PosFromValue(-90);
        dial.Draw(dc, {});
    }

    dc.SelectObject(TPen(TColor::LtGray));
    DrawLine(dc, {0, -circleRadius_}, {0, circleRadius_});
}

void TRefractArea::DrawLimit(TDC& dc) const
{
    const int angle = refraction_.LimitAngle();
    const TPoint end = lowerLeft.At(circleRadius_, angle);
    DrawAngle(dc, limitArc, end, {0, circleRadius_});
    DrawLine(dc, {}, end);
    LabelAngle(dc, TEXT_LIMIT, lowerLeft, limitArc, angle);
}

// The denser, the bluer.
void TRefractArea::DrawSample(TDC& dc) const
{
    const int paleness = std::clamp(TruncInt((2 - refraction_.index) * 255), 0, 255);
    const int r = sampleRadius_;
    dc.SelectObject(TBrush(TColor(paleness, paleness, 255)));
    dc.SelectObject(TPen(TColor::LtBlue));
    dc.Pie({-r, 1 - r, r, r}, {-r, 0}, {r, 0});
}

void TRefractArea::DrawFallingRay(TDC& dc) const
{
    const int angle = refraction_.incidence;
    const TPoint source = upperLeft.At(circleRadius_, angle);
    DrawAsterisk(dc, source, TColor::LtYellow);
    DrawRay(dc, source, {});
    DrawAngle(dc, fallingArc, {0, -circleRadius_}, source);
    if (angle >= roomForLetter)
        LabelAngle(dc, TEXT_INCIDENCE, upperLeft, fallingArc, angle);
}

void TRefractArea::DrawReflectedRay(TDC& dc) const
{
    const int angle = refraction_.incidence;
    const TPoint end = upperRight.At(circleRadius_, angle);
    DrawRay(dc, {}, end);
    DrawAngle(dc, reflectedArc, end, {0, -circleRadius_});
    if (angle >= roomForLetter / 2)
        LabelAngle(dc, TEXT_REFLECTION, upperRight, reflectedArc, angle);
}

void TRefractArea::DrawRefractedRay(TDC& dc, int angle) const
{
    const TPoint end = lowerRight.At(circleRadius_, angle);
    DrawRay(dc, {}, end);
    DrawAngle(dc, refractedArc, {0, circleRadius_}, end);
    LabelAngle(dc, TEXT_REFRACTION, lowerRight, refractedArc, angle);
}
