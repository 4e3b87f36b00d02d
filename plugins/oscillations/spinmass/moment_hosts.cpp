#include "plugins/oscillations/spinmass/moment_hosts.h"

#include "gliv/controls/band.h"
#include "gliv/controls/button_sets.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugin_frame/value_boxes.h"
#include "plugins/oscillations/spinmass/cylinder_field.h"
#include "plugins/oscillations/spinmass/plate_field.h"
#include "plugins/oscillations/spinmass/resources.h"
#include "plugins/oscillations/spinmass/shot_field.h"
#include "plugins/oscillations/spinmass/slender_field.h"
#include "plugins/oscillations/spinmass/sphere_field.h"
#include "qlmislib/colours.h"

namespace
{

const TSimulationRegistrator shot(CreateSimulation<TSHTShotHost>, ID_SHOT);
const TSimulationRegistrator plate(CreateSimulation<TSHTPlateHost>, ID_PLATE);
const TSimulationRegistrator sphere(CreateSimulation<TSPHSphereHost>, ID_SPHERE);
const TSimulationRegistrator cylinder(CreateSimulation<TSLNCylinderHost>, ID_CYLINDER);
const TSimulationRegistrator slender(CreateSimulation<TSLNSlenderHost>, ID_SLENDER);

constexpr TFieldIds shotIds{ID_SHT_FIELD,   ID_SHT_OUTPUT,   INT_SHT_STEP,     INT_SHT_MASS,
                            COLOR_SHT_AXIS, COLOR_SHT_ARROW, POINT_SHOT_CENTRE};
constexpr TFieldIds plateIds{ID_SHT_FIELD,   ID_SHT_OUTPUT,   INT_SHT_STEP,      INT_SHT_MASS,
                             COLOR_SHT_AXIS, COLOR_SHT_ARROW, POINT_PLATE_CENTRE};
constexpr TFieldIds sphereIds{ID_SPH_FIELD,   ID_SPH_OUTPUT,   INT_SPH_STEP,    INT_SPH_MASS,
                              COLOR_SPH_AXIS, COLOR_SPH_ARROW, POINT_SPH_CENTRE};
constexpr TFieldIds rodIds{ID_SLN_FIELD,   ID_SLN_OUTPUT,   INT_SLN_STEP,    INT_SLN_MASS,
                           COLOR_SLN_AXIS, COLOR_SLN_ARROW, POINT_SLN_CENTRE};

} // namespace

TMomentHost::TMomentHost(int id, const TFieldIds& ids, int boxWidth)
    : THostWindow(id, SizeOf(id), PluginModule()), ids_(ids), boxWidth_(boxWidth)
{
}

void TMomentHost::AddChoice(int id, int count, int selected)
{
    new TRadioBtnSet(this, id, RectOf(id), count, selected);
}

TMultiTextBox* TMomentHost::AddFormulas(int id, std::initializer_list<int> textIds)
{
    std::vector<string> texts;
    for (const int textId : textIds)
        texts.push_back(TextOf(textId));
    return new TMultiTextBox(this, id, RectOf(id), string(texts.size(), 'c'), texts, TColour::frg);
}

TFloatingBand& TMomentHost::AddBand(int id, int formatId, int value, int min, int max)
{
    constexpr int pixelsPerStep = 3;
    return *new TFloatingBand(this, id, RectOf(id), formatId, boxWidth_, value, min, max, IntOf(ids_.step),
                              pixelsPerStep);
}

TFloatingBand& TMomentHost::AddSizeBand(int id, int formatId, int minId, int maxId)
{
    const int min = IntOf(minId);
    const int max = IntOf(maxId);
    return AddBand(id, formatId, (min + max) / 2, min, max);
}

void TMomentHost::Connect(TObjectField* field, int axisId, std::initializer_list<int> sizeBandIds)
{
    Bind(field, axisId, evSet, &TObjectField::RfSetAxis);
    for (const int id : sizeBandIds)
        Bind(field, id, evChoice | evSet, &TObjectField::RfSetSize);
}

void TMomentHost::AddOutput(const TObjectField& field, int momentFormatId, int massFormatId)
{
    auto* const output = new TMultiValueBox(this, ids_.output, RectOf(ids_.output), "cc",
                                            {TextOf(momentFormatId), TextOf(massFormatId)},
                                            {field.GetMoment(), field.Mass()}, TColour::frg);
    Bind(output, ids_.field, evMomentChanged, &TMultiValueBox::RfSetValue);
}

TSHTShotHost::TSHTShotHost() : TMomentHost(ID_SHOT, shotIds, 95)
{
    AddChoice(ID_SHOT_AXIS, 3, TSHTObjectFieldShot::middle);
    AddFormulas(ID_SHOT_FORMULA, {TEXT_SHOT_FORMULA});
    const int length = IntOf(INT_SHOT_LENGTH);
    const int starts[] = {-length / 2, -length / 6, length / 6, length / 2};
    TSHTObjectFieldShot::TBands bands;
    for (int i = 0; i < std::ssize(bands); ++i)
        bands[i] = &AddBand(ID_R1 + i, FORMAT_R1 + i, starts[i], -length / 2, length / 2);

    auto* const field = new TSHTObjectFieldShot(this, shotIds, bands);
    Connect(field, ID_SHOT_AXIS, {});
    for (int i = 0; i < std::ssize(bands); ++i) {
        Bind(field, ID_R1 + i, evChoice | evSet, &TSHTObjectFieldShot::RfSetPlace);
        Bind(field, ID_R1_DRAG + i, evChoice, &TSHTObjectFieldShot::RfDrag);
    }
    AddOutput(*field, FORMAT_SHOT_MOMENT, FORMAT_SHOT_MASS);
}

