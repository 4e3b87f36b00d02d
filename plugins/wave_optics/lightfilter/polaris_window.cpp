#include "plugins/wave_optics/lightfilter/polaris_window.h"

#include "gliv/core/decorations.h"
#include "gliv/core/films.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/text/print_value.h"
#include "plugins/wave_optics/lightfilter/beam.h"
#include "plugins/wave_optics/lightfilter/polaris_rgn.h"
#include "plugins/wave_optics/lightfilter/polaris_screen_rgn.h"
#include "plugins/wave_optics/lightfilter/resources.h"

static constexpr TPoint filament(32, 37); // in the lamp's picture

// The parts are made from the back to the front.
TPolarisWindow::TPolarisWindow(TObjWindow* parent) : TBufWindow(parent, ID_SCHEME, RectOf(ID_SCHEME), {})
{
    SetBkColor(TColor::Black);
    new TExternalRelief(this);
    new TPolarisScreenRgn(this, pair_);
    auto* const analyser = new TPolarisRgn(this, TPolarisRgn::analyser, pair_);
    auto* const polariser = new TPolarisRgn(this, TPolarisRgn::polariser, pair_);
    auto* const lamp = new TTransparentObj(this, ID_LAMP, RectOf(ID_LAMP), modeNothing);
    lamp->refPoint = BeamPoint(lampX) - filament;

    Bind(polariser, ID_POLARISER_BAND, evChoice, &TPolarisRgn::RfSetDegrees);
    Bind(analyser, ID_ANALYSER_BAND, evChoice, &TPolarisRgn::RfSetDegrees);
    for (const int id : {ID_POLARISER, ID_ANALYSER})
        Bind(this, id, evSet, &TPolarisWindow::RfAnglesChanged);
}

void TPolarisWindow::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    const auto label = [&dc](int textId, int x, int aboveBeam) {
        PrintText(dc, BeamPoint(x).OffsetBy(0, -aboveBeam), textId, TA_CENTER | TA_BOTTOM);
    };
    label(TEXT_I0, lampX, 30);
    label(TEXT_FIRST, polariserX, 80);
    label(TEXT_SECOND, analyserX, 80);
    label(TEXT_I, screenX, 55);

    const TPenSaver pen(dc);
    dc.SelectObject(TPen(beamColor));
    DrawLine(dc, BeamPoint(lampX), BeamPoint(lampX + 50));
}

void TPolarisWindow::RfAnglesChanged(const TEvInfoBase*)
{
    ShowAll();
    RaiseEvent(evAngleDifference);
}
