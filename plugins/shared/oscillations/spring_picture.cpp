#include "plugins/shared/oscillations/spring_picture.h"

#include "gliv/core/decorations.h"
#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/oscillations/linear_oscillator.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr int halfWidth = 20; // of the body
constexpr int hookLength = 10;
constexpr int halfWaves = 8;
constexpr int coilRadius = 9;
constexpr double pixelsPerNewton = 25;
constexpr int headSize = 9;

} // namespace

TSpringPicture::TSpringPicture(TObjWindow* parent, const TLinearOscillator& oscillator, const TLayout& layout)
    : TBufWindow(parent, layout.id, RectOf(layout.id), {}), oscillator_(oscillator),
      forceLabel_(TextOf(layout.forceTextId)), massLabel_(TextOf(layout.massTextId)), level_(layout.level)
{
    new TTextDecoration(this, {135, 20}, TextOf(layout.frictionTextId));
    new TReliefDecoration(this, rsField, false);
}

int TSpringPicture::PlaceOf(double displacement)
{
    return RoundInt(equilibrium + displacement * pixelsPerMetre);
}

void TSpringPicture::Show(TDC& dc) const
{
    TObjWindow::Show(dc);
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    const TPoint centre(PlaceOf(oscillator_.State().displacement), level_);
    DrawSurroundings(dc);
    DrawBody(dc, centre);
    DrawSpring(dc, SpringStart(), centre.x - halfWidth - hookLength);
    DrawForce(dc, centre.OffsetBy(-halfWidth, 0));
    SetWholeUpdatedRect(dc);
}

void TSpringPicture::DrawHook(TDC& dc, const TRect& ring, const TPoint& from, const TPoint& to)
{
    dc.SelectObject(TPen(TColour::frGray, 2));
    dc.SelectObject(TBrush(TColour::frGray));
    dc.Ellipse(ring);
    DrawLine(dc, from, to);
}

void TSpringPicture::DrawSupport(TDC& dc, const TRect& block)
{
    dc.SelectObject(TPen(TColour::frg, 2));
    dc.SelectObject(TBrush(TColour::bkGray));
    dc.Rectangle(block);
}

// Its label stands on the body itself: above it passes that of the force.
void TSpringPicture::DrawBody(TDC& dc, const TPoint& centre) const
{
    const TPoint hook = centre.OffsetBy(-halfWidth, 1);
    DrawHook(dc, TRect(-3, -4, 4, 3).OffsetBy(hook), hook.OffsetBy(-hookLength, 0), hook);
    dc.SelectObject(TBrush(TColor::LtBlue));
    dc.Rectangle(TRect(-halfWidth, -11, halfWidth + 1, 12).OffsetBy(centre));
    dc.SelectObject(TPen(TColor::LtGray));
    DrawLine(dc, centre, centre.OffsetBy(0, 10));

    TMetaTextEngine label(massLabel_);
    label.SetMetaTextUniformColor(TColor::White);
    label.Draw(dc, centre.OffsetBy(0, 1), TA_CENTER | TA_BOTTOM);
}

void TSpringPicture::DrawSpring(TDC& dc, int from, int to) const
{
    const double halfWave = double(to - from) / halfWaves;
    dc.SelectObject(TPen(TColour::frGray));
    dc.MoveTo(from, level_);
    for (int i = 0; i < halfWaves; ++i)
        dc.LineTo(from + RoundInt((i + 0.5) * halfWave), level_ + (i % 2 ? coilRadius : -coilRadius));
    dc.LineTo(to, level_);
}

void TSpringPicture::DrawForce(TDC& dc, const TPoint& tail) const
{
    const TPoint tip = tail.OffsetBy(RoundInt(oscillator_.SpringForce() * pixelsPerNewton), 0);
    dc.SelectObject(TPen(TColor::LtRed));
    DrawArrow(dc, tail, tip, headSize);
    TMetaTextEngine(forceLabel_).Draw(dc, tip.OffsetBy(0, -13), TA_CENTER | TA_BOTTOM);
}
