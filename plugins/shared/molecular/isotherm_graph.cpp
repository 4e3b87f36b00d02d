#include "plugins/shared/molecular/isotherm_graph.h"

#include "gliv/core/curves.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/molecular/compression_host.h"
#include "plugins/shared/molecular/compression_ids.h"
#include "plugins/shared/molecular/piston_vessel.h"
#include "plugins/shared/text/print_value.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr int leftMargin = 28;
constexpr TSize gridSize(120, 132);
constexpr int gridRow = 22;
constexpr double pressureStep = 25;
constexpr int markerSize = 5;

} // namespace

TIsothermGraph::TIsothermGraph(TObjWindow* parent, const TSubstance& substance, const TPlot& plot)
    : TBufWindow(parent, IdOfPart(parent, AT_GRAPH), RectOf(IdOfPart(parent, AT_GRAPH)), {}),
      substance_(substance), plot_(plot)
{
    refPoint = {leftMargin, Height() - plot.bottomMargin};
    Bind(this, GetHost()->GetId(), evDefault, &TIsothermGraph::RfRedraw);
    Bind(this, IdOfPart(this, AT_VESSEL), evStateChanged, &TIsothermGraph::RfMoveMarker);
}

void TIsothermGraph::AddAxes(double lastVolume, double volumeStep, int volumeStepPixels, double lastPressure,
                             int pressureStepPixels, const TScale::TBlock& pressureDashes)
{
    (new THAxisDecoration(this, {}, TextOf(IdOfPart(this, AT_AXIS_V)), 0, lastVolume, volumeStep,
                          {volumeStepPixels, 1}, 0))
        ->SetArrow(0, 35);
    auto* const pressures =
        new TVAxisDecoration(this, {}, TextOf(IdOfPart(this, AT_AXIS_P)), 0, lastPressure, pressureStep,
                             {pressureStepPixels, 1}, rfReversed | rfOtherSide);
    pressures->SetBlock(&pressureDashes);
    pressures->SetArrow(3, 23);
    marker_ = new TStateMarker(this, GetId(), PresentPoint(), TColour::bkg, markerSize);
    new TReliefDecoration(this, rsField, false);
}

TPoint TIsothermGraph::ToPixels(double volume, double pressure) const
{
    return {TruncInt(volume * plot_.xScale), TruncInt(-pressure * plot_.yScale)};
}

TPoint TIsothermGraph::IsothermPoint(int index) const
{
    const double pressure = substance_.PressureAt(plot_.firstVolume + index / plot_.xScale);
    return ToPixels(plot_.firstVolume, pressure).OffsetBy(index, 0);
}

TPoint TIsothermGraph::PresentPoint() const
{
    return IsothermPoint(RoundInt((substance_.volume - plot_.firstVolume) * plot_.xScale));
}

void TIsothermGraph::DrawGrid(TDC& dc) const
{
    dc.SelectObject(TPen(TColor::Gray));
    for (int y = gridRow; y <= gridSize.cy; y += gridRow)
        DrawLine(dc, {0, -y}, {gridSize.cx + 1, -y});
    for (int x = plot_.gridColumn; x <= gridSize.cx; x += plot_.gridColumn)
        DrawLine(dc, {x, 0}, {x, -gridSize.cy});
}

void TIsothermGraph::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    const TPenSaver pen(dc);
    DrawGrid(dc);
    DrawUnderIsotherm(dc);
    std::vector<TPoint> isotherm;
    for (int i = 0; i < plot_.pointCount; ++i)
        isotherm.push_back(IsothermPoint(i));
    dc.SelectObject(TPen(TColor::LtRed, 2));
    dc.Polyline(isotherm.data(), plot_.pointCount);
}

void TIsothermGraph::RfRedraw(const TEvInfoBase*)
{
    marker_->refPoint = PresentPoint();
    ShowAll();
    RaiseEvent(evDefault);
}

void TIsothermGraph::RfMoveMarker(const TEvInfoBase*)
{
    if (const TPoint present = PresentPoint(); present != marker_->refPoint) {
        const TObjDCPtr dc(this);
        marker_->SmartRestore(*dc);
        marker_->refPoint = present;
        marker_->ShowInPlace(*dc);
    }
    RaiseEvent(evDefault);
}

TCompressionValues::TCompressionValues(TObjWindow* parent, const TSubstance& substance, const TLayout& layout)
    : TOutputBox(parent, IdOfPart(parent, AT_VALUES), RectOf(IdOfPart(parent, AT_VALUES))),
      substance_(substance), layout_(layout)
{
    Bind(this, IdOfPart(this, AT_GRAPH), evDefault, &TOutputBox::RfUpdate);
}

void TCompressionValues::DrawOutputText(TDC& dc) const
{
    const auto print = [&](const TPoint& at, int offset, auto... values) {
        PrintValue(dc, at, IdOfPart(this, offset), values...);
    };
    print({7, 16}, AT_FORMAT_P, substance_.Pressure() * layout_.pressureFactor);
    print({7, 32}, AT_FORMAT_V, substance_.volume * layout_.volumeFactor);
    print({layout_.temperatureLeft, 16}, AT_FORMAT_T, substance_.Temperature());
    if (GetHost()->GetMode() & modesTwoPhase)
        print({layout_.noteLeft, 32}, AT_TWO_PHASES);
}
