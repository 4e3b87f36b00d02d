#pragma once

#include <cstddef>
#include <exception>
#include <initializer_list>
#include <string>
#include <string_view>

// All text in memory is UTF-8. Counts, cuts and limits are in characters unless a name says bytes.

using std::string;

// The message exception that every failure of the system derives from.
class xmsg : public std::exception
{
public:
    explicit xmsg(const string& message);
    xmsg(const xmsg&);
    xmsg& operator=(const xmsg&);
    ~xmsg() override;

    const string& why() const { return message_; }
    const char* what() const noexcept override;

private:
    string message_;
};

// Prints like printf into a string of whatever length is needed.
string Format(const char* format, ...) __attribute__((format(printf, 1, 2)));

// A number or a text on its way into FormatValue.
struct TFormatArgument {
    TFormatArgument(double value) : kind(real), number(value) {}
    TFormatArgument(int value) : kind(whole), number(value) {}
    TFormatArgument(std::string_view value) : kind(characters), text(value) {}

    enum { real, whole, characters } kind;
    double number = 0;
    std::string_view text;
};
string FormatArguments(const string& format, std::initializer_list<TFormatArgument> arguments);

// Like Format, for formats that come from resources, with any number of doubles, ints and texts. A format
// that asks for more or other arguments than it gets is answered as plain text, never run. What prints as
// zero has no minus sign.
template <class... T>
string FormatValue(const string& format, const T&... values)
{
    return FormatArguments(format, {TFormatArgument(values)...});
}

// The number that a typed text begins with, else 0. A comma counts as the decimal point.
double TypedNumber(string text);

// Number of characters, and the first `count` characters of a text. Bytes that are no UTF-8 count as one
// character each.
size_t CharCount(std::string_view text);
string FirstChars(std::string_view text, size_t count);

// Reads the character at `position` and moves past it; 0 at the end. Bytes that are no UTF-8 answer U+FFFD.
char32_t NextChar(std::string_view text, size_t& position);
void AppendChar(string& text, char32_t character);
char32_t LowerChar(char32_t character);

// Without the blanks, tabs and carriage returns at both ends.
std::string_view Trimmed(std::string_view text);

// Code page 1251 and back. Characters it lacks become "?".
string FromCodePage1251(std::string_view bytes);
string ToCodePage1251(std::string_view text);

// Compares without regard to letter case, Cyrillic included.
bool EqualNoCase(std::string_view a, std::string_view b);
