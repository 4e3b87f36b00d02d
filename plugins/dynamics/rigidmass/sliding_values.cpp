#include "plugins/dynamics/rigidmass/sliding_values.h"

#include "plugin_frame/own_resources.h"
#include "plugins/dynamics/rigidmass/resources.h"
#include "plugins/dynamics/rigidmass/sliding_model.h"
#include "plugins/shared/text/print_value.h"
#include "winlib/values/angles.h"

TSldOutBox::TSldOutBox(TObjWindow* parent, const TSldModel& model)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), model_(model)
{
}

void TSldOutBox::DrawOutputText(TDC& dc) const
{
    constexpr int lineHeight = 14;
    const std::pair<int, double> lines[] = {{FORMAT_TILT_LINE, model_.Tilt() / degree},
                                            {FORMAT_MASS_LINE, model_.mass},
                                            {FORMAT_NORMAL_LINE, model_.NormalForce()},
                                            {FORMAT_LIMIT_LINE, model_.FrictionLimit()},
                                            {FORMAT_FRICTION_LINE, model_.Friction()},
                                            {FORMAT_RESULTANT_LINE, model_.mass * model_.Acceleration()},
                                            {FORMAT_ACCELERATION_LINE, model_.Acceleration()}};
    int y = 0;
    for (const auto& [formatId, value] : lines)
        PrintValue(dc, {10, y += lineHeight}, formatId, value);
}
