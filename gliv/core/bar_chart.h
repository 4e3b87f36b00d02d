#pragma once

#include "gliv/core/object_window.h"
#include "gliv/core/region.h"

// A framed grid with a zero line that sizes itself by its bars.
class TChartGraph : public TBufWindow
{
public:
    TChartGraph(TObjWindow* parent, int id, const TRect& rect, const string& caption, bool oneSided);
    void Show(TDC& dc) const override;

    TPoint RegisterChartBar(); // answers the new bar's reference point
    TRect GetChartBarRect() const;
    void DrawGrid(TDC& dc) const;
    void DrawHorLines(TDC& dc, bool oneColumn) const;
    bool IsOneSided() const { return oneSided_; }
    int GetHalfHeight() const { return halfHeight_; }
    int GetDepth() const { return oneSided_ ? 0 : halfHeight_ - 1; } // of the grid below the zero line

private:
    int barCount_ = 0;
    string caption_;
    bool oneSided_; // values 0 to 1 only
    int gridWidth_ = 1;
    int halfHeight_ = 0;
};

// A column whose height shows a value between −1 and 1.
class TChartBar : public TRectRgn
{
public:
    TChartBar(TChartGraph* chart, int id, const string& caption, TColor color, double value);
    void Show(TDC& dc) const override;
    void SetPosition(double value);
    void RfSetPosition(const TEvInfoBase* info);

private:
    string caption_;
    TColor color_;
    TChartGraph* chart_;
    double value_ = 0;
};
