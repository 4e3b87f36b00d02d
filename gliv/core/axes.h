#pragma once

#include "gliv/core/region.h"
#include "gliv/core/ruler.h"
#include "qlmislib/pointers.h"

// Coordinate axes and grids: regions and rulers at once.

template <class TAxisRuler>
class TAxisDecoration : public TRgnDecoration, public TAxisRuler
{
public:
    TAxisDecoration(TObj* parent, const TPoint& refPoint, const string& caption, double origin, double step,
                    const TIntRange& range, const TFraction& ratio, uint flags);
    TAxisDecoration(TObj* parent, const TPoint& refPoint, const string& caption, double from, double to,
                    double step, const TFraction& ratio, uint flags);
    void Show(TDC& dc) const override;
    TRect GetRoughRect() const override;
    void SetArrow(int before, int beyond); // how far the arrow reaches over the ruler's ends
    TPoint GetBeginPoint() const;
    TPoint GetEndPoint() const;

    string caption;
    bool hasArrow = true;

private:
    int arrowBegin_ = 0;
    int arrowEnd_ = 0;
};

using THAxisDecoration = TAxisDecoration<THRuler>;
using TVAxisDecoration = TAxisDecoration<TVRuler>;
extern template class TAxisDecoration<THRuler>;
extern template class TAxisDecoration<TVRuler>;

// Lines across a band at the positions of a scale, in a pen for each style of dash.
class TGridLinesDecorationBase : public TRgnDecoration
{
public:
    TGridLinesDecorationBase(TObj* parent, const TPoint& refPoint, int limit1, int limit2,
                             const TRuler* ruler);
    void Show(TDC& dc) const override;
    void SetPens(TPen* longDashes, TPen* mediumDashes, TPen* shortDashes); // taken over; null: the default
    void SetLimits(int limit1, int limit2);
    void SetLimitsAs(const TRuler* across, int before, int beyond); // span a perpendicular axis

protected:
    void DrawGridLine(TDC& dc, const TPoint& from, const TPoint& to, TScale::TDashStyle style) const;

    int low_ = 0; // coordinates of the lines' ends, both included
    int high_ = 0;

private:
    const TRuler* gridRuler_;   // this object's own ruler part
    THoldingPtr<TPen> pens_[3]; // by style of dash
};

template <class TGridRuler>
class TGridLinesDecoration : public TGridLinesDecorationBase, public TGridRuler
{
public:
    TGridLinesDecoration(TObj* parent, const TPoint& refPoint, int limit1, int limit2, double origin,
                         double step, const TIntRange& range, const TFraction& ratio, uint flags);
    TGridLinesDecoration(TObj* parent, const TPoint& refPoint, int limit1, int limit2, double from, double to,
                         double step, const TFraction& ratio, uint flags);
    void DrawDash(TDC& dc, const TPoint& at, int coord, TScale::TDashStyle style) const override;
    TRect GetRoughRect() const override;
};

using THGridLinesDecoration = TGridLinesDecoration<TVRuler>; // horizontal lines stand on a vertical scale
using TVGridLinesDecoration = TGridLinesDecoration<THRuler>;
extern template class TGridLinesDecoration<TVRuler>;
extern template class TGridLinesDecoration<THRuler>;
