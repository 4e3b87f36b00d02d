#include "plugins/kinematics/planetpath/satellite_panel.h"

#include "gliv/controls/band.h"
#include "gliv/core/mouse_regions.h"
#include "plugin_frame/own_resources.h"
#include "plugins/kinematics/planetpath/planetpath_area.h"
#include "plugins/kinematics/planetpath/planetpath_body.h"
#include "plugins/kinematics/planetpath/planetpath_host.h"
#include "plugins/kinematics/planetpath/planetpath_values.h"
#include "plugins/kinematics/planetpath/resources.h"

namespace
{

constexpr double kilo = 1000;
constexpr int handleSize = 15;

TPoint StartPixel(double distance)
{
    return ToPixels({-distance, 0});
}

} // namespace

TSatellitePanel::TSatellitePanel(THostWindow* host, TPlanetpathArea& field, TPlanetpathBody& body,
                                 const TIds& ids, TMode modes)
    : TFloatingObj(host, ids.panel, RectOf(ids.panel)), field_(field), body_(body)
{
    SetAppearance(modes);
    const TOrbit& orbit = body.Orbit();
    distanceBand_ =
        AddBand(ids.distance, ID_DISTANCE_1, orbit.Distance(), TOrbit::earthRadius, maxDistance, 1e5);
    speedBand_ = AddBand(ids.speed, ID_SPEED_1, orbit.Speed(), minSpeed, maxSpeed, 100);
    auto* const values = new TPlanetpathValues(this, ids.values, ids.firstValueFormat, orbit);

    distanceHandle_ = new TInLineDH(&field, ids.distance.handle, StartPixel(orbit.Distance()),
                                    StartPixel(maxDistance), StartPixel(TOrbit::earthRadius), handleSize);
    speedHandle_ = new TInLineDH(&body, ids.speed.handle, SpeedArrow(orbit.Speed()), SpeedArrow(minSpeed),
                                 SpeedArrow(maxSpeed), handleSize);
    for (TDraggableHandle* handle : {distanceHandle_, speedHandle_})
        handle->SetAppearance(modes & stoppedModes);

    Bind(this, ids.distance.band, evSet | evChoice, &TSatellitePanel::RfBandR);
    Bind(this, ids.speed.band, evSet | evChoice, &TSatellitePanel::RfBandV);
    Bind(this, ids.distance.handle, evSet | evChoice, &TSatellitePanel::RfHandleR);
    Bind(this, ids.speed.handle, evSet | evChoice, &TSatellitePanel::RfHandleV);
    Bind(values, body.GetId(), evBodyState, &TPlanetpathValues::RfUpdate);
}

// Takes metres and shows kilometres.
TFloatingBand* TSatellitePanel::AddBand(const TSettingIds& ids, int placeId, double value, double min,
                                        double max, double step)
{
    constexpr int boxWidth = 90;
    const int pixelsPerStep = max / kilo >= 10000 ? 4 : 3; // numbers of five digits need more room
    auto* const band = new TFloatingBand(this, ids.band, RectOf(placeId), ids.format, boxWidth, value / kilo,
                                         min / kilo, max / kilo, step / kilo, pixelsPerStep);
    band->SetGrayMode(GetAppearance() & runningModes);
    return band;
}

void TSatellitePanel::SetDistance(double metres)
{
    field_.SetOrbit(body_, {metres, body_.Orbit().Speed()});
}

void TSatellitePanel::SetSpeed(double metresPerSecond)
{
    field_.SetOrbit(body_, {body_.Orbit().Distance(), metresPerSecond});
}

void TSatellitePanel::RfBandR(const TEvInfoBase* info)
{
    SetDistance(EvValue<double>(info) * kilo);
    distanceHandle_->SetPosition(StartPixel(body_.Orbit().Distance()), evNothing);
}

void TSatellitePanel::RfBandV(const TEvInfoBase* info)
{
    SetSpeed(EvValue<double>(info) * kilo);
    speedHandle_->SetPosition(SpeedArrow(body_.Orbit().Speed()), evNothing);
}

void TSatellitePanel::RfHandleR(const TEvInfoBase* info)
{
    SetDistance(-EvValue<TPoint>(info).x * metresPerPixel);
    distanceBand_->SetPosition(body_.Orbit().Distance() / kilo, evNothing);
}

void TSatellitePanel::RfHandleV(const TEvInfoBase* info)
{
    SetSpeed(-EvValue<TPoint>(info).y * speedPerPixel);
    speedBand_->SetPosition(body_.Orbit().Speed() / kilo, evNothing);
}
