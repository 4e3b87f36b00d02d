#include "plugins/shared/wave_optics/bench_parts.h"

#include "gliv/core/axes.h"
#include "gliv/core/drawing.h"
#include "gliv/core/meta_text.h"
#include "gliv_ext/gliv_opt/opt_lens.h"
#include "qlmislib/colours.h"

void DrawIncidentLight(TDC& dc, int windowHeight)
{
    constexpr int rays = 8;
    for (int ray = 1; ray <= rays; ++ray) {
        const int y = ray * windowHeight / (rays + 1);
        DrawArrow(dc, {3, y}, {19, y}, schemeArrowHead);
    }
}

void AddBenchLens(TObjWindow* window, int id, const TPoint& middle)
{
    constexpr double curvature = 0.00125; // 1/pixel
    constexpr int halfHeight = 100;
    new TOptLens(window, id, middle, curvature, curvature, halfHeight, 0, TColor::LtCyan);
}

void DrawFocalLength(TDC& dc, int lensX, int screenX, int y, const string& label)
{
    const TPoint middle((lensX + screenX) / 2, y);
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColor::White));
    DrawLine(dc, {lensX, y + 5}, {lensX, y - 10});
    DrawArrow(dc, middle.OffsetBy(-10, 0), {lensX, y}, schemeArrowHead);
    DrawArrow(dc, middle.OffsetBy(10, 0), {screenX - 1, y}, schemeArrowHead);
    TMetaTextEngine(label).Draw(dc, middle.OffsetBy(-5, 5));
}

void AddScreenAxis(TObjWindow* window, const TPoint& middle, const string& caption, double limit, double step,
                   int pixelsPerStep)
{
    auto* const axis =
        new TVAxisDecoration(window, middle, caption, -limit, limit, step, {pixelsPerStep, 1}, rfReversed);
    axis->SetArrow(15, 15);
    axis->SetColors(TColor::White, TColour::bkGray);
}
