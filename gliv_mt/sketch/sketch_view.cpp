// The scale of a sketch, its axes and its drawing.

#include "gliv_mt/figures/figure_drawing.h"
#include "gliv_mt/mt_module.h"
#include "gliv_mt/resources.h"
#include "gliv_mt/sketch/ge_host_window.h"
#include "gliv_mt/sketch/markers.h"
#include "gliv_mt/sketch/sketch_context.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

namespace
{

// The distance of the labels of an axis: 1, 2, 4 or 5 times a power of ten.
struct TMajorStep {
    double length;
    int kind; // 0 to 3, in that order
    int decimals;
};

TMajorStep RoundUpToMajorStep(double least)
{
    constexpr double excess = 1.11e-9; // an exact 2, 4 or 5 stays what it is
    constexpr double mantissas[] = {1, 2, 4, 5};
    const int order = RoundInt(std::floor(std::log10(least)));
    const double power = std::pow(10, order);
    if (least <= (1 + excess) * power)
        return {power, 0, std::max(1 - order, 0)};
    for (int kind = 1; kind < 4; ++kind)
        if (least <= (mantissas[kind] + excess) * power)
            return {mantissas[kind] * power, kind, std::max(-order, 0)};
    return {10 * power, 0, std::max(-order - 1, 0)};
}

void Span(TRuler& ruler, double from, double to)
{
    ruler.SetRange(from, to);
    ruler.SetGrays(ruler.range);
}

// The coordinates of the first and the last dash, for a ruler that stands at `origin`.
TIntRange EndsOf(const TRuler& ruler, int origin)
{
    return {origin + ruler.CoordFromPos(ruler.range.first), origin + ruler.CoordFromPos(ruler.range.second)};
}

int LabelWidth(const TRuler& ruler, double value)
{
    TMemoryDC measuring;
    measuring.SelectObject(*ruler.font);
    return measuring.GetTextExtent(Format("%.*f", ruler.accuracy, value)).cx;
}

// To the left of a vertical axis.
int RoomForLabels(const TRuler& axis)
{
    const auto widthAt = [&](int position) { return LabelWidth(axis, axis.ValueFromPos(position)); };
    return std::max(widthAt(axis.range.first), widthAt(axis.range.second)) -
           axis.ValuePlace(0, axis.block->front()).x;
}

// Where its labels would touch, it writes only every second or third of them.
class TRoomyAxis : public TRectGraphHAxis
{
public:
    using TRectGraphHAxis::TRectGraphHAxis;

    bool ShouldDrawValue(int position) const override
    {
        const int blockSize = static_cast<int>(block->size());
        return TRectGraphHAxis::ShouldDrawValue(position) &&
               position / blockSize % CountBlocksPerLabel() == 0;
    }

private:
    int CountBlocksPerLabel() const
    {
        constexpr int gap = 3;
        const double largest = step * std::max(std::abs(range.first), std::abs(range.second));
        const int width = LabelWidth(*this, -largest) + gap;
        return width / std::max(CoordFromPos(static_cast<int>(block->size())), 1) + 1;
    }
};

} // namespace

bool TGeSketchContext::SetScale(double scale)
{
    scale = std::abs(scale);
    if (!(scale >= leastFactoredScale * scaleFactor_ && scale <= mostFactoredScale * scaleFactor_))
        return false;
    xScale = scale;
    yScale = -scale;
    UpdateScaleForAxises();
    UpdateZeroPointForAxises();
    RequestRedraw();
    return true;
}

bool TGeSketchContext::SetScaleFactor(double factor)
{
    constexpr double mostScale = 1000;
    if (!(factor >= 1 / (mostFactoredScale * leastFactoredScale) && factor <= mostScale / mostFactoredScale))
        return false;
    const double factored = GetFactoredScale();
    scaleFactor_ = factor;
    return SetFactoredScale(factored);
}

void TGeSketchContext::SetZeroPoint(const TDAPoint& p)
{
    const double reach = zeroPointReach / scaleFactor_;
    const auto limited = [reach](double value) { return value >= -reach ? std::min(value, reach) : -reach; };
    argOrigin = limited(p.x);
    valOrigin = limited(p.y);
    UpdateZeroPointForAxises();
    RequestRedraw();
}

