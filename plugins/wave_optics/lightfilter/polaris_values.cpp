#include "plugins/wave_optics/lightfilter/polaris_values.h"

#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugins/wave_optics/lightfilter/polaroid_pair.h"
#include "plugins/wave_optics/lightfilter/resources.h"
#include "winlib/values/angles.h"
#include "winlib/values/numbers.h"

TPolarisValues::TPolarisValues(TObjWindow* parent, const TPolaroidPair& pair)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), pair_(pair)
{
}

// The angle is shown in even degrees, as on the bands, and the intensity is that of the shown angle.
void TPolarisValues::DrawOutputText(TDC& dc) const
{
    const double degrees = (RoundInt(pair_.Difference() / degree) + 1) / 2 * 2 % 360;
    const auto print = [&](int y, int formatId, double value) {
        TMetaTextEngine(FormatValue(TextOf(formatId), value))
            .Draw(dc, {Width() / 2, y}, TA_CENTER | TA_MIDDLE);
    };
    print(20, FORMAT_DIFFERENCE, degrees);
    print(46, FORMAT_INTENSITY, TransmittedIntensity(degrees * degree));
}
