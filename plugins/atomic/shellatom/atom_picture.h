#pragma once

#include "gliv/core/mouse_regions.h"
#include "gliv/core/property_objects.h"
#include "plugins/atomic/shellatom/planetary_atom.h"

// What the atom tells, with a level as an int. With evSet it asks the choice of orbits for a transition, with
// evChoice only to follow.
inline constexpr TEvent evLevelChanged = 0x20;

// The photon. It can be hidden under the atom's name.
class TBrWafe : public TRgnDecoration, public TAutoObjBase
{
public:
    explicit TBrWafe(TObj* atom);
    void Show(TDC& dc) const override;
    TRect GetRoughRect() const override;
};

// Keeps a point on the orbits.
class TBrPC : public TMouseOperatingRgn::TPointConvertor
{
public:
    explicit TBrPC(const TPlanetaryAtom::TOrbits& orbits) : orbits_(orbits) {}
    TPoint GetNearestPoint(const TPoint& p) const override;
    int NearestOrbit(const TPoint& p) const;

private:
    double Distance(const TPoint& p, int orbit) const;

    TPlanetaryAtom::TOrbits orbits_;
};

// Takes the clicks on the orbits.
class TBrPNC : public TBrPC, public TPointAndClick
{
public:
    TBrPNC(TObj* atom, const TPlanetaryAtom::TOrbits& orbits);
};

// Moves the atom with the clock, and draws it.
class TBrAtom : public TRectRgn
{
public:
    explicit TBrAtom(TObj* parent);
    void Show(TDC& dc) const override;
    void DoStep(TDC& dc) override;

    void RfSetLevel(const TEvInfoBase* info);   // int
    void RfOrbitClick(const TEvInfoBase* info); // a point on an orbit
    void RfClear(const TEvInfoBase*);

private:
    void TellLevel();
    void Redraw();

    TPlanetaryAtom atom_;
    int toldLevel_ = 0;
    TBrWafe* photon_;
    TBrPNC* orbitClick_;
};
