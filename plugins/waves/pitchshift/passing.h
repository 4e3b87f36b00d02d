#pragma once

// A listener and a source of sound move along one line through still air; the listener starts on the left.
// Speeds are in m/s and positive to the right, frequencies in hertz. Places are the left edges of their
// pictures in pixels: on that scale both move far too fast for the sound.
class TPassing
{
public:
    struct TTrack {
        int left;
        int right;
        int listenerWidth;
        int sourceWidth;
    };
    struct TChoice {
        double listenerSpeed;
        double sourceSpeed;
        double sourceFrequency;
        double soundSpeed;
    };
    TPassing(const TTrack& track, const TChoice& choice);

    bool Step(); // false when one of them has left the track

    int ListenerX() const { return listenerX_; }
    int SourceX() const { return sourceX_; }
    int SourceStride() const { return sourceStride_; } // pixels a step
    bool HavePassed() const { return listenerX_ >= sourceX_; }
    double HeardFrequency() const;

private:
    bool IsOnTrack(int x) const;

    TTrack track_;
    TChoice choice_;
    int listenerStride_;
    int sourceStride_;
    int listenerX_;
    int sourceX_;
};
