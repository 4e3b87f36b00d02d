#pragma once

#include "gliv/controls/output_box.h"

// The focal length, which never changes
class TResolveValues : public TOutputBox
{
public:
    explicit TResolveValues(TObjWindow* parent);
    void DrawOutputText(TDC& dc) const override;
};
