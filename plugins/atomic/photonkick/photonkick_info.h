#pragma once

#include "gliv/controls/output_box.h"
#include "plugins/atomic/photonkick/scattering.h"

// Keeps the chosen values and prints λ′ and the electron's momentum; each line can be hidden. It tells of a
// new λ with evChoice, and then of any change with evSet.
class TPhotonkickInfo : public TOutputBox
{
public:
    explicit TPhotonkickInfo(TObjWindow* parent);
    string GetOutputText() const override;
    const TScattering& Scattering() const { return scattering_; }

    void RfWavelength(const TEvInfoBase* info); // double
    void RfAngle(const TEvInfoBase* info);

private:
    void Update();

    TScattering scattering_;
    TAutoObjBase lambdaShown_;
    TAutoObjBase momentumShown_;
};
