#pragma once

#include "gliv/core/save_restore.h"
#include "winlib/values/vector.h"

inline constexpr double arrowScale = 2; // pixels for 1 m/s

// The thrown body with its velocity: at rest with the angle of the throw, in flight with the two components.
// It saves what it covers, so that tracks and flags outlast it.
class TSHOOTINGBody : public TSaveRestore
{
public:
    explicit TSHOOTINGBody(TObj* field);
    void Show(TDC& dc) const override;
    bool Contains(const TPoint& p) const override { return disc.Contains(p); }

    // Neither of them draws.
    void Aim(const TPoint& place, const TVector& velocity, TColor color);
    void Fly(const TPoint& place, const TVector& velocity);

    const TPoint& Arrow() const { return arrow_; }

private:
    static constexpr TRect disc{-2, -2, 3, 3};

    void Draw(TDC& dc) const;
    void DrawComponents(TDC& dc) const;
    void DrawAngle(TDC& dc) const;

    TColor color_;
    TPoint arrow_;
    bool moving_ = false;
};
