#include "winlib/values/text.h"

#include <algorithm>
#include <array>

namespace
{

constexpr char32_t replacementChar = 0xFFFD;

// The characters 0x80 to 0xBF of code page 1251. Below them it is ASCII, above them the Russian alphabet.
constexpr std::array<char16_t, 64> cp1251Middle = {
    0x0402, 0x0403, 0x201A, 0x0453, 0x201E, 0x2026, 0x2020, 0x2021, 0x20AC, 0x2030, 0x0409, 0x2039, 0x040A,
    0x040C, 0x040B, 0x040F, 0x0452, 0x2018, 0x2019, 0x201C, 0x201D, 0x2022, 0x2013, 0x2014, 0x0098, 0x2122,
    0x0459, 0x203A, 0x045A, 0x045C, 0x045B, 0x045F, 0x00A0, 0x040E, 0x045E, 0x0408, 0x00A4, 0x0490, 0x00A6,
    0x00A7, 0x0401, 0x00A9, 0x0404, 0x00AB, 0x00AC, 0x00AD, 0x00AE, 0x0407, 0x00B0, 0x00B1, 0x0406, 0x0456,
    0x0491, 0x00B5, 0x00B6, 0x00B7, 0x0451, 0x2116, 0x0454, 0x00BB, 0x0458, 0x0405, 0x0455, 0x0457};

constexpr bool Within(char32_t c, char32_t first, char32_t last)
{
    return c >= first && c <= last;
}

} // namespace

xmsg::xmsg(const string& message) : message_(message) {}
xmsg::xmsg(const xmsg&) = default;
xmsg& xmsg::operator=(const xmsg&) = default;
xmsg::~xmsg() = default;

const char* xmsg::what() const noexcept
{
    return message_.c_str();
}

char32_t NextChar(std::string_view text, size_t& position)
{
    if (position >= text.size())
        return 0;
    const auto lead = static_cast<unsigned char>(text[position++]);
    if (lead < 0x80)
        return lead;

    const int following = lead >= 0xF0 ? 3 : lead >= 0xE0 ? 2 : 1;
    static constexpr char32_t smallest[] = {0, 0x80, 0x800, 0x10000};
    if (!Within(lead, 0xC2, 0xF4) || text.size() - position < static_cast<size_t>(following))
        return replacementChar;
    char32_t character = lead & (0x3F >> following);
    for (int i = 0; i < following; ++i) {
        const auto byte = static_cast<unsigned char>(text[position + i]);
        if ((byte & 0xC0) != 0x80)
            return replacementChar;
        character = character << 6 | (byte & 0x3F);
    }
    if (character < smallest[following] || character > 0x10FFFF || Within(character, 0xD800, 0xDFFF))
        return replacementChar;
    position += following;
    return character;
}

void AppendChar(string& text, char32_t c)
{
    if (c > 0x10FFFF || Within(c, 0xD800, 0xDFFF))
        c = replacementChar;
    const auto add = [&](char32_t byte) { text += static_cast<char>(byte); };
    if (c < 0x80) {
        add(c);
    } else if (c < 0x800) {
        add(0xC0 | c >> 6);
        add(0x80 | (c & 0x3F));
    } else if (c < 0x10000) {
        add(0xE0 | c >> 12);
        add(0x80 | (c >> 6 & 0x3F));
        add(0x80 | (c & 0x3F));
    } else {
        add(0xF0 | c >> 18);
        add(0x80 | (c >> 12 & 0x3F));
        add(0x80 | (c >> 6 & 0x3F));
        add(0x80 | (c & 0x3F));
    }
}

size_t CharCount(std::string_view text)
{
    size_t count = 0;
    for (size_t position = 0; position < text.size(); ++count)
        NextChar(text, position);
    return count;
}

string FirstChars(std::string_view text, size_t count)
{
    size_t position = 0;
    for (; count > 0 && position < text.size(); --count)
        NextChar(text, position);
    return string(text.substr(0, position));
}

std::string_view Trimmed(std::string_view text)
{
    constexpr const char* blanks = " \t\r";
    const size_t first = text.find_first_not_of(blanks);
    if (first == std::string_view::npos)
        return {};
    return text.substr(first, text.find_last_not_of(blanks) - first + 1);
}

// Latin, Greek and Cyrillic, whatever the machine's locale.
char32_t LowerChar(char32_t c)
{
    if (Within(c, 'A', 'Z') || (Within(c, 0xC0, 0xDE) && c != 0xD7))
        return c + 0x20;
    if (Within(c, 0x0391, 0x03AB) && c != 0x03A2)
        return c + 0x20;
    if (Within(c, 0x0410, 0x042F))
        return c + 0x20;
    if (Within(c, 0x0400, 0x040F))
        return c + 0x50;
    if (Within(c, 0x0460, 0x0481) || Within(c, 0x048A, 0x04BF))
        return c | 1;
    return c;
}

string FromCodePage1251(std::string_view bytes)
{
    string text;
    text.reserve(bytes.size() * 2);
    for (const char c : bytes) {
        const auto byte = static_cast<unsigned char>(c);
        AppendChar(text, byte < 0x80 ? byte : byte < 0xC0 ? cp1251Middle[byte - 0x80] : byte - 0xC0 + 0x0410);
    }
    return text;
}

string ToCodePage1251(std::string_view text)
{
    string bytes;
    bytes.reserve(text.size());
    for (size_t position = 0; position < text.size();) {
        const char32_t c = NextChar(text, position);
        const auto middle = std::find(cp1251Middle.begin(), cp1251Middle.end(), c);
        if (c < 0x80)
            bytes += static_cast<char>(c);
        else if (Within(c, 0x0410, 0x044F))
            bytes += static_cast<char>(c - 0x0410 + 0xC0);
        else if (middle != cp1251Middle.end())
            bytes += static_cast<char>(middle - cp1251Middle.begin() + 0x80);
        else
            bytes += '?';
    }
    return bytes;
}

bool EqualNoCase(std::string_view a, std::string_view b)
{
    size_t i = 0;
    size_t j = 0;
    while (i < a.size() && j < b.size()) {
        if (LowerChar(NextChar(a, i)) != LowerChar(NextChar(b, j)))
            return false;
    }
    return i == a.size() && j == b.size();
}
