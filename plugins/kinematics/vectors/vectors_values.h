#pragma once

#include "gliv/controls/output_box.h"

struct TVectorOperation;

// Components and angle of the result, and the lengths of all three vectors. The simulation's host can hide
// each of them.
class TVectValues : public TOutputBox
{
public:
    TVectValues(TObjWindow* parent, const TVectorOperation& vectors);
    void DrawOutputText(TDC& dc) const override;

private:
    void DrawEntry(TDC& dc, int entry, double value) const;

    const TVectorOperation& vectors_;
    std::vector<std::unique_ptr<TAutoObjBase>> switches_; // one for each entry
};
