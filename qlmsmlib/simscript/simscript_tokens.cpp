#include "qlmsmlib/simscript/simscript_reader.h"

#include "qlmislib/names.h"

#include <algorithm>
#include <charconv>
#include <cstring>

const TSimScriptReader::TWord TSimScriptReader::keywords[] = {
    {"break", tkBreak},
    {"bool", tkBool},
    {"continue", tkContinue},
    {"else", tkElse},
    {"false", tkFalse},
    {"float", tkFloat},
    {"if", tkIf},
    {"loop", tkLoop},
    {"point", tkPoint},
    {"return", tkReturn},
    {"simulation", tkSimulation},
    {"string", tkStringType},
    {"true", tkTrue},
    {"void", tkVoid},
};

// Longer ones stand before those they begin with.
const TSimScriptReader::TWord TSimScriptReader::delimiters[] = {
    {"==", tkEquals},
    {"!=", tkNotEquals},
    {"<=", tkLessOrEqual},
    {">=", tkGreaterOrEqual},
    {"+=", tkAssignAdd},
    {"-=", tkAssignSub},
    {"*=", tkAssignMul},
    {"/=", tkAssignDiv},
    {"%=", tkAssignRemainder},
    {"^=", tkAssignPower},
    {"++", tkInc},
    {"--", tkDec},
    {";", tkSemicolon},
    {"=", tkAssign},
    {"<", tkLess},
    {">", tkGreater},
    {",", tkComma},
    {".", tkDot},
    {"(", tkOpen},
    {")", tkClose},
    {"{", tkOpenBrace},
    {"}", tkCloseBrace},
    {"+", tkAdd},
    {"-", tkSub},
    {"*", tkMul},
    {"/", tkDiv},
    {"%", tkRemainder},
    {"^", tkPower},
    {"?", tkQuestion},
    {":", tkColon},
};

void TSimScriptReader::ReadToken()
{
    SkipSpaces();
    token_ = tkEnd;
    if (position_ == script_.size())
        return;

    const std::string_view rest = std::string_view(script_).substr(position_);
    size_t length = 0;
    if (IsOneOf(digits, rest[0]) || (rest[0] == '.' && rest.size() > 1 && IsOneOf(digits, rest[1]))) {
        const auto [end, error] = std::from_chars(rest.data(), rest.data() + rest.size(), value_);
        if (error != std::errc())
            SyntaxError("incorrect constant");
        token_ = tkNumber;
        length = end - rest.data();
    } else if (IsOneOf(nameCharacters, rest[0])) {
        length = std::min(rest.find_first_not_of(nameCharacters), rest.size());
        text_ = rest.substr(0, length);
        const auto* keyword = std::ranges::find(keywords, text_, &TWord::text);
        token_ = keyword == std::end(keywords) ? tkIdentifier : keyword->kind;
    } else if (rest[0] == '"') {
        const size_t end = rest.find('"', 1);
        if (end == rest.npos)
            SyntaxError("string must be terminated by double-quote");
        token_ = tkString;
        text_ = rest.substr(1, end - 1);
        length = end + 1;
    } else {
        const auto* delimiter =
            std::ranges::find_if(delimiters, [&](const TWord& d) { return rest.starts_with(d.text); });
        if (delimiter == std::end(delimiters))
            SyntaxError("unknown token type");
        token_ = delimiter->kind;
        length = strlen(delimiter->text);
    }
    position_ += length;
}

void TSimScriptReader::SkipSpaces()
{
    while (position_ < script_.size()) {
        if (script_.compare(position_, 2, "//") == 0)
            position_ = std::min(script_.find_first_of("\r\n", position_), script_.size());
        else if (script_.compare(position_, 2, "/*") == 0)
            SkipOldComment();
        else if (IsOneOf(blanks, script_[position_]))
            line_ += script_[position_++] == '\n';
        else
            return;
    }
}

// Such comments may stand inside each other. One left open runs to the end.
void TSimScriptReader::SkipOldComment()
{
    int depth = 0;
    do {
        const bool opens = script_.compare(position_, 2, "/*") == 0;
        const bool closes = script_.compare(position_, 2, "*/") == 0;
        depth += opens - closes;
        line_ += script_[position_] == '\n';
        position_ += opens || closes ? 2 : 1;
    } while (depth > 0 && position_ < script_.size());
}
