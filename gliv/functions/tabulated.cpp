#include "gliv/functions/tabulated.h"

#include "gliv/functions/nodes.h"

#include <algorithm>
#include <climits>
#include <cmath>

static TDirectFunc<double, double> Wrap(double (*function)(double))
{
    return {function, DefinedEverywhere, ""};
}

TFastFunc::TFastFunc(double (*function)(double), double x0, double x1, double step)
    : TFastFunc(Wrap(function), x0, x1, step)
{
}

TFastFunc::TFastFunc(const TFuncBase<double, double>& function, double x0, double x1, double step)
{
    Init(function, x0, x1, step);
}

void TFastFunc::Init(const TFuncBase<double, double>& function, double x0, double x1, double step)
{
    const double cells = std::ceil((x1 - x0) / step);
    if (!(step > 0 && cells >= 1 && cells < INT_MAX))
        throw TXDomain();

    const double actualStep = (x1 - x0) / cells;
    std::vector<float> samples;
    for (int i = 0; i <= cells; ++i)
        samples.push_back(static_cast<float>(function(x0 + i * actualStep)));
    samples.push_back(samples.back());

    samples_ = std::move(samples);
    x0_ = x0;
    inverseStep_ = 1 / actualStep;
}

// A point of the grid must not fall into the cell before it through rounding.
size_t TFastFunc::CellAt(double place)
{
    constexpr double rounding = 1e-9;
    return static_cast<size_t>(std::max(place, 0.0) + rounding);
}

double TFastFunc::operator()(double x) const
{
    const double place = (x - x0_) * inverseStep_;
    if (!(place > -1 && place < static_cast<double>(PointCount())))
        throw TXDomain();
    return samples_[CellAt(place)];
}

TSquareFastFunc::TSquareFastFunc(double (*function)(double), double x0, double x1, double step)
    : TSquareFastFunc(Wrap(function), x0, x1, step)
{
}

TSquareFastFunc::TSquareFastFunc(const TFuncBase<double, double>& function, double x0, double x1, double step)
    : TFastFunc(function, x0, x1, step)
{
    Init(function);
}

void TSquareFastFunc::Init(const TFuncBase<double, double>& function)
{
    const double step = 1 / inverseStep_;
    const double nearby = 0.01 * step;
    std::vector<float> slopes;
    slopes.push_back(static_cast<float>((function(x0_ + nearby) - samples_[0]) / nearby));
    for (size_t i = 1; i < PointCount(); ++i)
        slopes.push_back(static_cast<float>((samples_[i] - function(x0_ + i * step - nearby)) / nearby));
    slopes.push_back(0);
    slopes_ = std::move(slopes);
}

// With t the way from the point x_k, s the slopes and h the step:
//   f(x) = f_k + t·(s_k + (s_{k+1} − s_k)·t / 2h)
double TSquareFastFunc::operator()(double x) const
{
    const double place = (x - x0_) * inverseStep_;
    const size_t count =
        std::min(samples_.size(), slopes_.size()) - 1; // the grid may be newer than the slopes
    if (!(place >= 0 && place < static_cast<double>(count)))
        throw TXDomain();
    const size_t k = std::min(CellAt(place), count - 1);
    const double t = x - x0_ - static_cast<double>(k) / inverseStep_;
    return samples_[k] + t * (slopes_[k] + (slopes_[k + 1] - slopes_[k]) * inverseStep_ * t / 2);
}