void TGeSketchContext::RfSetScale(const TEvInfoBase* info)
{
    SetScale(EvValue<double>(info));
}

void TGeSketchContext::RfSetScaleWODrawing(const TEvInfoBase* info)
{
    if (redraw_)
        GetObjWindow()->ShowAll();
    RfSetScale(info);
    redraw_ = false;
}

void TGeSketchContext::RfSetZeroPoint(const TEvInfoBase* info)
{
    SetZeroPoint(EvValue<TDAPoint>(info));
}

void TGeSketchContext::RfSetZeroX(const TEvInfoBase* info)
{
    SetZeroPoint({EvValue<double>(info), valOrigin});
}

void TGeSketchContext::RfSetZeroY(const TEvInfoBase* info)
{
    SetZeroPoint({argOrigin, EvValue<double>(info)});
}

// They are switched off as objects: Show draws them under the figures.
void TGeSketchContext::MakeAxes()
{
    axesRect_ = GetWindowRect().InflatedBy(-35, -30).OffsetBy(0, 5);
    outerRect_ = GetWindowRect().InflatedBy(100, 100);
    const auto prepared = [](auto* ruler, TColor color) {
        ruler->origin = 0;
        ruler->SetColors(color, TColour::red);
        ruler->EnableWork(false);
        return ruler;
    };
    xAxis_ = prepared(new TRoomyAxis(this, MtText(TEXT_AXIS_X), -100, 100, 10), TColour::frGray);
    yAxis_ =
        prepared(new TRectGraphVAxis(this, MtText(TEXT_AXIS_Y), -100, 100, 10, rfOtherSide), TColour::frGray);
    horizontalLines_ = prepared(new TRectGraphHGridLines(this, -100, 100, 10), TColour::bkGray);
    verticalLines_ = prepared(new TRectGraphVGridLines(this, -100, 100, 10), TColour::bkGray);
    TreatAsSmall(IsSketchSmall());
    UpdateScaleForAxises();
    UpdateZeroPointForAxises();
}

void TGeSketchContext::ClampAxes(bool clamped)
{
    SetLook(axesClamped_, clamped);
    UpdateZeroPointForAxises();
}

bool TGeSketchContext::IsSketchSmall() const
{
    return std::min(axesRect_.Width(), axesRect_.Height()) < 150;
}

void TGeSketchContext::TreatAsSmall(bool small)
{
    SetMinBlockWidth(small ? 15 : 30);
    SetBlocksSet(small ? bsSmall : bsOrdinary);
}

void TGeSketchContext::UpdateScaleForAxises()
{
    // Where the window leaves the axes no room, the grid still needs its step.
    const int width = std::max(axesRect_.Width(), 1);
    const int height = std::max(axesRect_.Height(), 1);
    UpdateRulerScale(xAxis_, width, width / GetScale(), true);
    UpdateRulerScale(yAxis_, height, height / GetScale(), true);
    UpdateRulerScale(verticalLines_, width, width / GetScale(), false);
    UpdateRulerScale(horizontalLines_, height, height / GetScale(), false);
}

void TGeSketchContext::UpdateRulerScale(TRuler* ruler, int pixels, double units, bool withBlocks) const
{
    static const TScale::TBlock* const blocks[][4] = {
        {&TScale::block5, &TScale::block4_1, &TScale::block4, &TScale::block5},
        {&TScale::block10, &TScale::block10, &TScale::block8, &TScale::block10_1}};
    const double leastBlock = std::abs(units * minBlockWidth_ / pixels);
    if (!std::isnormal(leastBlock))
        return;
    const TMajorStep major = RoundUpToMajorStep(leastBlock);
    ruler->SetBlock(withBlocks ? blocks[blocksSet_][major.kind] : &TScale::block1_1);
    ruler->step = major.length / static_cast<double>(ruler->block->size());
    ruler->accuracy = major.decimals;
    // So fine that the dashes stay true to the figures however far away the origin lies.
    constexpr int parts = 1 << 22;
    ruler->ratio = {TruncInt(std::ceil(ruler->step * GetScale() * parts)), parts};
}

