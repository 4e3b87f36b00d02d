#pragma once

#include "gliv/controls/output_box.h"

struct TAirGap;

// The radii of the dark rings
class TNRText : public TOutputBox
{
public:
    TNRText(TObjWindow* parent, const TAirGap& gap);
    string GetOutputText() const override;

private:
    const TAirGap& gap_;
};
