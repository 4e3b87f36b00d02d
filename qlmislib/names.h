#pragma once

#include <string_view>

// What names are made of, in formulas and scripts and of the properties that scripts set: ASCII letters,
// digits and "_", no digit first.
inline constexpr std::string_view digits = "0123456789";
inline constexpr std::string_view nameCharacters =
    "0123456789_ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";
inline constexpr std::string_view blanks = " \n\r\t\v\f"; // between them

constexpr bool IsOneOf(std::string_view characters, char c)
{
    return characters.find(c) != characters.npos;
}
