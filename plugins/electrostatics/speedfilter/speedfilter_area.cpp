#include "plugins/electrostatics/speedfilter/speedfilter_area.h"

#include "gliv/core/arrows.h"
#include "plugin_frame/own_resources.h"
#include "plugins/electrostatics/speedfilter/resources.h"
#include "plugins/electrostatics/speedfilter/selector_parts.h"
#include "plugins/electrostatics/speedfilter/speedfilter_host.h"
#include "plugins/shared/drawing/cut_line.h"
#include "plugins/shared/electrostatics/flying_particle.h"
#include "plugins/shared/text/halo_label.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

// Cuts the fraction off; what is whole but for rounding stays whole.
static int WholePixels(double pixels)
{
    return TruncInt(pixels * (1 + 1e-12));
}

TSpeedfilterKind::TSpeedfilterKind(int index)
    : mass(FloatOf(KIND_MASS + index)), charge(FloatOf(KIND_CHARGE + index)),
      arrowScale(FloatOf(KIND_ARROW_SCALE + index)), timeStep(FloatOf(KIND_TIME_STEP + index)),
      exponent(IntOf(KIND_EXPONENT + index)), color(charge < 0 ? TColour::blue : TColor::LtRed)
{
}

TSpeedfilterArea::TSpeedfilterArea(TObjWindow* parent)
    : TBufWindow(parent, ID_AREA, RectOf(ID_AREA), {}), kind_(IntOf(KIND_START)),
      field_(FloatOf(FIELD_START)), induction_(FloatOf(INDUCTION_START)), speed_(FloatOf(SPEED_START)),
      pixelsPerMetre_(FloatOf(PIXELS_PER_METRE)), xLeft_(IntOf(CAPACITOR_X) - SizeOf(ID_CAPACITOR).cx / 2),
      xRight_(xLeft_ + SizeOf(ID_CAPACITOR).cx),
      halfGap_(SizeOf(ID_CAPACITOR).cy / 2 - IntOf(PLATE_THICKNESS)),
      xEntrance_(xLeft_ - IntOf(COLLIMATOR_GAP)), xExit_(xRight_ + IntOf(COLLIMATOR_GAP)), slit_(IntOf(SLIT)),
      xLimit_(IntOf(FLIGHT_LIMIT))
{
    refPoint = {IntOf(ORIGIN_X), Height() / 2};
    AddFields();
    new TSpeedfilterCollimator(this, xExit_);
    new TSpeedfilterCollimator(this, xEntrance_ - SizeOf(ID_COLLIMATOR).cx);
    speedArrow_ = new TThickArrow(this, {}, ArrowVector(), TColor::LtRed, TColor::LtRed, 3, 2, 60);
    *speedArrow_ >> modeInitial;
    new THaloArrowLabel(speedArrow_, TextOf(TEXT_V));
    particle_ = new TFlyingParticle(this, kind_.color, IntOf(PARTICLE_RADIUS));
    new TReliefDecoration(this, rsField, false);
}

void TSpeedfilterArea::AddFields()
{
    const TPoint centre(IntOf(CAPACITOR_X), 0);
    auto* const crosses =
        new TSpeedfilterFluxlines(this, centre, {xRight_ - xLeft_, 2 * halfGap_}, induction_);
    auto* const capacitor = new TPlateCapacitor(
        this, ID_CAPACITOR, centre, SizeOf(ID_CAPACITOR),
        {field_, FloatOf(LINE_DENSITY), TextOf(TEXT_E), TColour::green},
        {IntOf(PLATE_THICKNESS), TextOf(TEXT_PLUS), TextOf(TEXT_MINUS), TPlateCapacitor::downwards, 9});
    crosses->AddLabel(crosses->TopLeft().OffsetBy(0, 1), TA_LEFT | TA_TOP);
    Bind(crosses, ID_INDUCTION, evChoice, &TFieldRegion::RfSetValue);
    Bind(capacitor, ID_FIELD, evChoice, &TFieldRegion::RfSetValue);
}

