#include "plugins/wave_optics/airwedge/rings_scheme.h"

#include "gliv/core/decorations.h"
#include "gliv_ext/gliv_opt/spectrum.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/wave_optics/bench_parts.h"
#include "plugins/wave_optics/airwedge/air_gap.h"
#include "plugins/wave_optics/airwedge/resources.h"
#include "winlib/values/numbers.h"

#include <cmath>

static constexpr TColor glassColor = TColor::LtBlue;
static constexpr TColor edgeColor = TColor::White;

TNRScheme::TNRScheme(TObjWindow* parent, const TAirGap& gap)
    : TBufWindow(parent, ID_SCHEME, RectOf(ID_SCHEME), {}), gap_(gap),
      pixelsPerCentimetre_(FloatOf(FLOAT_LENS_SCALE))
{
    SetBkColor(TColor::Black);
    new TExternalRelief(this);
    const TPoint contact(Width() / 2, Height() * 3 / 4);
    new TNRLense(this, contact, Width() * 3 / 8);
    new TNRRays(this, contact, Width() / 4, Height() * 5 / 8);
}

void TNRScheme::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen(edgeColor));
    dc.SelectObject(TBrush(glassColor));
    dc.Rectangle(Width() / 8, Height() * 3 / 4, Width() * 7 / 8, Height() * 7 / 8);
}

int TNRScheme::LensRadius() const
{
    return RoundInt(gap_.lensRadius * pixelsPerCentimetre_);
}

int TNRScheme::LensFaceAt(int x) const
{
    const int radius = LensRadius();
    return RoundInt(std::sqrt(radius * radius - x * x)) - radius;
}

TColor TNRScheme::LightColor() const
{
    return TSpectrum::ColorFromWave(gap_.wavelength);
}

TNRLense::TNRLense(TNRScheme* scheme, const TPoint& contact, int halfWidth)
    : TRgn(scheme, ID_LENS, contact), scheme_(*scheme), halfWidth_(halfWidth)
{
}

void TNRLense::Show(TDC& dc) const
{
    const TBrush glass(glassColor);
    const int top = Top();
    for (int x = -halfWidth_; x <= halfWidth_; ++x) {
        const int face = scheme_.LensFaceAt(x);
        dc.FillRect({x, top, x + 1, face}, glass);
        dc.SetPixel({x, top}, edgeColor);
        dc.SetPixel({x, face}, edgeColor);
    }
    GetObjWindow()->AddUpdatedRoughRect(dc, this);
}

bool TNRLense::Contains(const TPoint& p) const
{
    return p.y > Top() && std::hypot(p.x, scheme_.LensRadius() + p.y) < scheme_.LensRadius();
}

TNRRays::TNRRays(TNRScheme* scheme, const TPoint& contact, int halfWidth, int height)
    : TRgnDecoration(scheme, contact), scheme_(*scheme), halfWidth_(halfWidth), height_(height)
{
}

void TNRRays::Show(TDC& dc) const
{
    constexpr int gaps = 5;
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(scheme_.LightColor()));
    for (int i = 0; i < gaps; ++i) {
        const int x = 2 * i * halfWidth_ / gaps - halfWidth_;
        DrawArrow(dc, {x, -height_}, {x, -1}, schemeArrowHead);
    }
    DrawLine(dc, {halfWidth_, -height_}, {halfWidth_, -1});

    const TPoint reflected = PointOf(POINT_REFLECTED);
    for (const int face : {0, scheme_.LensFaceAt(halfWidth_)}) {
        const TPoint start(halfWidth_, face - 1);
        DrawArrow(dc, start, start.OffsetBy(-reflected.x, reflected.y), schemeArrowHead);
    }
}
