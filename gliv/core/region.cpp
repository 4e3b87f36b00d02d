#include "gliv/core/region.h"

#include "gliv/core/host_window.h"
#include "gliv/core/save_restore.h"
#include "qlmislib/message_box.h"

uint TMouseKeys::mask = 0;

TRgn::TRgn(TObj* parent, int id, const TPoint& reference)
    : TObj(parent, id, parent->GetObjWindow(), reference)
{
    parent->RegisterChild(this);
}

TRgn::~TRgn()
{
    GetParentObj()->ForgetChild(this);
}

void TRgn::Help(const TPoint& p) const
{
    TObj::Help(p);
    if (objHost_->hintWanted_ && Contains(p))
        PrintHint(GetHint());
}

TRect TRgn::GetRoughRectAll() const
{
    TRect all = GetRoughRect();
    for (const TRgn* child : GetChildRgns())
        if (child->IsVisible())
            all |= child->GetRoughRectAll().OffsetBy(child->refPoint);
    return all;
}

void TRgn::ShowInPlace(TDC& dc) const
{
    const TRefPointSaver guard(dc);
    ConvertDC(dc);
    Show(dc);
}

int TRgn::MessageBox(const char* text, const char* caption, uint flags) const
{
    return QLMMessageBox(objHost_->GetHandle(), text, caption, flags);
}

TRectRgn::TRectRgn(TObj* parent, int id, const TPoint& reference, const TRect& rect)
    : TRgn(parent, id, reference), TRect(rect)
{
}

TRectRgn::TRectRgn(TObj* parent, int id, const TRect& rect)
    : TRectRgn(parent, id, rect.TopLeft(), TRect(TPoint(), rect.Size()))
{
}

TRgnDecoration::TRgnDecoration(TObj* parent, const TPoint& reference)
    : TRgn(parent, parent->GetId(), reference)
{
}

TRgnDecoration::TRgnDecoration(TObj* parent, int id, const TPoint& reference) : TRgn(parent, id, reference) {}
