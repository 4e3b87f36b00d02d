#include "plugins/shared/quantum/vertical_graph_context.h"

#include "gliv/core/curves.h"
#include "qlmislib/colours.h"

#include <cmath>

TVertRectGraphContext::TVertRectGraphContext(TObj* parent, const TPoint& origin, double xScale, double yScale,
                                             double lastArgument)
    : TRectGraphContext(parent, origin, xScale, yScale), lastArgument_(lastArgument)
{
}

void TVertRectGraphContext::AddAxes(const string& valueCaption, const string& argumentCaption,
                                    uint argumentFlags)
{
    auto* const values = new TRectGraphHAxis(this, valueCaption, 0, 10, 1, rfNoLabels);
    values->SetArrow(3, 16);
    values->SetColors(TColor::White, TColour::bkGray);
    auto* const arguments =
        new TRectGraphVAxis(this, argumentCaption, -lastArgument_, lastArgument_, 1, argumentFlags);
    arguments->SetBlock(&TScale::block2);
    arguments->SetColors(TColor::White, TColour::bkGray);
}

void TVertRectGraphContext::Tabulate(TGraphCurve& curve, const std::function<double(double)>& function) const
{
    curve.Flush();
    const int lastRow = std::abs(GetY({lastArgument_, 0}));
    for (int row = -lastRow; row <= lastRow; ++row) {
        const double argument = row / std::abs(yScale);
        curve.AddPointAtEnd({argument, function(argument)});
    }
}
