#pragma once

#include <cstdint>
#include <string>
#include <vector>

struct TPixel {
    std::uint8_t red = 0;
    std::uint8_t green = 0;
    std::uint8_t blue = 0;
    std::uint8_t opacity = 0;
};

struct TImage {
    int width = 0;
    int height = 0;
    std::vector<TPixel> pixels; // from the top

    const TPixel& At(int x, int y) const { return pixels[static_cast<size_t>(y) * width + x]; }
};

// The contents of the files that resource scripts take in. What is transparent becomes white in a bitmap; a
// mask has two colours, white for transparent and black for the rest.
std::string BmpFile(const TImage& image); // 4, 8 or 24 bits, as the colours need
std::string MaskFile(const TImage& image);
std::string IconFile(const std::vector<TImage>& images);
std::string CursorFile(const TImage& image, int hotX, int hotY); // 32 × 32, black and white
