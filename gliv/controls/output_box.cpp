#include "gliv/controls/output_box.h"

#include "gliv/core/drawing.h"
#include "gliv/core/meta_text.h"
#include "qlmislib/colours.h"

TOutputBox::TOutputBox(TObjWindow* parent, int id, const TRect& rect, TModule* module)
    : TBufWindow(parent, id, rect, TPoint()), TAutoObjBase(this, id, module)
{
}

void TOutputBox::Show(TDC& dc) const
{
    SetWholeUpdatedRect(dc);
    DrawRelief(dc, GetRect(), rsField, true);
    if (AreDataShown())
        DrawOutputText(dc);
    else
        dc.FillRect(GetRect().InflatedBy(-2, -2), TBrush(TColour::hidden));
}

void TOutputBox::DrawOutputText(TDC& dc) const
{
    const TRect r = GetRect();
    TMetaTextEngine text(GetOutputText());
    if (IsGrayedNow())
        text.SetMetaTextUniformColor(TColour::disabledBox);
    text.Draw(dc, {(r.left + r.right - 1) / 2, (r.top + r.bottom - 1) / 2}, TA_CENTER | TA_MIDDLE);
}

void TOutputBox::RfUpdate(const TEvInfoBase*)
{
    if (GetSetupNumber())
        ShowAll();
}

bool TOutputBox::Find(TEventInfo& e)
{
    using W = TOutputBox;
    static constexpr TResponse<W> table[] = {On<W, &W::EvEnable>(WM_ENABLE)};
    return Lookup(e, this, table) || TBufWindow::Find(e);
}

void TOutputBox::EvEnable(bool)
{
    DefaultProcessing();
    RfUpdate(nullptr);
}
