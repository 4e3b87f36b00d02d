#pragma once

#include "gliv/controls/output_box.h"

class TCircularMotion;

// Radius and speed
class TRotateSpeedValues : public TOutputBox
{
public:
    TRotateSpeedValues(TObjWindow* parent, const TCircularMotion& motion);
    void DrawOutputText(TDC& dc) const override;

private:
    const TCircularMotion& motion_;
};

// Normal and tangential acceleration
class TRotateUniformmotionValues : public TOutputBox
{
public:
    TRotateUniformmotionValues(TObjWindow* parent, const TCircularMotion& motion);
    void DrawOutputText(TDC& dc) const override;

private:
    const TCircularMotion& motion_;
};
