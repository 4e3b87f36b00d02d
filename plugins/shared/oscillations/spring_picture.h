#pragma once

#include "gliv/core/object_window.h"

struct TLinearOscillator;

// A body that a spring pulls over a floor, with the spring's force. Derived pictures draw what is around.
class TSpringPicture : public TBufWindow
{
public:
    static constexpr double pixelsPerMetre = 175;

    void Show(TDC& dc) const override;

protected:
    static constexpr int equilibrium = 130; // x of the body's centre

    struct TLayout {
        int id;
        int frictionTextId, forceTextId, massTextId;
        int level; // y of the spring
    };
    TSpringPicture(TObjWindow* parent, const TLinearOscillator& oscillator, const TLayout& layout);

    virtual void DrawSurroundings(TDC& dc) const = 0;
    virtual int SpringStart() const = 0;
    const TLinearOscillator& Oscillator() const { return oscillator_; }
    static int PlaceOf(double displacement);
    static void DrawHook(TDC& dc, const TRect& ring, const TPoint& from, const TPoint& to);
    static void DrawSupport(TDC& dc, const TRect& block); // a wall or a floor

private:
    void DrawBody(TDC& dc, const TPoint& centre) const;
    void DrawSpring(TDC& dc, int from, int to) const;
    void DrawForce(TDC& dc, const TPoint& tail) const;

    const TLinearOscillator& oscillator_;
    string forceLabel_;
    string massLabel_;
    int level_;
};
