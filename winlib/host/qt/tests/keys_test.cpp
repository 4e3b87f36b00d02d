#include "winlib/host/qt/keys.h"

#include "winlib/rc.h"

#include <gtest/gtest.h>

TEST(VirtualKeys, FollowTheLatinLetterOrElseThePlaceOnTheKeyboard)
{
    struct TCase {
        const char* what;
        std::uint32_t scanCode;
        std::uint32_t keySym;
        int key;
    };
    const TCase cases[] = {
        {"c", 54, 'c', 'C'},
        {"с with a Russian layout", 54, 0x6D3, 'C'},
        {"ж with a Russian layout", 47, 0x6D6, 0xBA},
        {"z on a German keyboard", 29, 'z', 'Z'},
        {"exclamation mark", 10, '!', '1'},
        {"a letter without a place of its own", 8, 'q', 'Q'},
        {"space", 65, ' ', VK_SPACE},
        {"Tab with Shift", 23, 0xFE20, VK_TAB},
        {"right arrow", 114, 0xFF53, VK_RIGHT},
        {"6 of the number pad, Num Lock off", 85, 0xFF98, VK_RIGHT},
        {"6 of the number pad, Num Lock on", 85, 0xFFB6, 0x66},
        {"Enter of the number pad", 104, 0xFF8D, VK_RETURN},
        {"F10", 76, 0xFFC7, VK_F10},
        {"Delete", 119, 0xFFFF, VK_DELETE},
        {"right Alt", 108, 0xFFEA, VK_MENU},
        {"a key that nobody knows", 250, 0x1008FF11, 0},
    };
    for (const TCase& c : cases)
        EXPECT_EQ(VirtualKey(c.scanCode, c.keySym), c.key) << c.what;
}
