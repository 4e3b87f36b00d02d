// Draws the characters of the Liberation fonts as one-bit pictures, the way their hinting was made for, and
// writes them as C++ arrays.
//
//     make_glyphs FONT-DIRECTORY OUTPUT.cpp

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_MODULE_H

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <string>
#include <utility>
#include <vector>

namespace
{

constexpr int sizes[] = {9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 20, 22, 24, 28, 32, 36};

// What the Liberation fonts have of the characters that texts on physics use. The last one stands for all
// others.
constexpr std::pair<char32_t, char32_t> ranges[] = {
    {0x20, 0x7E},     {0xA0, 0xFF},     {0x127, 0x127},   {0x131, 0x131},   {0x192, 0x192},
    {0x2C6, 0x2C6},   {0x2DC, 0x2DC},   {0x384, 0x38A},   {0x38C, 0x38C},   {0x38E, 0x3A1},
    {0x3A3, 0x3CE},   {0x401, 0x45F},   {0x490, 0x491},   {0x2010, 0x2011}, {0x2013, 0x2015},
    {0x2018, 0x201E}, {0x2020, 0x2022}, {0x2026, 0x2026}, {0x2030, 0x2030}, {0x2032, 0x2033},
    {0x2039, 0x203A}, {0x2044, 0x2044}, {0x207F, 0x207F}, {0x20AC, 0x20AC}, {0x2113, 0x2113},
    {0x2116, 0x2116}, {0x2122, 0x2122}, {0x2126, 0x2126}, {0x2190, 0x2195}, {0x2202, 0x2202},
    {0x2206, 0x2206}, {0x220F, 0x220F}, {0x2211, 0x2212}, {0x2215, 0x2215}, {0x2219, 0x221A},
    {0x221E, 0x221F}, {0x222B, 0x222B}, {0x2248, 0x2248}, {0x2260, 0x2261}, {0x2264, 0x2265},
    {0x25A0, 0x25A1}, {0x25B2, 0x25B2}, {0x25BA, 0x25BA}, {0x25BC, 0x25BC}, {0x25C4, 0x25C4},
    {0x25CA, 0x25CB}, {0x25CF, 0x25CF}, {0xFFFD, 0xFFFD}};

void Check(bool good, const std::string& what)
{
    if (good)
        return;
    std::fprintf(stderr, "make_glyphs: %s\n", what.c_str());
    std::exit(1);
}

FT_Face Open(FT_Library library, const std::string& path)
{
    FT_Face face = nullptr;
    Check(FT_New_Face(library, path.c_str(), 0, &face) == 0,
          "cannot read " + path + " (Debian package fonts-liberation)");
    return face;
}

class TWriter
{
public:
    explicit TWriter(const char* path) : file_(std::fopen(path, "w"))
    {
        Check(file_ != nullptr, std::string("cannot write ") + path);
        std::fprintf(file_, "#include \"winlib/fonts/glyphs.h\"\n\n");
    }

    void Characters(const std::vector<char32_t>& characters)
    {
        std::fprintf(file_, "const char32_t glyphCharacters[] = {");
        for (const char32_t c : characters)
            std::fprintf(file_, "%u,", static_cast<unsigned>(c));
        std::fprintf(file_, "};\nconst int glyphCharacterCount = %zu;\n", characters.size());
    }

    void Face(const std::vector<FT_Face>& sources, const std::vector<char32_t>& characters, bool serif,
              bool bold, int size)
    {
        faces_ += std::string("{") + (serif ? "true," : "false,") + (bold ? "true," : "false,") +
                  std::to_string(size) + ",glyphs" + std::to_string(faceCount_) + "},\n";
        std::fprintf(file_, "static const TGlyph glyphs%d[] = {\n", faceCount_++);
        for (const FT_Face source : sources)
            Check(FT_Set_Pixel_Sizes(source, 0, size) == 0, "a font refuses a size");
        const std::vector<FT_Face> reversed(sources.rbegin(), sources.rend());
        for (const char32_t c : characters) // without serifs the ν of "hν" looks like the v of "mv"
            Glyph(c == U'ν' && !serif ? reversed : sources, c, bold && size <= 12);
        std::fprintf(file_, "};\n");
    }

