#include "winlib/system/help_page.h"

#include "winlib/draw/dc.h"

namespace
{

constexpr int lineStep = 19;

} // namespace

THelpPage::THelpPage(TWindow* parent)
{
    TWindow::Init(parent, nullptr, nullptr);
    Attr.Style |= WS_TABSTOP;
    SetBkgndColor(TColor::White);
}

void THelpPage::ShowTopic(const THelpTopic& topic)
{
    topic_ = &topic;
    top_ = 0;
    LayOut();
}

void THelpPage::LayOut()
{
    if (!topic_ || !GetHandle())
        return;
    layout_ = LayOutHelp(*topic_, GetClientRect().Width());
    top_ = std::min(top_, GetLowestTop());
    Invalidate();
    if (Scrolled)
        Scrolled();
}

int THelpPage::GetLowestTop() const
{
    return std::max(0, layout_.height - GetClientRect().Height());
}

void THelpPage::ScrollTo(int top)
{
    top = std::clamp(top, 0, GetLowestTop());
    if (top == top_)
        return;
    top_ = top;
    Invalidate();
    if (Scrolled)
        Scrolled();
}

void THelpPage::Paint(TDC& dc, bool, TRect& rect)
{
    dc.SetBkMode(TRANSPARENT);
    for (const THelpPiece& piece : layout_.pieces) {
        const TRect place = piece.place.OffsetBy(0, -top_);
        if (!place.Touches(rect))
            continue;
        dc.SelectObject(piece.font);
        dc.SetTextColor(piece.color);
        dc.TextOut(place.TopLeft(), piece.text);
        if (piece.link)
            dc.FillRect({place.left, place.bottom - 1, place.right, place.bottom}, TBrush(piece.color));
    }
}

void THelpPage::EvSize(uint, TSize&)
{
    DefaultProcessing();
    LayOut();
}

void THelpPage::EvLButtonDown(uint, TPoint& p)
{
    SetFocus();
    for (const THelpPiece& piece : layout_.pieces) {
        if (piece.link && piece.place.OffsetBy(0, -top_).Contains(p)) {
            Follow(piece.link); // the pieces are others now
            return;
        }
    }
}

void THelpPage::EvMouseWheel(uint steps, TPoint&)
{
    ScrollTo(top_ - static_cast<int>(steps) * 3 * lineStep);
}

void THelpPage::EvKeyDown(uint key, uint, uint)
{
    const int page = std::max(lineStep, GetClientRect().Height() - 2 * lineStep);
    switch (key) {
    case VK_UP:
        return ScrollTo(top_ - lineStep);
    case VK_DOWN:
        return ScrollTo(top_ + lineStep);
    case VK_PRIOR:
        return ScrollTo(top_ - page);
    case VK_NEXT:
    case VK_SPACE:
        return ScrollTo(top_ + page);
    case VK_HOME:
        return ScrollTo(0);
    case VK_END:
        return ScrollTo(GetLowestTop());
    default:
        OtherKey(key);
    }
}

bool THelpPage::Find(TEventInfo& e)
{
    using W = THelpPage;
    static constexpr TResponse<W> table[] = {
        On<W, &W::EvSize>(WM_SIZE), On<W, &W::EvLButtonDown>(WM_LBUTTONDOWN),
        On<W, &W::EvMouseWheel>(WM_MOUSEWHEEL), On<W, &W::EvKeyDown>(WM_KEYDOWN)};
    return Lookup(e, this, table) || TWindow::Find(e);
}
