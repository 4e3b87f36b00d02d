#pragma once

#include "plugins/shared/oscillations/spring_picture.h"

// The body on a spring whose other end is driven, with marks at the equilibrium and at the drive's amplitude.
class TBodyWindow : public TSpringPicture
{
public:
    static constexpr int drivePixels = 5;
    static constexpr double driveAmplitude = drivePixels / pixelsPerMetre;

    TBodyWindow(TObjWindow* parent, const TLinearOscillator& oscillator);

private:
    void DrawSurroundings(TDC& dc) const override;
    int SpringStart() const override { return DrivenEnd().x + 10; }
    TPoint DrivenEnd() const;
};
