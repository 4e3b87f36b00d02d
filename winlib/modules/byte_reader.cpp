#include "winlib/modules/byte_reader.h"

string TByteReader::Utf16(size_t units)
{
    TByteReader characters(Bytes(units * 2));
    string text;
    while (!characters.AtEnd()) {
        char32_t c = characters.Word();
        TByteReader ahead = characters;
        const char32_t next = ahead.Word();
        if (c >= 0xD800 && c < 0xDC00 && next >= 0xDC00 && next < 0xE000) {
            c = 0x10000 + ((c - 0xD800) << 10) + (next - 0xDC00);
            characters = ahead;
        }
        AppendChar(text, c);
    }
    return text;
}

string TByteReader::ZeroTerminated()
{
    size_t units = 0;
    TByteReader ahead = *this;
    while (ahead.Word() != 0)
        ++units;
    const string text = Utf16(units);
    Word();
    return text;
}
