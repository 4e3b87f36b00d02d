#include "gliv_mt/instruments/marker_tool.h"

#include "gliv_mt/figures/intersection.h"
#include "gliv_mt/mt_module.h"
#include "gliv_mt/resources.h"
#include "winlib/values/numbers.h"

#include <utility>

static std::optional<TDAPoint> CrossingOf(const TGeLine& a, const TGeLine& b)
{
    const auto common = (a * b).GetPieces();
    if (common.empty() || !AsExactly<TGePoint>(*common.front()))
        return {};
    return common.front()->GetRefPoint();
}

TGeMarkerTool::TGeMarkerTool(TObj* parent)
    : TGeTool(parent, ID_MARKER, ID_MARKER_BUTTON, {100, 99}, GetMtModule())
{
}

void TGeMarkerTool::SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected)
{
    const int right = panel->Width() - 5;
    modes_ = Own(NewModeButtons(panel, ID_MARKER_MODES, {5, 5, right, 49}, 2, 2, true));
    countLabel_ = Own(NewToolLabel(panel, TEXT_ARC_COUNT, {5, 62}));
    countBox_ = Own(NewToolSpinBox(panel, ID_MARKER_COUNT, {5, 75, right, 94}, 1, {1, 3}, 1));
    TGeTool::SetupTool(panel, toolButtons, selected);
    Bind(this, ID_MARKER_MODES, evDefault, &TGeMarkerTool::RfMarkerModeChanged);
}

void TGeMarkerTool::EnableTool(bool on)
{
    countLabel_->SetText(MtText(IsNotching() ? TEXT_TICK_COUNT : TEXT_ARC_COUNT));
    TGeTool::EnableTool(on);
}

void TGeMarkerTool::ReturnToDefaultState()
{
    underMouse_ = chosen_ = {};
    if (sketch_)
        sketch_->EndSnapping();
}

void TGeMarkerTool::OnFigureDeleting(TGeGeomFigureBase* figure, TGeSketchContext*)
{
    if (figure == chosen_.figure)
        ReturnToDefaultState();
    if (figure == underMouse_.figure)
        underMouse_ = {};
}

const string& TGeMarkerTool::GetPNCHint() const
{
    if (IsNotching())
        return MtText(DoesClickNotch() ? HINT_CLICK_SECOND_POINT : HINT_CLICK_FIRST_POINT);
    return MtText(chosen_ ? HINT_CLICK_SECOND_SIDE : HINT_CLICK_FIRST_SIDE);
}

const string& TGeMarkerTool::GetSketchHint() const
{
    if (IsNotching())
        return MtText(DoesClickNotch() ? HINT_FIND_SECOND_POINT : HINT_FIND_FIRST_POINT);
    return MtText(chosen_ ? HINT_FIND_SECOND_SIDE : HINT_FIND_FIRST_SIDE);
}

int TGeMarkerTool::GetCount() const
{
    return std::clamp(RoundInt(countBox_->Get()), 1, 3);
}

bool TGeMarkerTool::OnContainsDo(const TPoint& p)
{
    underMouse_ = IsNotching() ? PickOf(sketch_->GetSnappedPointForLine(p, TGeLine::ltIntercept, true, true))
                               : PickSide(p);
    return FrameFigureIfAny(underMouse_.figure, p);
}

TGeMarkerTool::TPick TGeMarkerTool::PickSide(const TPoint& p) const
{
    const TPick side = PickOf(sketch_->GetSnappedPoint(p, TGePlane::ftLine, true, true));
    const bool makesAngle =
        side && (chosen_ ? CrossingOf(chosen_.Line(), side.Line()).has_value() : CrossesAnyLine(side.Line()));
    return makesAngle ? side : TPick();
}

bool TGeMarkerTool::CrossesAnyLine(const TGeLine& line) const
{
    for (int k = 0; k < sketch_->GetNumFigures(TGePlane::ftLine); ++k)
        if (sketch_->GetGeLine(k)->IsSnappable() && CrossingOf(line, *sketch_->GetGeLine(k)))
            return true;
    return false;
}

void TGeMarkerTool::OnClickDo(const TPoint& p)
{
    if (!underMouse_)
        return;
    const TGeLine& line = underMouse_.Line();
    if (IsNotching())
        AddTicks(line.GetNearestDAPointTo(p), line.GetSecondPoint() - line.GetRefPoint());
    else if (chosen_)
        MarkAngle(std::exchange(chosen_, {}), std::exchange(underMouse_, {}));
    else
        chosen_ = std::exchange(underMouse_, {});
}

