#pragma once

#include "gliv/core/decorations.h"
#include "gliv/core/graph_context.h"
#include "gliv/core/save_restore.h"

template <class TArg, class TVal>
class TFuncBase;

// A curve of a graph that keeps its positions, sorted by argument: it can be tabulated from a function, grow
// point by point, be interpolated, and be the path of a dragged marker.
class TGraphCurve : public TPolylineDecoration, public TGraphElement
{
public:
    TGraphCurve(TGraphContextBase* context, TColor color, int width = 1, int style = PS_SOLID,
                uint growth = 20);
    TPoint GetNearestPoint(const TPoint& p) const override;
    void Flush() override;

    int FindNearestGEQ(double argument) const;

    // A value that is no number has no point; the curve joins its neighbours.
    void Insert(const TGraphPosition& p); // no two neighbours share a pixel
    void AddPointAtEnd(const TGraphPosition& p);
    double GetValOf(double argument) const;
    void Render(const TFuncBase<double, double>& function, double from, double to, double stepFactor = 1);
    void Render(double (*function)(double), double from, double to, double stepFactor = 1);

    void RfSetBeginArg(const TEvInfoBase* info); // takes effect at the next Flush
    void RfAddAtEnd(const TEvInfoBase* info);    // one pixel of argument per event
    void RfInsert(const TEvInfoBase* info);

    const std::vector<TGraphPosition>& GetPositions() const { return positions_; }

private:
    double ArgAfter(const TGraphPosition& p) const; // about one pixel further

    double beginArg_ = 0;
    double nextArg_ = 0;
    std::vector<TGraphPosition> positions_; // point i is the pixel of position i
};

// A small filled square that saves what it covers.
class TStateMarker : public TSaveRestore
{
public:
    TStateMarker(TObj* parent, int id, const TPoint& refPoint, TColor color, int size);
    void Show(TDC& dc) const override;
    virtual void Draw(TDC& dc) const;
    void RfSetColor(const TEvInfoBase* info);
    TColor fillColor;
};

class TGraphMarker : public TStateMarker, public TGraphElement
{
public:
    TGraphMarker(TGraphContextBase* context, int id, const TGraphPosition& position, TColor color, int size);
    TGraphPosition GetPosition() const;
    void SetPosition(const TGraphPosition& position);
    void RfSetPosition(const TEvInfoBase* info);
};

// Stays on a curve at a given argument.
class TCurveMarker : public TGraphMarker
{
public:
    TCurveMarker(const TGraphCurve* curve, int id, double argument, TColor color, int size);
    void SetupObj() override;
    void SetArg(double argument);
    void RfSetArg(const TEvInfoBase* info);

private:
    const TGraphCurve* curve_;
};
