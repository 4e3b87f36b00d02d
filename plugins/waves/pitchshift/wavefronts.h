#pragma once

#include <deque>

// The circles that a source has sent out, the oldest first; pixels. Each grows around the place where it was
// sent, until it is too large to be seen.
class TDOPCircleList
{
public:
    struct TCircle {
        int centre; // along the way of the source
        int radius;
    };

    // With one circle at the source. All grow by `step` in a step, and `perStep` new ones follow evenly.
    TDOPCircleList(int source, int step, int perStep) : circles_{{source, 0}}, step_(step), perStep_(perStep)
    {
    }

    void Step(int source, int stride); // where the source is now, and how far it has come in this step

    const std::deque<TCircle>& Circles() const { return circles_; }
    int GetStep() const { return step_; }

private:
    std::deque<TCircle> circles_;
    int step_;
    int perStep_;
};
