#include "plugins/atomic/lightemission/photocell_readings.h"

#include "plugin_frame/own_resources.h"
#include "plugins/atomic/lightemission/resources.h"
#include "plugins/shared/text/print_value.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

static constexpr TPoint graphOrigin{84, 130};
static constexpr int pixelsPerVolt = 24;
static constexpr int pixelsPerMilliampere = 100;

TPETable::TPETable(TObjWindow* parent, const TPhotocell& cell)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), cell_(cell)
{
}

void TPETable::DrawOutputText(TDC& dc) const
{
    PrintValue(dc, {10, 19}, FORMAT_ENERGY, cell_.PhotonEnergy());
    PrintValue(dc, {10, 36}, FORMAT_CURRENT, cell_.Current());
}

TPEStateMarker::TPEStateMarker(TObj* parent, const TPoint& at)
    : TStateMarker(parent, ID_MARKER, at, TColour::red, 5), TAutoObjBase(this, 0, nullptr)
{
}

void TPEStateMarker::Show(TDC& dc) const
{
    if (AreDataShown())
        TStateMarker::Show(dc);
}

TPEIGraph::TPEIGraph(TObjWindow* parent, const TPhotocell& cell)
    : TBufWindow(parent, ID_GRAPH, RectOf(ID_GRAPH), graphOrigin), TAutoObjBase(this, 0, nullptr), cell_(cell)
{
    new TReliefDecoration(this, rsField, false);
    auto* const voltage = new THAxisDecoration(this, {}, TextOf(TEXT_AXIS_U), -cell.maxVoltage,
                                               cell.maxVoltage, 0.5, {pixelsPerVolt, 2}, 0);
    voltage->accuracy = 0; // only whole volts are numbered
    auto* const current = new TVAxisDecoration(this, {}, TextOf(TEXT_AXIS_I), 0.0, 1.0, 0.2,
                                               {pixelsPerMilliampere, 5}, rfReversed | rfOtherSide);
    current->skipZero = true;
    marker_ = new TPEStateMarker(this, PointAt(cell.voltage));
}

TPoint TPEIGraph::PointAt(double volts) const
{
    return {RoundInt(pixelsPerVolt * volts), -RoundInt(pixelsPerMilliampere * cell_.CurrentAt(volts))};
}

void TPEIGraph::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    if (!AreDataShown())
        return;
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColour::green, 2));
    dc.MoveTo(PointAt(-cell_.maxVoltage));
    for (int tenths = -29; tenths <= 34; ++tenths)
        dc.LineTo(PointAt(tenths / 10.0));
}

void TPEIGraph::RfUpdate(const TEvInfoBase*)
{
    marker_->refPoint = PointAt(cell_.voltage);
    ShowAll();
}
