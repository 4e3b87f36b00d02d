#include "plugins/shared/wave_optics/developing_picture.h"

TDevelopingPicture::TDevelopingPicture(TObjWindow* parent, int id, const TRect& rect, int columns)
    : TBufWindow(parent, id, rect, {}), columns_(columns)
{
    SetBkColor(TColor::Black);
}

void TDevelopingPicture::DoStep(TDC& dc)
{
    if (nextColumn_ == columns_)
        return;
    DrawColumn(dc, nextColumn_);
    if (++nextColumn_ == columns_)
        Finish();
}

void TDevelopingPicture::Blacken(TDC& dc, const TRect& rect) const
{
    dc.FillRect(rect, GetBkBrush());
    AddUpdatedRect(dc, rect);
}

void TDevelopingPicture::PaintMirrored(TDC& dc, const TMiddle& middle, int column, int rows,
                                       const std::function<TColor(int)>& colorAt) const
{
    const int sides[] = {middle.upperLeft.x - column, middle.lowerRight.x + column};
    for (int row = 0; row < rows; ++row) {
        const TColor color = colorAt(row);
        for (const int x : sides) {
            dc.SetPixel({x, middle.upperLeft.y - row}, color);
            dc.SetPixel({x, middle.lowerRight.y + row}, color);
        }
    }
    for (const int x : sides)
        AddUpdatedRect(dc, {x, middle.upperLeft.y - rows + 1, x + 1, middle.lowerRight.y + rows});
}