// The marks fill the angle below π between the two clicks. Their sizes are pixels at the scale of the moment.
void TGeMarkerTool::MarkAngle(const TPick& first, const TPick& second) const
{
    const std::optional<TDAPoint> vertex = CrossingOf(first.Line(), second.Line());
    if (!vertex)
        return;
    const auto directionOf = [&](const TPick& side) {
        return Coincide(side.place, *vertex) ? side.Line().GetAngle() : DirectionOf(side.place - *vertex);
    };
    double start = directionOf(first), end = directionOf(second);
    if (ReduceAngle(0, end - start) > geHalfTurn)
        std::swap(start, end);

    constexpr double rightAngleTolerance = 5e-11;
    constexpr double gap = 3, cornerSize = 12, middleRadius = 22;
    const bool isRight = std::abs(std::cos(end - start)) < rightAngleTolerance;
    const double pixel = 1 / sketch_->GetScale();
    const int count = GetCount();
    for (int k = 0; k < count; ++k) {
        if (isRight) {
            const TDAPoint onStart = PolarStep((cornerSize + gap * k) * pixel, start);
            const TDAPoint onEnd = PolarStep((cornerSize + gap * k) * pixel, end);
            AddStroke(*vertex + onStart, *vertex + onStart + onEnd);
            AddStroke(*vertex + onEnd, *vertex + onStart + onEnd);
        } else {
            const double radius = (middleRadius + gap * (k - (count - 1) / 2.0)) * pixel;
            sketch_->AddNewFigure(TGeArc(*vertex, radius, start, end), false);
        }
    }
}

void TGeMarkerTool::AddStroke(const TDAPoint& from, const TDAPoint& to) const
{
    const TGeGeomFigureStyle thin(TGeGeomFigureStyle::bhUsual, true, 1, PS_SOLID, false);
    sketch_->AddNewFigure(TGeLine(from, to, TGeLine::ltIntercept, thin, true, true), false);
}

// A tick is an eighth of the part's length; they stand a 32nd apart.
void TGeMarkerTool::AddTicks(const TDAPoint& middle, const TDAPoint& along) const
{
    if (Coincide(along, {}))
        return;
    const TDAPoint halfTick = TDAPoint(-along.y, along.x) * (1.0 / 16);
    const int count = GetCount();
    for (int k = 0; k < count; ++k) {
        const TDAPoint centre = middle + along * ((k - (count - 1) / 2.0) / 32);
        AddStroke(centre + halfTick, centre - halfTick);
    }
}

void TGeMarkerTool2::ReturnToDefaultState()
{
    TGeMarkerTool::ReturnToDefaultState();
    firstFoot_.reset();
}

bool TGeMarkerTool2::OnContainsDo(const TPoint& p)
{
    if (!IsNotching())
        return TGeMarkerTool::OnContainsDo(p);
    return chosen_ ? NotchSecondClickOnContains(p) : NotchFirstClickOnContains(p);
}

void TGeMarkerTool2::OnClickDo(const TPoint& p)
{
    if (!IsNotching())
        TGeMarkerTool::OnClickDo(p);
    else if (chosen_)
        NotchSecondClickOnClick(p);
    else
        NotchFirstClickOnClick(p);
}

TGeMarkerTool::TPick TGeMarkerTool2::PickOnAnyLine(const TPoint& p) const
{
    return PickOf(sketch_->GetSnappedPoint(p, TGePlane::ftLine, true, false));
}

// Where lines meet, the snap may name another one.
TGeMarkerTool::TPick TGeMarkerTool2::PickOnChosenLine(const TPoint& p) const
{
    if (const TPick snapped = PickOnAnyLine(p); snapped.figure == chosen_.figure)
        return snapped;
    if (!chosen_ || !chosen_.Line().IsNear(p, false))
        return {};
    const TGeLine& line = chosen_.Line();
    return {chosen_.figure, line.IsNearEnd(p) ? line.GetFigureEnd(p) : line.GetNearestDAPointTo(p)};
}

bool TGeMarkerTool2::NotchNthClickOnContains(const TPoint& p, bool second)
{
    const TPick pick = second ? PickOnChosenLine(p) : PickOnAnyLine(p);
    return FrameFigureIfAny(pick.figure, sketch_->GetPoint(pick.place));
}

void TGeMarkerTool2::NotchFirstClickOnClick(const TPoint& p)
{
    chosen_ = PickOnAnyLine(p);
    if (chosen_)
        firstFoot_ = std::make_unique<TGeFirstFootMarker>(sketch_, chosen_.place);
}

void TGeMarkerTool2::NotchSecondClickOnClick(const TPoint& p)
{
    const TPick second = PickOnChosenLine(p);
    if (!second || Coincide(second.place, chosen_.place))
        return;
    AddTicks((chosen_.place + second.place) * 0.5, second.place - chosen_.place);
    ReturnToDefaultState();
}
