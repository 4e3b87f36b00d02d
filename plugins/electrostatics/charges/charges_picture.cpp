#include "plugins/electrostatics/charges/charges_picture.h"

#include "gliv/core/arrows.h"
#include "gliv/core/axes.h"
#include "gliv/core/property_objects.h"
#include "plugin_frame/own_resources.h"
#include "plugins/electrostatics/charges/charges_charge.h"
#include "plugins/electrostatics/charges/resources.h"
#include "plugins/shared/electrostatics/charge_disc.h"
#include "qlmislib/colours.h"
#include "winlib/values/vector.h"

static constexpr int count = TThreeCharges::count;

TChargesPictWindow::TChargesPictWindow(TObjWindow* parent, TThreeCharges& model)
    : TBufWindow(parent, ID_PICTURE, RectOf(ID_PICTURE), {}), model_(model)
{
    AddGrids();
    AddLinesAndArrows();
    AddCharges();
    new TReliefDecoration(this, rsField, false);
    Arrange();
}

void TChargesPictWindow::AddGrids()
{
    constexpr TFraction mesh{20, 1};
    const auto prepare = [](TGridLinesDecorationBase* grid, int switchId) {
        grid->SetPens(new TPen(TColor::Gray), new TPen(TColor::Gray, 1, PS_DOT), new TPen(TColor::Gray));
        (new TAutoHider(grid, switchId))->ShowData(false);
    };
    prepare(new THGridLinesDecoration(this, {0, Height() - 10}, 0, Width(), 50.0, -0.1, TIntRange{-10, 0},
                                      mesh, rfReversed),
            ID_ROWS);
    prepare(new TVGridLinesDecoration(this, {}, 0, Height(), 50.0, 0.1, TIntRange{0, 30}, mesh, 0),
            ID_COLUMNS);
}

void TChargesPictWindow::AddLinesAndArrows()
{
    for (const int switchId : {ID_LINE_12, ID_LINE_23, ID_LINE_31}) {
        lines_.push_back(new TLineDecoration(this, {}, {}, TColour::frg));
        new TAutoHider(lines_.back(), switchId);
    }
    int switchId = ID_ARROW_12;
    for (int on = 0; on < count; ++on)
        for (int from = 0; from < count; ++from) {
            if (on == from)
                continue;
            arrows_.push_back({on, from, AddForceArrow(this)});
            new TAutoHider(this, switchId++, arrows_.back().arrow);
        }
}

void TChargesPictWindow::AddCharges()
{
    const auto add = [this](int i, int id) {
        return new TChargesCharge(this, id, PlaceOf(i), model_.charges[i]);
    };
    auto* const first = add(0, ID_CHARGE_1);
    auto* const second = add(1, ID_CHARGE_2);
    auto* const third = add(2, ID_CHARGE_3);
    first->SetOthers(second, third);
    second->SetOthers(first, third);
    third->SetOthers(second, first);
}

TPoint TChargesPictWindow::PlaceOf(int charge) const
{
    return RoundPoint(model_.places[charge]);
}

// Forces differ by many powers of ten, so an arrow grows as the root of its force:
//   length = K √|q₁q₂| / r      length and r in pixels, charges in coulombs
void TChargesPictWindow::Arrange()
{
    constexpr double arrowScale = 4e10; // K
    for (int i = 0; i < count; ++i) {
        lines_[i]->refPoint = PlaceOf(i);
        lines_[i]->endPoint = PlaceOf(TThreeCharges::Next(i)) - PlaceOf(i);
    }
    for (const auto& [on, from, arrow] : arrows_) {
        const TVector away = model_.places[on] - model_.places[from];
        const double product = model_.charges[on] * model_.charges[from];
        const double length =
            std::copysign(arrowScale * std::sqrt(std::abs(product)) / away.Length(), product);
        const TVector vector = length * away.Direction();
        arrow->refPoint = PlaceOf(on);
        arrow->SetVector(RoundPoint(vector));
    }
}

void TChargesPictWindow::RfMoveCharge(const TEvInfoBase* info)
{
    const TPoint& place = EvValue<TPoint>(info);
    model_.places[(info->sender->GetId() - ID_DRAG_1) / (ID_DRAG_2 - ID_DRAG_1)] = {double(place.x),
                                                                                    double(place.y)};
    Arrange();
    ShowAll();
}

void TChargesPictWindow::RfSetCharge(const TEvInfoBase* info)
{
    model_.charges[(info->sender->GetId() - ID_BAND_1) / (ID_BAND_2 - ID_BAND_1)] = EvValue<double>(info);
    Arrange();
    ShowAll();
}