    void Finish()
    {
        std::fprintf(file_, "const TGlyphFace glyphFaces[] = {\n%s};\nconst int glyphFaceCount = %d;\n",
                     faces_.c_str(), faceCount_);
        std::fprintf(file_, "const std::uint8_t glyphBits[] = {");
        for (std::size_t i = 0; i < bits_.size(); ++i)
            std::fprintf(file_, "%s%d,", i % 40 ? "" : "\n", bits_[i]);
        std::fprintf(file_, "0};\n");
        Check(std::fclose(file_) == 0, "the output is incomplete");
    }

private:
    // A picture may end in empty columns.
    static int InkWidth(const FT_Bitmap& picture)
    {
        int width = 0;
        for (unsigned y = 0; y < picture.rows; ++y) {
            const unsigned char* row = picture.buffer + static_cast<long>(y) * picture.pitch;
            for (int x = width; x < static_cast<int>(picture.width); ++x)
                if (row[x / 8] & (0x80 >> x % 8))
                    width = x + 1;
        }
        return width;
    }

    // From the first font that has the character; else its sign for a missing one. Small bold characters that
    // fill their cell would run into the next one: `spaced` keeps a pixel free. Digits stay equally wide.
    void Glyph(const std::vector<FT_Face>& sources, char32_t character, bool spaced)
    {
        FT_Face face = sources.front();
        for (const FT_Face source : sources) {
            if (FT_Get_Char_Index(source, character)) {
                face = source;
                break;
            }
        }
        Check(FT_Load_Char(face, character, FT_LOAD_RENDER | FT_LOAD_TARGET_MONO) == 0,
              "a character cannot be drawn");
        const FT_GlyphSlot slot = face->glyph;
        const FT_Bitmap& picture = slot->bitmap;
        long advance = (slot->advance.x + 32) >> 6;
        const bool isDigit = character >= '0' && character <= '9';
        if (spaced && !isDigit)
            advance = std::max(advance, slot->bitmap_left + InkWidth(picture) + 1L);
        std::fprintf(file_, "{%zu,%d,%d,%u,%u,%ld},", bits_.size(), slot->bitmap_left, slot->bitmap_top,
                     picture.width, picture.rows, advance);
        for (unsigned y = 0; y < picture.rows; ++y) {
            const unsigned char* row = picture.buffer + static_cast<long>(y) * picture.pitch;
            bits_.insert(bits_.end(), row, row + (picture.width + 7) / 8);
        }
    }

    std::FILE* file_;
    std::vector<unsigned char> bits_;
    std::string faces_;
    int faceCount_ = 0;
};

} // namespace

int main(int argc, char* argv[])
{
    Check(argc == 3, "expects the fonts' directory and the output file");
    const std::string directory = std::string(argv[1]) + "/Liberation";
    FT_Library library = nullptr;
    Check(FT_Init_FreeType(&library) == 0, "FreeType does not start");
    // The interpreter that moves points in both directions: made for one-bit pictures.
    FT_UInt version = 35;
    FT_Property_Set(library, "truetype", "interpreter-version", &version);

    std::vector<char32_t> characters;
    for (const auto& [first, last] : ranges)
        for (char32_t c = first; c <= last; ++c)
            characters.push_back(c);

    TWriter writer(argv[2]);
    writer.Characters(characters);
    for (const char* weight : {"-Regular.ttf", "-Bold.ttf"}) {
        const FT_Face sans = Open(library, directory + "Sans" + weight);
        const FT_Face serif = Open(library, directory + "Serif" + weight);
        const bool bold = weight[1] == 'B';
        for (const int size : sizes) {
            writer.Face({sans, serif}, characters, false, bold, size);
            writer.Face({serif, sans}, characters, true, bold, size);
        }
    }
    writer.Finish();
    FT_Done_FreeType(library);
}
