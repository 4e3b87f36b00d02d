#pragma once

#include "gliv/core/axes.h"
#include "gliv/core/object_window.h"

class TStateMarker;

// The graph of one function on squared paper, with axes and a marker that rides along the curve. The curve
// can be revealed piece by piece. The reference point is the bottom left corner of the plot.
class TGraphBox : public TBufWindow
{
public:
    struct TAxis {
        string title;
        double start;
        double end;
        double gridStep;
    };
    struct TColors {
        TColor grid;
        TColor curve;
        TColor marker;
    };
    enum TMarking { withoutMarker, withMarker };

    // The curve has a point at every `pixelStep` pixels.
    TGraphBox(TObjWindow* parent, int id, const TRect& rect, const TAxis& x, const TAxis& y,
              const TColors& colors, int pixelStep, TMarking marking);
    void Show(TDC& dc) const override;
    void SetupObj() override;

    virtual double GetY(double x) const = 0;

    // These three don't redraw.
    void UpdateLayout();         // after a change of the function
    void ValueToIndex(double x); // the curve ends there; outside the range it is whole
    int SetPointPixels(double from,
                       double to); // the marker's way; it goes to the end, whose pixel is answered

    void SetMarkerPosition(double fraction);           // of its way, 0 to 1; redraws the marker
    void RfSetMarkerPosition(const TEvInfoBase* info); // double

    THAxisDecoration& XAxis() const { return *xAxis_; }
    TVAxisDecoration& YAxis() const { return *yAxis_; }
    TStateMarker& Marker() const { return *marker_; }

private:
    // An axis laid out on pixels.
    struct TSpan {
        TSpan(const TAxis& axis, int room);
        int Pixel(double value) const;
        int ZeroPixel() const; // where the other axis crosses

        double start;
        double width;
        int cellPixels;
        int pixels;
    };
    double XOfPoint(int index) const;
    TPoint PointAt(double x) const { return {x_.Pixel(x), -y_.Pixel(GetY(x))}; }

    TSpan x_;
    TSpan y_;
    TColors colors_;
    int pixelStep_;
    std::vector<TPoint> points_;
    int drawnCount_;
    double markerStart_;
    double markerEnd_;
    THAxisDecoration* xAxis_;
    TVAxisDecoration* yAxis_;
    TStateMarker* marker_;
};
