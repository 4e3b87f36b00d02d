#include "plugins/dynamics/impactlab/collision_values.h"

#include "plugin_frame/own_resources.h"
#include "plugins/dynamics/impactlab/ball_collision.h"
#include "plugins/dynamics/impactlab/resources.h"
#include "plugins/shared/text/print_value.h"
#include "winlib/values/angles.h"
#include "winlib/values/numbers.h"

#include <array>

namespace
{

constexpr std::array formats{FORMAT_ANGLES, FORMAT_SPEEDS, FORMAT_ENERGIES, FORMAT_MOMENTA_X,
                             FORMAT_MOMENTA_Y};

// Three significant digits of a tiny value would not fit into its column.
double FitForColumn(double value)
{
    return std::abs(value) < 0.1 ? std::round(value * 1000) / 1000 : value;
}

std::array<double, formats.size()> ComputeRow(const TBallInfo& ball)
{
    const double degrees = RoundInt(std::atan2(ball.velocity.y, ball.velocity.x) / degree);
    return {degrees, ball.velocity.Length(), ball.Energy(), ball.Momentum().x, ball.Momentum().y};
}

} // namespace

TColOutBox::TColOutBox(TObjWindow* parent, const TBallCollision& collision)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), collision_(collision)
{
}

void TColOutBox::DrawOutputText(TDC& dc) const
{
    constexpr int lineHeight = 13;
    TPoint at(7, 14);
    PrintText(dc, at, TEXT_HEADER);
    const auto red = ComputeRow(collision_.Red());
    const auto blue = ComputeRow(collision_.Blue());
    for (size_t i = 0; i < formats.size(); ++i) {
        at.y += lineHeight;
        PrintValue(dc, at, formats[i], FitForColumn(red[i]), FitForColumn(blue[i]));
    }
}
