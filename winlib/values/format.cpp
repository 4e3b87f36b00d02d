#include "winlib/values/text.h"

#include <algorithm>
#include <cmath>
#include <cstdarg>
#include <cstdio>
#include <cstdlib>
#include <optional>

string Format(const char* format, ...)
{
    va_list arguments;
    va_start(arguments, format);
    va_list again;
    va_copy(again, arguments);
    const int length = vsnprintf(nullptr, 0, format, arguments);
    va_end(arguments);
    string text(length > 0 ? length : 0, '\0');
    if (length > 0)
        vsnprintf(text.data(), text.size() + 1, format, again);
    va_end(again);
    return text;
}

namespace
{

// One "%…" of a format, taken apart.
struct TConversion {
    string flags;
    std::optional<int> width;
    std::optional<int> precision;
    char kind = 0; // 'd', 'f', 's' …

    // The same conversion for an argument whose length modifier is ours.
    string For(const char* length) const
    {
        string made = "%" + flags;
        if (width)
            made += std::to_string(*width);
        if (precision)
            made += "." + std::to_string(*precision);
        return made + length + kind;
    }
};

bool IsDigit(char c)
{
    return c >= '0' && c <= '9';
}

// A text read from left to right.
class TFormatReader
{
public:
    explicit TFormatReader(const string& text) : text_(text) {}

    bool AtEnd() const { return position_ == text_.size(); }
    char Peek() const { return AtEnd() ? '\0' : text_[position_]; }
    char Next() { return AtEnd() ? '\0' : text_[position_++]; }

    string WhileIn(const char* set)
    {
        const size_t begin = position_;
        position_ = std::min(text_.find_first_not_of(set, begin), text_.size());
        return text_.substr(begin, position_ - begin);
    }

    // What follows a "%". Nothing for widths beyond reason and for "*", which would take a further argument.
    std::optional<TConversion> Conversion()
    {
        TConversion found;
        found.flags = WhileIn("-+ #0");
        if (IsDigit(Peek()) && !Number(found.width))
            return {};
        if (Peek() == '.') {
            Next();
            if (!Number(found.precision))
                return {};
        }
        WhileIn("hlLqjzt");
        found.kind = Next();
        return found;
    }

private:
    bool Number(std::optional<int>& number)
    {
        const string digits = WhileIn("0123456789");
        if (digits.size() > 3)
            return false;
        number = digits.empty() ? 0 : std::stoi(digits);
        return true;
    }

    const string& text_;
    size_t position_ = 0;
};

bool IsOneOf(char kind, const char* kinds)
{
    return kind != '\0' && std::string_view(kinds).find(kind) != std::string_view::npos;
}

// At school 1.125 is 1.13 and 2.675 is 2.68; printf takes the even neighbour, or what binary fractions make
// of the number. The push is far below any digit that is read.
double WithHalvesUp(double value, const TConversion& conversion)
{
    const bool showsFewDigits = conversion.precision.value_or(6) <= 6 && std::abs(value) < 1e6;
    return showsFewDigits ? value * (1 + 1e-14) : value;
}

// The formats below are built from checked parts.
#pragma GCC diagnostic push
#pragma GCC diagnostic ignored "-Wformat-nonliteral"

std::optional<string> PrintDouble(const TConversion& conversion, double value)
{
    if (!IsOneOf(conversion.kind, "fFeEgGaA"))
        return {};
    const string format = conversion.For("");
    const string text = Format(format.c_str(), WithHalvesUp(value, conversion));
    const bool isNegativeZero = std::signbit(value) && std::strtod(text.c_str(), nullptr) == 0;
    return isNegativeZero ? Format(format.c_str(), 0.0) : text;
}

std::optional<string> PrintInt(const TConversion& conversion, int value)
{
    if (!IsOneOf(conversion.kind, "diuxXo"))
        return {};
    return Format(conversion.For("").c_str(), value);
}

#pragma GCC diagnostic pop

std::optional<string> PrintText(const TConversion& conversion, const string& value)
{
    if (conversion.kind != 's')
        return {};
    string text = conversion.precision ? FirstChars(value, *conversion.precision) : value;
    const size_t width = conversion.width.value_or(0);
    const size_t count = CharCount(text);
    if (count >= width)
        return text;
    const string blanks(width - count, ' ');
    return conversion.flags.find('-') != string::npos ? text + blanks : blanks + text;
}

// Nothing when the argument is of another kind than the conversion.
std::optional<string> Print(const TConversion& conversion, const TFormatArgument& argument)
{
    switch (argument.kind) {
    case TFormatArgument::real:
        return PrintDouble(conversion, argument.number);
    case TFormatArgument::whole:
        return PrintInt(conversion, static_cast<int>(argument.number));
    default:
        return PrintText(conversion, string(argument.text));
    }
}

} // namespace

string FormatArguments(const string& format, std::initializer_list<TFormatArgument> arguments)
{
    string text;
    const TFormatArgument* next = arguments.begin();
    for (TFormatReader reader(format); !reader.AtEnd();) {
        const char c = reader.Next();
        if (c != '%') {
            text += c;
            continue;
        }
        if (reader.Peek() == '%') {
            text += reader.Next();
            continue;
        }
        const std::optional<TConversion> conversion = reader.Conversion();
        const std::optional<string> value =
            conversion && next != arguments.end() ? Print(*conversion, *next++) : std::nullopt;
        if (!value)
            return format;
        text += *value;
    }
    return text;
}

double TypedNumber(string text)
{
    std::replace(text.begin(), text.end(), ',', '.');
    const double number = std::strtod(text.c_str(), nullptr);
    return std::isnan(number) ? 0 : number;
}