void TGeSketchContext::UpdateZeroPointForAxises()
{
    const auto span = [this](TRuler& horizontal, TRuler& vertical, const TRect& rect) {
        const TDAPoint low = TGePlane::GetPosition(rect.BottomLeft());
        const TDAPoint high = TGePlane::GetPosition(rect.TopRight());
        Span(horizontal, low.x, high.x);
        Span(vertical, low.y, high.y);
    };
    span(*xAxis_, *yAxis_, axesRect_);
    span(*verticalLines_, *horizontalLines_, outerRect_);

    const TPoint origin = TGePlane::GetPoint({});
    xAxis_->refPoint.x = verticalLines_->refPoint.x = origin.x;
    yAxis_->refPoint.y = horizontalLines_->refPoint.y = origin.y;
    xAxis_->skipZero = axesClamped_;
    if (axesClamped_) {
        xAxis_->refPoint.y = TIntRange{axesRect_.top, axesRect_.bottom}.Clamp(origin.y);
        // A label that the window's edge has cut would read as another number.
        const int leftmost = std::max(axesRect_.left, GetWindowRect().left + RoomForLabels(*yAxis_));
        yAxis_->refPoint.x = TIntRange{leftmost, axesRect_.right}.Clamp(origin.x);
    }

    // The arrows stand still while the dashes move.
    const TIntRange xEnds = EndsOf(*xAxis_, origin.x);
    const TIntRange yEnds = EndsOf(*yAxis_, origin.y);
    xAxis_->SetArrow(20 + xEnds.first - axesRect_.left, 20 + axesRect_.right - xEnds.second);
    yAxis_->SetArrow(10 + axesRect_.bottom - yEnds.first, 20 + yEnds.second - axesRect_.top);

    const TIntRange columns = EndsOf(*verticalLines_, origin.x);
    const TIntRange rows = EndsOf(*horizontalLines_, origin.y);
    horizontalLines_->SetLimits(columns.first, columns.second);
    verticalLines_->SetLimits(rows.first, rows.second);
}

void TGeSketchContext::SetLook(bool& flag, bool on)
{
    if (flag == on)
        return;
    flag = on;
    RequestRedraw();
}

void TGeSketchContext::DoStep(TDC& dc)
{
    if (blinkPhase_ != geHost_->GetBlinkPhase()) {
        blinkPhase_ = !blinkPhase_;
        redraw_ |= AreBlinkingFigures();
    }
    if (!redraw_)
        return;
    ShowAll(dc);
    redraw_ = false;
}

bool TGeSketchContext::AreBlinkingFigures() const
{
    return std::ranges::any_of(figures_, [](const auto& figure) { return figure->GetStyle().shouldBlink; });
}

void TGeSketchContext::Show(TDC& dc) const
{
    if (GetSetupNumber() == 0)
        return;
    GetObjWindow()->ConvertDC(dc);
    GetObjWindow()->TObjWindow::Show(dc);
    ConvertDC(dc);
    if (selected_ && relief_)
        DrawSketchRelief(dc);
    if (gridShown_) {
        horizontalLines_->ShowInPlace(dc);
        verticalLines_->ShowInPlace(dc);
    }
    if (axesShown_) {
        xAxis_->ShowInPlace(dc);
        yAxis_->ShowInPlace(dc);
    }
    ShowFigures(dc);
    snapped_.Show(dc);
    // The quick one last: it keeps what lies under it.
    for (const bool quick : {false, true})
        for (const TGeMarker* marker : markers_)
            if (marker->IsQuick() == quick)
                marker->Show(dc);
}

void TGeSketchContext::ShowFigures(TDC& dc) const
{
    for (const auto& figure : figures_)
        if (!AsExactly<TGePoint>(*figure))
            figure->Show(dc);
    for (const int index : byType_[ftPoint])
        figures_[index]->Show(dc);
}

void TGeSketchContext::DrawSketchRelief(TDC& dc) const
{
    const TGeInk ink(dc, TColor::LtRed, 4);
    const TRect r = GetWindowRect();
    const TPoint edge[] = {r.TopLeft(), r.BottomLeft(), r.BottomRight(), r.TopRight(), r.TopLeft()};
    dc.Polyline(edge, std::size(edge));
}
