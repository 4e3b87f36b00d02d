#include "winlib/controls/control.h"

#include "winlib/controls/relief.h"
#include "winlib/window/desktop.h"
#include "winlib/window/window_data.h"

TControl::TControl(TWindow* parent, int id, const char* text, int x, int y, int w, int h, TModule* module)
{
    TWindow::Init(parent, text, module);
    Attr.Id = id;
    Attr.X = x;
    Attr.Y = y;
    Attr.W = w;
    Attr.H = h;
}

TControl::TControl(TWindow* dialog, int id, TModule* module)
{
    TWindow::Init(dialog, nullptr, module);
    Attr.Id = id;
}

TControl::~TControl() = default;

int TControl::CompareItem(WPARAM, WPARAM)
{
    return 0;
}
void TControl::DeleteItem(WPARAM) {}
void TControl::MeasureItem(MEASUREITEMSTRUCT&) {}
void TControl::ODADrawEntire(DRAWITEMSTRUCT&) {}
void TControl::ODAFocus(DRAWITEMSTRUCT&) {}
void TControl::ODASelect(DRAWITEMSTRUCT&) {}

void TControl::DrawItem(DRAWITEMSTRUCT& item)
{
    if (item.itemAction & ODA_SELECT)
        ODASelect(item);
    else if (item.itemAction & ODA_FOCUS)
        ODAFocus(item);
    else
        ODADrawEntire(item);
}

void TControl::SetWindowFont(const TFont& font, bool redraw)
{
    windowFont_ = std::make_unique<TFont>(font);
    if (redraw)
        Redraw();
}

const TFont& TControl::GetWindowFont() const
{
    static const TFont standard("Sans", 16);
    return windowFont_ ? *windowFont_ : standard;
}

uint TControl::OwnerDrawState() const
{
    return (focused_ ? ODS_FOCUS : 0) | (IsWindowEnabled() ? 0 : ODS_DISABLED);
}

void TControl::DrawOwned(TDC& dc, uint action)
{
    DRAWITEMSTRUCT item;
    item.CtlType = ODT_BUTTON;
    item.CtlID = static_cast<uint>(Attr.Id);
    item.itemAction = action;
    item.itemState = OwnerDrawState();
    item.hwndItem = GetHandle();
    item.hDC = dc.GetHDC();
    item.rcItem = GetClientRect();
    DrawItem(item);
}

void TControl::DrawOwned(uint action)
{
    if (!GetHandle())
        return;
    TClientDC dc(*this);
    dc.SelectObject(GetWindowFont());
    DrawOwned(dc, action);
}

void TControl::PaintAll(TDC& dc)
{
    dc.SelectObject(GetWindowFont());
    if (IsOwnerDrawn())
        DrawOwned(dc, ODA_DRAWENTIRE);
    else
        PaintControl(dc);
}

// Through WM_PAINT, since classes above may answer that themselves.
void TControl::Redraw()
{
    if (Redraws())
        Invalidate(false);
}

void TControl::FocusMoved()
{
    if (IsOwnerDrawn())
        DrawOwned(ODA_FOCUS);
    else
        Redraw();
}

void TControl::Notify(uint notification)
{
    if (GetHandle())
        NotifyWindow(*this, notification);
}

TBrush TControl::AskColors(TDC& dc, uint kind)
{
    const bool isField = kind == CTLCOLOR_EDIT || kind == CTLCOLOR_LISTBOX;
    dc.SetTextColor(GetSysColor(isField ? TSysColor::WindowText : TSysColor::BtnText));
    if (TWindow* parent = WindowParent()) {
        const TCtlColorParams params{dc.GetHDC(), GetHandle()};
        if (LRESULT brush = parent->SendMessage(WM_CTLCOLOR, kind, reinterpret_cast<LPARAM>(&params)))
            return TBrush(reinterpret_cast<HBRUSH>(brush));
    }
    TColor ground = GetSysColor(isField ? TSysColor::Window : TSysColor::BtnFace);
    if (const TWindow* parent = WindowParent(); parent && !isField) {
        const TWindowData& data = parent->WindowData();
        if (data.hasBackground && data.background != TColor::Transparent)
            ground = data.background;
    }
    dc.SetBkColor(ground);
    return TBrush(ground);
}

LRESULT TControl::DefWindowProc(const TMsg& msg)
{
    switch (msg.message) {
    case WM_PAINT: {
        TPaintDC dc(*this);
        PaintAll(dc);
        return 0;
    }
    case WM_SETTEXT:
    case WM_ENABLE: {
        const LRESULT result = TWindow::DefWindowProc(msg);
        Redraw();
        return result;
    }
    case WM_SETREDRAW:
        redraws_ = msg.wParam != 0;
        Redraw();
        return 0;
    case WM_SETFONT:
        SetWindowFont(TFont(reinterpret_cast<HFONT>(msg.wParam)), msg.lParam != 0);
        return 0;
    case WM_SETFOCUS:
    case WM_KILLFOCUS: {
        const LRESULT result = TWindow::DefWindowProc(msg);
        const bool now = msg.message == WM_SETFOCUS;
        if (focused_ != now) {
            focused_ = now;
            FocusMoved();
        }
        return result;
    }
    case WM_NCCALCSIZE:
        if (Attr.Style & WS_BORDER) {
            auto& rect = *reinterpret_cast<TRect*>(msg.lParam);
            rect = rect.InflatedBy(-EdgeWidth, -EdgeWidth);
            return 0;
        }
        break;
    case WM_NCHITTEST: // a press on the edge is meant for what lies beside it
        return HTCLIENT;
    case WM_NCPAINT:
        if (Attr.Style & WS_BORDER) {
            TWindowDC dc(*this);
            DrawEdge(dc, {TPoint(), GetWindowRect().Size()}, TEdge::Sunken);
            return 0;
        }
        break;
    default:
        break;
    }
    return TWindow::DefWindowProc(msg);
}
