#include "plugins/wave_optics/crosswave/polarisation_diagram.h"

#include "gliv/core/decorations.h"
#include "gliv_ext/gliv_opt/spectrum.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/text/print_value.h"
#include "plugins/wave_optics/crosswave/polarised_wave.h"
#include "plugins/wave_optics/crosswave/resources.h"
#include "qlmislib/colours.h"
#include "winlib/values/angles.h"
#include "winlib/values/vector.h"

namespace
{

constexpr TPoint centre(80, 55);
constexpr double amplitude = 50 / 1.3; // the vertical one, in pixels
constexpr int headSize = 9;
constexpr int figureSides = 20;

TPoint ToPixels(const TVector& field)
{
    return centre + ScreenOffset(amplitude * field);
}

} // namespace

TPolPictur2::TPolPictur2(TObjWindow* parent, const TPolarisedWave& wave)
    : TBufWindow(parent, ID_DIAGRAM, RectOf(ID_DIAGRAM), {}), wave_(wave)
{
    new TReliefDecoration(this, rsField, false);
}

void TPolPictur2::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    dc.FillRect(GetRect().InflatedBy(-2, -2), TBrush(TColour::bkg));
    dc.SelectObject(TPen(TColour::frg));
    DrawArrow(dc, centre.OffsetBy(-50, 0), centre.OffsetBy(50, 0), headSize);
    DrawArrow(dc, centre.OffsetBy(0, 47), centre.OffsetBy(0, -50), headSize);
    PrintText(dc, centre.OffsetBy(45, 15), TEXT_DIAGRAM_X);
    PrintText(dc, centre.OffsetBy(5, -43), TEXT_DIAGRAM_Y);

    dc.SelectObject(TPen(TSpectrum::ColorFromWave(wave_.wavelength), 2)); // thin yellow is lost on white
    dc.MoveTo(ToPixels(wave_.FieldAtFullPhase(0)));
    for (int i = 1; i <= figureSides; ++i)
        dc.LineTo(ToPixels(wave_.FieldAtFullPhase(fullTurn * i / figureSides)));

    dc.SelectObject(TPen(TColor::LtRed));
    DrawArrow(dc, centre, ToPixels(wave_.Field(0)), headSize);
    SetWholeUpdatedRect(dc);
}
