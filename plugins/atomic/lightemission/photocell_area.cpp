#include "plugins/atomic/lightemission/photocell_area.h"

#include "gliv/core/decorations.h"
#include "gliv/core/films.h"
#include "gliv_ext/gliv_opt/spectrum.h"
#include "plugin_frame/own_resources.h"
#include "plugins/atomic/lightemission/resources.h"
#include "winlib/values/numbers.h"

namespace
{

// The bitmap leaves these places free.
constexpr TRect electronSpace{47, 70, 149, 93};
constexpr TRect sourcePlace{120, 145, 126, 161};
constexpr TRect sliderPlace{90, 113, 151, 128};
constexpr TPoint lampPlace{73, 20};

constexpr int headSize = 9;

} // namespace

TPEArea::TPEArea(TObjWindow* parent) : TBufWindow(parent, ID_AREA, RectOf(ID_AREA), {})
{
    auto* const apparatus = new TOpaqueObj(this, ID_APPARATUS, RectOf(ID_APPARATUS), modeNothing, 1);
    new TTextDecoration(apparatus, {}, TextOf(TEXT_AMMETER));
    new TTextDecoration(apparatus, {}, TextOf(TEXT_VOLTMETER));
    new TReliefDecoration(this, rsField, false);
    new TPEUPS(this);
    new TPEColorRays(this);
    new TPEResArrow(this);
    new TPEElectrons(this);
}

void TPEArea::RfSetVoltage(const TEvInfoBase* info)
{
    cell_.voltage = EvValue<double>(info);
    if (cell_.voltage != 0)
        polarity_ = cell_.voltage > 0 ? 1 : -1;
    ShowAll();
}

void TPEArea::RfSetIntensity(const TEvInfoBase* info)
{
    cell_.power = EvValue<double>(info);
    ShowAll();
}

void TPEArea::RfSetWavelength(const TEvInfoBase* info)
{
    cell_.wavelength = EvValue<int>(info);
    ShowAll();
}

TPEElectrons::TPEElectrons(TPEArea* area)
    : TRgnDecoration(area, {}), cell_(area->Cell()), flow_(electronSpace)
{
}

void TPEElectrons::Show(TDC& dc) const
{
    dc.FillRect(electronSpace, TBrush(TColor::White));
    for (const TPEElectron& electron : flow_.Electrons())
        dc.SetPixel(electron.Pixel(), TColor::Black);
    GetObjWindow()->AddUpdatedRect(dc, electronSpace);
}

void TPEElectrons::DoStep(TDC& dc)
{
    flow_.Step(cell_);
    Show(dc);
}

void TPEColorRays::Show(TDC& dc) const
{
    if (cell_.power <= 0)
        return;
    const TColor color = TSpectrum::ColorFromWave(cell_.wavelength);
    DrawAsterisk(dc, lampPlace, color);

    const TPenSaver pen(dc);
    dc.SelectObject(TPen(color));
    const int tenths = RoundInt(10 * cell_.power);
    if (tenths <= 3 || tenths >= 8)
        DrawArrow(dc, {78, 24}, {120, 66}, headSize);
    if (tenths >= 4) {
        DrawArrow(dc, {81, 20}, {127, 66}, headSize);
        DrawArrow(dc, {74, 27}, {113, 66}, headSize);
    }
}

TPEUPS::TPEUPS(TPEArea* area) : TRectRgn(area, ID_APPARATUS, sourcePlace), area_(*area)
{
    new TRectPNC(this, ID_SOURCE_CLICK, {}, *this);
}

void TPEUPS::Show(TDC& dc) const
{
    constexpr TRect longPlate{0, 1, 1, 16};
    constexpr TRect shortPlate{0, 4, 3, 13};
    const bool isPlusLeft = area_.Polarity() > 0;
    const TBrush black(TColor::Black);
    dc.FillRect(longPlate.OffsetBy(isPlusLeft ? 0 : Width() - longPlate.Width(), 0), black);
    dc.FillRect(shortPlate.OffsetBy(isPlusLeft ? Width() - shortPlate.Width() : 0, 0), black);
}

TPEResArrow::TPEResArrow(TPEArea* area) : TRectRgn(area, ID_SLIDER, sliderPlace), area_(*area)
{
    new TRectPNC(this, ID_SLIDER_CLICK, {Position(), 0}, *this);
    Bind(this, ID_SLIDER_CLICK, evDefault, &TPEResArrow::RfMove);
    Bind(this, ID_SOURCE_CLICK, evSet, &TPEResArrow::RfSwitchPolarity);
}

int TPEResArrow::Position() const
{
    return RoundInt(std::abs(area_.Cell().voltage) * PixelsPerVolt());
}

void TPEResArrow::Show(TDC& dc) const
{
    const int x = Position();
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColor::Black));
    dc.FillRect({x - 1, 0, x + 2, 3}, TBrush(TColor::Black));
    DrawLine(dc, {-2, 1}, {Width() + 2, 1});
    DrawArrow(dc, {x, Height() - 1}, {x, 1}, headSize);
}

void TPEResArrow::RfMove(const TEvInfoBase* info)
{
    RaiseEvent(evDefault, TEvInfo<double>(area_.Polarity() * EvValue<TPoint>(info).x / PixelsPerVolt()));
}

void TPEResArrow::RfSwitchPolarity(const TEvInfoBase*)
{
    area_.ReversePolarity();
    RaiseEvent(evDefault, TEvInfo<double>(-area_.Cell().voltage));
}
