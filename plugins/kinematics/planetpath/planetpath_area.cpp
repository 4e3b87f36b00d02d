#include "plugins/kinematics/planetpath/planetpath_area.h"

#include "gliv/core/decorations.h"
#include "gliv/core/films.h"
#include "plugin_frame/own_resources.h"
#include "plugins/kinematics/planetpath/planetpath_body.h"
#include "plugins/kinematics/planetpath/planetpath_host.h"
#include "plugins/kinematics/planetpath/resources.h"
#include "winlib/values/numbers.h"

#include <ranges>

namespace
{

constexpr double secondsPerStep = 300;
constexpr int stepsPerSector = 5;
constexpr int stepsPerTime = 2; // the clock shows tens of minutes

constexpr struct {
    TMode stop;
    TMode run;
} laws[] = {{modeLaw1Stop, modeLaw1Run}, {modeLaw2Stop, modeLaw2Run}, {modeLaw3Stop, modeLaw3Run}};

// The ellipses: above the Earth's picture and below both satellites.
class TOrbitLines : public TRgnDecoration
{
public:
    explicit TOrbitLines(TPlanetpathArea* field) : TRgnDecoration(field, {}), field_(*field) {}
    void Show(TDC& dc) const override
    {
        for (const int index : {0, 1})
            if (field_.Body(index).IsWorkEnabled())
                field_.Body(index).DrawOrbit(dc);
    }

private:
    const TPlanetpathArea& field_;
};

} // namespace

TPlanetpathArea::TPlanetpathArea(TObjWindow* parent) : TBufWindow(parent, ID_FIELD, RectOf(ID_FIELD), {})
{
    SetBkColor(ColorOf(ID_FIELD));
    refPoint = {100, Height() / 2};
    for (TPoint& star : stars_) {
        star.y = Rand() % Height() - refPoint.y;
        star.x = Rand() % Width() - refPoint.x;
    }
    new TOpaqueObj(this, ID_EARTH, RectOf(ID_EARTH), modeNothing, true);
    new TOrbitLines(this);
    bodies_[0] = new TPlanetpathBody(this, ID_BODY_1, TColor::LtCyan, {1e7, 8000});
    bodies_[1] = new TPlanetpathBody(this, ID_BODY_2, TColor::LtYellow, {8e6, 8000});
    bodies_[1]->EnableWork(false);
    relief_ = new TReliefDecoration(this, rsField, false);
}

void TPlanetpathArea::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    for (size_t i = 0; i < stars_.size(); ++i)
        dc.SetPixel(stars_[i], i < stars_.size() / 2 ? TColor::White : TColor::LtGray);
}

std::vector<TPlanetpathBody*> TPlanetpathArea::ShownBodies() const
{
    return {bodies_.begin(), bodies_.begin() + (bodies_[1]->IsWorkEnabled() ? 2 : 1)};
}

bool TPlanetpathArea::IsRunning() const
{
    return GetHost()->GetRequestedMode() & runningModes;
}

bool TPlanetpathArea::CanRun() const
{
    return std::ranges::all_of(ShownBodies(), &TPlanetpathBody::CanFly);
}

double TPlanetpathArea::Time() const
{
    return steps_ * secondsPerStep;
}

void TPlanetpathArea::DoStep(TDC& dc)
{
    if (!IsRunning())
        return;
    ++steps_;
    if (steps_ % stepsPerTime == 0)
        RaiseEvent(evTime, TEvInfo(Time()));
    if (GetHost()->GetRequestedMode() == modeLaw2Run)
        StepSweep(dc);
    else
        StepBodies(dc);
    relief_->ShowInPlace(dc);
}

// Satellites save what they cover: they go in the opposite order of their drawing.
void TPlanetpathArea::StepBodies(TDC& dc)
{
    const std::vector<TPlanetpathBody*> shown = ShownBodies();
    for (const TPlanetpathBody* body : shown | std::views::reverse)
        body->SmartRestore(dc);
    for (TPlanetpathBody* body : shown) {
        body->MoveTo(Time());
        body->ShowInPlace(dc);
    }
}

// Paints what the radius sweeps in this step. Each revolution begins on an empty field, with a new sector.
void TPlanetpathArea::StepSweep(TDC& dc)
{
    TPlanetpathBody& body = Body(0);
    const double period = body.Orbit().Period();
    if (std::floor(Time() / period) > std::floor((Time() - secondsPerStep) / period)) {
        sweptSteps_ = 0;
        body.MoveTo(0);
        ShowAll(dc);
    }
    if (sweptSteps_++ % stepsPerSector == 0)
        sweepColors_.Advance();

    body.SmartRestore(dc);
    const TPoint from = body.refPoint;
    body.MoveTo(Time());
    const TPoint sector[] = {from, body.refPoint, {}};
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen::Stock(NULL_PEN));
    dc.SelectObject(TBrush(sweepColors_.Current()));
    dc.Polygon(sector, std::size(sector));
    AddUpdatedRect(dc, BoundingBox(sector));
    body.DrawOrbit(dc);
    body.ShowInPlace(dc);
}

// Between Start and the next step the controls still work, and may spoil the orbit.
void TPlanetpathArea::SetOrbit(TPlanetpathBody& body, const TOrbit& orbit)
{
    body.SetOrbit(orbit);
    if (!body.IsWorkEnabled())
        return;
    body.MoveTo(Time());
    if (IsRunning() && !CanRun())
        Stop();
    else
        ShowAll();
}

void TPlanetpathArea::RfStart(const TEvInfoBase*)
{
    if (IsRunning() || !CanRun())
        return;
    GetHost()->SetMode(laws[law_].run);
    ShowAll();
}

void TPlanetpathArea::RfStop(const TEvInfoBase*)
{
    Stop();
}

void TPlanetpathArea::RfChooseLaw(const TEvInfoBase* info)
{
    law_ = std::clamp<int>(EvValue<int>(info), 0, std::size(laws) - 1);
    bodies_[1]->EnableWork(laws[law_].stop == modeLaw3Stop);
    Stop();
}

void TPlanetpathArea::Stop()
{
    GetHost()->SetMode(laws[law_].stop);
    steps_ = 0;
    sweptSteps_ = 0;
    for (TPlanetpathBody* body : bodies_)
        body->refPoint = ToPixels(body->Orbit().Start());
    RaiseEvent(evTime, TEvInfo(Time()));
    ShowAll();
}
