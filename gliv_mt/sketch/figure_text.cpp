#include "gliv_mt/sketch/figure_text.h"

#include "gliv_mt/sketch/sketch_context.h"

#include <cstdlib>

namespace
{

using TNumbers = std::initializer_list<double>;

string Plain(TNumbers numbers)
{
    string text;
    for (const double number : numbers)
        text += Format(" %.11f", number);
    return text;
}

string Quoted(TNumbers numbers, const char* separator = ", ")
{
    string text;
    for (const double number : numbers)
        text += Format("%s\"%.11f\"", text.empty() ? "" : separator, number);
    return text;
}

// A line end in it would shift all that follows in a file.
string NameOf(const TGeGeomFigureBase& figure)
{
    string name = figure.GetName();
    std::ranges::replace_if(
        name, [](char c) { return c == '\n' || c == '\r'; }, ' ');
    return name;
}

// "A{_}1" is the letter A with the index 1.
string QuotedNameAndIndex(const string& name)
{
    constexpr const char* markup = "{_}";
    const size_t first = name.find_first_not_of(markup);
    if (name.find(markup) == string::npos || first == string::npos)
        return '"' + name + "\", \"\"";
    const string words = name.substr(first, name.find_last_not_of(markup) + 1 - first);
    return '"' + words.substr(0, words.find_first_of(markup)) + "\", \"" +
           words.substr(words.find_last_of(markup) + 1) + '"';
}

// The fields of a line, one after the other. After a missing number there are no more, and no name.
class TFields
{
public:
    explicit TFields(const char* text) : rest_(text) {}

    double Number()
    {
        char* end = nullptr;
        const double number = complete_ ? std::strtod(rest_, &end) : 0;
        complete_ &= end != rest_;
        finite_ &= std::isfinite(number);
        if (complete_)
            rest_ = end;
        return number;
    }
    TDAPoint Point() { return {Number(), Number()}; }
    string Name() const
    {
        const string rest = complete_ ? rest_ : "";
        const string line = rest.substr(0, rest.find_first_of("\r\n"));
        return line.substr(std::min(line.find_first_not_of(" \t"), line.size()));
    }
    bool IsComplete() const { return complete_; }
    bool IsFinite() const { return finite_; }

private:
    const char* rest_;
    bool complete_ = true;
    bool finite_ = true;
};

// Braces keep the fields in their order.
TGeGeomFigureBase* MakeFigure(const string& keyword, TFields& fields, const TGeFigureLook& look)
{
    const TGeGeomFigureStyle style = look.GetStyle();
    const TDAPoint p = fields.Point();
    if (keyword == "point")
        return new TGePoint(p, fields.Name(), {look.textX, look.textY}, style,
                            look.pointStyle & TGeFigureLook::psAdjusted,
                            look.pointStyle & TGeFigureLook::psVisible);
    if (keyword == "circle")
        return new TGeCircle(p, fields.Number(), style);
    if (keyword == "arc")
        return new TGeArc{p, fields.Number(), fields.Number(), fields.Number(), style};
    const TDAPoint q = fields.Point();
    if (keyword == "line" || keyword == "ray")
        return new TGeLine(p, q, keyword == "ray" ? TGeLine::ltRay : TGeLine::ltInfinite, style, false, false,
                           fields.Name());
    if (keyword == "intercept")
        return new TGeLine{
            p, q, TGeLine::ltIntercept, style, fields.Number() == 0, fields.Number() == 0, fields.Name()};
    if (keyword == "vector")
        return new TGeVector(p, q, fields.Name(), TGeVector::usualTextDistance, TGeVector::usualTextAngle,
                             TGeVector::usualWidth,
                             fields.IsComplete() ? style : TGeGeomFigureStyle::defStyle, false, true);
    return nullptr;
}

} // namespace

TGeFigureLook TGeFigureLook::Of(const TGeGeomFigureBase& figure)
{
    const TGeGeomFigureStyle& style = figure.GetStyle();
    const int width = figure.GetPenWidth(TGeSketchContext::GetFigureType(&figure));
    TGeFigureLook look{style.color, style.behaviour, width, style.penStyle, style.shouldBlink, 0, 0};
    if (const auto* const point = dynamic_cast<const TGePoint*>(&figure)) {
        look.textX = point->GetTextPoint().x;
        look.textY = point->GetTextPoint().y;
        look.pointStyle = point->IsPointVisible() * psVisible + point->GetTextAdjustment() * psAdjusted;
    }
    return look;
}

