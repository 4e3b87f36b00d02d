#pragma once

#include "gliv/controls/object_control.h"
#include "gliv/core/bitmaps.h"
#include "qlmislib/properties.h"
#include "winlib/controls/buttons.h"

class TGroupBoxWithItems;
class TObjGroupBox;
class TRadioBtnSet;
class TToolBtnSet;

// The marks of a switch, shared by all of its kind while one of them lives. Disabled ones have their own only
// in the flat look.
struct TSwitchBmps {
    TSwitchBmps(int firstId, bool flat);
    TBmp checked, unchecked;
    TBmp checkedPressed, uncheckedPressed;
    TBmp checkedDisabled, uncheckedDisabled;
};

// Two-state controls that draw themselves with the library's bitmaps and markup text. 20 pixels high.
class TObjSwitchBase : public TCheckBox, public TObjControl
{
public:
    TObjSwitchBase(TObjWindow* parent, int id, const TRect& rect, int textId, bool checked, TModule* module,
                   TObjGroupBox* group);
    ~TObjSwitchBase() override;

    void SetupWindow() override;
    void DrawItem(DRAWITEMSTRUCT& item) override;
    bool Find(TEventInfo& e) override;
    virtual void EvClicked() {} // not by the second click of two quick ones, which changes nothing

protected:
    std::shared_ptr<const TSwitchBmps> switchBmps_;
};

// A bool property. A click raises evDefault, setting the property evSet.
class TObjCheckBox : public TObjSwitchBase, public TBoolPropertyBase
{
public:
    TObjCheckBox(TObjWindow* parent, int id, const TRect& rect, int textId, bool checked,
                 TModule* module = nullptr);
    bool CanSet() const override { return CanBeWorked(); }
    void Set(bool value) override;
    bool Get() const override { return GetCheck(); }
    void SetState(bool value, TEvent event);
    void RfSetState(const TEvInfoBase* info);
    void EvClicked() override;

private:
    void Tell(TEvent event);
    bool value_; // the last one reported
};

// An item of a button set, which is told when the item becomes the chosen one.
class TRBImplBase : public TObjSwitchBase
{
public:
    TRBImplBase(TGroupBoxWithItems* set, int id, bool checked, TModule* module);
    ~TRBImplBase() override;
    const char* GetClassName() override { return "BorRadio"; }
    void EvClicked() override { DefaultProcessing(); } // the set has told it
};

class TObjRadioButton : public TRBImplBase
{
public:
    TObjRadioButton(TRadioBtnSet* set, int id, bool checked, TModule* module = nullptr);
};

// Shows a picture and stays pressed while chosen.
class TObjToolButton : public TRBImplBase
{
public:
    TObjToolButton(TToolBtnSet* set, int id, bool checked, TModule* module = nullptr);
    // Placed by hand, relative to the set.
    TObjToolButton(TToolBtnSet* set, int id, const TRect& rect, bool checked, TModule* module = nullptr);
    void DrawItem(DRAWITEMSTRUCT& item) override;

private:
    TBmp picture_;
    TGrayBmp disabledPicture_;
};
