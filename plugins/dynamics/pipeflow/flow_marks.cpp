#include "plugins/dynamics/pipeflow/flow_marks.h"

#include "gliv/core/drawing.h"
#include "gliv/core/object_window.h"
#include "plugins/dynamics/pipeflow/pipe.h"
#include "plugins/dynamics/pipeflow/tube.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

namespace
{

// The unit of time is that from one mark to the next.
constexpr double flux = 1000; // diameter times speed
constexpr double timePerTick = 0.2;
constexpr int pipeEnd = 395;

} // namespace

TFlowMarks::TFlowMarks(TObj* parent, const TPipe& pipe)
    : TRgnDecoration(parent, {}), pipe_(pipe), phase_(-Way(0, 1))
{
}

TRect TFlowMarks::GetRoughRect() const
{
    return {0, pipeAxis - pipe_.widest / 2, pipeEnd, pipeAxis + pipe_.widest / 2};
}

// v · D = const
double TFlowMarks::Way(double x, double time) const
{
    return time * flux / pipe_.DiameterAt(x);
}

void TFlowMarks::DoStep(TDC& dc)
{
    Draw(dc, liquidColor);
    MendHeightArrows(dc);
    Advance();
    Show(dc);
    GetObjWindow()->AddUpdatedRoughRect(dc, this);
}

// The mark that reaches the pipe makes room for the next one.
void TFlowMarks::Advance()
{
    const double way = Way(0, timePerTick);
    phase_ += way;
    if (phase_ + way > 0.0001)
        phase_ = -Way(0, 1);
}

void TFlowMarks::Draw(TDC& dc, TColor color) const
{
    constexpr int parts = 4; // of the way to the next mark, which may lead through a cone
    const TBrush brush(color);
    for (double x = phase_; x < pipeEnd;) {
        for (int i = 0; i < parts; ++i)
            x += Way(x, 1.0 / parts);
        const double rowGap = pipe_.DiameterAt(x) / 6;
        for (int row = -2; row <= 2; ++row)
            dc.FillRect({{TruncInt(x), TruncInt(pipeAxis - row * rowGap)}, TSize(2, 1)}, brush);
    }
}

// Marks cross what lies in the liquid of these.
void TFlowMarks::MendHeightArrows(TDC& dc) const
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColour::frg));
    for (int section = 0; section < pipe_.sections; ++section) {
        const int x = pipe_.StartOf(section) + heightLine;
        DrawArrow(dc, {x, pipeAxis - pipe_.Diameter(section) / 2}, {x, pipeAxis}, headSize);
    }
}
