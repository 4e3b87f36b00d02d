#pragma once

#include "winlib/draw/dc.h"
#include "winlib/modules/module.h"

struct TOWLx {
    static constexpr TPoint ptZero{};
    static constexpr TSize szZero{};
};

// A memory context that draws on a bitmap with its own origin: copying pen mode, transparent background.
class TMemoryDCx : public TMemoryDC
{
public:
    TMemoryDCx(TBitmap* bitmap, const TPoint& origin);
    explicit TMemoryDCx(const TDC& compatible);
};

HINSTANCE InstanceOf(const TModule* module); // null for none

// The caller owns the new bitmap. A missing resource is told in a box and gives a bitmap of one pixel.
TBitmap* MakeBitmap(const TSize& size, bool monochrome);
TBitmap* MakeBitmap(HINSTANCE instance, int id, bool deviceDependent);

void DrawBitmap(TDC& dc, const TBitmap& bitmap, const TPoint& at);
void InvertBitmap(TBitmap& bitmap);
TSize LoadBitmapSize(int id, TModule* module);

// The interface library's own module, which holds the shared cursors: 26000 and 26001, an open and a closing
// hand; 26002 and 26003, a pen, ready and pressed.
TModule* GetCursorsModule();

struct TBitMask {
    std::uint32_t mask;
    int GetLeastNo() const; // of the lowest set bit; 32 when there is none
};
