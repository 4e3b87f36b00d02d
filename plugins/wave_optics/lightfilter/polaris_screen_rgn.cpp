#include "plugins/wave_optics/lightfilter/polaris_screen_rgn.h"

#include "gliv/core/drawing.h"
#include "plugin_frame/own_resources.h"
#include "plugins/wave_optics/lightfilter/beam.h"
#include "plugins/wave_optics/lightfilter/polaroid_pair.h"
#include "plugins/wave_optics/lightfilter/resources.h"
#include "winlib/values/numbers.h"

TPolarisScreenRgn::TPolarisScreenRgn(TObj* parent, const TPolaroidPair& pair)
    : TRgn(parent, ID_SCREEN, {}), pair_(pair), rect_(RectOf(ID_SCREEN))
{
    refPoint = BeamPoint(screenX) - TPoint(rect_.Width() / 2, rect_.Height() / 2);
}

void TPolarisScreenRgn::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    const int brightness = TruncInt(255 * pair_.AnalyserAmplitude());
    const auto [width, height] = rect_.Size();
    const TPoint corners[] = {
        {0, 0}, {width, RoundInt(width / 3.0) - 1}, {width, height}, {0, height - width / 2}};
    dc.SelectObject(TPen(TColor::White));
    dc.SelectObject(TBrush(TColor(brightness, brightness, 0)));
    dc.Polygon(corners, std::size(corners));
    dc.SelectObject(TPen(beamColor));
    DrawLine(dc, BeamPoint(screenX - 30) - refPoint, BeamPoint(screenX) - refPoint);
}

bool TPolarisScreenRgn::Contains(const TPoint& p) const
{
    return rect_.Contains(p) && p.y > p.x / 3.0 && p.y < rect_.Height() - 0.5 * (rect_.Width() - p.x);
}
