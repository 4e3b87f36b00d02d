#pragma once

#include "winlib/draw/dc.h"
#include "winlib/window/response.h"

#include <functional>

// A scroll bar as a picture: two arrows and a thumb on a track. Whoever shows it keeps the position.
struct TScrollTrack {
    static constexpr int Breadth = 16;
    enum class TPart : std::uint8_t { None, LineUp, PageUp, Thumb, PageDown, LineDown };

    TRect area;
    bool horizontal = false;
    int low = 0;
    int high = 0;     // the last position that can be reached
    int position = 0; // low … high
    int page = 0;     // what is seen at once: sizes the thumb; 0: a square one

    bool CanScroll() const { return high > low; }
    TPart PartAt(const TPoint& p) const;
    TRect ThumbRect() const;
    // The position when the thumb's upper or left edge stands at this coordinate.
    int PositionAt(int thumbStart) const;
    int Along(const TPoint& p) const { return horizontal ? p.x : p.y; }
    void Paint(TDC& dc, TPart pressed, bool enabled) const;

private:
    TRect Between(int from, int to) const; // along the track
    int Start() const { return horizontal ? area.left : area.top; }
    int End() const { return horizontal ? area.right : area.bottom; }
    int ArrowLength() const;
    int ThumbLength() const;
    void PaintArrow(TDC& dc, const TRect& r, bool up, bool pressed, bool enabled) const;
};

// The mouse on a scroll track: arrows and track repeat while held, the thumb follows.
class TScrollHand
{
public:
    using TScroll = std::function<void(uint code, int position)>; // SB_…; the position of thumb codes only
    TScrollHand(TWindow& window, TScroll scroll) : window_(window), scroll_(std::move(scroll)) {}

    // True when the message was for the track, as it is now.
    bool Handle(const TMsg& msg, const TScrollTrack& track);
    TScrollTrack::TPart Held() const { return held_; }

private:
    void LetGo(const TScrollTrack& track);
    TWindow& window_;
    TScroll scroll_;
    TScrollTrack::TPart held_ = TScrollTrack::TPart::None;
    TPoint pointer_;
    struct {
        int pointer; // along the track
        int thumb;   // its upper or left edge
        int position;
    } pressed_{}; // as the thumb was pressed
};
