#pragma once

#include "gliv/controls/output_box.h"

class TGrating;

// The grating's equation, the chosen order and its place on the screen
class TGratingValues : public TOutputBox
{
public:
    TGratingValues(TObjWindow* parent, const TGrating& grating);
    void DrawOutputText(TDC& dc) const override;

private:
    const TGrating& grating_;
};
