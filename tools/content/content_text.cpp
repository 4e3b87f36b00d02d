#include "tools/content/content_text.h"

#include "problem/judgement.h"
#include "winlib/fonts/glyphs.h"
#include "winlib/values/text.h"

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <fstream>
#include <map>
#include <set>
#include <sstream>

namespace
{

// In characters
constexpr size_t longestSimId = 65; // that the catalogue keeps
constexpr size_t longestSoundName = 60;
constexpr size_t longestTitle = 40;
constexpr size_t longestExerciseTitle = 26; // that the tree shows behind "Задача : "

void CheckTitle(const std::string& title, const TTextPlace& place, size_t longest = longestTitle)
{
    if (title.empty())
        throw TContentError(place, "a title is missing");
    if (CharCount(title) > longest)
        throw TContentError(place, "the title \"" + title + "\" is longer than " + std::to_string(longest) +
                                       " characters");
}

// A line after another, with the places they come from.
class TLines
{
public:
    TLines(const std::string& text, const std::string& file) : stream_(text), place_{file, 0} {}

    bool Next()
    {
        ++place_.line;
        if (!std::getline(stream_, line_))
            return false;
        CheckCharacters();
        return true;
    }
    const std::string& Line() const { return line_; }
    const TTextPlace& Place() const { return place_; }

    // What stands behind the beginning, if the line has it.
    bool Begins(const char* beginning, std::string& rest) const
    {
        if (!line_.starts_with(beginning))
            return false;
        rest = Trimmed(std::string_view(line_).substr(std::string_view(beginning).size()));
        return true;
    }

private:
    void CheckCharacters() const
    {
        for (size_t position = 0; position < line_.size();) {
            const size_t start = position;
            const char32_t character = NextChar(line_, position);
            const bool isKnown =
                character < ' ' ||
                std::binary_search(glyphCharacters, glyphCharacters + glyphCharacterCount - 1, character);
            if (!isKnown)
                throw TContentError(place_, "the fonts lack the character \"" +
                                                line_.substr(start, position - start) + "\"");
        }
    }

    std::istringstream stream_;
    std::string line_;
    TTextPlace place_;
};

// In exercises, lines in a row make one paragraph, and one that is indented by four blanks stands for itself.
// Explanations keep their lines: the help viewer reads them.
class TParagraphs
{
public:
    enum class TKind { Exercise, Explanation };
    TParagraphs(std::vector<TParagraph>& result, TKind kind) : result_(&result), kind_(kind) {}

    void Add(const std::string& line, const TTextPlace& place)
    {
        if (kind_ == TKind::Explanation) {
            result_->push_back({line, false, place});
            return;
        }
        const std::string text(Trimmed(line));
        const bool isFormula = line.starts_with("    ");
        if (!text.empty() && isOpen_ && !isFormula)
            result_->back().text += " " + text;
        else if (!text.empty())
            result_->push_back({text, isFormula, place});
        isOpen_ = !text.empty() && !isFormula;
    }

private:
    std::vector<TParagraph>* result_;
    TKind kind_;
    bool isOpen_ = false;
};

bool IsBlank(const std::vector<TParagraph>& lines)
{
    return std::all_of(lines.begin(), lines.end(),
                       [](const TParagraph& line) { return Trimmed(line.text).empty(); });
}

bool IsNumber(const std::string& text)
{
    const size_t digits = text.starts_with("-") ? 1 : 0;
    return text.find_first_not_of("0123456789.", digits) == text.npos &&
           std::count(text.begin(), text.end(), '.') <= 1 && text.find_first_of("0123456789") == digits &&
           !text.ends_with(".");
}

// Without a folder, and short enough for the list of files.
bool IsSoundName(const std::string& name)
{
    const size_t end = name.find_first_not_of("abcdefghijklmnopqrstuvwxyz0123456789_");
    return end > 0 && end <= longestSoundName && name.substr(end) == ".wav";
}

std::string TakeNumber(std::string& text, const TTextPlace& place)
{
    const size_t end = std::min(text.find(' '), text.size());
    const std::string number = text.substr(0, end);
    text = Trimmed(std::string_view(text).substr(end));
    if (!IsNumber(number))
        throw TContentError(place, "\"" + number +
                                       "\" cannot be typed as an answer: write digits with a decimal "
                                       "point and, for less than zero, a hyphen");
    if (number.size() > longestTypedNumber)
        throw TContentError(place, "the answer box takes no more than " + std::to_string(longestTypedNumber) +
                                       " characters");
    return number;
}

TStatedAnswer ReadAnswer(std::string text, const TTextPlace& place)
{
    TStatedAnswer answer;
    answer.place = place;
    if (const size_t sign = text.rfind('='); sign != text.npos) {
        answer.label = text.substr(0, sign + 1);
        text = Trimmed(std::string_view(text).substr(sign + 1));
    }
    answer.number = TakeNumber(text, place);
    constexpr std::string_view plusMinus = "±";
    if (text.starts_with(plusMinus)) {
        text = Trimmed(std::string_view(text).substr(plusMinus.size()));
        answer.tolerance = TakeNumber(text, place);
    }
    answer.unit = text;
    return answer;
}

class TSimulationReader
{
public:
    TSimulationReader(const std::string& text, const std::string& file) : lines_(text, file) {}

