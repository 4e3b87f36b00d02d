#pragma once

#include "gliv/controls/output_box.h"

struct TDiffraction;

// The number of Fresnel zones that the obstacle covers or opens
class TDiffrOutZoneNum : public TOutputBox
{
public:
    TDiffrOutZoneNum(TObjWindow* parent, const TDiffraction& experiment);
    string GetOutputText() const override;

private:
    const TDiffraction& experiment_;
};
