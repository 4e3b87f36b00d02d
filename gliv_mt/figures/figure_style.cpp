#include "gliv_mt/figures/figure_style.h"

#include "qlmislib/colours.h"

#include <algorithm>

using TStyle = TGeGeomFigureStyle;

constinit int TStyle::widthArray[] = {2, 2, 2, 1, 3};
constinit TColor TStyle::behavColors[];
constinit TStyle TStyle::stUsual, TStyle::stSteady, TStyle::stHidden, TStyle::stNonclarified,
    TStyle::stClarified, TStyle::stMarked, TStyle::stTemporary, TStyle::stMovable, TStyle::defStyle;

[[maybe_unused]] static const bool madeAtLoad = (TStyle::FollowPalette(), true);

void TStyle::FollowPalette()
{
    const TColor colors[] = {TColour::frg,    TColour::stdCyan, TColor::LtGreen, TColour::frg,
                             TColour::stdRed, TColor::LtRed,    TColor::Gray,    TColour::blue};
    std::ranges::copy(colors, behavColors);
    int behaviour = bhUsual;
    for (TStyle* style :
         {&stUsual, &stSteady, &stHidden, &stNonclarified, &stClarified, &stMarked, &stTemporary, &stMovable})
        *style = TStyle(static_cast<TBehaviour>(behaviour++), false, 1, 0, false);
    defStyle = stUsual;
}

TStyle::TGeGeomFigureStyle(TBehaviour behaviour, bool ownWidth, int width, int penStyle, bool shouldBlink)
    : TGeGeomFigureStyle(behaviour, behavColors[behaviour], ownWidth, width, penStyle, shouldBlink)
{
}

TStyle::TGeGeomFigureStyle(TBehaviour behaviour, TColor color, bool ownWidth, int width, int penStyle,
                           bool shouldBlink)
    : color(behaviour == bhUsual ? color : behavColors[behaviour]), ownWidth(ownWidth), width(width),
      penStyle(penStyle), behaviour(behaviour), shouldBlink(shouldBlink), valid(true)
{
    if (behaviour == bhUsual || behaviour == bhMarked)
        return;
    this->ownWidth = false;
    this->penStyle = 0;
}

bool TStyle::operator==(const TStyle& other) const
{
    const auto agree = [&](TBehaviour special) {
        return (behaviour == special) == (other.behaviour == special);
    };
    return agree(bhHidden) && agree(bhTemporary);
}

TStyle TStyle::Marked() const
{
    return {bhMarked, ownWidth, ownWidth ? width : widthArray[0], penStyle, shouldBlink};
}
