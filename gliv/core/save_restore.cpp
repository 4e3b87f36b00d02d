#include "gliv/core/save_restore.h"

#include "gliv/core/object_window.h"
#include "qlmislib/bitmaps.h"

TSaveRestore::TSaveRestore(TObj* parent, int id, const TPoint& refPoint, const TRect& rect)
    : TRectRgn(parent, id, refPoint, rect), savedImage_(MakeBitmap(Size(), false))
{
}

TSaveRestore::TSaveRestore(TObj* parent, int id, const TRect& rect)
    : TRectRgn(parent, id, rect), savedImage_(MakeBitmap(Size(), false))
{
}

void TSaveRestore::SetRect(const TRect& rect)
{
    if (rect.Size() != Size()) {
        savedImage_.reset(MakeBitmap(rect.Size(), false));
        saved_ = false;
    }
    static_cast<TRect&>(*this) = rect;
}

void TSaveRestore::Save(TDC& dc) const
{
    const TPoint corner = GetAbsRefPoint() + TopLeft();
    TRect fresh = *this;
    if (saved_ && savedCorner_ == corner) // where a repaint does not reach, the ground is still covered
        fresh &= dc.GetClipBox();
    TMemoryDCx(savedImage_.get(), {})
        .BitBlt({fresh.TopLeft() - TopLeft(), fresh.Size()}, dc, fresh.TopLeft());
    savedCorner_ = corner;
    saved_ = true;
}

void TSaveRestore::SavePart(TDC& dc, const TRect& part) const
{
    TMemoryDCx(savedImage_.get(), {}).BitBlt({{}, part.Size()}, dc, part.TopLeft());
}

void TSaveRestore::RestorePart(TDC& dc, const TRect& part) const
{
    dc.BitBlt(part, TMemoryDCx(savedImage_.get(), {}), {});
    GetObjWindow()->AddUpdatedRect(dc, part);
}

void TSaveRestore::SmartRestore(TDC& dc) const
{
    if (!saved_)
        return;
    const TRefPointSaver guard(dc);
    dc.SetViewportOrg(savedCorner_);
    RestorePart(dc, {{}, Size()});
}

void TSaveRestore::RfSave(const TEvInfoBase*)
{
    TObjDC dc(this);
    Save(dc);
}

void TSaveRestore::RfSavePart(const TEvInfoBase* info)
{
    TObjDC dc(this);
    SavePart(dc, EvValue<TRect>(info));
}

void TSaveRestore::RfRestore(const TEvInfoBase*)
{
    TObjDC dc(this);
    RestorePart(dc, *this);
}

void TSaveRestore::RfSmartRestore(const TEvInfoBase*)
{
    TObjDC dc(this);
    SmartRestore(dc);
}

void TSaveRestore::RfRestorePart(const TEvInfoBase* info)
{
    TObjDC dc(this);
    RestorePart(dc, EvValue<TRect>(info));
}

void TSaveRestore::RfSetRect(const TEvInfoBase* info)
{
    SetRect(EvValue<TRect>(info));
}

TRoughRect::TRoughRect(TObj* parent, TColor color) : TRgnDecoration(parent, {}), color_(color) {}

void TRoughRect::Show(TDC& dc) const
{
    if (!target_)
        return;
    const TRefPointSaver guard(dc);
    target_->ConvertDC(dc);
    const TRect covered = target_->GetRoughRectAll();
    dc.FillRect(covered, TBrush(color_));
    GetObjWindow()->AddUpdatedRect(dc, covered);
}
