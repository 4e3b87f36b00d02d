#include "gliv/core/bitmaps.h"

#include <cstdlib>

TBmp::TBmp(int id, HINSTANCE instance)
{
    Set(MakeBitmap(instance, id, false));
}

TBmp::TBmp(const TBitmap& bitmap)
{
    Set(new TBitmap(bitmap));
}

TBmp::TBmp(const TSize& size)
{
    Set(MakeBitmap(size, false));
}

TBmp::TBmp(const TBmp& other) : hotSpot(other.hotSpot)
{
    Set(new TBitmap(*other.bitmap_));
}

TBmp::~TBmp() = default;

void TBmp::Set(TBitmap* bitmap)
{
    bitmap_.reset(bitmap);
    width_ = bitmap->Width();
    height_ = bitmap->Height();
}

void TBmp::Draw(TDC& dc, const TPoint& at, const TRect& part) const
{
    const TMemoryDCx picture(bitmap_.get(), hotSpot);
    dc.BitBlt(part.OffsetBy(at), picture, part.TopLeft());
}

TRect TBmp::GetBounds(const TPoint& at) const
{
    return {at - hotSpot, TSize(width_, height_)};
}

TMemoryDCx& TBmp::CaptureDC()
{
    memoryDC_ = std::make_unique<TMemoryDCx>(bitmap_.get(), hotSpot);
    return *memoryDC_;
}

void TBmp::ReleaseDC()
{
    memoryDC_.reset();
}

void TBmp::GetImage(TDC& dc, const TPoint& at)
{
    auto image = std::make_unique<TBitmap>(TSize(width_, height_));
    TMemoryDCx(image.get(), hotSpot).BitBlt(GetBounds({}), dc, at - hotSpot);
    Set(image.release());
}

void TGrayBmp::GraySelf()
{
    constexpr std::uint32_t destinationAndNotPattern = 0x000A0329;
    constexpr std::uint32_t destinationOrPattern = 0x00FA0089;
    const auto& everyOther = THatch8x8Brush::Hatch11F1;
    TMemoryDCx& dc = CaptureDC();
    const TBmpDCPtr guard(this);
    dc.SelectObject(THatch8x8Brush(everyOther, TColor::White, TColor::Black));
    dc.PatBlt(GetBounds({}), destinationAndNotPattern);
    dc.SelectObject(THatch8x8Brush(everyOther, TColor::LtGray, TColor::Black));
    dc.PatBlt(GetBounds({}), destinationOrPattern);
}

void TScrollBmp::Draw(TDC& dc, const TPoint& at, const TRect& part) const
{
    const TPoint shown = viewSize == TSize() ? TPoint() : viewOrigin;
    const TMemoryDCx picture(bitmap_.get(), hotSpot);
    dc.BitBlt(part.OffsetBy(at), picture, part.TopLeft() + shown);
}

TRect TScrollBmp::GetBounds(const TPoint& at) const
{
    return viewSize == TSize() ? TBmp::GetBounds(at) : TRect(at - hotSpot, viewSize);
}

void TScrollBmp::SetZoomOrg(int x, int y)
{
    const TPoint farCorner(Width() - viewSize.cx, Height() - viewSize.cy);
    if (x < 0 || y < 0)
        viewOrigin = {};
    else if (x > farCorner.x || y > farCorner.y)
        viewOrigin = farCorner;
    else
        viewOrigin = {x, y};
}

TTranBmp::TTranBmp(int id, TColor transparent, HINSTANCE instance) : TBmp(id, instance)
{
    SetTranCol(transparent);
}

TTranBmp::TTranBmp(const TBitmap& bitmap, TColor transparent) : TBmp(bitmap)
{
    SetTranCol(transparent);
}

TTranBmp::TTranBmp(int id, int maskId, HINSTANCE instance)
    : TBmp(id, instance), mask_(MakeBitmap(instance, maskId, true))
{
    BlackenTransparent();
}

void TTranBmp::SetTranCol(TColor transparent)
{
    mask_.reset(MakeBitmap(bitmap_->Size(), true));
    TMemoryDCx picture(bitmap_.get(), {});
    picture.SetBkColor(transparent); // becomes 1 in the mask
    TMemoryDCx(mask_.get(), {}).BitBlt({{}, mask_->Size()}, picture, {});
    BlackenTransparent();
}

void TTranBmp::BlackenTransparent()
{
    constexpr std::uint32_t destinationAndNotSource = 0x00220326;
    TMemoryDCx picture(bitmap_.get(), {});
    picture.SetBkColor(TColor::White);
    picture.SetTextColor(TColor::Black);
    picture.BitBlt({{}, mask_->Size()}, TMemoryDCx(mask_.get(), {}), {}, destinationAndNotSource);
}

void TTranBmp::Draw(TDC& dc, const TPoint& at, const TRect& part) const
{
    dc.SetTextColor(TColor::Black);
    dc.SetBkColor(TColor::White);
    const TMemoryDCx mask(mask_.get(), hotSpot);
    dc.BitBlt(part.OffsetBy(at), mask, part.TopLeft(), SRCAND);
    const TMemoryDCx picture(bitmap_.get(), hotSpot);
    dc.BitBlt(part.OffsetBy(at), picture, part.TopLeft(), SRCPAINT);
}

bool TTranBmp::IsOpaque(const TPoint& p) const
{
    return TMemoryDCx(mask_.get(), hotSpot).GetPixel(p) == TColor::Black;
}

void TExSprite::Show(TDC& dc, const TPoint& at)
{
    Draw(dc, at);
    hidden_ = false;
    position = at;
    savedOrigin_ = dc.GetViewportOrg();
}

void TExSprite::Hide(TDC& dc)
{
    if (hidden_)
        return;
    hidden_ = true;
    FollowOrigin(dc);
    RestoreBackground(dc, GetBounds(position));
}

// The sprite stays where it is on the screen when the context's origin moves.
void TExSprite::FollowOrigin(const TDC& dc)
{
    const TPoint origin = dc.GetViewportOrg();
    position += savedOrigin_ - origin;
    savedOrigin_ = origin;
}

void TExSprite::Move(TDC& dc, const TPoint& to)
{
    if (hidden_) {
        Show(dc, to);
        return;
    }
    FollowOrigin(dc);
    const TRect before = GetBounds(position);
    const TRect after = GetBounds(to);
    if (!before.Touches(after)) {
        RestoreBackground(dc, before);
        Show(dc, to);
        return;
    }
    const TRect both = before | after;
    TBmp composed(both.Size());
    composed.hotSpot = -both.TopLeft(); // drawn at the origin, it covers both places
    TMemoryDCx& composing = composed.CaptureDC();
    RestoreBackground(composing, both);
    Draw(composing, to);
    composed.Draw(dc, {});
    position = to;
}

void TExSpriteOnPaper::RestoreBackground(TDC& dc, const TRect& r)
{
    dc.FillRect(r, TBrush(paper));
}

void TExSpriteOnBitmap::RestoreBackground(TDC& dc, const TRect& r)
{
    if (!background)
        return;
    const TMemoryDCx under(background, savedOrigin_);
    dc.BitBlt(r, under, r.TopLeft());
}
