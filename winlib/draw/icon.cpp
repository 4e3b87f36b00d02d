#include "winlib/draw/dib.h"
#include "winlib/draw/objects.h"
#include "winlib/draw/system_icons.h"
#include "winlib/modules/byte_reader.h"
#include "winlib/modules/module.h"

namespace
{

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

// An image begins with the hot spot.
std::unique_ptr<TCursorImage> LoadCursorImage(const TModule& module, int id)
{
    constexpr int usualWidth = 32;
    TByteReader reader(module.FindImage(id, RT_GROUP_CURSOR, RT_CURSOR, usualWidth).bytes);
    const int x = reader.Word();
    const int y = reader.Word();
    const auto dib = TDib::Read(reader.Rest(), TDib::TKind::Icon);
    if (!dib)
        return nullptr;
    return std::make_unique<TCursorImage>(TCursorImage{SurfaceOf(*dib), {x, y}});
}
