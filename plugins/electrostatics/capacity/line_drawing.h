#pragma once

#include "winlib/draw/dc.h"
#include "winlib/values/vector.h"

#include <optional>

class TPlateField;

// Draws the capacitor's field lines and then its equipotentials, a short piece at a time. Lines are followed
// in the upper left quarter of the picture and mirrored into the others.
class TLineDrawing
{
public:
    TLineDrawing(const TPlateField& field, const TSize& picture);

    // `signs`, the number of signs on a plate, may be broken: there are twice as many field lines.
    void Restart(double signs, bool forceLines, bool equipotentials);
    void Step(TDC& dc);
    bool IsDone() const { return phase_ == TPhase::done; }

private:
    enum class TPhase { innerLines, fringeLine, equipotentials, done };

    void Begin(TPhase phase);
    void StartLine(const TVector& at);
    void StepInnerLines(TDC& dc, int& strokes);
    void StepFringeLine(TDC& dc, int& strokes);
    void StepEquipotentials(TDC& dc);
    bool IsInQuarter(const TVector& p) const;
    bool StrokeAlongField(TDC& dc);
    bool Stroke(TDC& dc, const TVector& direction);

    const TPlateField& field_;
    const TSize size_;
    double signs_ = 0;
    bool withEquipotentials_ = false;

    TPhase phase_ = TPhase::done;
    int line_ = 0;               // within the phase
    std::optional<TVector> pen_; // the end of an unfinished line
    int length_ = 0;             // its strokes so far
};
