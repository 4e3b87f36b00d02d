#include "plugins/wave_optics/airwedge/rings_display.h"

#include "gliv/core/decorations.h"
#include "gliv_ext/gliv_opt/spectrum.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/text/print_value.h"
#include "plugins/wave_optics/airwedge/air_gap.h"
#include "plugins/wave_optics/airwedge/resources.h"
#include "winlib/values/numbers.h"

#include <cmath>

static constexpr int levelCount = 48;

TNRColorCache::TNRColorCache(TColor light)
    : levels_(light, levelCount,
              [](int part, int level) { return RoundInt((level + 0.5) * part / levelCount); })
{
}

TColor TNRColorCache::operator()(double intensity) const
{
    return levels_[TruncInt(std::sqrt(intensity) * levelCount)];
}

TNRDisplay::TNRDisplay(TObjWindow* parent, const TAirGap& gap)
    : TDevelopingPicture(parent, ID_DISPLAY, RectOf(ID_DISPLAY), IntOf(ID_DISPLAY) + 1), gap_(gap),
      pixelsPerMillimetre_(std::sqrt(FloatOf(FLOAT_RING_SCALE) / TAirGap::squareMillimetres))
{
    refPoint = {Width() / 2, Height() / 2};
    new TExternalRelief(this);
}

void TNRDisplay::Show(TDC& dc) const
{
    TDevelopingPicture::Show(dc);
    DrawColumn(dc, 0);
}

void TNRDisplay::RfClear(const TEvInfoBase*)
{
    Hold();
    TObjDCPtr dc(this);
    Blacken(*dc, GetRect());
}

void TNRDisplay::RfRestart(const TEvInfoBase*)
{
    Develop();
    ShowAll();
}

void TNRDisplay::DrawColumn(TDC& dc, int column) const
{
    const TNRColorCache colorOf(TSpectrum::ColorFromWave(gap_.wavelength));
    PaintMirrored(dc, {}, column, Height() / 2 + 1, [&](int row) {
        return colorOf(
            gap_.Intensity(TruncInt(std::sqrt(column * column + row * row)) / pixelsPerMillimetre_));
    });
    if (column == Width() / 2 - 1)
        DrawFirstRadius(dc);
}

void TNRDisplay::DrawFirstRadius(TDC& dc) const
{
    const TPenSaver pen(dc);
    const TPoint tip(RoundInt(gap_.FirstDarkRing() * pixelsPerMillimetre_), 0);
    dc.SelectObject(TPen(TColor::White));
    DrawLine(dc, {0, 0}, tip);
    for (const int side : {-2, 2})
        DrawLine(dc, tip, tip.OffsetBy(-7, side));
    PrintText(dc, {0, -8}, TEXT_FIRST_RING, TA_CENTER | TA_MIDDLE, TColor::White);
    SetWholeUpdatedRect(dc);
}