void TGeFigureLook::Clamp()
{
    behaviour = behaviourRange.Clamp(behaviour);
    width = widthRange.Clamp(width);
    penStyle = penStyleRange.Clamp(penStyle);
    textX = textRange.Clamp(textX);
    textY = textRange.Clamp(textY);
}

TGeGeomFigureStyle TGeFigureLook::GetStyle() const
{
    return {static_cast<TGeGeomFigureStyle::TBehaviour>(behaviour),
            color,
            width > 0,
            width,
            penStyle,
            blink != 0};
}

string GetFigureKeyword(const TGeGeomFigureBase& figure)
{
    constexpr const char* ofLines[] = {"line", "ray", "intercept"};
    constexpr const char* ofTypes[] = {"point", nullptr, "circle", "arc", "vector"};
    if (dynamic_cast<const TGePoint*>(&figure))
        return ofTypes[TGePlane::ftPoint];
    if (const auto* const line = dynamic_cast<const TGeLine*>(&figure))
        return ofLines[line->GetLineType()];
    const int type = TGeSketchContext::GetFigureType(&figure);
    return type == TGePlane::ftNone ? typeid(figure).name() : ofTypes[type];
}

string WriteFigureLine(const TGeGeomFigureBase& figure)
{
    const string start = GetFigureKeyword(figure) + Plain({figure.GetRefPoint().x, figure.GetRefPoint().y});
    const string name = ' ' + NameOf(figure);
    if (dynamic_cast<const TGePoint*>(&figure))
        return start + name;
    if (const auto* const line = dynamic_cast<const TGeLine*>(&figure)) {
        const string ends = Format(" %d %d", !line->IsNthPointDeleted(1), !line->IsNthPointDeleted(2));
        return start + Plain({line->GetSecondPoint().x, line->GetSecondPoint().y}) +
               (line->GetLineType() == TGeLine::ltIntercept ? ends : "") + name;
    }
    if (const auto* const vector = dynamic_cast<const TGeVector*>(&figure))
        return start + Plain({vector->x, vector->y}) + name;
    if (const auto* const circle = dynamic_cast<const TGeCircle*>(&figure))
        return start + Plain({circle->GetRadius()});
    if (const auto* const arc = dynamic_cast<const TGeArc*>(&figure))
        return start + Plain({arc->GetRadius(), arc->GetBeginAngle(), arc->GetEndAngle()});
    return {};
}

string WriteScriptLine(const TGeGeomFigureBase& figure)
{
    const TDAPoint p = figure.GetRefPoint();
    if (dynamic_cast<const TGePoint*>(&figure))
        return "Point " + Quoted({p.x, p.y}) + ", " + QuotedNameAndIndex(NameOf(figure)) + ' ';
    if (const auto* const line = dynamic_cast<const TGeLine*>(&figure)) {
        const TDAPoint q = line->GetSecondPoint();
        return Format("Line %d, ", TGeLine::ltIntercept - line->GetLineType()) +
               Quoted({p.x, p.y, q.x, q.y}) + ", \"" + NameOf(figure) + "\", \"\" ";
    }
    if (const auto* const circle = dynamic_cast<const TGeCircle*>(&figure))
        return "Circle " + Quoted({p.x, p.y, p.x, p.y + circle->GetRadius()}) + ' ';
    if (const auto* const arc = dynamic_cast<const TGeArc*>(&figure)) {
        const TDAPoint begin = arc->PointAt(arc->GetBeginAngle());
        const TDAPoint middle = arc->PointAt((arc->GetBeginAngle() + arc->GetEndAngle()) / 2);
        return "Arc " + Quoted({p.x, p.y}) + ", " + Quoted({middle.x, middle.y, begin.x, begin.y}, ",  ") +
               ' ';
    }
    return {};
}

std::unique_ptr<TGeGeomFigureBase> ReadFigureLine(const string& line, const TGeFigureLook& look)
{
    const size_t blank = line.find(' ');
    if (blank == string::npos)
        return nullptr;
    TFields fields(line.c_str() + blank);
    std::unique_ptr<TGeGeomFigureBase> figure(MakeFigure(line.substr(0, blank), fields, look));
    return fields.IsFinite() ? std::move(figure) : nullptr;
}