TCrossedFields TSpeedfilterArea::Flight() const
{
    return {kind_.charge, kind_.mass, speed_ * std::pow(10, kind_.exponent), field_, induction_};
}

TPoint TSpeedfilterArea::ArrowVector() const
{
    return {WholePixels(Flight().speed * kind_.arrowScale), 0};
}

void TSpeedfilterArea::Start()
{
    steps_ = 0;
    stage_ = TStage::beforeField;
    GetHost()->SetMode(modeRunning);
}

void TSpeedfilterArea::Stop()
{
    particle_->refPoint = {};
    GetHost()->SetMode(modeInitial);
}

void TSpeedfilterArea::DoStep(TDC& dc)
{
    if (GetHost()->GetMode() != modeRunning)
        return;
    particle_->SmartRestore(dc);
    if (GetHost()->GetRequestedMode() == modeInitial)
        return;
    const TPoint place = Advance();
    const bool isLast = EndsFlight(place);
    particle_->DrawTrace(dc, particle_->refPoint, isLast ? CutAtWall(particle_->refPoint, place) : place);
    if (isLast) {
        Stop();
        return CompleteProcess("");
    }
    particle_->refPoint = place;
    particle_->ShowInPlace(dc);
}

// The step that reaches the fields ends at their edge.
TPoint TSpeedfilterArea::Advance()
{
    const TCrossedFields flight = Flight();
    const double time = static_cast<double>(++steps_) * kind_.timeStep;
    if (stage_ == TStage::beforeField) {
        const double x = flight.speed * time * pixelsPerMetre_;
        if (x <= xLeft_)
            return {WholePixels(x), 0};
        stage_ = TStage::inField;
        steps_ = 0;
        return {xLeft_, 0};
    }
    const TVector inside = flight.PositionAfter(time) * pixelsPerMetre_;
    const TPoint place(WholePixels(xLeft_ + inside.x), WholePixels(inside.y));
    if (place.x > xExit_ && std::abs(place.y) < slit_)
        stage_ = TStage::passedExit;
    return place;
}

bool TSpeedfilterArea::EndsFlight(const TPoint& place) const
{
    if (stage_ == TStage::beforeField)
        return false;
    const bool strikesPlate = place.x <= xRight_ && std::abs(place.y) > halfGap_;
    const bool missesExit = place.x > xExit_ && stage_ != TStage::passedExit;
    return strikesPlate || missesExit || place.x < xEntrance_ || place.x > xLimit_;
}

// The last stroke of a trace ends at the face of the plate or the collimator that it strikes.
TPoint TSpeedfilterArea::CutAtWall(const TPoint& from, const TPoint& to) const
{
    if (stage_ == TStage::passedExit)
        return to;
    return CutLine(from, to, {xEntrance_ - 1, -halfGap_, xExit_, halfGap_ + 1});
}

void TSpeedfilterArea::ChangeAppearance()
{
    if (GetHost()->GetMode() != modeInitial)
        return TBufWindow::ChangeAppearance();
    speedArrow_->ShowAll();
    particle_->ShowAll();
}

void TSpeedfilterArea::RfSetE(const TEvInfoBase* info)
{
    field_ = EvValue<double>(info);
    ShowAll();
}

void TSpeedfilterArea::RfSetB(const TEvInfoBase* info)
{
    induction_ = EvValue<double>(info);
    ShowAll();
}

void TSpeedfilterArea::RfSetSpeed(const TEvInfoBase* info)
{
    speed_ = EvValue<double>(info);
    speedArrow_->SetVector(ArrowVector());
    ShowAll();
}

void TSpeedfilterArea::RfSetKind(const TEvInfoBase* info)
{
    const int index = EvValue<int>(info);
    if (index < 0 || index >= IntOf(KIND_COUNT))
        return;
    kind_ = TSpeedfilterKind(index);
    particle_->SetColor(kind_.color);
    ShowAll();
    RaiseEvent(evExponent, TEvInfo<int>(kind_.exponent));
    RaiseEvent(evCharge | evMass);
}
