#pragma once

#include "gliv/core/axes.h"

struct TGraphPosition {
    double argument = 0; // in polar graphs the angle in radians
    double value = 0;    // in polar graphs the radius
};

// The origin of a graph: converts positions to pixels relative to itself and back. Curves, markers, axes and
// grid lines are its children.
class TGraphContextBase : public TEmptyObj
{
public:
    using TEmptyObj::TEmptyObj;
    virtual TPoint GetPoint(const TGraphPosition& p) const { return {GetX(p), GetY(p)}; }
    virtual int GetX(const TGraphPosition& p) const = 0;
    virtual int GetY(const TGraphPosition& p) const = 0;
    virtual TGraphPosition GetPosition(const TPoint& p) const { return {GetArg(p), GetVal(p)}; }
    virtual double GetArg(const TPoint& p) const = 0;
    virtual double GetVal(const TPoint& p) const = 0;
    virtual double GetBestArgStep(const TGraphPosition& p) const = 0; // moves the point by about one pixel
    virtual double GetBestValStep(const TGraphPosition& p) const = 0;
};

class TRectGraphContext : public TGraphContextBase
{
public:
    TRectGraphContext(TObj* parent, const TPoint& origin, double xScale, double yScale, double argOrigin = 0,
                      double valOrigin = 0);
    int GetX(const TGraphPosition& p) const override;
    int GetY(const TGraphPosition& p) const override;
    double GetArg(const TPoint& p) const override;
    double GetVal(const TPoint& p) const override;
    double GetBestArgStep(const TGraphPosition& p) const override;
    double GetBestValStep(const TGraphPosition& p) const override;

    double xScale; // pixels per unit
    double yScale; // negative: values grow upwards
    double argOrigin;
    double valOrigin;
};

class TPolarGraphContext : public TGraphContextBase
{
public:
    TPolarGraphContext(TObj* parent, const TPoint& pole, double scale, double angleOrigin = 0);
    int GetX(const TGraphPosition& p) const override;
    int GetY(const TGraphPosition& p) const override;
    double GetArg(const TPoint& p) const override;
    double GetVal(const TPoint& p) const override;
    double GetBestArgStep(const TGraphPosition& p) const override;
    double GetBestValStep(const TGraphPosition& p) const override;

    double scale;
    double angleOrigin;
};

// An element of a graph knows its context.
class TGraphElement
{
public:
    explicit TGraphElement(TGraphContextBase* context) : graphContext_(context) {}
    TGraphContextBase* GetGraphContext() const { return graphContext_; }

private:
    TGraphContextBase* graphContext_;
};

// Axes and grids straight from a rectangular context's scales. A grid is seen when SetLimits or SetLimitsAs
// has told how far its lines reach.
class TRectGraphHAxis : public THAxisDecoration, public TGraphElement
{
public:
    TRectGraphHAxis(TRectGraphContext* context, const string& caption, double from, double to, double step,
                    uint flags = 0);
};

class TRectGraphVAxis : public TVAxisDecoration, public TGraphElement
{
public:
    TRectGraphVAxis(TRectGraphContext* context, const string& caption, double from, double to, double step,
                    uint flags = 0);
};

class TRectGraphHGridLines : public THGridLinesDecoration, public TGraphElement
{
public:
    TRectGraphHGridLines(TRectGraphContext* context, double from, double to, double step);
};

class TRectGraphVGridLines : public TVGridLinesDecoration, public TGraphElement
{
public:
    TRectGraphVGridLines(TRectGraphContext* context, double from, double to, double step);
};
