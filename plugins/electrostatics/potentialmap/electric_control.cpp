#include "plugins/electrostatics/potentialmap/electric_control.h"

#include "gliv/core/decorations.h"
#include "plugin_frame/own_resources.h"
#include "plugins/electrostatics/potentialmap/charge_picture.h"
#include "plugins/electrostatics/potentialmap/electric_host.h"
#include "plugins/electrostatics/potentialmap/electric_probe.h"
#include "plugins/electrostatics/potentialmap/line_regions.h"
#include "plugins/electrostatics/potentialmap/resources.h"
#include "winlib/values/numbers.h"
#include "winlib/values/vector.h"

namespace
{

constexpr TChargeLook singleLook{ID_SINGLE_BALL, TEXT_SINGLE, ID_SINGLE_SIGN,  ID_SINGLE_MINUS,
                                 ID_SINGLE_PLUS, modeSingle,  modeSingleMinus, modeSinglePlus};
constexpr TChargeLook firstLook{ID_FIRST_BALL, TEXT_FIRST, ID_FIRST_SIGN,  ID_FIRST_MINUS,
                                ID_FIRST_PLUS, modePair,   modeFirstMinus, modeFirstPlus};
constexpr TChargeLook secondLook{ID_SECOND_BALL, TEXT_SECOND, ID_SECOND_SIGN,  ID_SECOND_MINUS,
                                 ID_SECOND_PLUS, modePair,    modeSecondMinus, modeSecondPlus};

TMode ModeOf(const TAxisCharge& charge, const TChargeLook& look)
{
    return look.mode | (charge.value > 0 ? look.plusMode : charge.value < 0 ? look.minusMode : modeNothing);
}

} // namespace

TElectricControl::TElectricControl(TObjWindow* parent)
    : TBufWindow(parent, ID_PICTURE, RectOf(ID_PICTURE), {}), distance_(FloatOf(DISTANCE_START))
{
    constexpr int margin = 50; // beside the charges at their greatest distance
    charges_.first.value = IntOf(Q1_START);
    charges_.second.value = IntOf(Q2_START);
    charges_.pixelsPerMetre = (Width() - 2 * margin) / FloatOf(DISTANCE_MAX);

    probe_ = new TElectricPNC(this, charges_);
    *new TPotentialLines(this, ID_EQUIPOTENTIALS, charges_) >> modeEquipotentials;
    *new TElectricLines(this, ID_FORCE_LINES, charges_) >> modeForceLines;
    dimension_ = new TEleSizeDec(this);
    *dimension_ >> modePair;
    (new TChargePicture(this, singleLook))->refPoint = Middle();
    first_ = new TChargePicture(this, firstLook);
    second_ = new TChargePicture(this, secondLook);
    new TReliefDecoration(this, rsField, false);
    PlaceCharges();
}

// Both on whole pixels, equally far from the middle.
void TElectricControl::PlaceCharges()
{
    const int half = TruncInt(distance_ * charges_.pixelsPerMetre / 2 + 1e-9);
    charges_.first.x = charges_.single ? 0 : -half;
    charges_.second.x = half;
    dimension_->from = first_->refPoint = Middle().OffsetBy(-half, 0);
    dimension_->to = second_->refPoint = Middle().OffsetBy(half, 0);
}

TMode TElectricControl::ModeWith(TMode lines) const
{
    if (charges_.single)
        return lines | ModeOf(charges_.first, singleLook);
    return lines | ModeOf(charges_.first, firstLook) | ModeOf(charges_.second, secondLook);
}

void TElectricControl::ShowChange()
{
    PlaceCharges();
    GetHost()->SetMode(ModeWith(GetHost()->GetRequestedMode() & (modeForceLines | modeEquipotentials)));
    RaiseReadings(0, 0);
    ShowAll();
}

void TElectricControl::ShowLines(TMode lines, bool on)
{
    const TMode mode = GetHost()->GetRequestedMode();
    GetHost()->SetMode(on ? mode | lines : mode & ~lines);
}

void TElectricControl::RfSetConfiguration(const TEvInfoBase* info)
{
    const int choice = EvValue<int>(info);
    if (choice == 0 || choice == 1)
        charges_.single = choice == 0;
    ShowChange();
}

void TElectricControl::RfShowForceLines(const TEvInfoBase* info)
{
    ShowLines(modeForceLines, EvValue<bool>(info));
}

void TElectricControl::RfShowEquipotentials(const TEvInfoBase* info)
{
    ShowLines(modeEquipotentials, EvValue<bool>(info));
}

void TElectricControl::RfSetDistance(const TEvInfoBase* info)
{
    distance_ = EvValue<double>(info);
    ShowChange();
}

void TElectricControl::RfSetFirstCharge(const TEvInfoBase* info)
{
    charges_.first.value = EvValue<double>(info);
    ShowChange();
}

void TElectricControl::RfSetSecondCharge(const TEvInfoBase* info)
{
    charges_.second.value = EvValue<double>(info);
    ShowChange();
}

// A charge may have moved onto the point where the probe has stayed.
void TElectricControl::RfProbeChoice(const TEvInfoBase* info)
{
    if (!probe_->Accepts(EvValue<TPoint>(info)))
        return RaiseReadings(0, 0);
    const TPoint pixel = EvValue<TPoint>(info) - Middle();
    const TVector p = AsVector(pixel);
    RaiseReadings(charges_.FieldStrength(p), charges_.Potential(p));
}

void TElectricControl::RaiseReadings(double fieldStrength, double potential)
{
    constexpr double unit = 1e5;
    RaiseEvent(evFieldStrength, TEvInfo<double>(fieldStrength / unit));
    RaiseEvent(evPotential, TEvInfo<double>(potential / unit));
}
