#include "winlib/draw/fonts.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <vector>

namespace
{

constexpr int boldFrom = 600;
constexpr int defaultCell = 16;

struct TMeasures {
    int cell;
    int size; // pixels per em
    int ascent;
};

// Cells of the sizes that the system's texts were laid out with.
constexpr TMeasures knownCells[] = {{16, 14, 13}, {14, 12, 11}, {13, 11, 10},
                                    {12, 11, 10}, {11, 10, 9},  {8, 9, 7}};

// Characters of 8 pixels are too coarse to read.
constexpr int smallestCharacters = 9;

// The fonts' own proportions: line height and ascent of one em.
constexpr double lineOfEm = 1.149;
constexpr double ascentOfEm = 0.905;

int NearestSize(double wanted)
{
    int nearest = glyphFaces[0].size;
    for (int i = 0; i < glyphFaceCount; ++i)
        if (std::abs(glyphFaces[i].size - wanted) < std::abs(nearest - wanted))
            nearest = glyphFaces[i].size;
    return nearest;
}

int AscentOf(int size)
{
    return static_cast<int>(std::lround(size * ascentOfEm));
}

TMeasures MeasuresOf(int height)
{
    height = std::clamp(height, -1000, 1000);
    if (height < 0) {
        const int size = NearestSize(std::max(-height, smallestCharacters));
        return {static_cast<int>(std::lround(size * lineOfEm)), size, AscentOf(size)};
    }
    const int cell = height ? height : defaultCell;
    for (const TMeasures& known : knownCells)
        if (known.cell == cell)
            return known;
    const int size = NearestSize(cell / lineOfEm);
    return {cell, size, std::min(AscentOf(size), cell)};
}

const TGlyphFace* FaceOf(bool serif, bool bold, int size)
{
    const auto* end = glyphFaces + glyphFaceCount;
    const auto* found = std::find_if(glyphFaces, end, [=](const TGlyphFace& face) {
        return face.serif == serif && face.bold == bold && face.size == size;
    });
    return found == end ? glyphFaces : found;
}

bool ContainsNoCase(std::string_view text, std::string_view word)
{
    for (std::size_t i = 0; i + word.size() <= text.size(); ++i)
        if (EqualNoCase(text.substr(i, word.size()), word))
            return true;
    return false;
}

std::shared_ptr<TFontData> MakeFont(const char* face, int height, int weight)
{
    auto data = std::make_shared<TFontData>();
    const TMeasures measures = MeasuresOf(height);
    data->symbols = face && ContainsNoCase(face, "symbol");
    data->face = FaceOf(data->symbols, weight >= boldFrom, measures.size);
    data->cell = measures.cell;
    data->ascent = measures.ascent;
    return data;
}

// What the symbol faces show in place of a character.
char32_t SymbolOf(char32_t c)
{
    static constexpr char32_t small[] = U"αβχδεφγηιφκλμνοπθρστυωωξψζ";
    static constexpr char32_t capital[] = U"ΑΒΧΔΕΦΓΗΙΘΚΛΜΝΟΠΘΡΣΤΥςΩΞΨΖ";
    if (c >= 'a' && c <= 'z')
        return small[c - 'a'];
    if (c >= 'A' && c <= 'Z')
        return capital[c - 'A'];
    switch (c) {
    case U'»':
        return U'≈';
    case U'і':
        return U'≥';
    case U'ћ':
        return U'ħ';
    default:
        return c;
    }
}

int FindCharacter(char32_t character)
{
    const auto* end = glyphCharacters + glyphCharacterCount;
    const auto* found = std::lower_bound(glyphCharacters, end, character);
    return found != end && *found == character ? static_cast<int>(found - glyphCharacters)
                                               : glyphCharacterCount - 1; // the sign for an unknown one
}

constexpr char32_t nearCharacters = 0x500; // up to the end of the Cyrillic ones

std::vector<std::uint16_t> MakeNearIndex()
{
    std::vector<std::uint16_t> index(nearCharacters);
    for (char32_t c = 0; c < nearCharacters; ++c)
        index[c] = static_cast<std::uint16_t>(FindCharacter(c));
    return index;
}

} // namespace

const TGlyph& GlyphOf(const TFontData& font, char32_t character)
{
    static const std::vector<std::uint16_t> nearIndex = MakeNearIndex();
    if (font.symbols)
        character = SymbolOf(character);
    return font.face->glyphs[character < nearCharacters ? nearIndex[character] : FindCharacter(character)];
}

int TextWidth(const TFontData& font, std::string_view text)
{
    int width = 0;
    ForEachGlyph(font, text, [&](const TGlyph& glyph) { width += glyph.advance; });
    return width;
}

const std::shared_ptr<TFontData>& DefaultFont()
{
    static const auto& font = *new std::shared_ptr<TFontData>(MakeFont("", defaultCell, FW_NORMAL));
    return font;
}

TFont::TFont(const char* face, int height, int weight) : data_(MakeFont(face, height, weight)) {}

TFont::TFont(HFONT handle)
    : data_(THandleBook<TFontData>::The().Find(reinterpret_cast<std::uintptr_t>(handle)))
{
    if (!data_)
        data_ = DefaultFont();
}

HFONT TFont::GetHandle() const
{
    return reinterpret_cast<HFONT>(TFontData::HandleOf(data_));
}

int TFont::CellHeight() const
{
    return data_->cell;
}

int TFont::Ascent() const
{
    return data_->ascent;
}

int TFont::TextWidth(std::string_view text) const
{
    return ::TextWidth(*data_, text);
}

string TFont::AsShown(std::string_view text) const
{
    if (!data_->symbols)
        return string(text);
    string shown;
    for (size_t at = 0; at < text.size();)
        AppendChar(shown, SymbolOf(NextChar(text, at)));
    return shown;
}
