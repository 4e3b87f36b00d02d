#pragma once

#include "gliv/controls/output_box.h"

struct TRefraction;

// The laws that apply now, and the angles that follow from them
class TRefractOut : public TOutputBox
{
public:
    TRefractOut(TObjWindow* parent, const TRefraction& refraction);
    void DrawOutputText(TDC& dc) const override;

private:
    const TRefraction& refraction_;
};
