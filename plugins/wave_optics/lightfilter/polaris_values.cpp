#include "plugins/wave_optics/lightfilter/polaris_values.h"

#include "gliv/controls/band.h"
#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugins/wave_optics/lightfilter/polaroid_pair.h"
#include "plugins/wave_optics/lightfilter/resources.h"
#include "winlib/values/angles.h"
#include "winlib/values/numbers.h"

TPolarisValues::TPolarisValues(TObjWindow* parent, const TFloatingBand& polariser,
                               const TFloatingBand& analyser)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), polariser_(polariser), analyser_(analyser)
{
}

// The mouse turns a polaroid by any angle: the box counts with those that the bands show.
void TPolarisValues::DrawOutputText(TDC& dc) const
{
    const double degrees = (RoundInt(analyser_.Get()) - RoundInt(polariser_.Get()) + 360) % 360;
    const auto print = [&](int y, int formatId, double value) {
        TMetaTextEngine(FormatValue(TextOf(formatId), value))
            .Draw(dc, {Width() / 2, y}, TA_CENTER | TA_MIDDLE);
    };
    print(20, FORMAT_DIFFERENCE, degrees);
    print(46, FORMAT_INTENSITY, TransmittedIntensity(degrees * degree));
}
