#include "gliv_mt/sketch/constructions.h"

#include "gliv_mt/sketch/sketch_context.h"

#include <ranges>

namespace
{

using TFigures = std::vector<const TGeGeomFigureBase*>;

template <class TCondition>
TFigures FiguresOf(const TGeSketchContext& sketch, TCondition condition)
{
    TFigures figures;
    for (int i = 0; i < sketch.GetNumFigures(); ++i)
        if (condition(*sketch.GetGeFigure(i)))
            figures.push_back(sketch.GetGeFigure(i));
    return figures;
}

bool IsRequired(const TGeGeomFigureBase& figure)
{
    return figure.GetBehaviour() == TGeGeomFigureStyle::bhHidden;
}

bool IsDrawn(const TGeGeomFigureBase& figure)
{
    return !IsRequired(figure);
}

TGeIntersection CrossingsOf(const TGeGeomFigureBase& figure, const TFigures& others)
{
    TGeIntersection crossings(figure, false);
    if (AsExactly<TGePoint>(figure))
        return crossings;
    for (const TGeGeomFigureBase* other : others)
        if (!crossings.GetSet().GetSuperBase().Contains(*other))
            crossings += *other;
    return crossings;
}

bool IsCovered(const TGeGeomFigureBase& figure, const TFigures& cover)
{
    TGeIntersection rest(figure, true);
    for (size_t i = 0; i < cover.size() && !rest.IsEmpty(); ++i)
        rest -= *cover[i];
    return rest.IsEmpty();
}

} // namespace

TGeIntersection GetIntersectPointsFor(const TGeGeomFigureBase& figure, const TGeSketchContext* sketch)
{
    return CrossingsOf(figure, FiguresOf(*sketch, [](const auto& other) { return other.IsSnappable(); }));
}

// Only figures that pass near the mouse can cross there: the others cost no intersection.
TDAPoint GetCloseIntersectPoint(const TPoint& mouse, const TGeSketchContext* sketch)
{
    const TDAPoint place = sketch->GetPosition(mouse);
    const double reach = (TGeGeomFigureBase::nearPixels + 1) / sketch->GetScale(); // pixels are rounded
    const TFigures passing = FiguresOf(*sketch, [&](const TGeGeomFigureBase& figure) {
        return figure.IsSnappable() && LengthOf(figure.GetNearestDAPointTo(mouse) - place) < reach;
    });
    for (const TGeGeomFigureBase* figure : passing | std::views::reverse) {
        if (!figure->IsNear(mouse, false))
            continue;
        for (const auto& crossing : CrossingsOf(*figure, passing).GetPieces())
            if (sketch->IsWithinReach(mouse, crossing->GetRefPoint()))
                return crossing->GetRefPoint();
    }
    return geNoIntersection;
}

bool GeTestConstructions(const TGeSketchContext* sketch, bool withPoints)
{
    const TFigures drawn = FiguresOf(*sketch, IsDrawn);
    return std::ranges::all_of(FiguresOf(*sketch, IsRequired), [&](const TGeGeomFigureBase* required) {
        return (!withPoints && AsExactly<TGePoint>(*required)) || IsCovered(*required, drawn);
    });
}

bool GeTestConstrWithNames(const TGeSketchContext* sketch)
{
    const TFigures drawn = FiguresOf(*sketch, IsDrawn);
    for (const TGeGeomFigureBase* required : FiguresOf(*sketch, IsRequired)) {
        const auto isNamesake = [required](const TGeGeomFigureBase* figure) {
            return required->Contains(*figure) && figure->GetName() == required->GetName();
        };
        if (AsExactly<TGePoint>(*required) && std::ranges::none_of(drawn, isNamesake))
            return false;
    }
    return GeTestConstructions(sketch, false);
}
