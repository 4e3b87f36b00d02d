#include "plugins/electrostatics/capacity/line_drawing.h"

#include "gliv/core/drawing.h"
#include "plugins/electrostatics/capacity/plate_field.h"
#include "plugins/electrostatics/capacity/plate_layout.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

static constexpr int strokesPerStep = 11;
static constexpr double strokeLength = 2; // pixels

TLineDrawing::TLineDrawing(const TPlateField& field, const TSize& picture) : field_(field), size_(picture) {}

void TLineDrawing::Restart(double signs, bool forceLines, bool equipotentials)
{
    signs_ = signs;
    withEquipotentials_ = equipotentials;
    Begin(forceLines ? TPhase::innerLines : equipotentials ? TPhase::equipotentials : TPhase::done);
}

void TLineDrawing::Begin(TPhase phase)
{
    phase_ = phase;
    line_ = 0;
    pen_.reset();
}

void TLineDrawing::StartLine(const TVector& at)
{
    pen_ = at;
    length_ = 0;
}

// A phase that ends leaves the rest of the step to the next one.
void TLineDrawing::Step(TDC& dc)
{
    const TPenSaver saver(dc);
    dc.SelectObject(TPen(TColour::green));
    int strokes = strokesPerStep;
    if (phase_ == TPhase::innerLines)
        StepInnerLines(dc, strokes);
    if (phase_ == TPhase::fringeLine)
        StepFringeLine(dc, strokes);
    dc.SelectObject(TPen(TColour::yellow));
    if (phase_ == TPhase::equipotentials)
        StepEquipotentials(dc);
}

// From evenly spaced points of the upper plate to just below the middle.
void TLineDrawing::StepInnerLines(TDC& dc, int& strokes)
{
    const double gaps = 2 * signs_ - 1;
    if (!pen_)
        StartLine({plateEnd + line_ * (size_.cx - 2 * plateEnd) / std::max(gaps, 1.0), plateInnerFace});
    bool goesOn = true;
    for (; goesOn && strokes > 0; --strokes)
        goesOn = StrokeAlongField(dc) && pen_->y < size_.cy / 2 + 1;
    if (goesOn)
        return;
    pen_.reset();
    if (++line_ >= RoundInt(gaps / 2))
        Begin(TPhase::fringeLine);
}

// From the plate's outer corner out of the picture.
void TLineDrawing::StepFringeLine(TDC& dc, int& strokes)
{
    if (!pen_)
        StartLine({plateEnd, plateOuterFace});
    bool goesOn = true;
    for (; goesOn && strokes > 0; --strokes)
        goesOn = StrokeAlongField(dc) && IsInQuarter(*pen_);
    if (!goesOn)
        Begin(withEquipotentials_ ? TPhase::equipotentials : TPhase::done);
}

// From evenly spaced points of the vertical middle line to the left, across the field.
void TLineDrawing::StepEquipotentials(TDC& dc)
{
    if (!pen_)
        StartLine({size_.cx / 2.0, size_.cy / 2 - line_ * (size_.cy - 2 * plateInnerFace) / (signs_ + 1)});
    bool goesOn = true;
    for (int i = 0; goesOn && i < strokesPerStep; ++i) {
        const TVector along = field_.DirectionAt(*pen_);
        goesOn = Stroke(dc, {-along.y, along.x}) && IsInQuarter(*pen_);
    }
    if (goesOn)
        return;
    pen_.reset();
    if (++line_ <= RoundInt(signs_ / 2))
        return;
    DrawLine(dc, {0, size_.cy / 2}, {size_.cx, size_.cy / 2});
    Begin(TPhase::done);
}

// A line that comes back to the middle over the plate meets its mirror image there.
bool TLineDrawing::IsInQuarter(const TVector& p) const
{
    return p.x > 0 && p.y > 0 && p.x <= size_.cx / 2.0;
}

// With an arrow where the line reaches the middle.
bool TLineDrawing::StrokeAlongField(TDC& dc)
{
    const TVector from = *pen_;
    const bool goesOn = Stroke(dc, field_.DirectionAt(from));
    const double middle = size_.cy / 2.0;
    if (from.y < middle && pen_->y >= middle)
        for (const int x : {RoundInt(from.x), size_.cx - RoundInt(from.x)})
            DrawArrow(dc, {x, RoundInt(from.y)}, {x, RoundInt(from.y) + 10}, 9);
    return goesOn;
}

// False when the line must end: it has no direction, or has grown longer than any true line.
bool TLineDrawing::Stroke(TDC& dc, const TVector& direction)
{
    const TVector from = *pen_;
    const TVector to = *pen_ += strokeLength * direction;
    for (const bool isRight : {false, true})
        for (const bool isLower : {false, true}) {
            const auto mirrored = [&](const TVector& p) {
                return TPoint(RoundInt(isRight ? size_.cx - p.x : p.x),
                              RoundInt(isLower ? size_.cy - p.y : p.y));
            };
            DrawLine(dc, mirrored(from), mirrored(to));
        }
    return direction != TVector() && ++length_ < size_.cx;
}
