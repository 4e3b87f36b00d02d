#include "plugins/dynamics/lift/lift_movie.h"

#include "plugin_frame/own_resources.h"
#include "plugins/dynamics/lift/lift_host.h"
#include "plugins/dynamics/lift/resources.h"

// The film has two ways that both begin with standing: down into the squat, and up to the ceiling.
enum TFrame { beforeSquat = 0, squatting = 4, standing = 5, floating = 7, atCeiling = 8 };

TLiftMovie::TLiftMovie(TObj* parent, const TCabinMotion& motion)
    : TTranMovie(parent, ID_BOY, RectOf(ID_BOY), modeAll), motion_(motion)
{
    Stand();
}

void TLiftMovie::Stand()
{
    SetFrame(standing);
}

void TLiftMovie::SetFrame(int frame)
{
    currentFrame = frame;
    frameOffset = frame * frameHeight;
}

void TLiftMovie::Next()
{
    if (GetHost()->GetRequestedMode() == modeReady)
        Stand();
    else if (GetHost()->GetRequestedMode() == modeRunning)
        SetFrame(NextFrame());
}

int TLiftMovie::NextFrame() const
{
    const int frame = currentFrame;
    const int back = frame == standing ? frame : frame - 1; // towards standing, on either way
    if (motion_.Acceleration() > 0) {
        if (frame < standing)
            return std::min<int>(frame + 1, squatting);
        return back == standing ? beforeSquat + 1 : back;
    }
    if (motion_.Acceleration() == 0)
        return back <= beforeSquat ? standing : back;
    if (frame == beforeSquat)
        return standing;
    if (frame < standing || motion_.Support() >= 0.001)
        return back;
    return std::min<int>(frame + 1, motion_.IsWeightless() ? floating : atCeiling);
}
