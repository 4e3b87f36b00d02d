#pragma once

#include "winlib/draw/dc.h"
#include "winlib/draw/surface.h"

#include <functional>
#include <ostream>
#include <vector>

// Pictures are written as rows of characters: "." white, "#" black, and the colours' first letters.
inline constexpr std::pair<TColor, char> pictureLetters[] = {
    {TColor::White, '.'},    {TColor::Black, '#'},     {TColor::LtRed, 'r'},
    {TColor::LtGreen, 'g'},  {TColor::LtBlue, 'b'},    {TColor::LtCyan, 'c'},
    {TColor::LtYellow, 'y'}, {TColor::LtMagenta, 'm'}, {TColor::LtGray, 'l'}};

inline TColor LetterColor(char wanted)
{
    for (const auto& [color, letter] : pictureLetters)
        if (letter == wanted)
            return color;
    return TColor::Gray;
}

// A small white bitmap to draw on.
class TPicture
{
public:
    TPicture(int width, int height) : bitmap_(TSize(width, height))
    {
        dc.SelectObject(bitmap_);
        dc.FillRect({0, 0, width, height}, TBrush(TColor::White));
    }

    std::vector<string> Rows() const
    {
        std::vector<string> rows;
        for (int y = 0; y < bitmap_.Height(); ++y) {
            rows.emplace_back();
            for (int x = 0; x < bitmap_.Width(); ++x)
                rows.back() += Letter(ColorOf(bitmap_.Surface()->Row(y)[x]));
        }
        return rows;
    }
    const TBitmap& Bitmap() const { return bitmap_; }

private:
    static char Letter(TColor color)
    {
        for (const auto& [known, letter] : pictureLetters)
            if (known == color)
                return letter;
        return '?';
    }

    TBitmap bitmap_;

public:
    TMemoryDC dc;
};

struct TRows {
    std::vector<string> rows;
    bool operator==(const TRows&) const = default;
    friend std::ostream& operator<<(std::ostream& out, const TRows& picture)
    {
        for (const string& row : picture.rows)
            out << '\n' << row;
        return out;
    }
};
