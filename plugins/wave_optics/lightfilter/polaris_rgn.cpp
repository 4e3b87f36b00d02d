#include "plugins/wave_optics/lightfilter/polaris_rgn.h"

#include "gliv/core/drawing.h"
#include "gliv/core/object_window.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/text/print_value.h"
#include "plugins/wave_optics/lightfilter/beam.h"
#include "plugins/wave_optics/lightfilter/resources.h"
#include "winlib/values/angles.h"
#include "winlib/values/numbers.h"
#include "winlib/values/vector.h"

namespace
{

// The oblique view: a polaroid's horizontal axis is drawn along this unit vector; y points up.
const TVector horizontal = TVector{2, -1}.Direction();

constexpr double halfTurn = 180 * degree;
constexpr int headSize = 9;
constexpr TColor rimColor(128, 0, 0);
constexpr TColor filmColor(0, 128, 128);

} // namespace

TPolarisRgn::TPolarisRgn(TObjWindow* window, TRole role, TPolaroidPair& pair)
    : TRgn(window, role == analyser ? ID_ANALYSER : ID_POLARISER, {}), role_(role), pair_(pair),
      angle_(role == analyser ? pair.analyser : pair.polariser), rect_(RectOf(RECT_POLAROID)),
      centre_(rect_.Width() / 2, rect_.Height() / 2)
{
    refPoint = BeamPoint(role == analyser ? analyserX : polariserX) - centre_;
    const int handleId = role == analyser ? ID_ANALYSER_HANDLE : ID_POLARISER_HANDLE;
    handle_ = new TPolarisPNC(this, handleId, centre_.OffsetBy(0, -30));
    Bind(this, handleId, evChoice, &TPolarisRgn::RfSetAngleFromPoint);
}

TPoint TPolarisRgn::GetAxisPoint(double angle, double fraction) const
{
    const TVector direction = std::sin(angle) * horizontal + TVector{0, std::cos(angle)};
    const TVector offset =
        direction * fraction / std::hypot(direction.x / centre_.x, direction.y / centre_.y);
    return centre_ + ScreenOffset(offset);
}

double TPolarisRgn::RimFraction(const TPoint& p) const
{
    return std::hypot(double(p.x) / centre_.x - 1, double(p.y) / centre_.y - 1);
}

TPoint TPolarisRgn::OnBeam(int shift) const
{
    return BeamPoint(refPoint.x + centre_.x + shift) - refPoint;
}

TPoint TPolarisRgn::GetNearestPoint(const TPoint& p) const
{
    if (p == centre_)
        return centre_.OffsetBy(0, -20);
    if (Contains(p) && !IsNearCentre(p))
        return p;
    const double radius = IsNearCentre(p) ? centre_.x * 0.2 : centre_.x / 1.1;
    const TVector offset = radius * TVector{double(p.x) - centre_.x, double(p.y) - centre_.y}.Direction();
    return centre_ + RoundPoint(offset);
}

// The oblique view undone. The angle lies between −45° and 315°.
void TPolarisRgn::RfSetAngleFromPoint(const TEvInfoBase* info)
{
    const TPoint offset = EvValue<TPoint>(info) - centre_;
    const int sideways = RoundInt(offset.x / horizontal.x);
    const int upwards = RoundInt(offset.x * 0.5 - offset.y);
    angle_ = std::atan2(sideways, upwards);
    if (sideways < 0 && sideways + upwards < 0)
        angle_ += 2 * halfTurn;
    RaiseEvent(evChoice, TEvInfo<double>(angle_));
    RaiseEvent(evSet);
}

// The angle does not come from the handle: its pixel is too coarse for that.
void TPolarisRgn::RfSetDegrees(const TEvInfoBase* info)
{
    angle_ = TruncInt(EvValue<double>(info)) % 360 * degree;
    handle_->SetPosition(GetAxisPoint(angle_, 0.75), evNothing);
    RaiseEvent(evSet);
}

