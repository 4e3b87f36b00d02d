#pragma once

#include "artwork/pictures/canvas.h"

enum class TChargeSign { plus, minus };

// For icons: a red ball with a plus, or a blue one with a minus.
inline void DrawChargeBall(TCanvas& icon, TSpot centre, double radius, TChargeSign sign)
{
    const bool isPlus = sign == TChargeSign::plus;
    const auto [x, y] = centre;
    icon.Circle(centre, radius,
                TInk::Radial({x - radius / 3, y - radius / 3}, 1.3 * radius,
                             isPlus ? TColor(255, 110, 90) : TColor(120, 170, 255),
                             isPlus ? TColor(210, 10, 0) : TColor(20, 80, 240)));
    const double arm = 0.65 * radius;
    icon.Rect(x - arm, y - 1, x + arm, y + 1, TColor::White);
    if (isPlus)
        icon.Rect(x - 1, y - arm, x + 1, y + arm, TColor::White);
}
