#pragma once

#include "winlib/frames/frame_window.h"

class TCommandEnabler;
class TFreePlace;
class TMDIClient;

// A frame inside the MDI client. Deleted when closed. A maximised child takes place and size from
// WM_GETMINMAXINFO.
class TMDIChild : public virtual TFrameWindow
{
public:
    TMDIChild(TMDIClient& parent, const char* title = "", TWindow* client = nullptr,
              bool shrinkToClient = false, TModule* module = nullptr);
    void SetupWindow() override;
    LRESULT DefWindowProc(const TMsg& msg) override;

    // The room that it needs, from its own corner: itself and its panels, hidden ones too.
    virtual std::vector<TRect> Footprint() const;

protected:
    TMDIChild();
    void InitMDIChild(TMDIClient& parent, const char* title, TWindow* client, bool shrinkToClient,
                      TModule* module = nullptr);

private:
    friend class TMDIClient;
    void ChangeMDIState(uint state); // WS_MINIMIZE, WS_MAXIMIZE or 0
    void PlaceByState(const TMDIClient& client);
    TMDIClient* MDIParent() const;

    bool wantsPlace_ = false; // until it is first shown
};

// Holds the MDI children: places new ones where they cover least, activates, tiles and arranges them.
// Minimised children stand as captions at the bottom edge.
class TMDIClient : public virtual TWindow
{
public:
    explicit TMDIClient(TModule* module = nullptr);

    bool Find(TEventInfo& e) override;
    LRESULT DefWindowProc(const TMsg& msg) override;

    TMDIChild* GetActiveMDIChild() const;
    void ActivateChild(TMDIChild& child);
    void ActivateNextChild(TMDIChild& from, bool back);
    std::vector<TMDIChild*> MDIChildren() const; // the living ones

    // Destroys all children if each one's CanClose agrees. None of them gets WM_CLOSE.
    bool CloseChildren();
    void CascadeChildren();
    void TileChildren(bool horizontally);
    void ArrangeIcons();

private:
    friend class TMDIChild;
    void CmCascade() { CascadeChildren(); }
    void CmTileVertically() { TileChildren(false); }
    void CmTileHorizontally() { TileChildren(true); }
    void CmArrangeIcons() { ArrangeIcons(); }
    void CmCloseChildren() { CloseChildren(); }
    void CeNeedsChild(TCommandEnabler& enabler);

    bool IsMainActive() const;
    void ChildGone(HWND child);
    TMDIChild* TopmostChild(bool minimized, HWND except) const;
    void SettleFirstPlace(TMDIChild& child);
    TFreePlace FreePlace() const; // nothing is taken yet
    void PlaceNewChild(TMDIChild& child);
    TRect FreeIconPlace(const TMDIChild& child) const;
    std::vector<TMDIChild*> OpenChildren() const; // visible and not minimised
    TRect ArrangingArea() const;                  // above the minimised ones

    HWND activeChild_ = nullptr;
};

// A main window with an MDI client.
class TMDIFrame : public virtual TFrameWindow
{
public:
    TMDIFrame(const char* title, const TResId& menu, TMDIClient& client, TModule* module = nullptr);

    bool CanClose() override; // asks the MDI children first
    LRESULT DefWindowProc(const TMsg& msg) override;
    TMDIClient* GetMDIClient() const;
    TWindow* CommandTarget() override;
};

enum class THintMode { None, Selected, Over }; // Over: bar buttons show hints when the mouse enters them
enum class TLocation { Top, Bottom };

// An MDI frame with bars at its edges. With menu tracking the status bar shows hints of menu items: the
// STRING of the command id; for a pop-up, of its first item's id − 1.
class TDecoratedMDIFrame : public TMDIFrame
{
public:
    TDecoratedMDIFrame(const char* title, const TResId& menu, TMDIClient& client,
                       bool trackMenuSelection = false, TModule* module = nullptr);
    LRESULT DefWindowProc(const TMsg& msg) override;

    void Insert(TWindow& decoration, TLocation location);
    bool TracksMenuSelection() const { return trackMenuSelection_; }
    void SetHintMode(THintMode mode) { hintMode_ = mode; }
    THintMode GetHintMode() const { return hintMode_; }
    void ShowCommandHint(int command); // 0: none

private:
    struct TDecoration {
        TWindow* window;
        TLocation location;
        int fullHeight; // a low frame gives it less
    };
    void PlaceDecorations();
    std::vector<TDecoration> decorations_;
    bool trackMenuSelection_ = false;
    THintMode hintMode_ = THintMode::Selected;
};

using TOleMDIFrame = TDecoratedMDIFrame;
