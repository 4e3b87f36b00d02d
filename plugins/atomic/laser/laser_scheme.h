#pragma once

#include "gliv/core/object_window.h"
#include "gliv/core/region.h"
#include "plugins/atomic/laser/active_medium.h"

// What the scheme tells after a step
inline constexpr TEvent evAtomChanged = 0x400;
inline constexpr TEvent evPhotonsCounted = 0x800; // one came in or went out

class TLsAtom : public TRgn
{
public:
    TLsAtom(TObj* parent, int id, const TActiveMedium::TAtom& atom);
    void Show(TDC& dc) const override;
    bool Contains(const TPoint& p) const override { return TActiveMedium::IsWithinReach(p); }
    TRect GetRoughRect() const override;

private:
    const TActiveMedium::TAtom& atom_;
};

// The photons of one wave, side by side.
class TLsWafe : public TRgnDecoration
{
public:
    TLsWafe(TObj* parent, int id, const TActiveMedium::TWave& wave);
    void Show(TDC& dc) const override;
    TRect GetRoughRect() const override;

private:
    const TActiveMedium::TWave& wave_;
};

// Moves the medium with the clock and draws it. The process counts as complete when every atom has made a
// transition, but it goes on.
class TLsScemeWn : public TBufWindow
{
public:
    TLsScemeWn(TObjWindow* parent, TActiveMedium& medium);
    void DoStep(TDC& dc) override;

private:
    TActiveMedium& medium_;
};
