#pragma once

#include "plugins/shared/wave_optics/developing_picture.h"
#include "plugins/wave_optics/resolve/two_sources.h"

// The modes of the simulation
inline constexpr TMode modeRunning = 1;  // the image develops
inline constexpr TMode modeFinished = 2; // it is complete, or a band is being moved

// The scheme with the profiles of the two images, and to its right the images as the screen shows them. The
// clock draws both.
class TResolvePictWindow : public TDevelopingPicture
{
public:
    TResolvePictWindow(TObjWindow* parent, const TTwoSources& sources);
    void ChangeAppearance() override {} // what is drawn stays
    void DoStep(TDC& dc) override;

    void RfSetWavelength(const TEvInfoBase* info); // int
    void RfSetAperture(const TEvInfoBase* info);   // double
    void RfSetAngle(const TEvInfoBase* info);      // double

private:
    void Follow(TEvent bandEvent);
    void DrawColumn(TDC& dc, int column) const override;
    void Finish() override;

    // Distances are in pixels, those on the screen from the axis.
    double RayOffset(int fromLens) const; // of a ray through the middle of the lens
    int HalfSeparation() const;
    double SpotIntensity(double fromCentre) const;
    double Intensity(int sideways, int upwards) const;
    double MaxIntensity() const;

    void DrawScheme(TDC& dc) const;
    void DrawAperture(TDC& dc) const;
    void DrawRays(TDC& dc) const;
    void DrawProfiles(TDC& dc) const;

    TTwoSources sources_;
    const int axisY_;
    bool isSchemeDue_ = true;
};
