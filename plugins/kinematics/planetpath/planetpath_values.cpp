#include "plugins/kinematics/planetpath/planetpath_values.h"

#include "plugins/kinematics/planetpath/orbit.h"
#include "plugins/kinematics/planetpath/resources.h"
#include "plugins/shared/text/print_value.h"

TPlanetpathValues::TPlanetpathValues(TObjWindow* parent, int id, int firstFormatId, const TOrbit& orbit)
    : TOutputBox(parent, id, RectOf(ID_VALUES_1)), firstFormatId_(firstFormatId), orbit_(orbit)
{
}

void TPlanetpathValues::DrawOutputText(TDC& dc) const
{
    const double values[] = {orbit_.MajorSemiAxis() / 1000, orbit_.MinorSemiAxis() / 1000,
                             orbit_.Eccentricity(), orbit_.Period() / 60};
    for (int line = 0; line < std::ssize(values); ++line)
        PrintValue(dc, {7, 19 + 13 * line}, firstFormatId_ + line, values[line]);
}

TPlanetpathTValue::TPlanetpathTValue(TObjWindow* parent) : TOutputBox(parent, ID_TIME, RectOf(ID_TIME)) {}

void TPlanetpathTValue::DrawOutputText(TDC& dc) const
{
    PrintValue(dc, {7, 21}, FORMAT_TIME, seconds_ / 60);
}

void TPlanetpathTValue::RfSetTime(const TEvInfoBase* info)
{
    seconds_ = EvValue<double>(info);
    ShowAll();
}
