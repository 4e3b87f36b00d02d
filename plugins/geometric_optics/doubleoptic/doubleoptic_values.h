#pragma once

#include "gliv/controls/output_box.h"

class TLensPair;

// Distances and magnifications of each lens, and the magnification of both
class DoubleopticValues : public TOutputBox
{
public:
    DoubleopticValues(TObjWindow* parent, const TLensPair& lenses);
    void DrawOutputText(TDC& dc) const override;

private:
    const TLensPair& lenses_;
};
