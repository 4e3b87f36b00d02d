#include "plugins/wave_optics/zoneplate/zone_panel.h"

#include "gliv/controls/button_sets.h"
#include "plugin_frame/own_resources.h"
#include "plugins/wave_optics/zoneplate/face_view.h"
#include "plugins/wave_optics/zoneplate/plate_model.h"
#include "plugins/wave_optics/zoneplate/resources.h"

TZoneplateFloatingObj::TZoneplateFloatingObj(THostWindow* host, const TPlateModel& plate)
    : TFloatingObj(host, ID_PANEL, RectOf(ID_PANEL))
{
    new TObjGroupBox(this, ID_GROUP, RectOf(ID_GROUP), TextOf(TEXT_CLOSED_ZONES).c_str());
    for (int zone = 0; zone <= TPlateModel::rest; ++zone) {
        const int id = ID_ZONE_1 + zone;
        boxes_.push_back(new TObjCheckBox(this, id, RectOf(id), TEXT_ZONE_1 + zone, !plate.IsOpen(zone)));
    }
}

void TZoneplateFloatingObj::RfToggleZone(const TEvInfoBase* info)
{
    if (const auto zone = TZoneplateZonPlate::ZoneAt(EvValue<TPoint>(info)))
        boxes_[*zone]->SetState(!boxes_[*zone]->Get(), evSet);
}
