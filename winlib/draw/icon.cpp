#include "winlib/draw/dib.h"
#include "winlib/draw/objects.h"
#include "winlib/draw/system_icons.h"
#include "winlib/modules/module.h"

namespace
{

constexpr int cursorResource = 1;
constexpr int cursorGroup = 12;

std::shared_ptr<const TSurface> SurfaceOf(const TDib& dib)
{
    const auto pixels = std::make_shared<TSurface>(dib.Size());
    constexpr std::uint32_t opaque = 0xFF000000;
    bool hasOpacity = false;
    if (dib.BitsPerPixel() == 32)
        for (int y = 0; y < pixels->Height(); ++y)
            for (int x = 0; x < pixels->Width(); ++x)
                hasOpacity |= (dib.Pixel(x, y) & opaque) != 0;
    for (int y = 0; y < pixels->Height(); ++y) {
        std::uint32_t* row = pixels->Row(y);
        for (int x = 0; x < pixels->Width(); ++x) {
            const std::uint32_t pixel = dib.Pixel(x, y);
            if (hasOpacity)
                row[x] = pixel;
            else if (!dib.IsMasked(x, y))
                row[x] = pixel | opaque;
        }
    }
    return pixels;
}

} // namespace

std::unique_ptr<TIcon> TIcon::FromImage(std::span<const std::uint8_t> bytes)
{
    const auto dib = TDib::Read(bytes, TDib::TKind::Icon);
    if (!dib)
        return nullptr;
    std::unique_ptr<TIcon> icon(new TIcon);
    icon->surface_ = SurfaceOf(*dib);
    return icon;
}

TIcon::TIcon(const TModule& module, const TResId& id)
{
    const auto icon = module.LoadIcon(id);
    surface_ = icon ? icon->surface_ : SystemIconSurface(IDI_QUESTION);
}

TIcon TIcon::System(int id)
{
    TIcon icon;
    icon.surface_ = SystemIconSurface(id);
    return icon;
}

TSize TIcon::Size() const
{
    return surface_->Bounds().Size();
}

// A group lists its images in records of 14 bytes after a head of 6: the number of the image is the last
// word. An image begins with the hot spot.
std::unique_ptr<TCursorImage> LoadCursorImage(const TModule& module, int id)
{
    constexpr std::size_t imageNumber = 6 + 12;
    constexpr std::size_t hotSpotBytes = 4;
    const auto word = [](std::span<const std::uint8_t> bytes, std::size_t at) {
        return bytes[at] | bytes[at + 1] << 8;
    };
    const TResource group = module.FindResource(id, cursorGroup);
    if (group.bytes.size() < imageNumber + 2)
        return nullptr;
    const TResource image = module.FindResource(word(group.bytes, imageNumber), cursorResource);
    if (image.bytes.size() < hotSpotBytes)
        return nullptr;
    const auto dib = TDib::Read(image.bytes.subspan(hotSpotBytes), TDib::TKind::Icon);
    if (!dib)
        return nullptr;
    return std::make_unique<TCursorImage>(
        TCursorImage{SurfaceOf(*dib), {word(image.bytes, 0), word(image.bytes, 2)}});
}
