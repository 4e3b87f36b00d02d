#include "plugins/wave_optics/grating/grating_values.h"

#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugins/wave_optics/grating/grating.h"
#include "plugins/wave_optics/grating/resources.h"

TGratingValues::TGratingValues(TObjWindow* parent, const TGrating& grating)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), grating_(grating)
{
}

void TGratingValues::DrawOutputText(TDC& dc) const
{
    const int order = grating_.Order();
    const string lines[] = {TextOf(TEXT_EQUATION), FormatValue(TextOf(FORMAT_ORDER), order),
                            TextOf(TEXT_FOCAL_LENGTH),
                            FormatValue(TextOf(FORMAT_POSITION), grating_.MaximumAt(order))};
    for (int i = 0; i < std::ssize(lines); ++i)
        TMetaTextEngine(lines[i]).Draw(dc, {7, 11 + 15 * i});
}
