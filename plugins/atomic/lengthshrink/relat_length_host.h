#pragma once

#include "gliv/controls/output_box.h"
#include "plugins/atomic/lengthshrink/light_rod.h"
#include "plugins/shared/atomic/relativity_host.h"

// The rod at rest above, the moving one below.
class TRelatLengthWindow : public TRelativityWindow
{
public:
    explicit TRelatLengthWindow(THostWindow* host);
    void ChangeAppearance() override {} // the last picture of a run stays
};

// The two lengths, and the division of the dials.
class TRelatLengthValues : public TOutputBox
{
public:
    TRelatLengthValues(TObjWindow* parent, const TLightRod& rod);
    void DrawOutputText(TDC& dc) const override;

private:
    const TLightRod& rod_;
};

// "Relativity of length"
class TRelatLengthHost : public TRelativityHost
{
public:
    TRelatLengthHost();
};
