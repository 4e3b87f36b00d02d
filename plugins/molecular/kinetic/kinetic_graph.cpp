#include "plugins/molecular/kinetic/kinetic_graph.h"

#include "gliv/core/decorations.h"
#include "plugin_frame/own_resources.h"
#include "plugins/molecular/kinetic/kinetic_gas.h"
#include "plugins/molecular/kinetic/resources.h"
#include "plugins/shared/text/print_value.h"
#include "qlmislib/colours.h"

#include <utility>

TKineticGraph::TKineticGraph(TObjWindow* parent)
    : TBufWindow(parent, ID_GRAPH, RectOf(ID_GRAPH), {}), relief_(new TReliefDecoration(this, rsField, false))
{
}

void TKineticGraph::RfAddPoint(const TEvInfoBase* info)
{
    const TPoint to = EvValue<TPoint>(info).OffsetBy(vesselInset, vesselInset);
    const std::optional<TPoint> from = std::exchange(last_, to);
    if (!from)
        return;
    const TObjDCPtr dc(this);
    const TPenSaver pen(*dc);
    dc->SelectObject(TPen(TColour::frg));
    DrawLine(*dc, *from, to);
    relief_->Show(*dc); // in a corner a hit may lie beyond the other wall
}

void TKineticGraph::RfClear(const TEvInfoBase*)
{
    last_.reset();
    ShowAll();
}

TKineticValues::TKineticValues(TObjWindow* parent) : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)) {}

void TKineticValues::DrawOutputText(TDC& dc) const
{
    PrintValue(dc, {8, 14}, FORMAT_COUNT, count_);
    PrintValue(dc, {8, 27}, FORMAT_SPEED, speed_);
}

void TKineticValues::RfCountChange(const TEvInfoBase*)
{
    ++count_;
    ShowAll();
}

void TKineticValues::RfResetCount(const TEvInfoBase*)
{
    count_ = 0;
    ShowAll();
}

void TKineticValues::RfSetSpeed(const TEvInfoBase* info)
{
    speed_ = EvValue<int>(info);
    ShowAll();
}
