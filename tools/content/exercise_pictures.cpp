#include "tools/content/exercise_pictures.h"

#include "tools/content/line_breaks.h"
#include "winlib/draw/objects.h"

#include <algorithm>

namespace
{

constexpr int pageWidth = 470;
// The workspace on a screen of 1366 × 768, less the frame and the buttons of the window
constexpr int mostHeight = 540;
constexpr int margin = 14;
constexpr int columnWidth = pageWidth - 2 * margin;
constexpr int blankWidth = 4;
constexpr int textAscent = 16; // with an index
constexpr int textDescent = 5;
constexpr int lineGap = 1;
constexpr int paragraphGap = 6;
constexpr int formulaIndent = 30;
constexpr TSize answerBoxSize(90, 24);

constexpr TColor pageColor = TColor::White;
constexpr const char* heading = "{1sb}"; // blue and bold

// Sets paragraphs below each other.
class TPage
{
public:
    void Set(const TParagraph& paragraph)
    {
        y_ += lines_.empty() ? margin : paragraphGap;
        const std::vector<string> words = Words(paragraph.text);
        TFormulaBox line, group;
        for (size_t i = 0; i < words.size(); ++i) {
            group.width += group.width > 0 ? blankWidth : 0;
            group.Append(FormulaBox(dc_, words[i], paragraph.place));
            const bool goesOn = i + 1 < words.size() && BelongTogether(words[i], words[i + 1]);
            if (goesOn && group.width < columnWidth * 2 / 3)
                continue;
            if (line.width > 0 && line.width + blankWidth + group.width > columnWidth)
                EndLine(line, 0);
            line.width += line.width > 0 ? blankWidth : 0;
            line.Append(group);
            group = {};
        }
        if (line.width > columnWidth)
            throw TContentError(paragraph.place, "this formula is wider than the page");
        EndLine(line, paragraph.isFormula ? formulaIndent : 0);
    }

    // "Ответ: a = [    ] м/с²"; answers where the box stands.
    TRect SetAnswerBox(const TStatedAnswer& answer)
    {
        TFormulaBox line = AnswerLabel(answer);
        const TPoint box(line.width + 2 * blankWidth, -17);
        line.width = box.x + answerBoxSize.cx + 2 * blankWidth;
        line.ascent = std::max(line.ascent, -box.y);
        line.descent = std::max(line.descent, box.y + answerBoxSize.cy);
        line.Append(FormulaBox(dc_, answer.unit, answer.place));
        y_ += 2 * paragraphGap;
        const int baseline = EndLine(line, 0);
        return {TPoint(margin + box.x, baseline + box.y), answerBoxSize};
    }

    void SetAnswer(const TStatedAnswer& answer)
    {
        TFormulaBox line = AnswerLabel(answer);
        line.width += blankWidth;
        line.Append(
            MarkupBox(dc_, answer.number.starts_with('-') ? "−" + answer.number.substr(1) : answer.number));
        line.width += answer.unit.empty() || answer.unit.starts_with("°") ? 0 : blankWidth;
        line.Append(FormulaBox(dc_, answer.unit, answer.place));
        y_ += paragraphGap;
        EndLine(line, 0);
    }

    void SetMarkup(const string& markup)
    {
        y_ += lines_.empty() ? margin : paragraphGap;
        TFormulaBox line = MarkupBox(dc_, markup);
        EndLine(line, 0);
    }

    std::unique_ptr<TBitmap> Draw() const
    {
        auto picture = std::make_unique<TBitmap>(TSize(pageWidth, y_ + margin - lineGap));
        TMemoryDC dc;
        dc.SelectObject(*picture);
        dc.FillRect(TRect(TPoint(), picture->Size()), TBrush(pageColor));
        dc.SetBkMode(TRANSPARENT);
        for (const auto& [start, box] : lines_)
            box.Draw(dc, start);
        return picture;
    }

private:
    TFormulaBox AnswerLabel(const TStatedAnswer& answer)
    {
        TFormulaBox line = MarkupBox(dc_, heading + string("Ответ:"));
        for (const string& word : Words(answer.label)) {
            line.width += blankWidth;
            line.Append(FormulaBox(dc_, word, answer.place));
        }
        return line;
    }

    int EndLine(TFormulaBox& line, int indent)
    {
        const int baseline = y_ + std::max(line.ascent, textAscent);
        y_ = baseline + std::max(line.descent, textDescent) + lineGap;
        lines_.emplace_back(TPoint(margin + indent, baseline), std::move(line));
        line = {};
        return baseline;
    }

    TMemoryDC dc_;
    int y_ = 0;
    std::vector<std::pair<TPoint, TFormulaBox>> lines_; // with the starts of their baselines
};

} // namespace

TExercisePictures DrawExercise(const TExerciseText& exercise)
{
    TExercisePictures pictures;
    TPage statement;
    for (const TParagraph& paragraph : exercise.statement)
        statement.Set(paragraph);
    pictures.answerBox = statement.SetAnswerBox(exercise.answer);
    pictures.statement = statement.Draw();

    TPage solution;
    solution.SetMarkup(heading + string("Решение"));
    for (const TParagraph& paragraph : exercise.solution)
        solution.Set(paragraph);
    solution.SetAnswer(exercise.solved);
    pictures.solution = solution.Draw();

    if (const int excess = pictures.statement->Height() + pictures.solution->Height() - mostHeight;
        excess > 0)
        throw TContentError(
            exercise.place,
            Format("statement and solution are %d pixels too high for a small screen", excess));
    return pictures;
}
