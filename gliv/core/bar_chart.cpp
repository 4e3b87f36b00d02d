#include "gliv/core/bar_chart.h"

#include "gliv/core/drawing.h"
#include "gliv/core/meta_text.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

#include <algorithm>

namespace
{

constexpr int columnWidth = 18;
constexpr int gridStep = 8;
constexpr int captionHeight = 14;
constexpr int scaleWidth = 15; // with the scale marks, left of the grid
constexpr int sideMargins = 21;
constexpr int barCaptionPlace = 11; // its baseline below the grid

// Half the grid's height: whole steps and the zero line.
int HalfHeight(int room, bool oneSided)
{
    const int half = std::max(oneSided ? room : room / 2, 0);
    return half / gridStep * gridStep + 1;
}

int TextWidth(TDC& dc, const string& text)
{
    return TMetaTextEngine(text).GetBox(dc, {0, 0}).Width();
}

} // namespace

TChartGraph::TChartGraph(TObjWindow* parent, int id, const TRect& rect, const string& caption, bool oneSided)
    : TBufWindow(parent, id, rect, {0, 0}), caption_(caption), oneSided_(oneSided)
{
    const int aboveGrid = caption_.empty() ? 0 : captionHeight;
    halfHeight_ = HalfHeight(rect.Height() - 24 - aboveGrid, oneSided);
    refPoint = {scaleWidth, rect.Height() - 16 - GetDepth()};

    TScreenDC screen;
    const int captionExcess = caption_.empty() ? 0 : std::max(TextWidth(screen, caption_) - 11, 0);
    SetSize({sideMargins + captionExcess, aboveGrid + halfHeight_ + GetDepth() + 23});
}

TPoint TChartGraph::RegisterChartBar()
{
    const int left = barCount_ * columnWidth;
    ++barCount_;
    gridWidth_ += columnWidth;
    const int neededWidth = barCount_ * columnWidth + sideMargins;
    if (Width() > neededWidth) {
        refPoint.x = (Width() - neededWidth) / 2 + scaleWidth;
    } else {
        refPoint.x = scaleWidth;
        SetSize({neededWidth, Height()});
    }
    return {left, 0};
}

TRect TChartGraph::GetChartBarRect() const
{
    return {0, -halfHeight_, columnWidth, GetDepth() + 14};
}

void TChartGraph::Show(TDC& dc) const
{
    TObjWindow::Show(dc);
    const TRect r = GetRect();
    DrawRelief(dc, r, rsField, false);
    DrawGrid(dc);

    const auto drawMark = [&](const char* mark, int y) {
        TMetaTextEngine(mark).Draw(dc, {-4, y}, TA_RIGHT | TA_MIDDLE);
    };
    drawMark("0", 1);
    drawMark("+", 1 - halfHeight_);
    if (!oneSided_)
        drawMark("-", halfHeight_);

    if (!caption_.empty()) {
        const int left = (Width() - TextWidth(dc, caption_)) / 2 + r.left - 1;
        TMetaTextEngine(caption_).Draw(dc, {left, r.top + 12});
        const TPenSaver saver(dc);
        dc.SelectObject(TPen(TColour::bkGray));
        DrawLine(dc, {r.left + 2, r.top + 16}, {r.right - 2, r.top + 16});
    }
    SetWholeUpdatedRect(dc);
}

void TChartGraph::DrawGrid(TDC& dc) const
{
    const TPenSaver saver(dc);
    dc.SelectObject(TPen(TColour::bkGray));
    for (int x = 0; x < gridWidth_; x += columnWidth)
        DrawLine(dc, {x, GetDepth()}, {x, -halfHeight_});
    DrawHorLines(dc, false);
}

void TChartGraph::DrawHorLines(TDC& dc, bool oneColumn) const
{
    const int right = oneColumn ? columnWidth : gridWidth_;
    const TPenSaver saver(dc);
    dc.SelectObject(TPen(TColour::bkGray));
    for (int y = gridStep; y <= halfHeight_; y += gridStep) {
        DrawLine(dc, {0, -y}, {right, -y});
        if (!oneSided_)
            DrawLine(dc, {0, y}, {right, y});
    }
    dc.SelectObject(TPen(TColour::frg));
    DrawLine(dc, {0, 0}, {right, 0});
}

TChartBar::TChartBar(TChartGraph* chart, int id, const string& caption, TColor color, double value)
    : TRectRgn(chart, id, chart->RegisterChartBar(), chart->GetChartBarRect()), caption_(caption),
      color_(color), chart_(chart)
{
    SetPosition(value);
}

void TChartBar::Show(TDC& dc) const
{
    const TPenSaver penSaver(dc);
    const TBrushSaver brushSaver(dc);
    dc.FillRect({left + 1, top, right, bottom}, TBrush(TColour::bkg));
    chart_->DrawHorLines(dc, true);

    dc.SelectObject(TPen(TColour::frg));
    dc.SelectObject(TBrush(color_));
    const int height = RoundInt(chart_->GetHalfHeight() * value_);
    if (value_ > 0)
        dc.Rectangle(3, 1 - height, Width() - 2, 1);
    else
        dc.Rectangle(3, 0, Width() - 2, -height);

    const int captionLeft = (Width() - TextWidth(dc, caption_)) / 2;
    TMetaTextEngine(caption_).Draw(dc, {captionLeft, chart_->GetDepth() + barCaptionPlace});
    chart_->AddUpdatedRoughRect(dc, this);
}

void TChartBar::SetPosition(double value)
{
    value_ = std::clamp(value, chart_->IsOneSided() ? 0.0 : -1.0, 1.0);
    if (GetSetupNumber() != 0 && IsVisible())
        ShowAll();
}

void TChartBar::RfSetPosition(const TEvInfoBase* info)
{
    SetPosition(EvValue<double>(info));
}
