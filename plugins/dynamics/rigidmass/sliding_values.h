#pragma once

#include "gliv/controls/output_box.h"

class TSldModel;

// Tilt, mass, forces and acceleration
class TSldOutBox : public TOutputBox
{
public:
    TSldOutBox(TObjWindow* parent, const TSldModel& model);
    void DrawOutputText(TDC& dc) const override;

private:
    const TSldModel& model_;
};
