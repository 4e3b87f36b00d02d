#include "gliv/controls/buttons.h"
#include "gliv/core/drawing.h"
#include "gliv/core/host_window.h"
#include "qlmislib/colours.h"

namespace
{

// An outline with round corners of the radius k is drawn in two halves, which meet in the middle of the upper
// right and the lower left corner.

void DrawUpperLeft(TDC& dc, const TRect& q, int k)
{
    const TRect lowerLeft(q.left, q.bottom - 2 * k, q.left + 2 * k, q.bottom);
    const TRect upperLeft(q.left, q.top, q.left + 2 * k, q.top + 2 * k);
    const TRect upperRight(q.right - 2 * k, q.top, q.right, q.top + 2 * k);
    dc.Arc(lowerLeft, {q.left, q.bottom - k}, q.BottomLeft());
    dc.MoveTo(q.left, q.bottom - k - 1);
    dc.LineTo(q.left, q.top + k - 1);
    dc.Arc(upperLeft, {q.left + k, q.top}, {q.left, q.top + k + 1});
    dc.MoveTo(q.left + k, q.top);
    dc.LineTo(q.right - k, q.top);
    dc.Arc(upperRight, q.TopRight(), {q.right - k, q.top});
}

void DrawLowerRight(TDC& dc, const TRect& q, int k)
{
    const TRect upperRight(q.right - 2 * k, q.top, q.right, q.top + 2 * k);
    const TRect lowerRight(q.right - 2 * k, q.bottom - 2 * k, q.right, q.bottom);
    const TRect lowerLeft(q.left, q.bottom - 2 * k, q.left + 2 * k, q.bottom);
    dc.Arc(upperRight, {q.right, q.top + k}, q.TopRight());
    dc.MoveTo(q.right - 1, q.top + k);
    dc.LineTo(q.right - 1, q.bottom - k);
    dc.Arc(lowerRight, {q.right - k - 1, q.bottom - 1}, {q.right - 1, q.bottom - k - 1});
    dc.MoveTo(q.right - k - 1, q.bottom - 1);
    dc.LineTo(q.left + k - 1, q.bottom - 1);
    dc.Arc(lowerLeft, q.BottomLeft(), {q.left + k + 1, q.bottom});
}

} // namespace

TActionButton::TActionButton(TObjWindow* parent, int id, const TRect& rect, int textId, int pressedBmpId,
                             bool isDefault, TModule* module)
    : TCommandButton(parent, id, rect, textId, pressedBmpId, isDefault, module)
{
}

bool TActionButton::Find(TEventInfo& e)
{
    using W = TActionButton;
    static constexpr TResponse<W> table[] = {OnNotify<W, &W::EvClicked>(BN_CLICKED)};
    return Lookup(e, this, table) || TCommandButton::Find(e);
}

void TActionButton::ODASelect(DRAWITEMSTRUCT& item)
{
    TCommandButton::ODASelect(item);
    down_ = item.itemState & ODS_SELECTED;
    GetHost()->BPChanged(GetId(), down_, true);
    RaiseState();
}

void TActionButton::Set(bool value)
{
    if (!CanSet())
        return;
    down_ = value;
    if (IsWindow()) {
        TClientDC dc(*this);
        DrawButton(dc, down_ ? ODS_SELECTED : 0);
    }
    RaiseState();
}

void TActionButton::RaiseState()
{
    const bool down = down_; // a handler may change it
    RaiseEvent(down ? evChoice : evSet, TEvInfo<bool>(down));
}

void TActionButton::DrawButtonRelief(TDC& dc, const TRect& r, bool pressed) const
{
    const TPenSaver saver(dc);
    const auto inner = [&r](int depth) { return r.InflatedBy(-depth, -depth); };
    dc.FillRect(r, TBrush(TColour::host));

    dc.SelectObject(TPen(TColor::Black));
    for (int depth = IsCurrentDefault() ? 0 : 1; depth <= 1; ++depth) {
        DrawUpperLeft(dc, inner(depth), 6 - depth);
        DrawLowerRight(dc, inner(depth), 6 - depth);
    }

    dc.SelectObject(TPen(TColor::Gray));
    if (pressed) {
        DrawUpperLeft(dc, inner(2), 4);
        return;
    }
    DrawLowerRight(dc, inner(2), 4);
    DrawLowerRight(dc, inner(3), 3);
    dc.SelectObject(TPen(TColor::White));
    DrawUpperLeft(dc, inner(2), 4);
    DrawUpperLeft(dc, inner(3), 3);
}
