#include "plugins/waves/beats/wave_plots.h"

#include "gliv/core/decorations.h"
#include "gliv/core/property_objects.h"
#include "plugin_frame/own_resources.h"
#include "plugins/waves/beats/resources.h"
#include "qlmislib/colours.h"

namespace
{

constexpr int margin = 5;
constexpr int captionMargin = 17;
constexpr int pixelsPerSample = 2;

// `sample` answers the height for an index.
template <class F>
void DrawSamples(TDC& dc, const TObjWindow& plot, TColor color, F sample)
{
    std::vector<TPoint> points((plot.Width() - 3 * margin) / pixelsPerSample);
    for (int i = 0; i < std::ssize(points); ++i)
        points[i] = {pixelsPerSample * i, sample(i)};
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(color));
    dc.Polyline(points.data(), static_cast<int>(points.size()));
}

class TWaveGraph : public TRgnDecoration
{
public:
    TWaveGraph(TObj* plot, const TSimData& model, int wave)
        : TRgnDecoration(plot, {1, 0}), model_(model), wave_(wave)
    {
    }
    void Show(TDC& dc) const override
    {
        DrawSamples(dc, *GetObjWindow(), WaveColor(wave_), [this](int i) { return model_.Sample(wave_, i); });
    }

private:
    const TSimData& model_;
    const int wave_;
};

class TBeatsGraph : public TRgnDecoration, public TAutoObjBase
{
public:
    TBeatsGraph(TObj* plot, const TSimData& model)
        : TRgnDecoration(plot, {}), TAutoObjBase(this, 0, nullptr), model_(model)
    {
    }
    void Show(TDC& dc) const override
    {
        if (AreDataShown())
            DrawSamples(dc, *GetObjWindow(), color_, [this](int i) { return model_.Sum(i); });
    }
    void DoStep(TDC&) override
    {
        if (model_.IsCycleCompleted())
            CompleteProcess("");
    }

private:
    const TSimData& model_;
    const TColor color_ = ColorOf(COLOR_SUM);
};

} // namespace

TColor WaveColor(int wave)
{
    return wave == 0 ? TColor::LtRed : TColour::green;
}

TDualAxes::TDualAxes(TObjWindow* parent, int id, const string& horizontalCaption,
                     const string& verticalCaption)
    : TBufWindow(parent, id, RectOf(id),
                 {verticalCaption.empty() ? margin : captionMargin, RectOf(id).Height() / 2})
{
    constexpr uint bare = rfNoDashes | rfNoLabels;
    auto* const horizontal = new THAxisDecoration(this, {}, horizontalCaption, 0.0, 1.0, 1,
                                                  {Width() - refPoint.x - margin, 1}, bare);
    auto* const vertical = new TVAxisDecoration(this, {}, verticalCaption, -1.0, 1.0, 1,
                                                {Height() / 2 - margin, 1}, bare | rfReversed);
    horizontal->SetArrow(0, 0);
    vertical->SetArrow(0, 0);
    axes_[0] = horizontal;
    axes_[1] = vertical;
    new TReliefDecoration(this, rsField, false);
}

void TDualAxes::Show(TDC& dc) const
{
    TObjWindow::Show(dc);
    SetWholeUpdatedRect(dc);
}

void TDualAxes::SetAxesColor(TColor color)
{
    for (TRuler* axis : axes_)
        axis->SetColors(color, TColour::bkGray);
}

TWaveView::TWaveView(TObjWindow* parent, TSimData& model) : TDualAxes(parent, ID_WAVES), model_(model)
{
    for (int wave = 0; wave < TSimData::waveCount; ++wave)
        new TWaveGraph(this, model, wave);
}

void TWaveView::DoStep(TDC& dc)
{
    model_.Advance();
    ShowAll(dc);
}

TBeatsView::TBeatsView(TObjWindow* parent, const TSimData& model) : TDualAxes(parent, ID_SUM)
{
    TObjWindow::SetBkColor(ColorOf(COLOR_SUM_GROUND));
    SetAxesColor(ColorOf(ID_SUM));
    new TBeatsGraph(this, model);
}
