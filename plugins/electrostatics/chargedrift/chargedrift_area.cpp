#include "plugins/electrostatics/chargedrift/chargedrift_area.h"

#include "gliv/core/arrows.h"
#include "gliv/core/axes.h"
#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugins/electrostatics/chargedrift/chargedrift_host.h"
#include "plugins/electrostatics/chargedrift/resources.h"
#include "plugins/shared/electrostatics/field_region.h"
#include "plugins/shared/electrostatics/flying_particle.h"
#include "plugins/shared/text/halo_label.h"
#include "qlmislib/colours.h"
#include "winlib/values/vector.h"

namespace
{

// A label that would lie on the numbers of x stands below them.
class TVelocityLabel : public THaloArrowLabel
{
public:
    using THaloArrowLabel::THaloArrowLabel;
    TRect PlaceAtTip() const { return THaloArrowLabel::GetRoughRect(); }
    TRect GetRoughRect() const override
    {
        const TRect box = PlaceAtTip();
        const TSize plates = SizeOf(ID_CAPACITOR);
        const TPoint plateCorner = GetObjWindow()->refPoint.OffsetBy(0, plates.cy / 2) - GetAbsRefPoint();
        const TRect numbers = TRect(15, 7, plates.cx + 12, 16).OffsetBy(plateCorner); // under the lower plate
        return box.Touches(numbers) ? box.OffsetBy(0, numbers.bottom - box.top) : box;
    }
};

// The label of a component gives way to that of the whole vector.
class TComponentLabel : public TVelocityLabel
{
public:
    TComponentLabel(TThickArrow* arrow, int textId, const TVelocityLabel* wholeLabel)
        : TVelocityLabel(arrow, TextOf(textId)), wholeLabel_(wholeLabel)
    {
    }
    void Show(TDC& dc) const override
    {
        if (!GetRoughRect().Touches(wholeLabel_->PlaceAtTip() | wholeLabel_->GetRoughRect()))
            TVelocityLabel::Show(dc);
    }

private:
    const TVelocityLabel* wholeLabel_;
};

} // namespace

int HalfGap()
{
    return SizeOf(ID_CAPACITOR).cy / 2 - IntOf(PLATE_THICKNESS);
}

TChargedriftArea::TChargedriftArea(TObjWindow* parent)
    : TBufWindow(parent, ID_AREA, RectOf(ID_AREA).InflatedBy(-2, -2), {}),
      flight_{.charge = FloatOf(PARTICLE_CHARGE),
              .mass = FloatOf(PARTICLE_MASS),
              .field = FloatOf(FIELD_START),
              .startVelocity = {FloatOf(VX_START), FloatOf(VY_START)}},
      timeStep_(FloatOf(TIME_STEP)), pixelsPerMetre_(FloatOf(PIXELS_PER_METRE)),
      plateLength_(SizeOf(ID_CAPACITOR).cx), halfGap_(HalfGap()), xLimit_(IntOf(FLIGHT_LIMIT))
{
    constexpr int labelRoom = 12; // for the arrows of a particle that has left
    refPoint = {Width() / 2 - plateLength_ / 2 - labelRoom, Height() / 2};
    AddCapacitor();
    AddAxes();
    background_ = new TSaveRestore(this, ID_AREA, {}, GetRect());
    *background_ >> modeStopped;
    holder_ = new TEmptyObj(this, {});
    AddArrows();
    particle_ = new TFlyingParticle(holder_, TColour::blue, IntOf(PARTICLE_RADIUS));
    new TExternalRelief(this);
}

void TChargedriftArea::AddCapacitor()
{
    auto* const capacitor = new TPlateCapacitor(
        this, ID_CAPACITOR, {plateLength_ / 2, 0}, SizeOf(ID_CAPACITOR),
        {flight_.field, FloatOf(LINE_DENSITY), TextOf(TEXT_E), TColour::green},
        {IntOf(PLATE_THICKNESS), TextOf(TEXT_PLUS), TextOf(TEXT_MINUS), TPlateCapacitor::upwards, 8});
    Bind(capacitor, ID_FIELD, evChoice, &TFieldRegion::RfSetValue);
}

