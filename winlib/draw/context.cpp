#include "winlib/draw/context.h"

#include "winlib/draw/fonts.h"
#include "winlib/draw/target.h"

TDCState::TSettings::TSettings() : font(DefaultFont())
{
    static const auto& blackPen = *new std::shared_ptr<TPenData>(TPen::Stock(BLACK_PEN).Data());
    static const auto& whiteBrush = *new std::shared_ptr<TBrushData>(TBrush(TColor::White).Data());
    pen = blackPen;
    brush = whiteBrush;
}

TDCState::TDCState(HWND drawnWindow, TWindowPart drawnPart) : window_(drawnWindow), part_(drawnPart)
{
    Refit();
}

TDCState::~TDCState()
{
    constexpr unsigned many = 16;
    if (surface && figures_ > 0)
        surface->IsBusy = figures_ >= many;
}

void TDCState::Attach(std::shared_ptr<TSurface> bitmap)
{
    window_ = nullptr;
    corner = TPoint();
    surface = std::move(bitmap);
    Refit();
}

void TDCState::FetchPicture() const
{
    constexpr int largest = 1 << 16; // pixels; more would push out what was fetched first
    constexpr int cacheLine = 16;
    if (surface->Stride() * surface->Height() > largest)
        return;
    const std::uint32_t* pixels = surface->Row(0);
    for (int left = surface->Stride() * surface->Height(); left > 0; left -= cacheLine, pixels += cacheLine)
        __builtin_prefetch(pixels, 1);
}

void TDCState::Refit()
{
    if (window_) {
        TDrawTarget target =
            part_ == TWindowPart::Client ? ClientTarget(window_) : WholeWindowTarget(window_);
        surface = std::move(target.surface);
        corner = target.origin;
        limits = target.clip;
    } else if (surface) {
        limits = surface->Bounds();
    }
    surfaceBounds_ = surface ? surface->Bounds() : TRect();
    limits &= surfaceBounds_;
    ClipChanged();
}

void TDCState::ClipChanged()
{
    if (!settings.clip) {
        visible_ = TRegion(limits);
        return;
    }
    visible_ = *settings.clip;
    visible_.Offset(corner);
    visible_.Intersect(limits);
}
