#pragma once

#include "gliv/functions/function.h"

#include <vector>

// A slow function, sampled once on a regular grid over [x0, x1]. The grid's step is the largest that is not
// above the asked one and divides the interval evenly. Outside the grid both kinds throw TXDomain, as they do
// for an interval or a step that gives no two points.

// Answers the sample at the left end of the cell. The last cell lies beyond x1, and less than a step before
// x0 still counts as x0.
class TFastFunc : public TFuncBase<double, double>
{
public:
    TFastFunc(double (*function)(double), double x0, double x1, double step);
    TFastFunc(const TFuncBase<double, double>& function, double x0, double x1, double step);
    void Init(const TFuncBase<double, double>& function, double x0, double x1, double step);

    double operator()(double x) const override;
    TFastFunc* Clone() const override { return new TFastFunc(*this); }

protected:
    static size_t CellAt(double place); // place is the way from x0 in steps
    size_t PointCount() const { return samples_.size() - 1; }

    std::vector<float> samples_; // one more than there are points: the last is repeated
    double x0_;
    double inverseStep_;
};

// Answers a parabola in each cell, along a slope that changes evenly from one point to the next.
class TSquareFastFunc : public TFastFunc
{
public:
    TSquareFastFunc(double (*function)(double), double x0, double x1, double step);
    TSquareFastFunc(const TFuncBase<double, double>& function, double x0, double x1, double step);
    void Init(const TFuncBase<double, double>& function); // the slopes, on the present grid

    double operator()(double x) const override;
    TSquareFastFunc* Clone() const override { return new TSquareFastFunc(*this); }

private:
    std::vector<float> slopes_; // 0 beyond the last point
};