    std::vector<TSimulationText> Read()
    {
        while (lines_.Next())
            TakeLine();
        return std::move(simulations_);
    }

private:
    void TakeLine()
    {
        std::string rest;
        if (lines_.Begins("# ", rest))
            return BeginSimulation(rest);
        if (simulations_.empty()) {
            if (!Trimmed(lines_.Line()).empty())
                throw TContentError(lines_.Place(), "a simulation begins with \"# \" and its title");
            return;
        }
        if (isHead_) {
            isHead_ = TakeHeadLine();
            return;
        }
        if (lines_.Begins("## Задача:", rest))
            return BeginExercise(rest);
        if (lines_.Begins("### Решение", rest))
            return BeginSolution();
        if (lines_.Begins("Ответ:", rest))
            return TakeAnswer(rest);
        if (!simulations_.back().exercises.empty() && lines_.Line().starts_with("#"))
            throw TContentError(lines_.Place(), "this heading has no place in an exercise");
        paragraphs_.Add(lines_.Line(), lines_.Place());
    }

    void BeginSimulation(const std::string& title)
    {
        CheckTitle(title, lines_.Place());
        TSimulationText& simulation = simulations_.emplace_back();
        simulation.title = title;
        simulation.place = lines_.Place();
        isHead_ = true;
        inSolution_ = false;
        paragraphs_ = TParagraphs(simulation.explanation, TParagraphs::TKind::Explanation);
    }

    // The lines up to the first empty one
    bool TakeHeadLine()
    {
        TSimulationText& simulation = simulations_.back();
        std::string rest;
        if (Trimmed(lines_.Line()).empty())
            return false;
        if (lines_.Begins("Модель:", rest)) {
            simulation.id = rest;
        } else if (lines_.Begins("Раздел:", rest)) {
            simulation.section = rest;
        } else if (lines_.Begins("Место:", rest)) {
            if (!IsNumber(rest) || rest.size() > 4)
                throw TContentError(lines_.Place(), "\"Место:\" is followed by a number");
            simulation.rank = std::atoi(rest.c_str());
        } else if (lines_.Begins("Звук:", rest)) {
            if (!IsSoundName(rest))
                throw TContentError(lines_.Place(), "\"Звук:\" is followed by a name like \"two_forks.wav\"");
            simulation.sound = rest;
        } else {
            throw TContentError(lines_.Place(),
                                "after the title come \"Модель:\", \"Раздел:\", \"Место:\", \"Звук:\" and an "
                                "empty line");
        }
        return true;
    }

    void BeginExercise(const std::string& title)
    {
        CheckTitle(title, lines_.Place(), longestExerciseTitle);
        TExerciseText& exercise = simulations_.back().exercises.emplace_back();
        exercise.title = title;
        exercise.place = lines_.Place();
        inSolution_ = false;
        paragraphs_ = TParagraphs(exercise.statement, TParagraphs::TKind::Exercise);
    }

    void BeginSolution()
    {
        if (simulations_.back().exercises.empty())
            throw TContentError(lines_.Place(), "a solution without an exercise");
        inSolution_ = true;
        paragraphs_ =
            TParagraphs(simulations_.back().exercises.back().solution, TParagraphs::TKind::Exercise);
    }

    void TakeAnswer(const std::string& text)
    {
        if (simulations_.back().exercises.empty())
            throw TContentError(lines_.Place(), "an answer without an exercise");
        TExerciseText& exercise = simulations_.back().exercises.back();
        (inSolution_ ? exercise.solved : exercise.answer) = ReadAnswer(text, lines_.Place());
        paragraphs_.Add("", lines_.Place());
    }

    TLines lines_;
    std::vector<TSimulationText> simulations_;
    std::vector<TParagraph> lost_;
    TParagraphs paragraphs_{lost_, TParagraphs::TKind::Explanation};
    bool isHead_ = false;
    bool inSolution_ = false;
};

// No answer may be 0, which is what a text counts as.
void CheckExercise(const TExerciseText& exercise)
{
    if (exercise.statement.empty() || exercise.answer.number.empty())
        throw TContentError(exercise.place, "the exercise needs a statement and a line \"Ответ:\"");
    if (exercise.solution.empty() || exercise.solved.number.empty())
        throw TContentError(exercise.place,
                            "the exercise needs \"### Решение\" that ends in a line \"Ответ:\"");

    const TTextPlace& place = exercise.answer.place;
    if (exercise.answer.tolerance.empty())
        throw TContentError(place, "the answer needs a tolerance: 2.5 ± 0.1");
    const double answer = std::atof(exercise.answer.number.c_str());
    const double tolerance = std::atof(exercise.answer.tolerance.c_str());
    if (IsRightAnswer(0, answer, tolerance))
        throw TContentError(place, "an answer may not be 0: any text would be right");
    if (!IsRightAnswer(std::atof(exercise.solved.number.c_str()), answer, tolerance) ||
        exercise.solved.unit != exercise.answer.unit)
        throw TContentError(exercise.solved.place, "the solution comes to " + exercise.solved.number + " " +
                                                       exercise.solved.unit + ", the answer is " +
                                                       exercise.answer.number + " " + exercise.answer.unit);
}

void CheckSections(const std::vector<TSectionTitle>& sections)
{
    std::set<int> numbers;
    std::set<std::string> titles;
    for (const TSectionTitle& section : sections) {
        CheckTitle(section.title, section.place);
        if (section.number < 3000 || section.number > 3999)
            throw TContentError(section.place, "sections are numbered from 3000 to 3999");
        if (!numbers.insert(section.number).second)
            throw TContentError(section.place, "there is another section " + std::to_string(section.number));
        if (!titles.insert(section.title).second)
            throw TContentError(section.place, "there is another section \"" + section.title + "\"");
    }
}

std::string WholeText(const std::filesystem::path& path)
{
    std::ifstream file(path, std::ios::binary);
    std::ostringstream text;
    if (!(text << file.rdbuf()))
        throw TContentError({path.string(), 0}, "cannot be read, or is empty");
    return text.str();
}

} // namespace

