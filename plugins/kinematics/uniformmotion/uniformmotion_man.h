#pragma once

#include "gliv/core/arrows.h"
#include "gliv/core/films.h"

struct TAcceleratedMotion;

// The lengths of the arrows, in pixels
inline constexpr double velocityScale = 20;       // for 1 m/s
inline constexpr double accelerationScale = 1000; // for 1 m/s²

// A label beside the tip of a horizontal arrow, also when that has no length. Its top lies `rise`
// pixels above the arrow's axis.
class TUniformmotionArrowTextDecoration : public TArrowTextDecoration
{
public:
    TUniformmotionArrowTextDecoration(TArrowDecorationBase* arrow, const string& text, int rise);
    void Show(TDC& dc) const override;

private:
    const TArrowDecorationBase* labelled_;
    int rise_;
};

// The running man, facing one way, with the arrows of velocity and acceleration above his head. A metre is a
// pixel, and the origin lies in the middle of his window, which draws him.
class TUniformmotionMan : public TTranMovie
{
public:
    TUniformmotionMan(TObjWindow* picture, int filmId, const TAcceleratedMotion& motion);
    void DoStep(TDC&) override {}
    void Next() override;

    void FollowMotion(); // with his place and the arrows
    void Stand();
    void MoveLegs(); // once per step: the faster he runs, the more often the frame changes

    // Where the arrows begin, in the window
    TPoint VelocityTail() const { return refPoint + velocity_->refPoint; }
    TPoint AccelerationTail() const { return refPoint + acceleration_->refPoint; }

private:
    TThickArrow* AddArrow(int y, TColor color, int labelId, int labelRise);
    void SetFrame(int frame);

    const TAcceleratedMotion& motion_;
    TThickArrow* velocity_;
    TThickArrow* acceleration_;
    int stepsInFrame_ = 0;
};
