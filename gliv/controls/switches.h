#pragma once

#include "gliv/core/bitmaps.h"
#include "gliv/core/object_window.h"
#include "qlmislib/properties.h"
#include "winlib/controls/buttons.h"

class TGroupBoxWithItems;
class THintRgn;
class TObjGroupBox;
class TRadioBtnSet;
class TToolBtnSet;

// Two-state controls that draw themselves with the library's bitmaps and markup text.
class TObjSwitchBase : public TCheckBox, public TObjWindowBase
{
public:
    TObjSwitchBase(TObjWindow* parent, int id, const TRect& rect, int textId, bool checked, TModule* module,
                   TObjGroupBox* group);
    ~TObjSwitchBase() override;

    void SetupWindow() override;
    void Paint(TDC& dc, bool erase, TRect& rect) override;
    void DrawItem(DRAWITEMSTRUCT& item) override;
    bool Find(TEventInfo& e) override;
    void Help(const TPoint&) const override {}
    void Show(TDC&) const override {}
    virtual void EvClicked() {}

    bool IsInitiallyChecked() const { return initialCheck_; }

protected:
    friend class TGroupBoxWithItems;
    void EvMouseMove(uint keys, TPoint& p);
    void EvDblClicked();

    struct TStateBmps { // not owned
        TBmp* checked = nullptr;
        TBmp* unchecked = nullptr;
        TBmp* checkedPressed = nullptr;
        TBmp* uncheckedPressed = nullptr;
        TBmp* checkedDisabled = nullptr;
        TBmp* uncheckedDisabled = nullptr;
    };
    TStateBmps stateBmps_;
    bool initialCheck_;
    THintRgn* hintRgn_; // the parent window's
};

// A bool property. A click raises evDefault, setting the property evSet.
class TObjCheckBox : public TObjSwitchBase, public TBoolPropertyBase
{
public:
    TObjCheckBox(TObjWindow* parent, int id, const TRect& rect, int textId, bool checked,
                 TModule* module = nullptr);
    ~TObjCheckBox() override;
    bool CanSet() const override;
    void Set(bool value) override;
    bool Get() const override;
    void SetState(bool value, TEvent event);
    void RfSetState(const TEvInfoBase* info);
    void EvClicked() override;

private:
    bool value_; // the last one reported
};

// An item of a button set, which is told when the item becomes the chosen one.
class TRBImplBase : public TObjSwitchBase
{
public:
    TRBImplBase(TGroupBoxWithItems* set, int id, bool checked, TModule* module);
    const char* GetClassName() override { return "BorRadio"; }
    void EnableWindow(bool enable) override;
    void EvClicked() override;
};

class TObjRadioButton : public TRBImplBase
{
public:
    TObjRadioButton(TRadioBtnSet* set, int id, bool checked, TModule* module = nullptr);
    ~TObjRadioButton() override;
};

// Shows a picture and stays pressed while chosen.
class TObjToolButton : public TRBImplBase
{
public:
    TObjToolButton(TToolBtnSet* set, int id, bool checked, TModule* module = nullptr);
    // Placed by hand, relative to the set.
    TObjToolButton(TToolBtnSet* set, int id, const TRect& rect, bool checked, TModule* module = nullptr);
    ~TObjToolButton() override;
    void DrawItem(DRAWITEMSTRUCT& item) override;

private:
    THoldingPtr<TBmp> picture_;
    THoldingPtr<TGrayBmp> disabledPicture_;
};
