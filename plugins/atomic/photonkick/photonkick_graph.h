#pragma once

#include "gliv/core/object_window.h"
#include "plugins/atomic/photonkick/scattering.h"

// The axes of the spectrum. The numbers of the wavelengths move with λ, so that its line keeps its place.
class TPhotonkickGraphWindow : public TBufWindow
{
public:
    TPhotonkickGraphWindow(TObjWindow* parent, const TScattering& scattering);
    void Show(TDC& dc) const override;

private:
    const TScattering& scattering_;
};

// The spectrum of what is scattered by the chosen angle, between the axes.
class TPhotonkickGraph : public TBufWindow
{
public:
    TPhotonkickGraph(TPhotonkickGraphWindow* axes, const TScattering& scattering);
    void Show(TDC& dc) const override;

private:
    TPoint PointOnCurve(double wavelength) const;
    void DrawMarker(TDC& dc, double wavelength, int textId, int labelShift) const;

    const TScattering& scattering_;
};
