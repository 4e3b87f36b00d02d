#include "plugins/waves/pitchshift/passing.h"

static int Stride(double speed)
{
    return static_cast<int>(2 * speed);
}

// Each starts where there is room for its way.
TPassing::TPassing(const TTrack& track, const TChoice& choice)
    : track_(track), choice_(choice), listenerStride_(Stride(choice.listenerSpeed)),
      sourceStride_(Stride(choice.sourceSpeed)), listenerX_(track.left),
      sourceX_(track.right - track.sourceWidth)
{
    const int ends = track.left + track.right;
    const bool walksLeft = choice.listenerSpeed < 0;
    const bool fliesRight = choice.sourceSpeed > 0;
    if (fliesRight)
        sourceX_ = walksLeft ? ends / 2 : ends / 3;
    if (walksLeft)
        listenerX_ = (fliesRight ? sourceX_ : 2 * ends / 3) - track.listenerWidth;
}

bool TPassing::Step()
{
    listenerX_ += listenerStride_;
    sourceX_ += sourceStride_;
    return IsOnTrack(listenerX_) && IsOnTrack(sourceX_);
}

bool TPassing::IsOnTrack(int x) const
{
    constexpr int leastRest = 5; // of a picture that is still on the track
    return x >= track_.left && x <= track_.right - leastRest;
}

// f_L = f_S (c ± v_L) / (c ± v_S), with + while the sound reaches the listener from the right
double TPassing::HeardFrequency() const
{
    const double sign = HavePassed() ? -1 : 1;
    const auto [listener, source, frequency, sound] = choice_;
    return frequency * (sound + sign * listener) / (sound + sign * source);
}
