#include "plugins/dynamics/pipeflow/tube_values.h"

#include "plugin_frame/own_resources.h"
#include "plugins/dynamics/pipeflow/pipe.h"
#include "plugins/dynamics/pipeflow/resources.h"
#include "plugins/shared/text/print_value.h"

TTubeValues::TTubeValues(TObjWindow* parent, const TPipe& pipe)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), pipe_(pipe)
{
}

void TTubeValues::DrawOutputText(TDC& dc) const
{
    PrintValue(dc, {5, 25}, FORMAT_HEIGHTS, pipe_.Height(0), pipe_.Height(1), pipe_.Height(2));
}
