#pragma once

#include "gliv/core/object_window.h"
#include "plugins/shared/graphs/world_mapping.h"

class TSldModel;
class TStateMarker;

// Dry friction over velocity, with a marker at the block's state.
class TSldPlotTable : public TBufWindow
{
public:
    TSldPlotTable(TObjWindow* parent, const TSldModel& model);
    void RfMotion(const TEvInfoBase*); // only the marker moves
    void RfParams(const TEvInfoBase*); // the greatest friction has changed too

private:
    void PlaceMarker();

    const TSldModel& model_;
    TOCoorder mapping_; // of m/s and newtons
    TStateMarker* marker_;
};
