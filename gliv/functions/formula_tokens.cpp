#include "gliv/functions/formula_library.h"
#include "gliv/functions/nodes.h"
#include "qlmislib/names.h"
#include "qlmislib/properties.h"

#include <algorithm>
#include <charconv>

const TFuncCompilerD::TKeyword TFuncCompilerD::keywords[] = {
    {"and", tkAnd}, {"else", tkElse}, {"if", tkIf},     {"not", tkNot},
    {"or", tkOr},   {"self", tkSelf}, {"then", tkThen},
};

int TFuncCompilerD::FindKeyword(const string& name)
{
    const auto* keyword = std::ranges::find(keywords, name, &TKeyword::name);
    return keyword == std::end(keywords) ? notFound : static_cast<int>(keyword - keywords);
}

bool TFuncCompilerD::IsNameLegal(const string& name)
{
    return TShowHideBase::IsNameLegal(name) && FindKeyword(name) == notFound;
}

// The end of the run of such characters that starts at `from`.
static size_t EndOf(std::string_view characters, const string& text, size_t from)
{
    return std::min(text.find_first_not_of(characters, from), text.size());
}

// The first character that is not ASCII ends the formula, so positions in bytes and in characters agree.
void TFuncCompilerD::GetToken()
{
    Limit(++readings_, maxReadings);
    position_ = EndOf(blanks, text_, position_);
    if (position_ == text_.size())
        token_.kind = tkEnd;
    else if (text_[position_] == '.' || IsOneOf(digits, text_[position_]))
        ReadNumber();
    else if (IsOneOf(nameCharacters, text_[position_]))
        ReadName();
    else
        ReadSign();
}

void TFuncCompilerD::ReadName()
{
    const size_t end = EndOf(nameCharacters, text_, position_);
    const string name = text_.substr(position_, end - position_);
    position_ = end;

    const int keyword = FindKeyword(name);
    if (keyword != notFound) {
        token_.kind = keywords[keyword].kind;
        return;
    }
    const int index = library_->Find(name);
    if (index == notFound)
        SyntaxError(27608, name);
    const TLibrary::TItem& item = library_->GetItem(index);
    token_ = {item.kind ? tkFunction : tkParameter, item.function};
}

// Letters after a number belong to it only as a whole exponent: 2e-3 is 0.002, but 2e-x is 2·e − x.
void TFuncCompilerD::ReadNumber()
{
    double value = 0;
    const auto [end, error] = std::from_chars(&text_[position_], text_.data() + text_.size(), value);
    if (error != std::errc())
        SyntaxError(27609);
    token_ = {tkNumber, TReal(new TConstFunc<double, double>(value))};
    position_ = static_cast<unsigned>(end - text_.data());
}

void TFuncCompilerD::ReadSign()
{
    const char sign = text_[position_];
    const bool withEqual = position_ + 1 < text_.size() && text_[position_ + 1] == '=';
    const size_t simple = std::string_view("+-*/%^,()[]{}|=").find(sign);
    if (simple != string::npos)
        token_.kind = static_cast<TTokenKind>(simple);
    else if (sign == '!')
        token_.kind = withEqual ? tkNotEqual : tkNot;
    else if (sign == '<')
        token_.kind = withEqual ? tkLessOrEqual : tkLess;
    else if (sign == '>')
        token_.kind = withEqual ? tkGreaterOrEqual : tkGreater;
    else
        SyntaxError(27607);
    position_ += simple == string::npos && withEqual ? 2 : 1;
}
