#pragma once

#include "gliv/core/object_window.h"

class TCircularMotion;
class TRotatePictureWindow;
class TStateMarker;

// Draws place and velocity of the point over time, from left to right, each curve with a marker at its end.
// The curves exist only as pixels: what clears the window starts them anew.
class TRotateGraphWindow : public TBufWindow
{
public:
    TRotateGraphWindow(TObjWindow* parent, const TRotatePictureWindow& picture);
    void DoStep(TDC& dc) override;
    void ChangeAppearance() override {} // the curves stay

    void RfInit(const TEvInfoBase*);
    void RfShowCurve(const TEvInfoBase* info); // bool, from one of the check boxes

private:
    struct TCurve {
        int switchId;
        TColor color;
        double (*height)(const TCircularMotion&); // above the time axis, in pixels
        int legendId;
        int legendWidth;
        TStateMarker* marker; // works while the curve is shown
    };
    void AddCurve(int markerId, TCurve curve);
    std::vector<TCurve> ShownCurves() const;
    TPoint CurrentPoint(const TCurve& curve) const;
    void StartSweep(TDC& dc);
    void DrawOn(TDC& dc, const TCurve& curve) const;
    void DrawLegend(TDC& dc) const;
    void Clear();

    const TRotatePictureWindow& picture_;
    std::vector<TCurve> curves_;
    double drawnTime_ = 0; // how far the curves reach
};
