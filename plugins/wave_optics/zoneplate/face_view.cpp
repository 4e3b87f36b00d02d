#include "plugins/wave_optics/zoneplate/face_view.h"

#include "gliv/core/decorations.h"
#include "gliv_ext/gliv_opt/spectrum.h"
#include "plugin_frame/own_resources.h"
#include "plugins/wave_optics/zoneplate/plate_model.h"
#include "plugins/wave_optics/zoneplate/resources.h"
#include "winlib/values/numbers.h"

#include <cmath>

static constexpr int middle = 70;      // both coordinates
static constexpr int zoneSquare = 600; // r₁² in pixels; zone m ends at r₁√m

TZoneplateZonPlate::TZoneplateZonPlate(TObjWindow* parent, const TPlateModel& plate)
    : TObjWindow(parent, ID_FACE_VIEW, RectOf(ID_FACE_VIEW), {}), plate_(plate)
{
    new TRectPNC(this, ID_PLATE, PointOf(ID_PLATE), RectOf(ID_PLATE));
    new TReliefDecoration(this, rsField, false);
}

void TZoneplateZonPlate::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    const TBrush light(TSpectrum::ColorFromWave(plate_.Wavelength()));
    const TBrush dark(TColor::Black);
    dc.FillRect(GetRect().InflatedBy(-2, -2), plate_.IsOpen(TPlateModel::rest) ? light : dark);
    dc.SelectObject(TPen(TColor::Gray));
    for (int zone = TPlateModel::rest - 1; zone >= 0; --zone) {
        const double radius = std::sqrt(zoneSquare * (zone + 1));
        const int from = TruncInt(middle - radius);
        const int to = TruncInt(middle + radius);
        dc.SelectObject(plate_.IsOpen(zone) ? light : dark);
        dc.Ellipse(from, from, to, to);
    }
}

std::optional<int> TZoneplateZonPlate::ZoneAt(const TPoint& p)
{
    const int square = (p.x - middle) * (p.x - middle) + (p.y - middle) * (p.y - middle);
    if (square > zoneSquare * TPlateModel::rest)
        return TPlateModel::rest;
    if (square > 0 && square % zoneSquare == 0)
        return std::nullopt;
    return square / zoneSquare;
}
