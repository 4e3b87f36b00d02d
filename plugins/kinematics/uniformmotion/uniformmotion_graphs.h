#pragma once

#include "gliv/core/object_window.h"

class TStateMarker;
class TUniformmotionPictureWindow;
struct TAcceleratedMotion;

// Draws quantities of the motion over time, a second to a pixel, each curve with a marker at its end. The
// curves exist only as pixels: what clears the window starts them anew.
class TUniformmotionGraph : public TBufWindow
{
public:
    void DoStep(TDC& dc) override;
    void ChangeAppearance() override {} // the curves stay
    void RfRestart(const TEvInfoBase*);

protected:
    using THeight = double (*)(const TAcceleratedMotion&); // above the time axis, in pixels

    TUniformmotionGraph(TObjWindow* parent, int id, const TUniformmotionPictureWindow& picture);
    void AddAxes(int timeCaptionId, int valueCaptionId, double pixelsPerUnit);
    void AddCurve(int markerId, TColor color, THeight height);

private:
    struct TCurve {
        TColor color;
        THeight height;
        TStateMarker* marker;
    };
    TPoint CurrentPoint(THeight height) const;
    void DrawOn(TDC& dc, const TCurve& curve) const;

    const TUniformmotionPictureWindow& picture_;
    std::vector<TCurve> curves_;
};

// Coordinate and path
class TUniformmotionGraph1Window : public TUniformmotionGraph
{
public:
    TUniformmotionGraph1Window(TObjWindow* parent, const TUniformmotionPictureWindow& picture);
};

// Velocity
class TUniformmotionGraph2Window : public TUniformmotionGraph
{
public:
    TUniformmotionGraph2Window(TObjWindow* parent, const TUniformmotionPictureWindow& picture);
};
