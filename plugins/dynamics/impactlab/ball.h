#pragma once

#include "gliv/core/films.h"
#include "plugins/shared/graphs/world_mapping.h"

struct TBallInfo;
class TVectApp;

// A ball on the field, with the arrow of its velocity.
class TBall : public TTransparentObj
{
public:
    static constexpr int radius = 14;

    TBall(TObj* parent, int id, const TBallInfo& state, const TOCoorder& field);
    void Place(TColor arrowColor); // as its state is now

    // From velocities to the ball's own pixels, counted from its centre.
    const TOCoorder& VelocityMapping() const { return velocities_; }

private:
    const TBallInfo& state_;
    TOCoorder field_;
    TOCoorder velocities_;
    TVectApp* arrow_;
};
