#include "winlib/draw/dib.h"
#include "winlib/draw/objects.h"
#include "winlib/draw/png.h"
#include "winlib/modules/module.h"

namespace
{

std::shared_ptr<TSurface> LoadSurface(const TModule& module, const TResId& id, bool deviceDependent)
{
    const TResource resource = module.FindResource(id, RT_BITMAP);
    const auto dib = TDib::Read(resource.bytes);
    if (!dib)
        return std::make_shared<TSurface>(TSize(1, 1));
    // Two-colour pictures can stay of 1 bit.
    const bool monochrome = deviceDependent && dib->BitsPerPixel() == 1;
    auto surface = std::make_shared<TSurface>(dib->Size(), monochrome);
    for (int y = 0; y < surface->Height(); ++y) {
        std::uint32_t* row = surface->Row(y);
        for (int x = 0; x < surface->Width(); ++x) {
            const std::uint32_t pixel = dib->Pixel(x, y) & 0xFFFFFF;
            row[x] = monochrome ? IsLight(ColorOf(pixel)) : pixel;
        }
    }
    return surface;
}

} // namespace

TBitmap::TBitmap(const TSize& size, bool monochrome) : surface_(std::make_shared<TSurface>(size, monochrome))
{
}

TBitmap::TBitmap(const TBitmap& other) : surface_(std::make_shared<TSurface>(*other.surface_)) {}

TBitmap::TBitmap(const TModule& module, const TResId& id, bool deviceDependent)
    : surface_(LoadSurface(module, id, deviceDependent))
{
}

TBitmap::~TBitmap() = default;

int TBitmap::Width() const
{
    return surface_->Width();
}

int TBitmap::Height() const
{
    return surface_->Height();
}

bool TBitmap::IsMonochrome() const
{
    return surface_->IsMonochrome();
}

bool TBitmap::SavePng(const string& path) const
{
    return ::SavePng(*surface_, path);
}
