#include "winlib/draw/png.h"

#include <zlib.h>

#include <fstream>
#include <vector>

namespace
{

using TBytes = std::vector<std::uint8_t>;

void AppendNumber(TBytes& bytes, std::uint32_t number)
{
    for (int shift = 24; shift >= 0; shift -= 8)
        bytes.push_back(static_cast<std::uint8_t>(number >> shift));
}

void AppendChunk(TBytes& file, const char* type, const TBytes& content)
{
    AppendNumber(file, static_cast<std::uint32_t>(content.size()));
    const std::size_t start = file.size();
    file.insert(file.end(), type, type + 4);
    file.insert(file.end(), content.begin(), content.end());
    AppendNumber(file, static_cast<std::uint32_t>(
                           crc32(0, file.data() + start, static_cast<uInt>(file.size() - start))));
}

TBytes RowsOf(const TSurface& picture, bool transparency)
{
    TBytes rows;
    rows.reserve((4 * static_cast<std::size_t>(picture.Width()) + 1) * picture.Height());
    for (int y = 0; y < picture.Height(); ++y) {
        rows.push_back(0); // no filter
        for (int x = 0; x < picture.Width(); ++x) {
            const std::uint32_t stored = picture.Row(y)[x];
            const std::uint32_t pixel = picture.IsMonochrome() && stored ? 0xFFFFFFFF : stored;
            for (const int shift : {16, 8, 0})
                rows.push_back(static_cast<std::uint8_t>(pixel >> shift));
            if (transparency)
                rows.push_back(static_cast<std::uint8_t>(pixel >> 24));
        }
    }
    return rows;
}

} // namespace

bool SavePng(const TSurface& picture, const string& path, bool transparency)
{
    if (picture.Width() < 1 || picture.Height() < 1)
        return false;
    const TBytes rows = RowsOf(picture, transparency);
    uLongf size = compressBound(static_cast<uLong>(rows.size()));
    TBytes packed(size);
    if (compress(packed.data(), &size, rows.data(), static_cast<uLong>(rows.size())) != Z_OK)
        return false;
    packed.resize(size);

    TBytes header;
    AppendNumber(header, static_cast<std::uint32_t>(picture.Width()));
    AppendNumber(header, static_cast<std::uint32_t>(picture.Height()));
    constexpr std::uint8_t colour = 2;
    constexpr std::uint8_t colourAndOpacity = 6;
    header.insert(header.end(), {8, transparency ? colourAndOpacity : colour, 0, 0, 0});

    TBytes file = {0x89, 'P', 'N', 'G', '\r', '\n', 0x1A, '\n'};
    AppendChunk(file, "IHDR", header);
    AppendChunk(file, "IDAT", packed);
    AppendChunk(file, "IEND", {});
    std::ofstream out(path, std::ios::binary);
    out.write(reinterpret_cast<const char*>(file.data()), static_cast<std::streamsize>(file.size()));
    out.close();
    return out.good();
}
