#pragma once

#include "gliv/controls/floating_object.h"

class TDraggableHandle;
class TFloatingBand;
class TPlanetpathArea;
class TPlanetpathBody;

// The panel of one satellite: bands for the distance and the speed of its start, and the values of its orbit.
// Each band has a handle in the field, and either follows the other.
class TSatellitePanel : public TFloatingObj
{
public:
    struct TSettingIds {
        int band;
        int format;
        int handle;
    };
    struct TIds {
        int panel;
        TSettingIds distance;
        TSettingIds speed;
        int values;
        int firstValueFormat;
    };

    // `modes`: those in which the satellite takes part.
    TSatellitePanel(THostWindow* host, TPlanetpathArea& field, TPlanetpathBody& body, const TIds& ids,
                    TMode modes);

private:
    TFloatingBand* AddBand(const TSettingIds& ids, int placeId, double value, double min, double max,
                           double step);
    void SetDistance(double metres);
    void SetSpeed(double metresPerSecond);

    void RfBandR(const TEvInfoBase* info);   // a double, km
    void RfBandV(const TEvInfoBase* info);   // a double, km/s
    void RfHandleR(const TEvInfoBase* info); // a TPoint
    void RfHandleV(const TEvInfoBase* info);

    TPlanetpathArea& field_;
    TPlanetpathBody& body_;
    TFloatingBand* distanceBand_;
    TFloatingBand* speedBand_;
    TDraggableHandle* distanceHandle_;
    TDraggableHandle* speedHandle_;
};
