#pragma once

#include "gliv/core/object_window.h"

class TGraphCurve;

// The velocity of the cabin over time
class TLiftGraph : public TBufWindow
{
public:
    explicit TLiftGraph(TObjWindow* parent);
    void ChangeAppearance() override {}

    void RfAddPoint(const TEvInfoBase* info); // TLiftData
    void RfClear(const TEvInfoBase*);

private:
    TGraphCurve* curve_;
};
