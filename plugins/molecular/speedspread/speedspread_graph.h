#pragma once

#include "gliv/controls/output_box.h"
#include "plugins/molecular/speedspread/maxwell.h"

class TRectPNC;

// The speeds that can be chosen, m/s
inline constexpr double highestSpeed = 4700;
inline constexpr double speedStep = 100;

// The curve of the speeds, with the chosen interval and the root mean square. With evSet it asks for the
// speed that is picked in it, a double.
class TMX_Graph : public TBufWindow
{
public:
    TMX_Graph(TObjWindow* parent, const TMaxwellGas& law);
    void Show(TDC& dc) const override;

    void RfRedraw(const TEvInfoBase*); // for a new temperature
    void RfFollowSpeed(const TEvInfoBase*);
    void RfPickSpeed(const TEvInfoBase* info); // TPoint

private:
    int PlotWidth() const;
    TPoint PickPoint() const;
    TPoint RmsLabelPoint() const;
    TPoint CurvePoint(int x) const;
    std::vector<TPoint> Curve(int first, int count) const;
    void DrawInterval(TDC& dc) const;
    void DrawMarks(TDC& dc) const;

    const TMaxwellGas& law_;
    TObj* rmsLabel_; // the interval may lie under it
    TRectPNC* pickRegion_;
};

// The two speeds of the temperature, and the width of the interval
class TMX_Values : public TOutputBox
{
public:
    TMX_Values(TObjWindow* parent, const TMaxwellGas& law);
    void DrawOutputText(TDC& dc) const override;

private:
    const TMaxwellGas& law_;
};