TContentError::TContentError(const TTextPlace& place, const std::string& message)
    : std::runtime_error(place.file + ":" + std::to_string(place.line) + ": " + message)
{
}

std::vector<TSectionTitle> ReadSections(const std::string& text, const std::string& file)
{
    std::vector<TSectionTitle> sections;
    std::vector<std::pair<size_t, int>> above; // indentation and number
    for (TLines lines(text, file); lines.Next();) {
        const std::string& line = lines.Line();
        const std::string entry(Trimmed(line));
        if (entry.empty() || entry.starts_with("#"))
            continue;
        const size_t indentation = line.find(entry);
        while (!above.empty() && above.back().first >= indentation)
            above.pop_back();
        const size_t blank = std::min(entry.find(' '), entry.size());
        const int number = std::atoi(entry.c_str());
        sections.push_back({number, above.empty() ? 0 : above.back().second,
                            std::string(Trimmed(std::string_view(entry).substr(blank))), lines.Place()});
        above.emplace_back(indentation, number);
    }
    return sections;
}

std::vector<TGuidePage> ReadGuide(const std::string& text, const std::string& file)
{
    std::vector<TGuidePage> pages;
    std::string title;
    for (TLines lines(text, file); lines.Next();) {
        if (lines.Begins("# ", title)) {
            CheckTitle(title, lines.Place());
            pages.push_back({title, {}, lines.Place()});
        } else if (!pages.empty()) {
            pages.back().text.push_back({lines.Line(), false, lines.Place()});
        }
    }
    return pages;
}

std::vector<TSimulationText> ReadSimulations(const std::string& text, const std::string& file)
{
    return TSimulationReader(text, file).Read();
}

void CheckContent(TContent& content)
{
    CheckSections(content.sections);
    std::map<std::string, size_t> order;
    for (const TSectionTitle& section : content.sections)
        order.emplace(section.title, order.size());

    std::map<std::string, TTextPlace> ids;
    for (const TSimulationText& simulation : content.simulations) {
        if (simulation.id.empty())
            throw TContentError(simulation.place, "the line \"Модель:\" is missing");
        if (CharCount(simulation.id) > longestSimId)
            throw TContentError(simulation.place, "the name \"" + simulation.id + "\" is longer than " +
                                                      std::to_string(longestSimId) + " characters");
        if (!order.contains(simulation.section))
            throw TContentError(simulation.place, "there is no section \"" + simulation.section + "\"");
        const auto [other, isNew] = ids.emplace(simulation.id, simulation.place);
        if (!isNew)
            throw TContentError(simulation.place, simulation.id + " is described in " + other->second.file +
                                                      ":" + std::to_string(other->second.line) + " too");
        if (IsBlank(simulation.explanation))
            throw TContentError(simulation.place, "the explanation is missing");
        for (const TExerciseText& exercise : simulation.exercises)
            CheckExercise(exercise);
    }
    std::sort(content.simulations.begin(), content.simulations.end(),
              [&](const TSimulationText& a, const TSimulationText& b) {
                  return std::tuple(order[a.section], a.rank, a.title, a.id) <
                         std::tuple(order[b.section], b.rank, b.title, b.id);
              });
}

TContent ReadContent(const std::string& plugins)
{
    const std::filesystem::path directory(plugins);
    const auto text = [&](const char* name) { return WholeText(directory / name); };
    TContent content;
    content.sections = ReadSections(text("sections.txt"), (directory / "sections.txt").string());
    content.guide = ReadGuide(text("guide.md"), (directory / "guide.md").string());

    for (const auto& subject : std::filesystem::directory_iterator(directory)) {
        if (!subject.is_directory())
            continue;
        for (const auto& plugin : std::filesystem::directory_iterator(subject)) {
            const std::filesystem::path path = plugin.path() / "content.md";
            if (!std::filesystem::exists(path))
                continue;
            for (TSimulationText& simulation : ReadSimulations(WholeText(path), path.string()))
                content.simulations.push_back(std::move(simulation));
        }
    }
    CheckContent(content);
    return content;
}
