#pragma once

#include "gliv/core/object.h"
#include "winlib/window/window.h"

// The object side of everything that is a window and an object at once, controls included: showing, hiding,
// graying and focus. Its parent object window destroys and deletes it.
class TObjWindowBase : public TObj
{
public:
    // `ownWindow` is this object as a window; `window` is where regions below are drawn, null for controls.
    TObjWindowBase(TObjWindow* parent, int id, TWindow* ownWindow, TObjWindow* window,
                   const TPoint& refPoint);
    ~TObjWindowBase() override;

    void EnableWork(bool on) override;
    void Update_ParentsEnableWork_ForChildren() override;

    TWindow* GetOwnWindow() const { return ownWindow_; }
    TObjWindow* GetParentObjWindow() const { return parentObjWindow_; }
    const std::vector<TObjWindowBase*>& GetChildObjWindows() const { return childObjWindows_; }
    void RegisterChild(TObjWindowBase* child) { childObjWindows_.push_back(child); }
    using TObj::RegisterChild;

    TMode GetGrayMode() const { return grayMode_; }
    void SetGrayMode(TMode modes) { grayMode_ = modes; } // disabled in these modes
    bool IsGrayed() const { return grayed_; }            // by Gray
    bool IsGrayedNow() const;                            // by the mode or by Gray
    bool CanBeWorked() const;                            // enabled and visible, whatever its ancestors are
    void Gray(bool on);
    void RfGray(const TEvInfoBase* info);

    void HideChildrenInitially();
    void HideIfNeed();
    void ShowIfNeed();
    void MoveFocusToNextTabItem();
    void RestoreFocus();

    void DoStepAll(TDC& dc); // the child windows too
    void OnModeChange();
    TObj* GetObjWithId(int id); // in the child windows too

protected:
    std::vector<TObjWindowBase*> childObjWindows_;

private:
    void ShowOwnWindow();
    void HideOwnWindow();
    void InvalidateAll();
    void UpdateEnabled();
    void CatchUp();
    void PassFocusTo(HWND neighbour);
    bool IsFocusElsewhere() const;
    bool CanTakeFocus(HWND window) const;

    TMode grayMode_ = modeNothing;
    bool grayed_ = false;
    bool hiddenWithObject_ = false; // not by anybody else
    TWindow* ownWindow_;
    TObjWindow* parentObjWindow_;
};

// A child window that draws the regions registered under it and routes its mouse messages to them.
class TObjWindow : public TObjWindowBase, public virtual TWindow
{
public:
    TObjWindow(TObjWindow* parent, int id, const TRect& rect, const TPoint& refPoint);
    ~TObjWindow() override;

    void ChangeAppearance() override;
    void Show(TDC& dc) const override; // the background
    void Help(const TPoint& p) const override;

    void SetupWindow() override;
    void CleanupWindow() override;
    void GetWindowClass(WNDCLASS& windowClass) override;
    const char* GetClassName() override { return "TObjWindow"; }
    void Paint(TDC& dc, bool erase, TRect& rect) override;
    bool HoldFocusHWnd(HWND losing, HWND gaining) override;
    bool Find(TEventInfo& e) override;

    virtual int Width() const { return Attr.W; }
    virtual int Height() const { return Attr.H; }
    TSize Size() const { return {Width(), Height()}; }

    // What was drawn. Ordinary windows have it on the screen already; buffered ones copy it when the context
    // closes.
    virtual void AddUpdatedRect(TDC& dc, const TRect& rect) const;
    virtual void AddUpdatedRoughRect(TDC& dc, const TRgn* region) const;
    virtual void SetWholeUpdatedRect(TDC& dc) const;
    virtual void OpenDC();
    virtual void CloseDC();

    virtual bool KeepFocus(HWND window);
    void SetFocusChild(HWND window);
    HWND GetFocusChild() const { return focusChild_; }
    TWindow* GetFirstTabChild() const;

    TColor GetBkColor() const { return bkColor_; }
    void SetBkColor(TColor color);
    const TBrush& GetBkBrush() const { return bkBrush_; }
    TRect GetRect() const; // the client area in object coordinates
    void SetRect(const TRect& rect);
    void SetSize(const TSize& size);

    void EvMouseMove(uint keys, TPoint& p);
    void EvLButtonDown(uint keys, TPoint& p);
    void EvRButtonDown(uint keys, TPoint& p);
    void EvLButtonUp(uint keys, TPoint& p);
    void EvRButtonUp(uint keys, TPoint& p);
    void EvLButtonDblClk(uint keys, TPoint& p);
    HBRUSH EvCtlColor(HDC dc, HWND control, uint kind);

    static TObjWindow* underMouse; // got the last mouse move

protected:
    void DeleteChildWindows();

    friend class TObj::TObjDCPtr;
    std::unique_ptr<TDC> openDC_; // open while a guard lives
    int openDCCount_ = 0;

private:
    friend class TObjWindowBase;
    TColor bkColor_;
    TBrush bkBrush_;
    HWND focusChild_ = nullptr;
};

// Draws into a bitmap and copies what changed when the outermost guard ends: moving pictures do not flicker.
// A repaint copies the bitmap and draws nothing anew. A new size makes a new buffer.
class TBufWindow : public TObjWindow
{
public:
    TBufWindow(TObjWindow* parent, int id, const TRect& rect, const TPoint& refPoint);
    ~TBufWindow() override;

    void OnAppearance() override;
    void SetupWindow() override;
    void Paint(TDC& dc, bool erase, TRect& rect) override;
    bool Find(TEventInfo& e) override;
    void AddUpdatedRect(TDC& dc, const TRect& rect) const override;
    void AddUpdatedRoughRect(TDC& dc, const TRgn* region) const override;
    void SetWholeUpdatedRect(TDC& dc) const override;
    void OpenDC() override;
    void CloseDC() override;

    const TBitmap* GetBuffer() const { return buffer_.get(); }

protected:
    void EvSize(uint kind, TSize& size);

private:
    static constexpr int maxDirtyRects = 5;
    std::unique_ptr<TBitmap> buffer_;
    mutable TRect dirtyRects_[maxDirtyRects]; // on the buffer
    mutable int dirtyCount_ = 0;
    mutable bool wholeDirty_ = false;
};