TSHTPlateHost::TSHTPlateHost() : TMomentHost(ID_PLATE, plateIds, 82)
{
    AddChoice(ID_PLATE_AXIS, 3, TSHTPlateField::alongC);
    formula_ = AddFormulas(ID_PLATE_FORMULA, {TEXT_FORMULA_C});
    TFloatingBand& a = AddSizeBand(ID_A, FORMAT_A, INT_MIN_A, INT_MAX_A);
    TFloatingBand& b = AddSizeBand(ID_B, FORMAT_B, INT_MIN_B, INT_MAX_B);
    TFloatingBand& c = AddSizeBand(ID_C, FORMAT_C, INT_MIN_C, INT_MAX_C);

    auto* const field = new TSHTPlateField(this, plateIds, a, b, c);
    Connect(field, ID_PLATE_AXIS, {ID_A, ID_B, ID_C});
    Bind(field, ID_FRONT_DRAG, evChoice, &TSHTPlateField::RfDragFront);
    Bind(field, ID_RIGHT_DRAG, evChoice, &TSHTPlateField::RfDragRight);
    Bind(field, ID_TOP_DRAG, evChoice, &TSHTPlateField::RfDragTop);
    Bind(this, ID_PLATE_AXIS, evSet, &TSHTPlateHost::RfShowFormula);
    AddOutput(*field, FORMAT_PLATE_MOMENT, FORMAT_PLATE_MASS);
}

void TSHTPlateHost::RfShowFormula(const TEvInfoBase* info)
{
    const int axis = EvValue<int>(info);
    formula_->SetText(0, TextOf(axis == TSHTPlateField::alongA   ? TEXT_FORMULA_A
                                : axis == TSHTPlateField::alongB ? TEXT_FORMULA_B
                                                                 : TEXT_FORMULA_C));
}

TSPHSphereHost::TSPHSphereHost() : TMomentHost(ID_SPHERE, sphereIds, 90)
{
    AddChoice(ID_SPHERE_AXIS, 2, TSPHSphereField::oblique);
    AddChoice(ID_SPHERE_KIND, 2, TSPHSphereField::hollow);
    AddFormulas(ID_SPHERE_FORMULA, {TEXT_FORMULA_HOLLOW, TEXT_FORMULA_SOLID});
    TFloatingBand& radius =
        AddSizeBand(ID_SPHERE_RADIUS, FORMAT_SPHERE_RADIUS, INT_MIN_SPHERE_RADIUS, INT_MAX_SPHERE_RADIUS);

    auto* const field = new TSPHSphereField(this, sphereIds, radius);
    Connect(field, ID_SPHERE_AXIS, {ID_SPHERE_RADIUS});
    Bind(field, ID_SPHERE_KIND, evSet, &TSPHSphereField::RfSetKind);
    Bind(field, ID_SPHERE_DRAG, evChoice, &TSPHSphereField::RfDrag);
    AddOutput(*field, FORMAT_SPHERE_MOMENT, FORMAT_SPHERE_MASS);
}

TSLNCylinderHost::TSLNCylinderHost() : TMomentHost(ID_CYLINDER, rodIds, 90)
{
    AddChoice(ID_CYLINDER_AXIS, 3, TSLNCylinderField::vertical);
    AddFormulas(ID_CYLINDER_FORMULA, {TEXT_FORMULA_ACROSS, TEXT_FORMULA_SYMMETRY});
    TFloatingBand& length = AddSizeBand(ID_CYLINDER_LENGTH, FORMAT_CYLINDER_LENGTH, INT_MIN_CYLINDER_LENGTH,
                                        INT_MAX_CYLINDER_LENGTH);
    TFloatingBand& radius = AddSizeBand(ID_CYLINDER_RADIUS, FORMAT_CYLINDER_RADIUS, INT_MIN_CYLINDER_RADIUS,
                                        INT_MAX_CYLINDER_RADIUS);

    auto* const field = new TSLNCylinderField(this, rodIds, length, radius);
    Connect(field, ID_CYLINDER_AXIS, {ID_CYLINDER_LENGTH, ID_CYLINDER_RADIUS});
    Bind(field, ID_BASE_DRAG, evChoice, &TSLNCylinderField::RfDragBase);
    Bind(field, ID_SURFACE_DRAG, evChoice, &TSLNCylinderField::RfDragSurface);
    AddOutput(*field, FORMAT_CYLINDER_MOMENT, FORMAT_CYLINDER_MASS);
}

TSLNSlenderHost::TSLNSlenderHost() : TMomentHost(ID_SLENDER, rodIds, 82)
{
    AddChoice(ID_ROD_AXIS, 2, TSLNSlenderField::throughEnd);
    AddFormulas(ID_ROD_FORMULA, {TEXT_FORMULA_END, TEXT_FORMULA_CENTRE});
    TFloatingBand& length =
        AddSizeBand(ID_ROD_LENGTH, FORMAT_ROD_LENGTH, INT_MIN_ROD_LENGTH, INT_MAX_ROD_LENGTH);

    auto* const field = new TSLNSlenderField(this, rodIds, length);
    Connect(field, ID_ROD_AXIS, {ID_ROD_LENGTH});
    Bind(field, ID_ROD_END_DRAG, evChoice, &TSLNSlenderField::RfDrag);
    AddOutput(*field, FORMAT_ROD_MOMENT, FORMAT_ROD_MASS);
}
