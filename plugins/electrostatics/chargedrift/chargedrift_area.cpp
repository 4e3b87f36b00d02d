#include "plugins/electrostatics/chargedrift/chargedrift_area.h"

#include "gliv/core/arrows.h"
#include "gliv/core/axes.h"
#include "plugin_frame/own_resources.h"
#include "plugins/electrostatics/chargedrift/chargedrift_host.h"
#include "plugins/electrostatics/chargedrift/resources.h"
#include "plugins/shared/electrostatics/field_region.h"
#include "plugins/shared/electrostatics/flying_particle.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

namespace
{

// The label of a component gives way to that of the whole vector.
class TComponentLabel : public TArrowTextDecoration
{
public:
    TComponentLabel(TThickArrow* arrow, int textId, const TRgn* wholeLabel)
        : TArrowTextDecoration(arrow, TextOf(textId)), wholeLabel_(wholeLabel)
    {
    }
    void Show(TDC& dc) const override
    {
        if (!GetRoughRect().Touches(wholeLabel_->GetRoughRect()))
            TArrowTextDecoration::Show(dc);
    }

private:
    const TRgn* wholeLabel_;
};

TPoint ToPixels(const TVector& upwards)
{
    return {RoundInt(upwards.x), -RoundInt(upwards.y)};
}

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

void TChargedriftArea::AddAxes()
{
    constexpr int dashes = 15; // pixels apart
    const double step = dashes / pixelsPerMetre_;
    const double height = (halfGap_ + 20) / pixelsPerMetre_;
    TRuler* const axes[] = {new THAxisDecoration(this, {}, TextOf(TEXT_AXIS_X), 0.0,
                                                 plateLength_ / pixelsPerMetre_, step, {dashes, 1}, 0),
                            new TVAxisDecoration(this, {}, TextOf(TEXT_AXIS_Y), -height, height, step,
                                                 {dashes, 1}, rfReversed | rfOtherSide)};
    axes[0]->skipZero = true;
    for (TRuler* axis : axes) {
        axis->SetBlock(&TScale::block2);
        axis->SetColors(TColour::bkGray, TColour::bkGray);
    }
}

void TChargedriftArea::AddArrows()
{
    const auto addArrow = [](TObj* parent) {
        return new TThickArrow(parent, {}, {}, TColor::LtRed, TColor::LtRed, 3, 2, 60);
    };
    arrowV_ = addArrow(holder_);
    *arrowV_ >> (modeInitial | modeStopped);
    const TRgn* const label = new TArrowTextDecoration(arrowV_, TextOf(TEXT_V));
    arrowVx_ = addArrow(arrowV_);
    new TComponentLabel(arrowVx_, TEXT_VX, label);
    arrowVy_ = addArrow(arrowV_);
    new TComponentLabel(arrowVy_, TEXT_VY, label);
    UpdateArrows();
}

void TChargedriftArea::UpdateArrows()
{
    const TPoint arrow = ToPixels(flight_.Velocity() * FloatOf(ARROW_SCALE));
    arrowV_->SetVector(arrow);
    arrowVx_->SetVector({arrow.x, 0});
    arrowVy_->SetVector({0, arrow.y});
}

// A flight that is about to be taken back must not end meanwhile: its end would ask for another mode.
void TChargedriftArea::DoStep(TDC& dc)
{
    if (GetHost()->GetMode() != modeRunning || GetHost()->GetRequestedMode() == modeInitial)
        return;
    flight_.time = static_cast<double>(++steps_) * timeStep_;
    const TPoint place = ToPixels(flight_.Position() * pixelsPerMetre_);
    particle_->SmartRestore(dc);
    particle_->DrawTrace(dc, holder_->refPoint, place);
    holder_->refPoint = place;
    particle_->ShowInPlace(dc);
    RaiseEvent(evStep | evSet);
    if (!EndsFlight(place))
        return;
    GetHost()->SetMode(modeStopped);
    RaiseEvent(evEnded, TEvInfo<bool>(true));
    CompleteProcess("");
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
