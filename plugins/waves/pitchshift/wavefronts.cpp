#include "plugins/waves/pitchshift/wavefronts.h"

// What was sent earlier in the step lies further back on the way, and is larger already.
void TDOPCircleList::Step(int source, int stride)
{
    constexpr int maxRadius = 351;
    for (TCircle& circle : circles_)
        circle.radius += step_;
    for (int age = perStep_ - 1; age >= 0; --age)
        circles_.push_back({source - age * stride / perStep_, age * step_ / perStep_});
    while (circles_.front().radius > maxRadius)
        circles_.pop_front();
}
