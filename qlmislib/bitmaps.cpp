#include "qlmislib/bitmaps.h"

#include "qlmislib/message_box.h"
#include "winlib/modules/this_module.h"
#include "winlib/values/files.h"

#include <bit>

TModule* GetCursorsModule()
{
    return ThisModule();
}

TMemoryDCx::TMemoryDCx(TBitmap* bitmap, const TPoint& origin)
{
    SetBkMode(TRANSPARENT);
    SetViewportOrg(origin);
    if (bitmap)
        SelectObject(*bitmap);
}

TMemoryDCx::TMemoryDCx(const TDC& compatible) : TMemoryDC(compatible)
{
    SetBkMode(TRANSPARENT);
}

HINSTANCE InstanceOf(const TModule* module)
{
    return module ? module->GetInstance() : nullptr;
}

TBitmap* MakeBitmap(const TSize& size, bool monochrome)
{
    return new TBitmap(size, monochrome);
}

TBitmap* MakeBitmap(HINSTANCE instance, int id, bool deviceDependent)
{
    TModule* const module = TModule::FromInstance(instance);
    if (module && module->HasBitmap(id))
        return new TBitmap(*module, id, deviceDependent);
    const string path = module ? module->GetFileName() : "";
    const string text = Format("Can't load a bitmap from resource #%d\nat module %s", id,
                               path.c_str() + DirectoryOf(path).size());
    QLMMessageBox(static_cast<HWND>(nullptr), text.c_str(), "", MB_OK | MB_ICONEXCLAMATION);
    return new TBitmap(TSize(1, 1));
}

void DrawBitmap(TDC& dc, const TBitmap& bitmap, const TPoint& at)
{
    TMemoryDC source(dc);
    source.SelectObject(bitmap);
    dc.BitBlt(TRect(at, bitmap.Size()), source, TPoint());
}

void InvertBitmap(TBitmap& bitmap)
{
    const TBitmap copy(bitmap);
    TMemoryDC source;
    source.SelectObject(copy);
    TMemoryDC target;
    target.SelectObject(bitmap);
    target.BitBlt(TRect(TPoint(), bitmap.Size()), source, TPoint(), NOTSRCCOPY);
}

TSize LoadBitmapSize(int id, TModule* module)
{
    const std::unique_ptr<TBitmap> bitmap(MakeBitmap(InstanceOf(module), id, false));
    return bitmap->Size();
}

int TBitMask::GetLeastNo() const
{
    return std::countr_zero(mask);
}
