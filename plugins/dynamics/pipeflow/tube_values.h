#pragma once

#include "gliv/controls/output_box.h"

class TPipe;

// The heights of the three columns
class TTubeValues : public TOutputBox
{
public:
    TTubeValues(TObjWindow* parent, const TPipe& pipe);
    void DrawOutputText(TDC& dc) const override;

private:
    const TPipe& pipe_;
};
