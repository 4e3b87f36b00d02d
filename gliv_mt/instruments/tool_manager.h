#pragma once

#include "gliv/controls/floating_object.h"
#include "gliv/core/region.h"

class TGeFloatingObj;
class TGeHostWindow;
class TGeSketchContext;
class TGeTool;
class TToolBtnSet;

// The instruments of a construction window, which are its children, and their three floating windows: one
// with a button for each, and a large and a small one for the controls of the current instrument.
class TGeToolManager : public TEmptyObj
{
public:
    explicit TGeToolManager(TGeHostWindow* host);
    ~TGeToolManager() override;

    static constexpr TEvent evEsc{0x20000000}; // with true
    static std::vector<TGeToolManager*> toolManagers;
    static inline int snapMode = 8; // for plug-ins: the kit does not ask it

    bool AddTool(TGeTool* tool); // false when one with its id is there
    // Makes the windows. To be called once, when all instruments and sketches are there.
    void CompleteToolsConstructing();
    int TakeToolPropertyId() { return nextToolPropertyId_++; }

    const std::vector<TGeTool*>& GetTools() const { return tools_; }
    TGeTool* GetCurrentTool() const; // null until the windows are made
    void SetSelectedSketch(TGeSketchContext* sketch);

    virtual void RfToolBtnChange(const TEvInfoBase* info);
    virtual void ESCPressed();
    void DoStep(TDC& dc) override; // Esc counts for all construction windows

private:
    using TUses = bool (TGeTool::*)() const;
    int MakeButtonWindow(); // answers how far its rows push the tool windows down
    TGeFloatingObj* MakeToolWindow(int id, int enablerId, const TPoint& corner, TUses uses);

    TGeHostWindow* host_;
    std::vector<TGeTool*> tools_;
    int current_;
    int nextToolPropertyId_;
    TGeSketchContext* selectedSketch_ = nullptr;
    TFloatingObj* buttonWindow_ = nullptr;
    TToolBtnSet* buttons_ = nullptr;
    TGeFloatingObj* largeWindow_ = nullptr;
    TGeFloatingObj* smallWindow_ = nullptr;
};

// One of the two tool windows. They take turns at one place, wherever the user has moved it.
class TGeFloatingObj : public TFloatingObj
{
public:
    TGeFloatingObj(TGeHostWindow* host, int id, const TRect& rect);
    void SetPartner(TGeFloatingObj* partner) { partner_ = partner; }
    void EnableWork(bool on) override;

private:
    void TakePlaceOf(const TGeFloatingObj& other);
    TGeFloatingObj* partner_ = nullptr;
};

// A bool property that shows and hides a window: the parent, when none is given.
class TGeAutoEnabler : public TEmptyObj, public TBoolPropertyBase
{
public:
    TGeAutoEnabler(TObj* parent, int id, TObjWindowBase* target = nullptr, TModule* module = nullptr);
    void Set(bool value) override { target_->EnableWork(value); }
    bool Get() const override { return target_->IsVisible(); }

private:
    TObjWindowBase* target_;
};
