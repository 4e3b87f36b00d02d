#pragma once

#include "gliv/controls/output_box.h"

struct TTwoSlits;

// The spacing of the fringes, and the angle between the rays
class TYoungValues : public TOutputBox
{
public:
    TYoungValues(TObjWindow* parent, const TTwoSlits& slits);
    void DrawOutputText(TDC& dc) const override;

private:
    const TTwoSlits& slits_;
};
