#include "plugins/kinematics/vectors/vectors_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/button_sets.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/kinematics/vectors/resources.h"
#include "plugins/kinematics/vectors/vectors_field.h"
#include "plugins/kinematics/vectors/vectors_values.h"

static const TSimulationRegistrator vectors(CreateSimulation<TVectorsHost>, ID_VECTORS);

TVectorsHost::TVectorsHost() : THostWindow(ID_VECTORS, SizeOf(ID_VECTORS), PluginModule())
{
    auto* const field = new TVectArea(this);
    const TVectorOperation& start = field->Vectors();
    auto* const ax = AddBand(ID_AX, FORMAT_AX, start.a.x);
    auto* const ay = AddBand(ID_AY, FORMAT_AY, start.a.y);
    auto* const bx = AddBand(ID_BX, FORMAT_BX, start.b.x);
    auto* const by = AddBand(ID_BY, FORMAT_BY, start.b.y);
    auto* const values = new TVectValues(this, field->Vectors());
    new TRadioBtnSet(this, ID_OPERATION, RectOf(ID_OPERATION), 2);

    // The field follows the user …
    Bind(field, ID_DRAG_A, evChoice, &TVectArea::RfDragA);
    Bind(field, ID_DRAG_B, evChoice, &TVectArea::RfDragB);
    Bind(field, ID_AX, evChoice, &TVectArea::RfSetAx);
    Bind(field, ID_AY, evChoice, &TVectArea::RfSetAy);
    Bind(field, ID_BX, evChoice, &TVectArea::RfSetBx);
    Bind(field, ID_BY, evChoice, &TVectArea::RfSetBy);
    Bind(field, ID_OPERATION, evDefault, &TVectArea::RfSetOperation);

    // … and bands and values follow the field.
    Bind(ax, ID_FIELD, evSetAx, &TFloatingBand::RfSetPosition);
    Bind(ay, ID_FIELD, evSetAy, &TFloatingBand::RfSetPosition);
    Bind(bx, ID_FIELD, evSetBx, &TFloatingBand::RfSetPosition);
    Bind(by, ID_FIELD, evSetBy, &TFloatingBand::RfSetPosition);
    Bind(values, ID_FIELD, evSetC, &TVectValues::RfUpdate);
}

TFloatingBand* TVectorsHost::AddBand(int id, int formatId, int value)
{
    constexpr int boxWidth = 70;
    constexpr int pixelsPerUnit = 3;
    constexpr int limit = TVectorOperation::maxComponent;
    return new TFloatingBand(this, id, RectOf(id), formatId, boxWidth, value, -limit, limit, 1,
                             pixelsPerUnit);
}
