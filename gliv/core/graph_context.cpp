#include "gliv/core/graph_context.h"

#include "winlib/values/numbers.h"

#include <algorithm>
#include <cmath>

namespace
{

int Pixel(double coordinate)
{
    return RoundInt(std::clamp<double>(coordinate, -farAway, farAway));
}

// An axis or a grid counts positions from the context's origin in steps of `step`.
TIntRange PositionsBetween(double from, double to, double origin, double step)
{
    const TScale scale(origin, step, TIntRange());
    return {scale.PosFromValue(from), scale.PosFromValue(to)};
}

// Pixels per position, in sixtieths.
TFraction PositionSize(double scale, double step)
{
    return {RoundInt(std::abs(scale * step) * 60), 60};
}

uint Direction(double scale)
{
    return scale > 0 ? 0 : rfReversed;
}

uint AxisFlags(uint flags, double scale)
{
    return (flags & ~rfReversed) | Direction(scale);
}

// Coordinate 0 is the context's origin, and long dashes stand on round distances from it.
void StartAtOrigin(TRuler& ruler)
{
    ruler.SetBlock(TScale::GetBestBlockFor(ruler.step));
    ruler.zeroPos = 0;
}

} // namespace

TRectGraphContext::TRectGraphContext(TObj* parent, const TPoint& origin, double xScale, double yScale,
                                     double argOrigin, double valOrigin)
    : TGraphContextBase(parent, origin), xScale(xScale), yScale(yScale), argOrigin(argOrigin),
      valOrigin(valOrigin)
{
}

int TRectGraphContext::GetX(const TGraphPosition& p) const
{
    return Pixel((p.argument - argOrigin) * xScale);
}

int TRectGraphContext::GetY(const TGraphPosition& p) const
{
    return Pixel((p.value - valOrigin) * yScale);
}

double TRectGraphContext::GetArg(const TPoint& p) const
{
    return p.x / xScale + argOrigin;
}

double TRectGraphContext::GetVal(const TPoint& p) const
{
    return p.y / yScale + valOrigin;
}

double TRectGraphContext::GetBestArgStep(const TGraphPosition&) const
{
    return 1 / xScale;
}

double TRectGraphContext::GetBestValStep(const TGraphPosition&) const
{
    return 1 / yScale;
}

TPolarGraphContext::TPolarGraphContext(TObj* parent, const TPoint& pole, double scale, double angleOrigin)
    : TGraphContextBase(parent, pole), scale(scale), angleOrigin(angleOrigin)
{
}

int TPolarGraphContext::GetX(const TGraphPosition& p) const
{
    return Pixel(std::cos(p.argument) * p.value * scale);
}

int TPolarGraphContext::GetY(const TGraphPosition& p) const
{
    return -Pixel(std::sin(p.argument) * p.value * scale);
}

double TPolarGraphContext::GetArg(const TPoint& p) const
{
    return Angle(p, angleOrigin);
}

double TPolarGraphContext::GetVal(const TPoint& p) const
{
    return std::hypot(p.x, p.y) / scale;
}

// One pixel along the circle; near the pole a tenth of a radian.
double TPolarGraphContext::GetBestArgStep(const TGraphPosition& p) const
{
    return 1 / std::max(10.0, p.value * scale);
}

double TPolarGraphContext::GetBestValStep(const TGraphPosition&) const
{
    return 1 / scale;
}

TRectGraphHAxis::TRectGraphHAxis(TRectGraphContext* context, const string& caption, double from, double to,
                                 double step, uint flags)
    : THAxisDecoration(context, {0, 0}, caption, context->argOrigin, step,
                       PositionsBetween(from, to, context->argOrigin, step),
                       PositionSize(context->xScale, step), AxisFlags(flags, context->xScale)),
      TGraphElement(context)
{
    StartAtOrigin(*this);
}

TRectGraphVAxis::TRectGraphVAxis(TRectGraphContext* context, const string& caption, double from, double to,
                                 double step, uint flags)
    : TVAxisDecoration(context, {0, 0}, caption, context->valOrigin, step,
                       PositionsBetween(from, to, context->valOrigin, step),
                       PositionSize(context->yScale, step), AxisFlags(flags, context->yScale)),
      TGraphElement(context)
{
    StartAtOrigin(*this);
}

TRectGraphHGridLines::TRectGraphHGridLines(TRectGraphContext* context, double from, double to, double step)
    : THGridLinesDecoration(context, {0, 0}, 0, 0, context->valOrigin, std::abs(step),
                            PositionsBetween(from, to, context->valOrigin, std::abs(step)),
                            PositionSize(context->yScale, step), Direction(context->yScale)),
      TGraphElement(context)
{
    StartAtOrigin(*this);
}

TRectGraphVGridLines::TRectGraphVGridLines(TRectGraphContext* context, double from, double to, double step)
    : TVGridLinesDecoration(context, {0, 0}, 0, 0, context->argOrigin, std::abs(step),
                            PositionsBetween(from, to, context->argOrigin, std::abs(step)),
                            PositionSize(context->xScale, step), Direction(context->xScale)),
      TGraphElement(context)
{
    StartAtOrigin(*this);
}