// The numbers of x stand under the lower plate, where no field lines cross them.
void TChargedriftArea::AddAxes()
{
    constexpr int dashes = 15; // pixels apart
    const double step = dashes / pixelsPerMetre_;
    const double height = (halfGap_ + 20) / pixelsPerMetre_;
    const auto addAlongX = [&](int y, const string& caption, uint flags) {
        return new THAxisDecoration(this, {0, y}, caption, 0.0, plateLength_ / pixelsPerMetre_, step,
                                    {dashes, 1}, flags);
    };
    auto* const xAxis = addAlongX(0, TextOf(TEXT_AXIS_X), rfNoLabels);
    xAxis->SetArrow(3, 32); // its caption stands clear of the field
    auto* const xNumbers = addAlongX(SizeOf(ID_CAPACITOR).cy / 2, "", 0);
    xNumbers->hasArrow = false;
    xNumbers->skipZero = true;
    auto* const yAxis =
        new TVAxisDecoration(this, {}, "", -height, height, step, {dashes, 1}, rfReversed | rfOtherSide);
    yAxis->SetArrow(3, 26);
    // On the left, away from the labels of a particle at the upper plate
    new THaloLabel(this, yAxis->GetEndPoint().OffsetBy(-5, 0), TextOf(TEXT_AXIS_Y), TColour::frGray,
                   TA_RIGHT | TA_TOP);
    for (TRuler* axis : std::initializer_list<TRuler*>{xAxis, xNumbers, yAxis}) {
        axis->SetBlock(&TScale::block2);
        axis->SetColors(TColour::frGray, TColour::frGray);
    }
}

void TChargedriftArea::AddArrows()
{
    const auto addArrow = [](TObj* parent) {
        return new TThickArrow(parent, {}, {}, TColor::LtRed, TColor::LtRed, 3, 2, 60);
    };
    arrowV_ = addArrow(holder_);
    *arrowV_ >> (modeInitial | modeStopped);
    const auto* const label = new TVelocityLabel(arrowV_, TextOf(TEXT_V));
    arrowVx_ = addArrow(arrowV_);
    new TComponentLabel(arrowVx_, TEXT_VX, label);
    arrowVy_ = addArrow(arrowV_);
    new TComponentLabel(arrowVy_, TEXT_VY, label);
    UpdateArrows();
}

void TChargedriftArea::UpdateArrows()
{
    const TPoint arrow = ScreenOffset(flight_.Velocity() * FloatOf(ARROW_SCALE));
    arrowV_->SetVector(arrow);
    arrowVx_->SetVector({arrow.x, 0});
    arrowVy_->SetVector({0, arrow.y});
}

// A flight that is about to be taken back must not end meanwhile: its end would ask for another mode.
void TChargedriftArea::DoStep(TDC& dc)
{
    if (GetHost()->GetMode() != modeRunning || GetHost()->GetRequestedMode() == modeInitial)
        return;
    const bool goesOn = Advance();
    const TPoint place = Place();
    particle_->SmartRestore(dc);
    particle_->DrawTrace(dc, holder_->refPoint, place);
    holder_->refPoint = place;
    particle_->ShowInPlace(dc);
    RaiseEvent(evStep | evSet);
    if (goesOn)
        return;
    GetHost()->SetMode(modeStopped);
    RaiseEvent(evEnded, TEvInfo<bool>(true));
    CompleteProcess("");
}

TPoint TChargedriftArea::Place() const
{
    return ScreenOffset(flight_.Position() * pixelsPerMetre_);
}

// False for the last step, which ends where the particle has met a plate or left the field. Its pixel may
// tell that some steps late.
bool TChargedriftArea::Advance()
{
    flight_.time = static_cast<double>(++steps_) * timeStep_;
    if (!EndsFlight(Place()))
        return true;
    flight_.ReturnBetweenPlates(timeStep_, xLimit_ / pixelsPerMetre_, halfGap_ / pixelsPerMetre_);
    return false;
}

bool TChargedriftArea::EndsFlight(const TPoint& place) const
{
    const bool strikesPlate = place.x < plateLength_ && std::abs(place.y) > halfGap_;
    return strikesPlate || place.x < 0 || place.x > xLimit_;
}

void TChargedriftArea::ChangeAppearance()
{
    if (GetHost()->GetMode() == modeStopped)
        return ShowHalted();
    if (GetHost()->GetMode() == modeInitial)
        return ShowStart();
    if (GetHost()->GetPreviousMode() == modeInitial)
        return ShowAll();
    TObjDCPtr dc(this);
    background_->SmartRestore(*dc);
    holder_->ShowAll();
}

void TChargedriftArea::ShowStart()
{
    steps_ = 0;
    flight_.time = 0;
    holder_->refPoint = {};
    UpdateArrows();
    RaiseEvent(evStep | evSet);
    ShowAll();
}

void TChargedriftArea::ShowHalted()
{
    TObjDCPtr dc(this);
    particle_->SmartRestore(*dc);
    background_->Save(*dc);
    UpdateArrows();
    holder_->ShowAll();
}

void TChargedriftArea::RfSetField(const TEvInfoBase* info)
{
    flight_.field = EvValue<double>(info);
    ShowAll();
}

void TChargedriftArea::RfSetVx(const TEvInfoBase* info)
{
    flight_.startVelocity.x = EvValue<double>(info);
    ShowStart();
}

void TChargedriftArea::RfSetVy(const TEvInfoBase* info)
{
    flight_.startVelocity.y = EvValue<double>(info);
    ShowStart();
}
