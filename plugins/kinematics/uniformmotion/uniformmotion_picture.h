#pragma once

#include "gliv/core/object_window.h"
#include "plugins/kinematics/uniformmotion/accelerated_motion.h"

class TInLineDH;
class TUniformmotionMan;

// What the picture tells. The last two ask a band for a value, a double; the band passes them on.
inline constexpr TEvent evRestart = 0x20; // the man is back at the origin
inline constexpr TEvent evTime = 0x40;    // he has moved
inline constexpr TEvent evInitialVelocity = 0x100;
inline constexpr TEvent evAcceleration = 0x800;

// Moves the man along the x axis with the clock. The tips of his arrows can be dragged before the start.
class TUniformmotionPictureWindow : public TBufWindow
{
public:
    static constexpr double maxVelocity = 1; // of the choice, to either side
    static constexpr double maxAcceleration = 0.1;

    explicit TUniformmotionPictureWindow(TObjWindow* parent);
    void DoStep(TDC& dc) override;

    bool IsMoving() const;
    const TAcceleratedMotion& Motion() const { return motion_; }

    void StartProcess(const TEvInfoBase*);
    void StopProcess(const TEvInfoBase*);
    void ChooseParameters(const TEvInfoBase*) { Restart(); }

    // From the handles: a TPoint
    void RfDragInitialVelocity(const TEvInfoBase* info);
    void RfDragAcceleration(const TEvInfoBase* info);

    // From the bands: a double
    void RfSetInitialVelocity(const TEvInfoBase* info);
    void RfSetAcceleration(const TEvInfoBase* info);

private:
    TInLineDH* AddHandle(int id, const TPoint& tail, double length, double maxLength);
    void AddAxis();
    int DraggedLength(const TEvInfoBase* info) const;
    void MoveHandle(TInLineDH& handle, double length) const;
    void Restart();
    void PlaceMan();
    void UpdatePicture();

    TAcceleratedMotion motion_;
    TUniformmotionMan* facingLeft_;
    TUniformmotionMan* facingRight_;
    TUniformmotionMan* man_; // the one of them that is shown
    TInLineDH* velocityHandle_;
    TInLineDH* accelerationHandle_;
};
