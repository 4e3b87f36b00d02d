#pragma once

#include "gliv/core/events.h"
#include "winlib/draw/dc.h"

#include <vector>

class TObjWindow;
class TRgn;

// Everything that a simulation draws, moves, counts or binds to a setting: an object of one tree, whose root
// is the host window. Objects talk to each other only through events.
//
// An object is visible when the host's mode meets its appearance and its work is enabled, its parents' too.
// Walks skip an invisible object with all below it.
//
// Plug-ins add objects during a walk: walk the lists by index with a live size test.
class TObj
{
public:
    TObj(TObj* parent, int id, TObjWindow* window, const TPoint& refPoint);
    virtual ~TObj(); // deletes the child regions
    TObj(const TObj&) = delete;
    TObj& operator=(const TObj&) = delete;

    virtual void EnableWork(bool on);
    virtual void Update_ParentsEnableWork_ForChildren();
    virtual void ChangeAppearance() {} // visible before and after a change of mode
    virtual void OnAppearance() {}
    virtual void OnDisappearance() {}
    virtual void Show(TDC& dc) const = 0;
    virtual void DoStep(TDC& dc); // shows the object in its update modes
    virtual void Help(const TPoint& p) const;
    virtual void SetupObj();
    virtual void MouseMove(const TPoint& p);
    virtual void MouseUp(const TPoint& p);
    virtual void MouseDown(const TPoint& p);

    int GetId() const { return objId_; }
    TObj* GetParentObj() const { return objParent_; }
    TObjWindow* GetObjWindow() const { return objWindow_; } // null for controls: they draw themselves
    THostWindow* GetHost() const { return objHost_; }
    TModule* GetHostModule() const; // null without a host
    TModule* OrHostModule(TModule* module) const { return module ? module : GetHostModule(); }
    int GetSetupNumber() const { return setupNumber_; } // 0 until the object is set up
    const std::vector<TRgn*>& GetChildRgns() const { return childRgns_; }

    TPoint refPoint; // the object's origin in its parent's coordinates

    TMode GetAppearance() const { return appearance_; }
    void SetAppearance(TMode modes) { appearance_ = modes; }
    TObj& operator>>(TMode mode); // appears in this mode too; the first time, only in it
    TMode GetUpdateMode() const { return updateMode_; }
    void SetUpdateMode(TMode modes) { updateMode_ = modes; }
    bool IsWorkEnabled() const { return workEnabled_; }
    bool AreParentsEnablingWork() const { return parentsEnableWork_; }
    bool IsVisible() const;

    const string& GetHint() const { return hint_; }
    void SetHint(int id); // the host's STRING; the parent's hint when there is none
    void SetHintText(const string& text) { hint_ = text; }
    void PrintHint(const string& text) const;

    void RegisterChild(TRgn* child);
    void ForgetChild(TRgn* child); // one that dies before its parent
    void ShowAll(TDC& dc) const;   // with the visible regions below; windows paint themselves
    void ShowAll() const;
    void DoStepAll(TDC& dc);
    void RaiseEvent(TEvent event, const TEvInfoBase& info = TEvInfoBase::defaultEvInfo);
    int MessageBox(int textId, int captionId, uint flags) const; // STRINGs of the host's module
    TPoint GetAbsRefPoint() const; // in client coordinates of the object's window
    void ConvertDC(TDC& dc) const;
    TPoint GetMousePosition() const;
    void CompleteProcess(const string& name);
    void CompleteProcess(int nameId);
    void Update_ParentsEnableWork(bool on);
    void OnModeChange();
    TObj* GetObjWithId(int id); // this object or a direct region

    void RfShowAll(const TEvInfoBase* info);
    void RfSetRefPoint(const TEvInfoBase* info);
    void RfEnableWork(const TEvInfoBase* info);

    class TObjDCPtr;
    class TObjDC;

protected:
    friend class THostWindow;
    void DeleteChildRgns();

    THostWindow* objHost_;

private:
    void SetWorkFlag(bool& flag, bool on); // with the calls that a change of visibility brings
    template <class F>
    void ForVisibleRgns(TDC& dc, F action) const; // each with the context's origin at its reference point
    template <class F>
    void ForVisibleRgnsFromTop(const TPoint& p, F action) const; // each with the point in its coordinates

    int objId_;
    string hint_;
    std::vector<TRgn*> childRgns_;
    std::vector<TEvHandlerBase*> evHandlers_;
    TObj* objParent_;
    TObjWindow* objWindow_;
    int setupNumber_ = 0;
    TMode appearance_ = modeAll;
    bool workEnabled_ = true;
    bool parentsEnableWork_ = true;
    TMode updateMode_ = modeNothing;
};

// Opens the drawing context of an object's window with the origin at the object. Guards nest: the window's
// context lives as long as any of them, and each puts the origin back. Every drawing of an object goes
// through one.
class TObj::TObjDCPtr
{
public:
    explicit TObjDCPtr(const TObj* object);
    TObjDCPtr(TObjWindow* window, TDC& paintDC);
    ~TObjDCPtr();
    TObjDCPtr(const TObjDCPtr&) = delete;

    TDC& operator*() const;
    TDC* operator->() const { return &**this; }

private:
    TPoint savedOrigin_;
    TObjWindow* window_;
};

// The same as a context of its own.
class TObj::TObjDC : private TObj::TObjDCPtr, public TDC
{
public:
    explicit TObjDC(const TObj* object);
};
