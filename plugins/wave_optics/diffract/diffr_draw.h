#pragma once

#include "gliv/core/ruler.h"
#include "plugins/shared/wave_optics/developing_picture.h"
#include "plugins/wave_optics/diffract/diffraction.h"

// The modes of the simulation: one for each obstacle
inline constexpr TMode modeSlit = 2;
inline constexpr TMode modeNeedle = 4;
inline constexpr TMode modeBall = 8;
inline constexpr TMode modeHole = 16;

// The scheme of the experiment, with the screen on which the pattern develops.
class TDiffrDraw : public TDevelopingPicture
{
public:
    TDiffrDraw(TObjWindow* parent, const TDiffraction& experiment);
    void Show(TDC& dc) const override;
    void ChangeAppearance() override;
    const TDiffraction& Experiment() const { return experiment_; }

    void RfSetObstacle(const TEvInfoBase* info);   // int: a TDiffraction::TObstacle
    void RfSetWavelength(const TEvInfoBase* info); // int
    void RfSetRadius(const TEvInfoBase* info);     // double
    void RfSetWidth(const TEvInfoBase* info);      // double

private:
    void Follow(TEvent bandEvent);
    void DrawColumn(TDC& dc, int column) const override;
    int LevelAt(double millimetres) const;

    TPoint ScreenMiddle() const;
    double Slope() const; // of the beam
    void DrawObstacle(TDC& dc, const TPoint& foot) const;
    void DrawDistance(TDC& dc, const TPoint& foot) const;
    void DrawLight(TDC& dc) const;
    void DrawScreen(TDC& dc) const;

    TDiffraction experiment_;
    TDiffractionProfile profile_;
    THRuler roundRuler_;
    THRuler straightRuler_;
};
