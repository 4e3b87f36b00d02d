#pragma once

#include "gliv/controls/output_box.h"

struct TAcceleratedMotion;

// Time, velocity, coordinate and path
class TUniformmotionOutputValues : public TOutputBox
{
public:
    TUniformmotionOutputValues(TObjWindow* parent, const TAcceleratedMotion& motion);
    void DrawOutputText(TDC& dc) const override;

private:
    const TAcceleratedMotion& motion_;
};
