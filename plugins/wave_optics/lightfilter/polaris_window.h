#pragma once

#include "gliv/core/object_window.h"
#include "plugins/wave_optics/lightfilter/polaroid_pair.h"

inline constexpr TEvent evAngleDifference = 16; // a polaroid has been turned

// The scheme: lamp, polariser, analyser and screen on one beam.
class TPolarisWindow : public TBufWindow
{
public:
    explicit TPolarisWindow(TObjWindow* parent);
    void Show(TDC& dc) const override;

private:
    void RfAnglesChanged(const TEvInfoBase*);

    TPolaroidPair pair_;
};
