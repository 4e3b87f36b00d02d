#pragma once

#include "gliv/core/mouse_regions.h"
#include "gliv/core/property_objects.h"
#include "winlib/values/vector.h"

class TCrossing;
class TThickArrow;

inline constexpr double arrowScale = 12; // pixels for 1 m/s

// In the field a metre is a pixel, and y points down.
TPoint ToPixels(const TVector& metres);

// The handle at the tip of the boat's own velocity. It carries the one of the current.
class TBoatVelDH : public TInRectDH
{
public:
    TBoatVelDH(TObj* boat, const TPoint& position, const TPoint& current);
    TInRectDH* const currentHandle;
};

// The boat and, while it stands, its triangle of velocities with the two handles.
class TBoatObj : public TRectRgn
{
public:
    TBoatObj(TObj* field, const TCrossing& crossing);
    void Show(TDC& dc) const override;

    TPoint BoatVector() const; // the arrow of the own velocity
    void FollowVelocities();   // with arrows and handles; doesn't redraw

private:
    // An arrow with a label, which scripts can hide.
    class TVelocity : public TAutoObjBase
    {
    public:
        TVelocity(TObj* boat, int id, TColor color);
        void Place(const TPoint& tail, const TPoint& vector, const TPoint& labelOffset);
        void Draw(TDC& dc) const;

    private:
        TThickArrow* arrow_; // doesn't work by itself
        string label_;
        TPoint labelOffset_; // from the tip to the start of its baseline
    };
    TPoint CurrentVector() const;
    void PlaceArrows();
    void DrawHull(TDC& dc) const;

    const TCrossing& crossing_;
    TVelocity own_;
    TVelocity current_;
    TVelocity result_;
    TBoatVelDH* handle_;
};
