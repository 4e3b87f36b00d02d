#include "plugins/atomic/timedilate/relat_time_host.h"

#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/atomic/timedilate/relat_time_frame.h"
#include "plugins/atomic/timedilate/resources.h"
#include "plugins/shared/text/print_value.h"

static const TSimulationRegistrator timeDilation(CreateSimulation<TRelatTimeHost>, ID_TIME_DILATION);

TRelatTimeHost::TRelatTimeHost() : TRelativityHost(ID_TIME_DILATION)
{
    auto* const window = new TRelatTimeWindow(this);
    new TRelatTimeRgn(window, TRelativityFrame::atRest);
    const auto* const moving = new TRelatTimeRgn(window, TRelativityFrame::moving);
    AddControls(window, 65);
    Bind(new TRelatTimeValues(this, moving->Clock()), ID_GAMMA, evSet, &TRelatTimeValues::RfUpdate);
}

TRelatTimeWindow::TRelatTimeWindow(THostWindow* host)
    : TRelativityWindow(host, ID_EARTH_AT_END - ID_CLOCKS_INITIALLY, {100, 2}, {100, 258})
{
}

// A run starts on an empty picture. Its last picture stays, as does that of a pause.
void TRelatTimeWindow::ChangeAppearance()
{
    if (GetHost()->GetPreviousMode() == modeChoosing)
        ShowAll();
}

TRelatTimeValues::TRelatTimeValues(TObjWindow* parent, const TLightClock& clock)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), clock_(clock)
{
}

void TRelatTimeValues::DrawOutputText(TDC& dc) const
{
    PrintText(dc, {8, 24}, TEXT_DISTANCE_VALUE, TA_BOTTOM);
    TMetaTextEngine(FormatValue(TextOf(FORMAT_PERIOD), clock_.GroundPeriod())).Draw(dc, {111, 27}, TA_BOTTOM);
    PrintText(dc, {8, 30}, TEXT_DIVISION, TA_TOP);
}
