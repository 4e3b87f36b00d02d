#include "artwork/pictures/picture_files.h"

#include "artwork/binary_file.h"

#include <functional>
#include <map>
#include <stdexcept>

namespace
{

constexpr std::uint32_t white = 0xFFFFFF;
constexpr std::uint32_t black = 0;

std::uint32_t OnWhite(const TPixel& pixel)
{
    const auto mixed = [&](int part) {
        return static_cast<std::uint32_t>((part * pixel.opacity + 255 * (255 - pixel.opacity) + 127) / 255);
    };
    return mixed(pixel.red) << 16 | mixed(pixel.green) << 8 | mixed(pixel.blue);
}

bool IsSolid(const TPixel& pixel)
{
    return pixel.opacity >= 128;
}

// Rows from the bottom, each filled up to four bytes. `bits` answers a pixel's value.
std::string Rows(const TImage& image, int bitsPerPixel,
                 const std::function<std::uint32_t(const TPixel&)>& bits)
{
    std::string rows;
    for (int y = image.height - 1; y >= 0; --y) {
        std::string row;
        std::uint32_t collected = 0;
        int collectedBits = 0;
        for (int x = 0; x < image.width; ++x) {
            const std::uint32_t value = bits(image.At(x, y));
            if (bitsPerPixel >= 8) {
                for (int shift = 0; shift < bitsPerPixel; shift += 8)
                    row += static_cast<char>(value >> shift);
                continue;
            }
            collected = collected << bitsPerPixel | value;
            collectedBits += bitsPerPixel;
            if (collectedBits % 8 == 0)
                row += static_cast<char>(collected);
        }
        if (collectedBits % 8 != 0)
            row += static_cast<char>(collected << (8 - collectedBits % 8));
        row.resize((row.size() + 3) / 4 * 4, '\0');
        rows += row;
    }
    return rows;
}

std::string InfoHeader(int width, int height, int bitsPerPixel, size_t colors)
{
    TBinaryFile header;
    header.Double(40).Double(width).Double(height).Word(1).Word(bitsPerPixel);
    header.Double(0).Double(0).Double(0).Double(0).Double(colors).Double(0);
    return header.Made();
}

std::string Bitmap(const TImage& image, int bitsPerPixel, const std::vector<std::uint32_t>& palette,
                   const std::function<std::uint32_t(const TPixel&)>& bits)
{
    const std::string rows = Rows(image, bitsPerPixel, bits);
    const size_t start = 14 + 40 + 4 * palette.size();
    TBinaryFile file;
    file.Add("BM").Double(start + rows.size()).Double(0).Double(start);
    file.Add(InfoHeader(image.width, image.height, bitsPerPixel, palette.size()));
    for (const std::uint32_t color : palette)
        file.Double(color);
    return file.Add(rows).Made();
}

std::uint32_t IsTransparent(const TPixel& pixel)
{
    return IsSolid(pixel) ? 0 : 1;
}

// One image of an icon file: twice the height, since the mask follows the picture.
std::string IconImage(const TImage& image)
{
    const auto color = [](const TPixel& pixel) {
        return static_cast<std::uint32_t>(pixel.opacity) << 24 | pixel.red << 16 | pixel.green << 8 |
               pixel.blue;
    };
    return InfoHeader(image.width, 2 * image.height, 32, 0) + Rows(image, 32, color) +
           Rows(image, 1, IsTransparent);
}

} // namespace

std::string BmpFile(const TImage& image)
{
    std::map<std::uint32_t, std::uint32_t> places;
    for (const TPixel& pixel : image.pixels)
        places.emplace(OnWhite(pixel), 0);
    if (places.size() > 256)
        return Bitmap(image, 24, {}, OnWhite);

    std::vector<std::uint32_t> palette;
    for (auto& [color, place] : places) {
        place = static_cast<std::uint32_t>(palette.size());
        palette.push_back(color);
    }
    return Bitmap(image, palette.size() > 16 ? 8 : 4, palette,
                  [&](const TPixel& pixel) { return places[OnWhite(pixel)]; });
}

std::string MaskFile(const TImage& image)
{
    return Bitmap(image, 1, {black, white}, IsTransparent);
}

std::string IconFile(const std::vector<TImage>& images)
{
    TBinaryFile file;
    file.Word(0).Word(1).Word(images.size());
    const size_t start = 6 + 16 * images.size();
    std::string pictures;
    for (const TImage& image : images) {
        const std::string picture = IconImage(image);
        file.Byte(image.width).Byte(image.height).Word(0).Word(1).Word(32);
        file.Double(picture.size()).Double(start + pictures.size());
        pictures += picture;
    }
    return file.Add(pictures).Made();
}

std::string CursorFile(const TImage& image, int hotX, int hotY)
{
    constexpr int side = 32;
    if (image.width > side || image.height > side)
        throw std::runtime_error("A cursor is at most 32 pixels wide and high");
    TImage whole{side, side, std::vector<TPixel>(side * side)};
    for (int y = 0; y < image.height; ++y) {
        for (int x = 0; x < image.width; ++x)
            whole.pixels[y * side + x] = image.At(x, y);
    }
    const auto isWhite = [](const TPixel& pixel) -> std::uint32_t {
        return IsSolid(pixel) && pixel.red + pixel.green + pixel.blue > 3 * 127 ? 1 : 0;
    };
    TBinaryFile picture;
    picture.Add(InfoHeader(side, 2 * side, 1, 2)).Double(black).Double(white);
    picture.Add(Rows(whole, 1, isWhite)).Add(Rows(whole, 1, IsTransparent));
    TBinaryFile file;
    file.Word(0).Word(2).Word(1).Byte(side).Byte(side).Word(0).Word(hotX).Word(hotY);
    return file.Double(picture.Made().size()).Double(22).Add(picture.Made()).Made();
}
