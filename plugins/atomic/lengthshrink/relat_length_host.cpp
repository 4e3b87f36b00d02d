#include "plugins/atomic/lengthshrink/relat_length_host.h"

#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/atomic/lengthshrink/relat_length_frame.h"
#include "plugins/atomic/lengthshrink/resources.h"
#include "plugins/shared/text/print_value.h"

static const TSimulationRegistrator contraction(CreateSimulation<TRelatLengthHost>, ID_CONTRACTION);

TRelatLengthHost::TRelatLengthHost() : TRelativityHost(ID_CONTRACTION)
{
    auto* const window = new TRelatLengthWindow(this);
    new TRelatLengthRgn(window, TRelativityFrame::atRest);
    const auto* const moving = new TRelatLengthRgn(window, TRelativityFrame::moving);
    AddControls(window, 75);
    Bind(new TRelatLengthValues(this, moving->Rod()), ID_MOVING_FRAME, evLength,
         &TRelatLengthValues::RfUpdate);
}

TRelatLengthWindow::TRelatLengthWindow(THostWindow* host)
    : TRelativityWindow(host, ID_EARTH_AT_RETURN - ID_CLOCKS_INITIALLY, {2, 130}, {383, 130})
{
}

TRelatLengthValues::TRelatLengthValues(TObjWindow* parent, const TLightRod& rod)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), rod_(rod)
{
}

void TRelatLengthValues::DrawOutputText(TDC& dc) const
{
    PrintText(dc, {8, 27}, TEXT_REST_LENGTH_VALUE, TA_BOTTOM);
    TMetaTextEngine(FormatValue(TextOf(FORMAT_LENGTH), rod_.Length())).Draw(dc, {129, 27}, TA_BOTTOM);
    PrintText(dc, {8, 33}, TEXT_DIVISION, TA_TOP);
}