// From the back to the front
void TPolarisRgn::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    DrawLightBehind(dc);
    DrawDisc(dc);
    if (role_ == analyser)
        DrawDifference(dc);
    DrawLightBefore(dc);
}

void TPolarisRgn::DrawLightBehind(TDC& dc) const
{
    dc.SelectObject(TPen(beamColor));
    DrawLine(dc, OnBeam(0), OnBeam(50));
    if (role_ != analyser)
        return;
    DrawLine(dc, OnBeam(50), OnBeam(70));
    for (const int shift : {24, 36, 48})
        DrawField(dc, angle_, pair_.AnalyserAmplitude(), shift);
}

void TPolarisRgn::DrawDisc(TDC& dc) const
{
    dc.SelectObject(TPen(rimColor, 5, PS_INSIDEFRAME));
    dc.SelectObject(TBrush(filmColor));
    dc.Ellipse(rect_);
    dc.SelectObject(TPen(TColor::White, 3));
    for (const double end : {angle_, angle_ + halfTurn})
        DrawLine(dc, GetAxisPoint(end, 0.85), GetAxisPoint(end, 1.05));
    dc.SelectObject(TPen(TColor::Black, 1, PS_DOT));
    DrawLine(dc, centre_, GetAxisPoint(angle_, 0.85));
}

// The polariser's axis, and the arc from it to this one.
void TPolarisRgn::DrawDifference(TDC& dc) const
{
    dc.SelectObject(TPen(TColor::Black, 1, PS_DOT));
    DrawLine(dc, centre_, GetAxisPoint(pair_.polariser, 1));
    const double difference = pair_.Difference();
    if (difference <= 3 * degree || difference >= 359 * degree)
        return;

    // The arc's ends are given by far points: near ones may fall on one pixel, which means a whole ellipse.
    constexpr double far = 250;
    dc.SelectObject(TPen(TColor::Black));
    dc.Arc({centre_.x / 2, centre_.y / 2, centre_.x * 3 / 2, centre_.y * 3 / 2}, GetAxisPoint(angle_, far),
           GetAxisPoint(pair_.polariser, far));
    if (RoundInt(difference / degree) >= 16) {
        const TPoint tip = GetAxisPoint(angle_, 0.48);
        const TPoint back = GetAxisPoint(angle_ - 15 * degree, 0.48) - tip;
        dc.SelectObject(TPen(TColor::Black, 2));
        DrawPointer(dc, tip.OffsetBy(back.x * 5 / 2, back.y * 5 / 2), tip, 7);
    }
    PrintText(dc, GetAxisPoint(pair_.polariser + difference / 2, 0.7), TEXT_DIFFERENCE);
}

void TPolarisRgn::DrawLightBefore(TDC& dc) const
{
    dc.SelectObject(TPen(beamColor));
    if (role_ == analyser) {
        DrawLine(dc, OnBeam(0), OnBeam(-51));
        for (const int shift : {-64, -52, -40})
            DrawField(dc, pair_.polariser, 1, shift);
    } else {
        DrawLine(dc, OnBeam(0).OffsetBy(0, -1), OnBeam(-51).OffsetBy(0, -1));
        for (const int degrees : {90, 0, 36, -35})
            DrawField(dc, degrees * degree, 1, -40);
    }
}

// The swing of the electric field, as arrows to both sides of the beam.
void TPolarisRgn::DrawField(TDC& dc, double angle, double amplitude, int shift) const
{
    const TPoint moved(shift, BeamPoint(refPoint.x + shift).y - BeamPoint(refPoint.x).y);
    for (const double end : {angle, angle + halfTurn})
        DrawArrow(dc, centre_ + moved, GetAxisPoint(end, amplitude) + moved, headSize);
}

TPolarisPNC::TPolarisPNC(TPolarisRgn* polaroid, int id, const TPoint& position)
    : TPointAndClick(polaroid, id, position, *polaroid), polaroid_(*polaroid)
{
}

bool TPolarisPNC::Contains(const TPoint& p) const
{
    return polaroid_.Contains(p) && !polaroid_.IsNearCentre(p);
}
