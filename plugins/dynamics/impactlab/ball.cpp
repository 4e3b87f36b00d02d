#include "plugins/dynamics/impactlab/ball.h"

#include "plugin_frame/own_resources.h"
#include "plugins/dynamics/impactlab/ball_collision.h"
#include "plugins/shared/arrows/vector_arrow.h"

static constexpr double velocityScale = 0.4; // metres of arrow for 1 m/s

TBall::TBall(TObj* parent, int id, const TBallInfo& state, const TOCoorder& field)
    : TTransparentObj(parent, id, RectOf(id), modeNothing, 1), state_(state),
      field_(field), velocities_{{radius, radius}, velocityScale * field.scale},
      arrow_(new TVectApp(this, "", TColor::LtGreen))
{
}

// The arrow starts at the rim.
void TBall::Place(TColor arrowColor)
{
    refPoint = field_.Point(state_.position).OffsetBy(-radius, -radius);
    arrow_->Place({{}, state_.velocity, {}, state_.velocity != TVector()}, velocities_);
    const TVector toRim = radius * state_.velocity.Direction();
    arrow_->refPoint += {TruncInt(toRim.x), TruncInt(-toRim.y)};
    arrow_->SetColor(arrowColor);
}
