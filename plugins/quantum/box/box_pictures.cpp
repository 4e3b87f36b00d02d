#include "plugins/quantum/box/box_pictures.h"

#include "gliv/core/drawing.h"
#include "gliv/core/object_window.h"
#include "plugins/quantum/box/potential_well.h"
#include "plugins/quantum/box/resources.h"
#include "plugins/shared/text/print_value.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

TQuantumBox::TQuantumBox(TObj* parent, double width)
    : TRectRgn(parent, ID_WELL, {}, RectOf(ID_WELL)), TAutoObjBase(this, ID_WELL, nullptr)
{
    SetWidth(width);
}

void TQuantumBox::SetWidth(double width)
{
    right = left + RoundInt(width * pixelsPerAngstrom);
}

void TQuantumBox::RfSetWidth(const TEvInfoBase* info)
{
    SetWidth(EvValue<double>(info));
    GetObjWindow()->ShowAll();
}

void TQuantumBox::RfSetGraphType(const TEvInfoBase* info)
{
    showsSquares_ = EvValue<int>(info) != 0;
    GetObjWindow()->ShowAll();
}

void TQuantumBox::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    DrawWalls(dc);
    if (!AreDataShown())
        return;
    PrintText(dc, {15, 25}, showsSquares_ ? TEXT_PSI_SQUARED : TEXT_PSI);
    for (int n = 1; n <= TPotentialWell::shownStates; ++n)
        DrawState(dc, n);
}

void TQuantumBox::DrawWalls(TDC& dc) const
{
    constexpr int hatch = 5;
    const TRect wall(left - 2, top, right + 2, bottom + 1);
    const TPoint outline[] = {wall.TopLeft(), wall.BottomLeft(), wall.BottomRight(), wall.TopRight()};
    dc.SelectObject(TPen(TColour::frGray, 3));
    dc.Polyline(outline, std::size(outline));
    dc.SelectObject(TPen(TColour::frGray));
    for (int y = top; y < bottom; y += hatch) {
        DrawLine(dc, {wall.left, y}, {wall.left - hatch, y + hatch});
        DrawLine(dc, {wall.right, y + hatch}, {wall.right + hatch, y});
    }
}

void TQuantumBox::DrawState(TDC& dc, int n) const
{
    constexpr int amplitude = 10;
    const int zero = bottom - amplitude - statesGap * (n - 1);
    dc.SelectObject(TPen(TColour::frGray, 1, PS_DOT));
    DrawLine(dc, {left, zero}, {right, zero});

    dc.SelectObject(TPen(showsSquares_ ? TColour::red : TColour::frg));
    dc.MoveTo(left, zero);
    const int columns = Width() + 1;
    for (int x = 1; x <= columns; ++x) {
        const double psi = TPotentialWell::Psi(n, static_cast<double>(x) / columns);
        dc.LineTo(left + x, RoundInt(zero - amplitude * (showsSquares_ ? psi * psi : psi)));
    }
}

TBoxLevels::TBoxLevels(TObj* parent, const TPotentialWell& well)
    : TRectRgn(parent, ID_LEVELS, {}, RectOf(ID_LEVELS)), well_(well)
{
}

void TBoxLevels::Show(TDC& dc) const
{
    constexpr int highestRow = 25;
    const double pixelsPerElectronVolt = FloatOf(LEVELS_SCALE) / 0.01;
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColour::frg));
    DrawLine(dc, BottomLeft(), BottomRight());

    dc.SelectObject(TPen(TColour::blue, 2));
    for (int n = 1; n <= well_.shownStates; ++n) {
        const int y = RoundInt(bottom - well_.Level(n) * pixelsPerElectronVolt);
        if (y < highestRow)
            break;
        DrawLine(dc, {left, y}, {right, y});
        PrintText(dc, {right + 10, y + 5}, TEXT_FIRST_LEVEL + n - 1);
    }
}
