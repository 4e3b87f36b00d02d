#include "tools/content/line_breaks.h"

#include <algorithm>

namespace
{

constexpr const char* hardBlank = "\u00A0";
constexpr size_t longestFormula = 36; // characters with their markup: half a line of the help viewer

bool IsOneOf(const string& word, std::initializer_list<const char*> list)
{
    return std::find(list.begin(), list.end(), word) != list.end();
}

bool IsOperator(const string& word)
{
    return IsOneOf(word, {"=", "+", "-", "−", "·", "×", "/", "≈", "±", "<", ">", "≤", "≥"});
}

bool IsRussian(const string& word)
{
    for (size_t position = 0; position < word.size();)
        if (const char32_t character = NextChar(word, position); character >= U'А' && character <= U'ё')
            return true;
    return false;
}

// 2, −0.5, (1, 3·10^8, 10^{−6}
bool IsNumber(const string& word)
{
    const size_t last = word.find_last_not_of('}');
    return word.find("10^") != word.npos
               ? std::isdigit(static_cast<unsigned char>(word[last]))
               : word.find_first_not_of("(-−0123456789.") == word.npos && !word.ends_with('.');
}

// The "mg" or "sin" of "mg sin α"
bool IsOpenFormula(const string& word)
{
    return !IsRussian(word) && word.find_last_of(",.;:?") != word.size() - 1;
}

// The "x." of "по оси x."
bool IsClosingSymbol(const string& word)
{
    return !IsRussian(word) && !IsOpenFormula(word) && CharCount(word) <= 5;
}

// The marks of items and headings, and the indentation of a formula
size_t MarkLength(const string& line)
{
    const size_t blank = line.find_first_not_of("#-0123456789.");
    return blank != line.npos && line[blank] == ' '
               ? std::min(line.find_first_not_of(' ', blank), line.size())
               : 0;
}

} // namespace

std::vector<string> Words(const string& text)
{
    std::vector<string> words(1);
    int depth = 0;
    for (const char c : text) {
        depth += c == '{' ? 1 : c == '}' ? -1 : 0;
        if (c != ' ' || depth > 0)
            words.back() += c;
        else if (!words.back().empty())
            words.emplace_back();
    }
    if (words.back().empty())
        words.pop_back();
    return words;
}

bool BelongTogether(const string& before, const string& after)
{
    if (IsOneOf(before, {"—", "–"}))
        return false;
    return IsOperator(before) || IsOperator(after) || IsOneOf(after, {"—", "–"}) || IsNumber(before) ||
           IsClosingSymbol(after) || (CharCount(before) == 1 && IsRussian(before)) ||
           (IsOpenFormula(before) && !IsRussian(after));
}

string WithHardBlanks(const string& line)
{
    string result = line.substr(0, MarkLength(line));
    const std::vector<string> words = Words(line.substr(result.size()));
    for (size_t next = 0; next < words.size();) {
        std::vector<string> group{words[next++]};
        size_t length = CharCount(group.back());
        for (; next < words.size() && BelongTogether(group.back(), words[next]); ++next) {
            group.push_back(words[next]);
            length += 1 + CharCount(group.back());
        }
        for (size_t i = 0; i + 1 < group.size(); ++i)
            result += group[i] + (length > longestFormula && group[i] == "=" ? " " : hardBlank);
        result += group.back() + (next < words.size() ? " " : "");
    }
    return result;
}
