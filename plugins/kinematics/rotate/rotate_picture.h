#pragma once

#include "gliv/core/object_window.h"
#include "plugins/kinematics/rotate/circular_motion.h"

class TRgn;

// What the picture tells. With evSet it asks for another force, an index of the choice of forces.
inline constexpr TEvent evEpsilon = 4;   // the force has changed
inline constexpr TEvent evSpeed = 0x100; // the point has moved

inline constexpr double pixelsPerMetre = 55;

// Moves the point with the clock, and draws it with its radius, velocity and accelerations.
class TRotatePictureWindow : public TBufWindow
{
public:
    explicit TRotatePictureWindow(TObjWindow* parent);
    void DoStep(TDC& dc) override;
    void ChangeAppearance() override {} // the drawn point stays

    bool IsMoving() const;
    const TCircularMotion& Motion() const { return motion_; }
    double Time() const { return time_; } // seconds; starts anew when the graph is full

    void RfSetForce(const TEvInfoBase* info); // int: a TCircularMotion::TForce
    void RfInit(const TEvInfoBase*);
    void RfShowVectors(const TEvInfoBase*);

private:
    TPoint ToPixels(const TVector& metres) const;
    void Draw(TDC& dc) const;
    void DrawPoint(TDC& dc) const;
    void DrawVector(TDC& dc, const TVector& vector, const string& label, const TVector& gap) const;
    void DrawAccelerations(TDC& dc) const;
    void DrawTotalAcceleration(TDC& dc) const;
    void LetGo(); // no force any more

    TCircularMotion motion_;
    double time_ = 0;
    const TRgn* axes_[2];
};
