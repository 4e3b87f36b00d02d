#include "plugins/waves/standingcord/string_scene.h"

#include "gliv/core/drawing.h"
#include "gliv/core/films.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/text/print_value.h"
#include "plugins/waves/standingcord/resources.h"
#include "plugins/waves/standingcord/standingcord_host.h"
#include "winlib/values/numbers.h"

#include <cmath>

TWeight::TWeight(TObj* parent, const TPoint& centre, int ropeLength)
    : TRectRgn(parent, ID_WEIGHT, centre, {}), ropeLength_(ropeLength)
{
    SetSize(TDrivenString::firstTension);
}

void TWeight::SetSize(double tension)
{
    const int half = RoundInt(5 * std::cbrt(tension));
    static_cast<TRect&>(*this) = {-half, -half, half + 1, half + 1};
}

TRect TWeight::GetRoughRect() const
{
    return {left, top, HalfSide() + 10, 3 * HalfSide() + 2};
}

void TWeight::Show(TDC& dc) const
{
    constexpr int headSize = 10;
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen(TColor::Black));
    dc.SelectObject(TBrush(TColor::LtRed));
    DrawLine(dc, {0, -ropeLength_}, {});
    dc.Rectangle(*this);
    DrawArrow(dc, {}, {0, 3 * HalfSide()}, headSize);
    PrintText(dc, {4, -ropeLength_ / 2}, TEXT_TENSION);
    GetObjWindow()->AddUpdatedRoughRect(dc, this);
}

void TWeight::RfSetTension(const TEvInfoBase* info)
{
    SetSize(EvValue<double>(info));
    GetObjWindow()->ShowAll();
}

TNSMSimulation::TNSMSimulation(TObjWindow* parent)
    : TBufWindow(parent, ID_SCENE, RectOf(ID_SCENE), {}), TRestorable(static_cast<TObjWindow&>(*this)),
      leftEnd_(PointOf(PLACE_LEFT_END)), rightEnd_(PointOf(PLACE_RIGHT_END)),
      reelRadius_(PointOf(ID_WEIGHT).x - rightEnd_.x)
{
    TObjWindow::SetBkColor(TColor::White);

    const TPoint centre = PointOf(ID_WEIGHT);
    auto* const weight = new TWeight(this, centre, centre.y - rightEnd_.y - reelRadius_);
    Bind(weight, ID_TENSION, evSet, &TWeight::RfSetTension);

    // Before the string, which swings in front of it.
    coil_ = new TOpaqueObj(this, ID_COIL, {12, 9, 28, 25}, modeNothing, 1);

    auto* const cord = new TOscillatingString(this, leftEnd_, rightEnd_.x - leftEnd_.x, *this);
    Bind(cord, ID_STANDINGCORD, evFrequency, &TOscillatingString::RfSetFrequency);
    Bind(cord, ID_GRAPH, evSet, &TOscillatingString::RfSetFundamental);
}

void TNSMSimulation::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    TObjWindow::Show(dc);
    DrawRelief(dc, GetRect(), rsField, false);
    DrawReel(dc);
    DrawWall(dc);
    DrawLength(dc);
    SetWholeUpdatedRect(dc);
}

// Reel and coil reach into the place of the string.
void TNSMSimulation::Restore(TDC& dc, const TRect& area) const
{
    dc.FillRect(area, GetBkBrush());
    DrawReel(dc);
    coil_->ShowInPlace(dc);
}

void TNSMSimulation::DrawReel(TDC& dc) const
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen(TColor::Black));
    dc.SelectObject(TBrush(TColor::LtGray));
    dc.Ellipse(TRect(-reelRadius_, 0, reelRadius_ + 1, 2 * reelRadius_ + 1).OffsetBy(rightEnd_));
}

void TNSMSimulation::DrawWall(TDC& dc) const
{
    const TRect wall(leftEnd_.x - 5, 5, leftEnd_.x, 2 * leftEnd_.y - 5);
    dc.FillRect(wall, TBrush(TColor::Black, HS_FDIAGONAL));
    dc.SelectObject(TPen(TColor::Black, 3));
    DrawLine(dc, {wall.right - 2, wall.top}, {wall.right - 2, wall.bottom});
}

void TNSMSimulation::DrawLength(TDC& dc) const
{
    constexpr int headSize = 11;
    const int y = rightEnd_.y + 28;
    dc.SelectObject(TPen(TColor::Black));
    DrawLine(dc, rightEnd_, rightEnd_.OffsetBy(0, 35));
    DrawArrow(dc, {leftEnd_.x, y}, {rightEnd_.x, y}, headSize);
    DrawArrow(dc, {rightEnd_.x, y}, {leftEnd_.x, y}, headSize);
    PrintValue(dc, {(leftEnd_.x + rightEnd_.x) / 2, y + 1}, FORMAT_LENGTH, TDrivenString::length);
}
