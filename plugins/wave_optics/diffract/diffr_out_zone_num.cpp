#include "plugins/wave_optics/diffract/diffr_out_zone_num.h"

#include "plugin_frame/own_resources.h"
#include "plugins/wave_optics/diffract/diffraction.h"
#include "plugins/wave_optics/diffract/resources.h"

TDiffrOutZoneNum::TDiffrOutZoneNum(TObjWindow* parent, const TDiffraction& experiment)
    : TOutputBox(parent, ID_VALUES, RectOf(RECT_VALUES)), experiment_(experiment)
{
}

string TDiffrOutZoneNum::GetOutputText() const
{
    return FormatValue(TextOf(experiment_.IsRound() ? FORMAT_ROUND_ZONES : FORMAT_STRAIGHT_ZONES),
                       experiment_.ZoneCount());
}
