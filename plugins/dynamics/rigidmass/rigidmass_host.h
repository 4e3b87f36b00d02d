#pragma once

#include "gliv/core/host_window.h"
#include "plugins/dynamics/rigidmass/sliding_model.h"

class TObjCheckBox;

// The modes of the simulation
inline constexpr TMode modeTilting = 1; // the plane turns towards the set angle, the block is fixed
inline constexpr TMode modeSliding = 2;
inline constexpr TMode modeReady = 4;
inline constexpr TMode modeTiltingPaused = 8;
inline constexpr TMode modeSlidingPaused = 16;
inline constexpr TMode modeFinished = 32; // the block has reached an end of the plane

// "Motion on an inclined plane": scheme, values, controls, and a panel with the law of friction. The host
// itself tilts the plane and moves the block.
class TRigidmass : public THostWindow
{
public:
    TRigidmass();
    using THostWindow::DoStep;
    void DoStep(TDC& dc) override;

private:
    void AddBand(int id, double value, double min, double max, double step);
    void AddButtons();
    void Tilt();
    void Slide();
    void SetParameter(double& parameter, const TEvInfoBase* info, TEvent change);

    void RfSetForce(const TEvInfoBase* info);
    void RfSetMass(const TEvInfoBase* info);
    void RfSetAngle(const TEvInfoBase* info);
    void RfSetFriction(const TEvInfoBase* info);
    void RfFixed(const TEvInfoBase* info);
    void RfRun(const TEvInfoBase*);
    void RfStop(const TEvInfoBase*);
    void RfInit(const TEvInfoBase*);

    TSldModel model_;
    TObjCheckBox* fixed_;
};
