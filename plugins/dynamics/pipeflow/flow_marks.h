#pragma once

#include "gliv/core/region.h"

class TPipe;

// Five rows of white dashes that drift with the liquid. The picture is a flat one: their speed goes as 1/d.
// A step draws nothing but them.
class TFlowMarks : public TRgnDecoration
{
public:
    TFlowMarks(TObj* parent, const TPipe& pipe);
    void Show(TDC& dc) const override { Draw(dc, TColor::White); }
    void DoStep(TDC& dc) override;
    TRect GetRoughRect() const override;

private:
    double Way(double x, double time) const; // that a mark at x covers
    void Advance();
    void Draw(TDC& dc, TColor color) const;
    void MendHeightArrows(TDC& dc) const;

    const TPipe& pipe_;
    double phase_; // the place of the mark that is still before the pipe
};
