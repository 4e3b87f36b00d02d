#include "plugins/atomic/shellatom/atom_picture.h"

#include "gliv/core/drawing.h"
#include "plugin_frame/own_resources.h"
#include "plugins/atomic/shellatom/resources.h"
#include "plugins/atomic/shellatom/shellatom_window.h"
#include "plugins/shared/atomic/wave_train.h"
#include "plugins/shared/drawing/circles.h"

namespace
{

constexpr TVector rightwards{1, 0};
constexpr int particleRadius = 2;
constexpr int clickReach = 3;

TPlanetaryAtom::TOrbits LoadOrbits()
{
    TPlanetaryAtom::TOrbits orbits;
    for (int i = 0; i < TPlanetaryAtom::levelCount; ++i)
        orbits[i] = {IntOf(ID_FIRST_ORBIT + i), FloatOf(ID_FIRST_ORBIT + i)};
    return orbits;
}

TPoint Middle()
{
    return {RectOf(ID_ATOM).Width() / 2, RectOf(ID_ATOM).Height() / 2};
}

void DrawParticle(TDC& dc, const TPoint& at, TColor color)
{
    dc.SelectObject(TPen(color));
    dc.SelectObject(TBrush(color));
    dc.Ellipse(SquareAround(at, particleRadius));
}

} // namespace

TBrWafe::TBrWafe(TObj* atom) : TRgnDecoration(atom, ID_PHOTON, {}), TAutoObjBase(atom, 0, nullptr)
{
    EnableWork(false);
}

void TBrWafe::Show(TDC& dc) const
{
    if (AreDataShown())
        DrawWaveTrain(dc, TColor::LtYellow, rightwards);
}

TRect TBrWafe::GetRoughRect() const
{
    return WaveTrainRect(rightwards);
}

double TBrPC::Distance(const TPoint& p, int orbit) const
{
    return std::abs(std::hypot(p.x, p.y) - orbits_[orbit].radius);
}

int TBrPC::NearestOrbit(const TPoint& p) const
{
    int nearest = 0;
    for (int orbit = 1; orbit < TPlanetaryAtom::levelCount; ++orbit)
        if (Distance(p, orbit) < Distance(p, nearest))
            nearest = orbit;
    return nearest;
}

TPoint TBrPC::GetNearestPoint(const TPoint& p) const
{
    const int orbit = NearestOrbit(p);
    return Distance(p, orbit) < clickReach ? p : TPoint(orbits_[orbit].radius, 0);
}

TBrPNC::TBrPNC(TObj* atom, const TPlanetaryAtom::TOrbits& orbits)
    : TBrPC(orbits), TPointAndClick(atom, ID_ORBIT_CLICK, {orbits.front().radius, 0}, *this)
{
}

TBrAtom::TBrAtom(TObj* parent)
    : TRectRgn(parent, ID_ATOM, Middle(), TRect(-Middle(), Middle())),
      atom_(LoadOrbits(), *this, waveTrainLength), photon_(new TBrWafe(this)),
      orbitClick_(new TBrPNC(this, atom_.Orbits()))
{
    *orbitClick_ >> modeIdle;
}

void TBrAtom::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    DrawParticle(dc, {}, TColor::LtRed);
    dc.SelectObject(TPen(TColor::Gray));
    for (const TPlanetaryAtom::TOrbit& orbit : atom_.Orbits())
        DrawCircle(dc, SquareAround({}, orbit.radius));
    DrawParticle(dc, atom_.Electron(), TColor::LtYellow);
}

void TBrAtom::DoStep(TDC&)
{
    const bool hadPhoton = atom_.Photon().has_value();
    atom_.Step();
    if (hadPhoton && !atom_.Photon()) {
        TellLevel();
        CompleteProcess("");
        GetHost()->SetMode(modeIdle);
    }
    Redraw();
}

void TBrAtom::RfSetLevel(const TEvInfoBase* info)
{
    atom_.EndTransition(); // a script may ask twice in one step
    TellLevel();
    atom_.BeginTransition(EvValue<int>(info));
    TellLevel();
    GetHost()->SetMode(modeTransition);
    Redraw();
}

void TBrAtom::RfOrbitClick(const TEvInfoBase* info)
{
    RaiseEvent(evSet, TEvInfo<int>(orbitClick_->NearestOrbit(EvValue<TPoint>(info))));
}

void TBrAtom::RfClear(const TEvInfoBase*)
{
    atom_.Clear();
    toldLevel_ = atom_.Level();
    RaiseEvent(evChoice, TEvInfo<int>(toldLevel_));
    GetHost()->SetMode(modeIdle);
    Redraw();
}

void TBrAtom::TellLevel()
{
    if (toldLevel_ == atom_.Level())
        return;
    toldLevel_ = atom_.Level();
    RaiseEvent(evLevelChanged, TEvInfo<int>(toldLevel_));
}

void TBrAtom::Redraw()
{
    photon_->refPoint = atom_.Photon().value_or(TPoint());
    photon_->EnableWork(atom_.Photon().has_value());
    GetObjWindow()->ShowAll();
}
