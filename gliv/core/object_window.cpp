#include "gliv/core/object_window.h"

#include "gliv/core/host_window.h"
#include "gliv/core/region.h"
#include "qlmislib/colours.h"
#include "winlib/window/desktop.h"

TObjWindow* TObjWindow::underMouse = nullptr;

TObjWindow::TObjWindow(TObjWindow* parent, int id, const TRect& rect, const TPoint& reference)
    : TObjWindowBase(parent, id, this, this, reference), bkColor_(TColour::bkg), bkBrush_(bkColor_)
{
    TWindow::Init(parent, nullptr, objHost_ ? objHost_->GetModule() : nullptr);
    MoveWindow(rect);
    Attr.Style |= WS_CLIPCHILDREN;
}

TObjWindow::~TObjWindow()
{
    if (underMouse == this)
        underMouse = nullptr;
    try {
        DeleteChildWindows();
    } catch (...) { // a destructor has nobody to tell
    }
}

void TObjWindow::SetupWindow()
{
    TWindow::SetupWindow(); // the child windows, with their objects
    SetupObj();
    if (focusChild_)
        return; // the objects have chosen one
    const TWindow* const first = GetFirstTabChild();
    focusChild_ = first ? first->GetHandle() : nullptr;
}

void TObjWindow::CleanupWindow()
{
    TWindow::CleanupWindow();
    DeleteChildWindows();
}

void TObjWindow::DeleteChildWindows()
{
    while (!childObjWindows_.empty()) {
        const std::unique_ptr<TObjWindowBase> child(childObjWindows_.front()); // leaves the list
        child->GetOwnWindow()->Destroy();
    }
}

// The window paints all of itself.
void TObjWindow::GetWindowClass(WNDCLASS& windowClass)
{
    TWindow::GetWindowClass(windowClass);
    windowClass.hbrBackground = TBrush::Stock(NULL_BRUSH).GetHandle();
}

bool TObjWindow::Find(TEventInfo& e)
{
    using W = TObjWindow;
    static constexpr TResponse<W> table[] = {
        On<W, &W::EvMouseMove>(WM_MOUSEMOVE),     On<W, &W::EvLButtonDown>(WM_LBUTTONDOWN),
        On<W, &W::EvRButtonDown>(WM_RBUTTONDOWN), On<W, &W::EvLButtonUp>(WM_LBUTTONUP),
        On<W, &W::EvRButtonUp>(WM_RBUTTONUP),     On<W, &W::EvLButtonDblClk>(WM_LBUTTONDBLCLK),
        On<W, &W::EvCtlColor>(WM_CTLCOLOR)};
    return Lookup(e, this, table) || TWindow::Find(e);
}

void TObjWindow::EvMouseMove(uint keys, TPoint& p)
{
    underMouse = this;
    TMouseKeys::mask = keys;
    MouseMove(p - refPoint);
    objHost_->hintWanted_ = true;
    Help(p - refPoint);
}

void TObjWindow::EvLButtonDown(uint keys, TPoint& p)
{
    TMouseKeys::mask = keys;
    objHost_->extendedHintPending_ = true;
    MouseDown(p - refPoint);
}

void TObjWindow::EvRButtonDown(uint keys, TPoint& p)
{
    EvLButtonDown(keys, p);
}

void TObjWindow::EvLButtonDblClk(uint keys, TPoint& p)
{
    EvLButtonDown(keys, p);
}

void TObjWindow::EvLButtonUp(uint keys, TPoint& p)
{
    TMouseKeys::mask = keys;
    MouseUp(p - refPoint);
}

void TObjWindow::EvRButtonUp(uint keys, TPoint& p)
{
    EvLButtonUp(keys, p);
}

HBRUSH TObjWindow::EvCtlColor(HDC dc, HWND, uint kind)
{
    const bool takesInput = kind == CTLCOLOR_EDIT || kind == CTLCOLOR_LISTBOX;
    TDC(dc).SetBkColor(takesInput ? objHost_->GetControlColor() : bkColor_);
    return (takesInput ? objHost_->GetControlBrush() : bkBrush_).GetHandle();
}

