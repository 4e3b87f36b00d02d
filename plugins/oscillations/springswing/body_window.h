#pragma once

#include "plugins/shared/oscillations/spring_picture.h"

// The body on a spring that is fixed to a wall, with marks at the equilibrium and at the start.
class TBodyWindow : public TSpringPicture
{
public:
    TBodyWindow(TObjWindow* parent, const TLinearOscillator& oscillator);

private:
    void DrawSurroundings(TDC& dc) const override;
    int SpringStart() const override { return 30; }
};
