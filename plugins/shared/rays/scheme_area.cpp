#include "plugins/shared/rays/scheme_area.h"

#include "gliv/core/decorations.h"
#include "plugin_frame/own_resources.h"

TSchemeGrid::TSchemeGrid(const TRect& rect, int axis)
    : area(rect), axisY(axis), rowsAbove((axis - rect.top - 1) / cell),
      rowsBelow((rect.bottom - axis - 1) / cell), firstColumn(rect.left)
{
}

void TSchemeGrid::Draw(TDC& dc) const
{
    const TPenSaver saver(dc);
    const auto drawRow = [&](int y) { DrawLine(dc, {area.left, y}, {area.right, y}); };
    if (hasAxis) {
        dc.SelectObject(TPen(TColor::Gray));
        drawRow(axisY);
    }
    dc.SelectObject(TPen(TColor::Gray, 1, PS_DOT));
    for (int row = -rowsAbove; row <= rowsBelow; ++row)
        if (row != 0)
            drawRow(axisY + row * cell);
    for (int x = firstColumn; x < area.right; x += cell)
        DrawLine(dc, {x, area.top}, {x, area.bottom});
}

TSchemeArea::TSchemeArea(TObjWindow* parent, int id, TEvent changed)
    : TBufWindow(parent, id, RectOf(id), {}), changed_(changed)
{
    SetBkColor(TColor::Black);
    new TExternalRelief(this);
}

void TSchemeArea::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    Grid().Draw(dc);
}

void TSchemeArea::Renew()
{
    UpdateScheme();
    RaiseEvent(changed_);
    ShowAll();
}