// When no region answers, the window does.
void TObjWindow::Help(const TPoint& p) const
{
    TObj::Help(p);
    if (objHost_->hintWanted_)
        PrintHint(GetHint());
}

void TObjWindow::ChangeAppearance()
{
    ShowAll();
}

void TObjWindow::Show(TDC& dc) const
{
    dc.FillRect(GetRect(), bkBrush_);
    SetWholeUpdatedRect(dc);
}

void TObjWindow::Paint(TDC& dc, bool, TRect&)
{
    TObjDCPtr own(this, dc);
    ShowAll(*own);
}

void TObjWindow::OpenDC()
{
    openDC_ = std::make_unique<TClientDC>(*this);
}

void TObjWindow::CloseDC()
{
    openDC_.reset();
}

void TObjWindow::AddUpdatedRect(TDC&, const TRect&) const {}

void TObjWindow::AddUpdatedRoughRect(TDC&, const TRgn*) const {}

void TObjWindow::SetWholeUpdatedRect(TDC&) const {}

bool TObjWindow::KeepFocus(HWND)
{
    return false;
}

void TObjWindow::SetFocusChild(HWND window)
{
    focusChild_ = window;
    TObjWindow* asked = this;
    while (asked && !asked->KeepFocus(window))
        asked = asked->GetParentObjWindow();
}

// Remembers which window in this one has the focus, or had it last.
bool TObjWindow::HoldFocusHWnd(HWND losing, HWND gaining)
{
    if (IsChild(GetHandle(), gaining))
        focusChild_ = gaining;
    else if (focusChild_ && IsChild(GetHandle(), losing))
        focusChild_ = losing;
    return TWindow::HoldFocusHWnd(losing, gaining);
}

TWindow* TObjWindow::GetFirstTabChild() const
{
    return GetWindowPtr(GetNextDlgTabItem(GetHandle(), nullptr));
}

void TObjWindow::SetBkColor(TColor color)
{
    bkColor_ = color;
    bkBrush_ = TBrush(color);
}

TRect TObjWindow::GetRect() const
{
    return TRect(-refPoint, Size());
}

void TObjWindow::SetRect(const TRect& rect)
{
    MoveWindow(rect);
}

void TObjWindow::SetSize(const TSize& size)
{
    SetRect(TRect(TPoint(Attr.X, Attr.Y), size));
}

TObj::TObjDCPtr::TObjDCPtr(const TObj* object) : window_(object->GetObjWindow())
{
    assert(window_);
    if (window_->openDCCount_++ == 0) {
        window_->OpenDC();
        window_->openDC_->SetBkMode(TRANSPARENT);
    } else {
        savedOrigin_ = window_->openDC_->GetViewportOrg();
    }
    object->ConvertDC(*window_->openDC_);
}

TObj::TObjDCPtr::TObjDCPtr(TObjWindow* window, TDC& paintDC) : window_(window)
{
    if (window_->openDCCount_++ == 0) {
        window_->openDC_ = std::make_unique<TDC>(paintDC.GetHDC());
        window_->openDC_->SetBkMode(TRANSPARENT);
    } else {
        savedOrigin_ = window_->openDC_->GetViewportOrg();
    }
    window_->openDC_->SetViewportOrg(window_->refPoint);
}

TObj::TObjDCPtr::~TObjDCPtr()
{
    if (--window_->openDCCount_ == 0)
        window_->CloseDC();
    else
        window_->openDC_->SetViewportOrg(savedOrigin_);
}

TDC& TObj::TObjDCPtr::operator*() const
{
    return *window_->openDC_;
}

TObj::TObjDC::TObjDC(const TObj* object) : TObjDCPtr(object), TDC(TObjDCPtr::operator*().GetHDC()) {}
