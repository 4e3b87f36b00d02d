#pragma once

#include "gliv/core/geometry.h"
#include "plugins/oscillations/spinmass/object_field.h"

#include <array>

class TInRectDND;

// Four equal point masses on a rod without mass. The balls keep their order and never overlap.
class TSHTObjectFieldShot : public TObjectField
{
public:
    enum TAxis { leftEnd, middle, rightEnd };
    static constexpr int ballCount = 4;
    using TBands = std::array<TFloatingBand*, ballCount>; // places from the rod's middle

    TSHTObjectFieldShot(TObjWindow* parent, const TFieldIds& ids, const TBands& bands);
    double GetMoment() const override;

    void RfSetPlace(const TEvInfoBase* info); // double, from one of the bands
    void RfDrag(const TEvInfoBase* info);     // TPoint: the corner of one of the balls

private:
    struct TBall {
        TFloatingBand* band;
        int x; // pixels from the rod's middle
        TRgn* region;
        TInRectDND* drag;
    };
    int Pixels(double centimetres) const { return WholePixels(scale_ * centimetres / rodLength_); }
    int WholeCentimetres(int pixels) const { return pixels * rodLength_ / scale_; }
    int AxisSide() const { return axis_ == leftEnd ? -1 : axis_ == rightEnd ? 1 : 0; }
    TIntRange RoomOf(int ball) const; // for its x
    void PlaceHandles() override;

    void DrawBody(TDC& dc) const override;
    void DrawDistance(TDC& dc, int ball) const;
    void DrawLabel(TDC& dc, const string& text, const TPoint& foot) const;
    void DrawRod(TDC& dc) const;
    void DrawBall(TDC& dc, const TPoint& at) const;

    int rodLength_; // cm
    int radius_;    // of a ball, pixels
    std::array<TBall, ballCount> balls_;
};
