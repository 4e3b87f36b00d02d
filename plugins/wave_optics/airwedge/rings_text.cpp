#include "plugins/wave_optics/airwedge/rings_text.h"

#include "plugin_frame/own_resources.h"
#include "plugins/wave_optics/airwedge/air_gap.h"
#include "plugins/wave_optics/airwedge/resources.h"

TNRText::TNRText(TObjWindow* parent, const TAirGap& gap)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), gap_(gap)
{
}

string TNRText::GetOutputText() const
{
    return FormatValue(TextOf(FORMAT_VALUES), gap_.FirstDarkRing());
}
