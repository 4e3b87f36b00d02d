#pragma once

#include "gliv/core/graph_context.h"

#include <functional>

class TGraphCurve;

// A graph on its side, beside a screen: the argument runs vertically with `yScale`, the value horizontally
// with `xScale`.
class TVertRectGraphContext : public TRectGraphContext
{
public:
    // The argument reaches as far as `lastArgument` to either side of the origin.
    TVertRectGraphContext(TObj* parent, const TPoint& origin, double xScale, double yScale,
                          double lastArgument);
    int GetX(const TGraphPosition& p) const override { return TRectGraphContext::GetX(Turned(p)); }
    int GetY(const TGraphPosition& p) const override { return TRectGraphContext::GetY(Turned(p)); }
    double GetArg(const TPoint& p) const override { return TRectGraphContext::GetVal(p); }
    double GetVal(const TPoint& p) const override { return TRectGraphContext::GetArg(p); }
    double GetBestArgStep(const TGraphPosition&) const override { return 1 / yScale; }
    double GetBestValStep(const TGraphPosition&) const override { return 1 / xScale; }

    // White ones, for a black ground. The values, 0 to 10, have no labels.
    void AddAxes(const string& valueCaption, const string& argumentCaption, uint argumentFlags);

    // A point for each row of pixels.
    void Tabulate(TGraphCurve& curve, const std::function<double(double)>& function) const;

private:
    static TGraphPosition Turned(const TGraphPosition& p) { return {p.value, p.argument}; }

    double lastArgument_;
};
