#pragma once

#include "gliv/controls/output_box.h"
#include "plugins/shared/atomic/light_clock.h"
#include "plugins/shared/atomic/relativity_host.h"

// The clock at rest on the left, the moving one on the right.
class TRelatTimeWindow : public TRelativityWindow
{
public:
    explicit TRelatTimeWindow(THostWindow* host);
    void ChangeAppearance() override;
};

// The mirror's distance, the division of the dials, and the period by the clocks on the ground.
class TRelatTimeValues : public TOutputBox
{
public:
    TRelatTimeValues(TObjWindow* parent, const TLightClock& clock);
    void DrawOutputText(TDC& dc) const override;

private:
    const TLightClock& clock_;
};

// "Relativity of time"
class TRelatTimeHost : public TRelativityHost
{
public:
    TRelatTimeHost();
};
