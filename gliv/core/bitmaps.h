#pragma once

#include "qlmislib/bitmaps.h"
#include "qlmislib/pointers.h"

// Pictures that objects and controls hold as members. A part is given in hot-spot coordinates: the pixel at
// hot spot + d is drawn at the drawing point + d.
class TBmp
{
public:
    TBmp(int id, HINSTANCE instance);
    explicit TBmp(const TBitmap& bitmap);
    explicit TBmp(const TSize& size);
    TBmp(const TBmp& other);
    virtual ~TBmp();
    TBmp& operator=(const TBmp&) = delete;

    void Set(TBitmap* bitmap); // takes it over
    virtual void Draw(TDC& dc, const TPoint& at, const TRect& part) const;
    void Draw(TDC& dc, const TPoint& at) const { Draw(dc, at, GetBounds({})); } // the whole picture
    virtual TRect GetBounds(const TPoint& at) const;

    TMemoryDCx& CaptureDC(); // drawing at (0, 0) draws at the hot spot
    void ReleaseDC();
    void GetImage(TDC& dc, const TPoint& at);

    int Width() const { return width_; }
    int Height() const { return height_; }
    const TBitmap& Bitmap() const { return *bitmap_; }

    TPoint hotSpot;

    class TBmpDCPtr
    {
    public:
        explicit TBmpDCPtr(TBmp* bmp) : bmp_(bmp) {}
        ~TBmpDCPtr() { bmp_->ReleaseDC(); }
        TBmpDCPtr(const TBmpDCPtr&) = delete;

    private:
        TBmp* bmp_;
    };

protected:
    THoldingPtr<TBitmap> bitmap_;

private:
    int width_ = 0;
    int height_ = 0;
    THoldingPtr<TMemoryDCx> memoryDC_;
};

// For disabled buttons: every other pixel becomes light gray.
class TGrayBmp : public TBmp
{
public:
    using TBmp::TBmp;
    explicit TGrayBmp(const TBmp& other) : TBmp(other) { GraySelf(); }
    void GraySelf();
};

// A picture of which a scrolled window is shown.
class TScrollBmp : public TBmp
{
public:
    using TBmp::TBmp;
    void Draw(TDC& dc, const TPoint& at, const TRect& part) const override;
    using TBmp::Draw;
    TRect GetBounds(const TPoint& at) const override;
    void SetZoomOrg(int x, int y);

    TSize viewSize; // (0, 0): all of it
    TPoint viewOrigin;
};

// A picture with a transparent colour or a mask: 1 where it is transparent, and there the picture itself is
// black.
class TTranBmp : public TBmp
{
public:
    TTranBmp(int id, TColor transparent, HINSTANCE instance);
    TTranBmp(const TBitmap& bitmap, TColor transparent);
    TTranBmp(int id, int maskId, HINSTANCE instance);
    void SetTranCol(TColor transparent);
    void Draw(TDC& dc, const TPoint& at, const TRect& part) const override;
    using TBmp::Draw;
    bool IsOpaque(const TPoint& p) const;

private:
    void BlackenTransparent();
    THoldingPtr<TBitmap> mask_;
};

// Moves over a background without flicker: a short move reaches the screen as one copy.
class TExSprite : public TTranBmp
{
public:
    using TTranBmp::TTranBmp;
    void Show(TDC& dc, const TPoint& at);
    void Hide(TDC& dc);
    void Move(TDC& dc, const TPoint& to);
    virtual void RestoreBackground(TDC&, const TRect&) {} // fills the rectangle without the sprite

    TPoint position; // where it was last drawn

protected:
    TPoint savedOrigin_; // the context's viewport origin then

private:
    void FollowOrigin(const TDC& dc);
    bool hidden_ = true;
};

class TExSpriteOnPaper : public TExSprite
{
public:
    using TExSprite::TExSprite;
    void RestoreBackground(TDC& dc, const TRect& r) override;
    TColor paper = TColor::White;
};

class TExSpriteOnBitmap : public TExSprite
{
public:
    using TExSprite::TExSprite;
    void RestoreBackground(TDC& dc, const TRect& r) override;
    TBitmap* background = nullptr; // in the screen context's coordinates, not owned
};
