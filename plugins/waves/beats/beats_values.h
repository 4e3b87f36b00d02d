#pragma once

#include "gliv/controls/output_box.h"

class TSimData;

// The period of one wave
class TOutFloatVal : public TOutputBox
{
public:
    TOutFloatVal(TObjWindow* parent, const TSimData& model, int wave);
    void DrawOutputText(TDC& dc) const override;

private:
    const TSimData& model_;
    const int wave_;
};

// Frequency and period of the beats
class TOutBeatsVal : public TOutputBox
{
public:
    TOutBeatsVal(TObjWindow* parent, const TSimData& model);
    void DrawOutputText(TDC& dc) const override;

private:
    const TSimData& model_;
};
