#include "plugins/quantum/waves/waves_host.h"

#include "gliv/controls/band.h"
#include "gliv/core/decorations.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/quantum/waves/packet_graphs.h"
#include "plugins/quantum/waves/resources.h"
#include "plugins/shared/drawing/show_hide_rect.h"

using TWvShowHideRect = TShowHideRect;

static const TSimulationRegistrator waves(CreateSimulation<TWafesHostWn>, ID_WAVES);

TWafesHostWn::TWafesHostWn() : THostWindow(ID_WAVES, SizeOf(ID_WAVES), PluginModule())
{
    AddValues();
    TObjWindow* const spectrumWindow = AddWindow(ID_SPECTRUM_WINDOW);
    TWvAmpl::Add(spectrumWindow, packet_);
    TObjWindow* const packetWindow = AddWindow(ID_PACKET_WINDOW);
    TWvPacket::Add(packetWindow, packet_);
    AddBand(ID_LAMBDA, FORMAT_LAMBDA, packet_.wavelength, 0.006, 0.01);
    AddBand(ID_DELTA_LAMBDA, FORMAT_DELTA_LAMBDA, packet_.spread, packet_.leastSpread, 0.0025);

    Bind(this, ID_LAMBDA, evDefault, &TWafesHostWn::RfSetLambda);
    Bind(this, ID_DELTA_LAMBDA, evDefault, &TWafesHostWn::RfSetDeltaLambda);
    for (const int band : {ID_LAMBDA, ID_DELTA_LAMBDA}) {
        Bind(spectrumWindow, band, evDefault, &TObj::RfShowAll);
        Bind(packetWindow, band, evDefault, &TObj::RfShowAll);
        Bind(this, band, evSet, &TWafesHostWn::RfPrintLength);
    }
}

TObjWindow* TWafesHostWn::AddWindow(int id)
{
    auto* const window = new TBufWindow(this, id, RectOf(id), {});
    new TExternalRelief(window);
    return window;
}

void TWafesHostWn::AddValues()
{
    TObjWindow* const window = AddWindow(ID_OUTPUT);
    for (const int id : {TEXT_RELATION, TEXT_DELTA_P})
        new TTextDecoration(window, PointOf(id), TextOf(id));
    lengthLine_ = new TTextDecoration(window, PointOf(FORMAT_DELTA_X), LengthText());
    new TWvShowHideRect(window);
}

// All lengths are shown in hundredths of a nanometre.
void TWafesHostWn::AddBand(int id, int formatId, double value, double min, double max)
{
    (new TFloatingBand(this, id, RectOf(id), formatId, 110, value, min, max, 0.0001, 3))->SetFactorOrder(2);
}

string TWafesHostWn::LengthText() const
{
    return FormatValue(TextOf(FORMAT_DELTA_X), 100 * packet_.Length());
}

void TWafesHostWn::RfPrintLength(const TEvInfoBase*)
{
    lengthLine_->SetText(LengthText());
    lengthLine_->GetObjWindow()->ShowAll();
}
