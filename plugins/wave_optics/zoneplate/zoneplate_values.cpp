#include "plugins/wave_optics/zoneplate/zoneplate_values.h"

#include "gliv/core/decorations.h"
#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugins/wave_optics/zoneplate/plate_model.h"
#include "plugins/wave_optics/zoneplate/resources.h"

TZoneplateOutputBox::TZoneplateOutputBox(TObjWindow* parent, const TPlateModel& plate)
    : TObjWindow(parent, ID_VALUES, RectOf(ID_VALUES), {}), plate_(plate)
{
    new TReliefDecoration(this, rsField, false);
}

void TZoneplateOutputBox::Show(TDC& dc) const
{
    TObjWindow::Show(dc);
    const string lines[] = {TextOf(TEXT_DISTANCE_VALUE), TextOf(TEXT_RADII), TextOf(TEXT_NUMBERS),
                            TextOf(TEXT_INTENSITY) +
                                FormatValue(TextOf(FORMAT_INTENSITY), plate_.Intensity(0))};
    for (int i = 0; i < std::ssize(lines); ++i)
        TMetaTextEngine(lines[i]).Draw(dc, {36, 27 + 20 * i});
}
