#pragma once

#include "gliv/core/property_objects.h"

struct TPotentialWell;

// The walls, and between them the wave functions or their squares, which a script can hide.
class TQuantumBox : public TRectRgn, public TAutoObjBase
{
public:
    static constexpr int pixelsPerAngstrom = 30;
    static constexpr int statesGap = 30;

    TQuantumBox(TObj* parent, double width);
    void Show(TDC& dc) const override;

    void RfSetWidth(const TEvInfoBase* info);     // double, in ångströms
    void RfSetGraphType(const TEvInfoBase* info); // int: 0 for ψ

private:
    void SetWidth(double width);
    void DrawWalls(TDC& dc) const;
    void DrawState(TDC& dc, int n) const;

    bool showsSquares_ = false;
};

// The levels of energy, as far as they fit beside the axis.
class TBoxLevels : public TRectRgn
{
public:
    TBoxLevels(TObj* parent, const TPotentialWell& well);
    void Show(TDC& dc) const override;

private:
    const TPotentialWell& well_;
};
