#include "plugins/oscillations/forced/body_window.h"

#include "gliv/core/drawing.h"
#include "plugin_frame/own_resources.h"
#include "plugins/oscillations/forced/resources.h"
#include "plugins/shared/oscillations/linear_oscillator.h"
#include "plugins/shared/text/print_value.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr TPoint driveMiddle{15, 88};
constexpr TRect ground{6, 101, 195, 114};
constexpr int marksTop = ground.bottom + 1;

void DrawDriveAmplitude(TDC& dc)
{
    constexpr int arrowLength = 10;
    constexpr int headSize = 9;
    const TPoint left(driveMiddle.x, 125);
    const TPoint right = left.OffsetBy(TBodyWindow::drivePixels, 0);
    for (const TPoint& end : {left, right})
        DrawLine(dc, {end.x, marksTop}, end.OffsetBy(0, 3));
    DrawLine(dc, left, right);
    DrawArrow(dc, left, left.OffsetBy(-arrowLength, 0), headSize);
    DrawArrow(dc, right, right.OffsetBy(arrowLength, 0), headSize);
    PrintText(dc, left.OffsetBy(3, 2), TEXT_DRIVE_AMPLITUDE, TA_CENTER | TA_TOP);
}

} // namespace

TBodyWindow::TBodyWindow(TObjWindow* parent, const TLinearOscillator& oscillator)
    : TSpringPicture(parent, oscillator,
                     {ID_PICTURE, TEXT_FRICTION_LAW, TEXT_FORCE, TEXT_MASS, driveMiddle.y})
{
}

TPoint TBodyWindow::DrivenEnd() const
{
    return driveMiddle.OffsetBy(RoundInt(Oscillator().DriveOffset() * pixelsPerMetre), 0);
}

void TBodyWindow::DrawSurroundings(TDC& dc) const
{
    const TPoint end = DrivenEnd();
    DrawHook(dc, TRect(-2, -2, 3, 3).OffsetBy(end), end, {SpringStart(), end.y});
    DrawSupport(dc, ground);
    dc.SelectObject(TPen(TColour::frg));
    DrawDriveAmplitude(dc);
    DrawLine(dc, {equilibrium, marksTop}, {equilibrium, 136});
    PrintText(dc, {equilibrium + 2, 130}, TEXT_ZERO, TA_LEFT | TA_MIDDLE);
}
