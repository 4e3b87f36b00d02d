#include "tools/content/formula.h"

#include "gliv/core/meta_text.h"
#include "qlmislib/fonts.h"

#include <algorithm>

namespace
{

constexpr int axisHeight = 5; // of the signs + and =, above the baseline
constexpr int barGap = 2;     // between a bar and what stands above or below it

class TNotationReader
{
protected:
    TNotationReader(std::string_view text, const TTextPlace& place) : rest_(text), place_(place) {}

    bool TakeIf(std::string_view expected)
    {
        if (!rest_.starts_with(expected))
            return false;
        rest_.remove_prefix(expected.size());
        return true;
    }
    string TakeCharacter()
    {
        size_t bytes = 0;
        NextChar(rest_, bytes);
        const string character(rest_.substr(0, bytes));
        rest_.remove_prefix(bytes);
        return character;
    }
    string TakeGroup()
    {
        if (!TakeIf("{"))
            Fail("a \"{\" is missing");
        int depth = 1;
        for (size_t i = 0; i < rest_.size(); ++i) {
            depth += rest_[i] == '{' ? 1 : rest_[i] == '}' ? -1 : 0;
            if (depth > 0)
                continue;
            const string group(rest_.substr(0, i));
            rest_.remove_prefix(i + 1);
            return group;
        }
        Fail("a \"}\" is missing");
    }
    string TakeIndex()
    {
        const string index = rest_.starts_with("{") ? TakeGroup() : TakeCharacter();
        if (index.empty() || index.find_first_of("{}\\_^") != index.npos)
            Fail("an index is one character, or plain text in braces");
        return index;
    }

    [[noreturn]] void Fail(const string& why) const { throw TContentError(place_, why); }

    std::string_view rest_;
    const TTextPlace& place_;
};

class TFormulaReader : TNotationReader
{
public:
    TFormulaReader(TDC& dc, std::string_view text, const TTextPlace& place)
        : TNotationReader(text, place), dc_(dc)
    {
    }

    TFormulaBox Read()
    {
        while (!rest_.empty())
            TakeNext();
        EndRun();
        return std::move(box_);
    }

private:
    void TakeNext()
    {
        if (TakeIf("_"))
            run_ += "{_}" + TakeIndex() + "{~}";
        else if (TakeIf("^"))
            run_ += "{^}" + TakeIndex() + "{~}";
        else if (TakeIf("\\frac"))
            AppendFraction();
        else if (TakeIf("\\sqrt"))
            AppendRoot();
        else if (TakeIf("\\vec"))
            AppendVector();
        else if (rest_.starts_with("\\") || rest_.starts_with("{") || rest_.starts_with("}"))
            Fail("\"" + string(rest_.substr(0, 6)) + "\" is no part of a formula");
        else
            run_ += TakeCharacter();
    }

    void AppendFraction()
    {
        const TFormulaBox upper = Inner(), lower = Inner();
        TFormulaBox fraction;
        fraction.width = std::max(upper.width, lower.width) + 4;
        fraction.Line({0, -axisHeight}, {fraction.width, -axisHeight});
        const int middle = fraction.width / 2;
        fraction.Add(upper, {middle - upper.width / 2, -axisHeight - barGap - upper.descent});
        fraction.Add(lower, {middle - lower.width / 2, -axisHeight + barGap + lower.ascent});
        AppendSpaced(fraction);
    }

    void AppendRoot()
    {
        const TFormulaBox inner = Inner();
        constexpr int signWidth = 9;
        const int top = -inner.ascent - barGap;
        TFormulaBox root;
        root.Add(inner, {signWidth + 1, 0});
        root.width += 2;
        root.ascent += barGap + 1;
        root.Line({0, -axisHeight}, {2, -axisHeight - 1});
        root.Line({2, -axisHeight - 1}, {5, inner.descent - 1});
        root.Line({3, -axisHeight - 1}, {6, inner.descent - 1});
        root.Line({5, inner.descent - 1}, {signWidth, top});
        root.Line({signWidth, top}, {root.width, top});
        AppendSpaced(root);
    }

    // The arrow is the markup's own.
    void AppendVector()
    {
        const string letters = TakeGroup();
        const bool isTall = !letters.empty() && letters.find_first_of("abcdefghijklmnopqrstuvwxyz") != 0;
        EndRun();
        TFormulaBox vector = MarkupBox(dc_, "{-" + string(isTall ? "13" : "11") + "}" + letters + "{>}");
        vector.ascent = std::max(vector.ascent, 16);
        box_.Append(vector);
    }

    void AppendSpaced(const TFormulaBox& part)
    {
        EndRun();
        box_.width += 1;
        box_.Append(part);
        box_.width += 1;
    }

    TFormulaBox Inner() { return FormulaBox(dc_, TakeGroup(), place_); }

    void EndRun()
    {
        if (!run_.empty())
            box_.Append(MarkupBox(dc_, run_));
        run_.clear();
    }

    TDC& dc_;
    string run_;
    TFormulaBox box_;
};

class THelpNotation : TNotationReader
{
public:
    THelpNotation(std::string_view text, const TTextPlace& place) : TNotationReader(text, place) {}

    string Write()
    {
        string text;
        while (!rest_.empty()) {
            if (TakeIf("\\_"))
                text += "_";
            else if (TakeIf("_"))
                text += "~" + TakeIndex() + "~";
            else if (TakeIf("^"))
                text += "^" + TakeIndex() + "^";
            else if (rest_.starts_with("\\frac") || rest_.starts_with("\\sqrt") || rest_.starts_with("\\vec"))
                Fail("an explanation has no formulas but those of one line: v^2/R");
            else
                text += TakeCharacter();
        }
        return text;
    }
};

} // namespace

void TFormulaBox::Add(const TFormulaBox& other, const TPoint& at)
{
    for (const TMark& mark : other.marks)
        marks.push_back({mark.at.OffsetBy(at.x, at.y), mark.markup, mark.to.OffsetBy(at.x, at.y)});
    width = std::max(width, at.x + other.width);
    ascent = std::max(ascent, other.ascent - at.y);
    descent = std::max(descent, other.descent + at.y);
}

void TFormulaBox::Draw(TDC& dc, const TPoint& start) const
{
    for (const TMark& mark : marks) {
        const TPoint at = mark.at.OffsetBy(start.x, start.y);
        if (mark.markup.empty()) {
            dc.MoveTo(at);
            dc.LineTo(mark.to.OffsetBy(start.x, start.y));
            continue;
        }
        TMetaTextEngine text(mark.markup);
        text.SetMetaTextFontsSet(TMetaTextEngine::fsButton);
        text.Draw(dc, at);
    }
}

void ChooseExerciseFonts()
{
    using T = TTextSubsystem;
    *T::btnNativeFont = TFont(T::btnNativeFontName, 16);
    *T::niFont = TFont(T::btnNativeFontName, 12);
}

TFormulaBox MarkupBox(TDC& dc, const string& markup)
{
    TMetaTextEngine text(markup);
    text.SetMetaTextFontsSet(TMetaTextEngine::fsButton);
    const TRect place = text.GetBox(dc, TPoint());
    TFormulaBox box;
    box.width = place.right;
    box.ascent = -place.top;
    box.descent = place.bottom;
    box.marks.push_back({{}, markup, {}});
    return box;
}

TFormulaBox FormulaBox(TDC& dc, std::string_view text, const TTextPlace& place)
{
    return TFormulaReader(dc, text, place).Read();
}

string HelpNotation(std::string_view text, const TTextPlace& place)
{
    return THelpNotation(text, place).Write();
}
