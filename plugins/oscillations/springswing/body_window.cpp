#include "plugins/oscillations/springswing/body_window.h"

#include "gliv/core/drawing.h"
#include "plugin_frame/own_resources.h"
#include "plugins/oscillations/springswing/resources.h"
#include "plugins/shared/oscillations/linear_oscillator.h"
#include "plugins/shared/text/print_value.h"
#include "qlmislib/colours.h"

namespace
{

constexpr int level = 103;
constexpr TRect wall{11, 21, 19, 129};
constexpr TRect ground{11, 116, 191, 129};
constexpr TRect joint{12, 110, 17, 120}; // makes one piece of the two

void DrawMark(TDC& dc, int x, int labelId, const TPoint& labelShift)
{
    const TPoint end(x, 140);
    dc.SelectObject(TPen(TColour::frg));
    DrawLine(dc, {x, ground.bottom + 1}, end);
    PrintText(dc, end + labelShift, labelId, TA_CENTER | TA_TOP);
}

} // namespace

TBodyWindow::TBodyWindow(TObjWindow* parent, const TLinearOscillator& oscillator)
    : TSpringPicture(parent, oscillator, {ID_BODY_PICTURE, TEXT_FRICTION_LAW, TEXT_FORCE, TEXT_MASS, level})
{
}

void TBodyWindow::DrawSurroundings(TDC& dc) const
{
    DrawHook(dc, {17, level - 4, 24, level + 3}, {SpringStart(), level}, {20, level});
    DrawSupport(dc, wall);
    DrawSupport(dc, ground);
    dc.FillRect(joint, TBrush(TColour::bkGray));
    DrawMark(dc, equilibrium, TEXT_ZERO, {0, 2});
    DrawMark(dc, PlaceOf(Oscillator().start), TEXT_START, {3, 0});
}
