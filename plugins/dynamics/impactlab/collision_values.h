#pragma once

#include "gliv/controls/output_box.h"

class TBallCollision;

// Flight angle, speed, energy and momentum of both balls.
class TColOutBox : public TOutputBox
{
public:
    TColOutBox(TObjWindow* parent, const TBallCollision& collision);
    void DrawOutputText(TDC& dc) const override;

private:
    const TBallCollision& collision_;
};
