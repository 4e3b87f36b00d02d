#include "plugins/kinematics/uniformmotion/uniformmotion_man.h"

#include "gliv/core/meta_text.h"
#include "gliv/core/object_window.h"
#include "plugin_frame/own_resources.h"
#include "plugins/kinematics/uniformmotion/accelerated_motion.h"
#include "plugins/kinematics/uniformmotion/resources.h"
#include "winlib/values/numbers.h"

#include <cmath>

TUniformmotionArrowTextDecoration::TUniformmotionArrowTextDecoration(TArrowDecorationBase* arrow,
                                                                     const string& text, int rise)
    : TArrowTextDecoration(arrow, text), labelled_(arrow), rise_(rise)
{
}

void TUniformmotionArrowTextDecoration::Show(TDC& dc) const
{
    const TPoint tip = labelled_->GetVector();
    const bool pointsRight = tip.x > 0;
    TMetaTextEngine(GetText()).Draw(dc, tip.OffsetBy(pointsRight ? 3 : -3, -rise_),
                                    TA_TOP | (pointsRight ? TA_LEFT : TA_RIGHT));
}

TUniformmotionMan::TUniformmotionMan(TObjWindow* picture, int filmId, const TAcceleratedMotion& motion)
    : TTranMovie(picture, filmId, RectOf(filmId), modeAll), motion_(motion),
      velocity_(AddArrow(0, TColor::LtCyan, TEXT_V, 6)), acceleration_(AddArrow(10, TColor::LtRed, TEXT_A, 4))
{
    FollowMotion();
}

TThickArrow* TUniformmotionMan::AddArrow(int y, TColor color, int labelId, int labelRise)
{
    auto* const arrow = new TThickArrow(this, {Width() / 2, y}, {}, color, color, 3, 2, 60);
    new TUniformmotionArrowTextDecoration(arrow, TextOf(labelId), labelRise);
    return arrow;
}

void TUniformmotionMan::FollowMotion()
{
    refPoint = {(GetObjWindow()->Width() - Width()) / 2 + RoundInt(motion_.Coordinate()), 5};
    velocity_->SetVector(TPoint(RoundInt(velocityScale * motion_.Velocity()), 0));
    acceleration_->SetVector(TPoint(RoundInt(accelerationScale * motion_.acceleration), 0));
}

void TUniformmotionMan::Stand()
{
    SetFrame(0);
    stepsInFrame_ = 0;
}

// He gets a new frame at every step at the speed that an easy start would bring him to at the window's edge:
//   v² = v₀² + 2 |a| · W / 2
void TUniformmotionMan::MoveLegs()
{
    constexpr double easyStart = 0.5; // m/s
    const double fullSpeed =
        std::sqrt(easyStart * easyStart + std::abs(motion_.acceleration) * GetObjWindow()->Width());
    if (motion_.Velocity() == 0 || ++stepsInFrame_ * std::abs(motion_.Velocity()) < fullSpeed)
        return;
    Next();
    stepsInFrame_ = 0;
}

void TUniformmotionMan::Next()
{
    SetFrame(currentFrame + 1 < frameCount ? currentFrame + 1 : FIRST_STRIDE_FRAME);
}

void TUniformmotionMan::SetFrame(int frame)
{
    currentFrame = frame;
    frameOffset = frame * frameHeight;
}
