#include "winlib/host/qt/keys.h"

#include "winlib/rc.h"

#include <algorithm>
#include <array>
#include <string_view>

namespace
{

struct TNamedKey {
    std::uint32_t keySym;
    int key;
};

// Keys that every layout has in common, sorted by their names on the X server.
constexpr TNamedKey namedKeys[] = {
    {0xFE20, VK_TAB}, // with Shift
    {0xFF08, VK_BACK},
    {0xFF09, VK_TAB},
    {0xFF0D, VK_RETURN},
    {0xFF13, 0x13 /* Pause */},
    {0xFF14, 0x91 /* Scroll Lock */},
    {0xFF1B, VK_ESCAPE},
    {0xFF50, VK_HOME},
    {0xFF51, VK_LEFT},
    {0xFF52, VK_UP},
    {0xFF53, VK_RIGHT},
    {0xFF54, VK_DOWN},
    {0xFF55, VK_PRIOR},
    {0xFF56, VK_NEXT},
    {0xFF57, VK_END},
    {0xFF63, VK_INSERT},
    {0xFF67, 0x5D /* context menu */},
    {0xFF7F, 0x90 /* Num Lock */},
    // The number pad without and with Num Lock
    {0xFF8D, VK_RETURN},
    {0xFF95, VK_HOME},
    {0xFF96, VK_LEFT},
    {0xFF97, VK_UP},
    {0xFF98, VK_RIGHT},
    {0xFF99, VK_DOWN},
    {0xFF9A, VK_PRIOR},
    {0xFF9B, VK_NEXT},
    {0xFF9C, VK_END},
    {0xFF9D, 0x0C /* the middle key */},
    {0xFF9E, VK_INSERT},
    {0xFF9F, VK_DELETE},
    {0xFFAA, 0x6A},
    {0xFFAB, 0x6B},
    {0xFFAC, 0x6E},
    {0xFFAD, 0x6D},
    {0xFFAE, 0x6E},
    {0xFFAF, 0x6F},
    {0xFFE1, VK_SHIFT},
    {0xFFE2, VK_SHIFT},
    {0xFFE3, VK_CONTROL},
    {0xFFE4, VK_CONTROL},
    {0xFFE5, 0x14 /* Caps Lock */},
    {0xFFE7, VK_MENU},
    {0xFFE8, VK_MENU},
    {0xFFE9, VK_MENU},
    {0xFFEA, VK_MENU},
    {0xFFFF, VK_DELETE},
};
static_assert(std::ranges::is_sorted(namedKeys, {}, &TNamedKey::keySym));

struct TKeyRow {
    std::uint32_t firstScanCode;
    std::string_view keys;
};

// The rows of the keyboard. The codes of punctuation lie above 0x7F.
constexpr TKeyRow keyRows[] = {
    {10, "1234567890\xBD\xBB"},
    {24, "QWERTYUIOP\xDB\xDD"},
    {38, "ASDFGHJKL\xBA\xDE\xC0"},
    {51, "\xDC"},
    {52, "ZXCVBNM\xBC\xBE\xBF"},
    {65, " "},
    {94, "\xE2"},
};

} // namespace

int VirtualKey(std::uint32_t scanCode, std::uint32_t keySym)
{
    if (keySym >= 'a' && keySym <= 'z')
        return static_cast<int>(keySym - 'a') + 'A';
    if ((keySym >= 'A' && keySym <= 'Z') || (keySym >= '0' && keySym <= '9') || keySym == ' ')
        return static_cast<int>(keySym);
    if (keySym >= 0xFFB0 && keySym <= 0xFFB9) // digits of the number pad
        return static_cast<int>(keySym - 0xFFB0) + 0x60;
    if (keySym >= 0xFFBE && keySym <= 0xFFD5)
        return static_cast<int>(keySym - 0xFFBE) + VK_F1;

    const auto named = std::ranges::lower_bound(namedKeys, keySym, {}, &TNamedKey::keySym);
    if (named != std::end(namedKeys) && named->keySym == keySym)
        return named->key;

    for (const TKeyRow& row : keyRows)
        if (scanCode >= row.firstScanCode && scanCode - row.firstScanCode < row.keys.size())
            return static_cast<unsigned char>(row.keys[scanCode - row.firstScanCode]);
    return 0;
}
