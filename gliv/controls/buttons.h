#pragma once

#include "gliv/controls/object_control.h"
#include "gliv/core/bitmaps.h"
#include "qlmislib/properties.h"
#include "winlib/controls/buttons.h"

// A push button that is an object window and a bool property at once: setting the property to true presses
// it.
class TObjButton : public TButton, public TObjControl, public TBoolPropertyBase
{
public:
    TObjButton(TObjWindow* parent, int id, const TRect& rect, int textId, bool isDefault, TModule* module);
    ~TObjButton() override;

    void SetupWindow() override;
    const char* GetClassName() override { return "BUTTON"; }
    void ODADrawEntire(DRAWITEMSTRUCT& item) override = 0;
    bool Find(TEventInfo& e) override;

    bool CanSet() const override { return CanBeWorked(); }
    void Set(bool value) override;
    bool Get() const override { return false; }

protected:
    void DrawButton(TDC& dc, uint state);
    void EvClicked();
};

// With a bitmap, a caption in markup and a relief face.
class TCommandButton : public TObjButton
{
public:
    // Caption and normal bitmap share one id.
    TCommandButton(TObjWindow* parent, int id, const TRect& rect, int textId, int pressedBmpId,
                   bool isDefault, TModule* module);
    // The bitmaps are lent.
    TCommandButton(TObjWindow* parent, int id, const TRect& rect, int textId, TBmp* normal, TBmp* pressed,
                   TGrayBmp* gray, bool isDefault, TModule* module);
    ~TCommandButton() override;

    void ODADrawEntire(DRAWITEMSTRUCT& item) override { DrawAndSelect(item); }
    void ODASelect(DRAWITEMSTRUCT& item) override { DrawAndSelect(item); }
    void ODAFocus(DRAWITEMSTRUCT& item) override;
    virtual void DrawButtonRelief(TDC& dc, const TRect& r, bool pressed) const;

protected:
    void DrawAndSelect(DRAWITEMSTRUCT& item);

private:
    THoldingPtr<TBmp> ownNormalBmp_, ownPressedBmp_; // null when the bitmaps are lent
    THoldingPtr<TGrayBmp> ownDisabledBmp_;
    TBmp* normalBmp_;
    TBmp* pressedBmp_;
    TGrayBmp* disabledBmp_;
    bool bmpOnly_;
    TRect focusRect_; // around the last drawn caption or bitmap
};

// A command button of one of ten kinds: caption, bitmaps and property name come from the kind, and the hint
// too unless the plug-in has a STRING with the button's id.
class TStdCommandButton : public TCommandButton
{
public:
    struct TButtonBmps { // shared by all buttons of a kind, loaded by the first
        THoldingPtr<TBmp> normal;
        THoldingPtr<TBmp> pressed;
        THoldingPtr<TGrayBmp> disabled;
        int firstId;  // caption, normal bitmap, property name
        int secondId; // hint, pressed bitmap
    };
    TStdCommandButton(TObjWindow* parent, int id, const TRect& rect, TButtonBmps* bmps, bool isDefault);
};

// The kinds differ in nothing but their descriptor.
template <int firstId>
class TStdButtonOfKind : public TStdCommandButton
{
public:
    TStdButtonOfKind(TObjWindow* parent, int id, const TRect& rect, bool isDefault = false)
        : TStdCommandButton(parent, id, rect, &bBmps, isDefault)
    {
    }
    static TButtonBmps bBmps;
};

using TDemoButton = TStdButtonOfKind<27100>;
using TChoiceButton = TStdButtonOfKind<27102>;
using TStartButton = TStdButtonOfKind<27104>;
using TStopButton = TStdButtonOfKind<27106>;
using TRunButton = TStdButtonOfKind<27108>;
using TPauseButton = TStdButtonOfKind<27110>;
using TResetButton = TStdButtonOfKind<27112>;
using TClearButton = TStdButtonOfKind<27114>;
using TInitButton = TStdButtonOfKind<27116>;
using TCalculateButton = TStdButtonOfKind<27118>;

extern template class TStdButtonOfKind<27100>;
extern template class TStdButtonOfKind<27102>;
extern template class TStdButtonOfKind<27104>;
extern template class TStdButtonOfKind<27106>;
extern template class TStdButtonOfKind<27108>;
extern template class TStdButtonOfKind<27110>;
extern template class TStdButtonOfKind<27112>;
extern template class TStdButtonOfKind<27114>;
extern template class TStdButtonOfKind<27116>;
extern template class TStdButtonOfKind<27118>;

// True exactly while it is held down; raises evChoice when it goes down and evSet when it comes up.
class TActionButton : public TCommandButton
{
public:
    TActionButton(TObjWindow* parent, int id, const TRect& rect, int textId, int pressedBmpId, bool isDefault,
                  TModule* module);
    void ODASelect(DRAWITEMSTRUCT& item) override;
    void Set(bool value) override;
    bool Get() const override { return down_; }
    void DrawButtonRelief(TDC& dc, const TRect& r, bool pressed) const override;
    bool Find(TEventInfo& e) override;

private:
    void EvClicked() { DefaultProcessing(); } // pressing and letting go have told all
    void RaiseState();
    bool down_ = false;
};
