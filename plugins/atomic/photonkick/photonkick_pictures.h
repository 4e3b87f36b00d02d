#pragma once

#include "gliv/core/object_window.h"
#include "plugins/atomic/photonkick/scattering.h"

// A black field with labels that keep inside it.
class TScatteringPicture : public TBufWindow
{
protected:
    TScatteringPicture(TObjWindow* parent, int id, const TScattering& scattering);
    void DrawLabel(TDC& dc, int textId, const TPoint& at) const;

    const TScattering& scattering_;
};

// The triangle of the momenta.
class TPhotonkickDiagram : public TScatteringPicture
{
public:
    TPhotonkickDiagram(TObjWindow* parent, const TScattering& scattering);
    void Show(TDC& dc) const override;

private:
    double Scale() const; // pixels for 1/nm
    TPoint Origin() const;
};

// Moves the photon to the electron, and then both apart until one of them is at the edge.
class TPhotonkickAction : public TScatteringPicture
{
public:
    TPhotonkickAction(TObjWindow* parent, const TScattering& scattering);
    void Show(TDC& dc) const override;
    void DoStep(TDC& dc) override;
    void ChangeAppearance() override;

private:
    void Move();
    bool IsAtTheEdge() const;

    TPoint Centre() const { return {Width() / 2, Height() / 2}; }
    TPoint ScatteredTail() const;
    TPoint Electron() const;
    TPoint ElectronMomentumTip() const;

    void DrawIncidentPhoton(TDC& dc) const;
    void DrawScatteredPhoton(TDC& dc) const;
    void DrawKickedElectron(TDC& dc) const;

    struct TFlight { // ways in pixels
        bool hasCollided = false;
        int photonWay = 0; // from its start, and after the collision from there
        double electronWay = 0;
        bool isOver = false;
    } flight_;
};
