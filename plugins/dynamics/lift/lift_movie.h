#pragma once

#include "gliv/core/films.h"

class TCabinMotion;

// The boy in the cabin. Frame by frame he takes the posture that suits the acceleration; the view draws him.
class TLiftMovie : public TTranMovie
{
public:
    TLiftMovie(TObj* parent, const TCabinMotion& motion);
    void DoStep(TDC&) override { Next(); }
    void Next() override;
    void Stand();

private:
    int NextFrame() const;
    void SetFrame(int frame);

    const TCabinMotion& motion_;
};
