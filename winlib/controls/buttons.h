#pragma once

#include "winlib/controls/control.h"

class TGroupBox;

class TButton : public TControl
{
public:
    TButton(TWindow* parent, int id, const char* text, int x, int y, int w, int h, bool isDefault = false,
            TModule* module = nullptr);
    TButton(TWindow* dialog, int id, TModule* module = nullptr);
    ~TButton() override;

    void SetupWindow() override;
    const char* GetClassName() override { return "BUTTON"; }
    LRESULT DefWindowProc(const TMsg& msg) override;

    // The one that Enter presses now: the push button with the focus, else the one made as default.
    bool IsCurrentDefault() const;
    virtual bool IsPushButton() const { return true; } // not a check box or a radio button

protected:
    void PaintControl(TDC& dc) override;
    bool IsOwnerDrawn() const override;
    uint OwnerDrawState() const override;
    void FocusMoved() override;
    bool IsPressed() const { return pressed_; }
    virtual void Clicked(); // the mouse or Space let go over the button

private:
    void LetGo(bool click);
    void ShowPressed(bool down);
    static void ShowDefaults(TWindow& frame);

    bool madeDefault_ = false;
    bool shownDefault_ = false;
    bool pressed_ = false;
    enum class THeldBy : std::uint8_t { Nothing, Mouse, Space } heldBy_ = THeldBy::Nothing;
};

// Toggles before BN_CLICKED. Checking a member of a group unchecks its others, moves the tab stop to it and,
// through SetCheck or a click but not through BM_SETCHECK, calls the group's SelectionChanged.
class TCheckBox : public TButton
{
public:
    TCheckBox(TWindow* parent, int id, const char* text, int x, int y, int w, int h,
              TGroupBox* group = nullptr, TModule* module = nullptr);
    TCheckBox(TWindow* dialog, int id, TGroupBox* group = nullptr, TModule* module = nullptr);
    ~TCheckBox() override;

    const char* GetClassName() override { return "BorCheck"; }
    void SetupWindow() override;
    LRESULT DefWindowProc(const TMsg& msg) override;

    bool GetCheck() const { return checked_; }
    void SetCheck(bool on);
    TGroupBox* GetGroup() const { return group_; }
    bool IsPushButton() const override { return false; }

protected:
    void PaintControl(TDC& dc) override;
    bool IsOwnerDrawn() const override;
    uint OwnerDrawState() const override;
    void Clicked() override;

private:
    friend class TGroupBox;
    void JoinGroup();
    bool IsRadio() const; // a click checks it and never unchecks it
    void StoreCheck(bool on);
    TGroupBox* group_ = nullptr;
    bool checked_ = false;
};

class TRadioButton : public TCheckBox
{
public:
    TRadioButton(TWindow* parent, int id, const char* text, int x, int y, int w, int h,
                 TGroupBox* group = nullptr, TModule* module = nullptr);
    TRadioButton(TWindow* dialog, int id, TGroupBox* group = nullptr, TModule* module = nullptr);
    const char* GetClassName() override { return "BorRadio"; }
};

// A frame with a caption, and the set that radio buttons exclude each other in. Lets the mouse through and
// lies below all other controls.
class TGroupBox : public TControl
{
public:
    TGroupBox(TWindow* parent, int id, const char* text, int x, int y, int w, int h,
              TModule* module = nullptr);
    TGroupBox(TWindow* dialog, int id, TModule* module = nullptr);
    ~TGroupBox() override;

    const char* GetClassName() override { return "BUTTON"; }
    void SetupWindow() override;
    virtual void SelectionChanged(int id); // the member that was checked

protected:
    void PaintControl(TDC& dc) override;

private:
    friend class TCheckBox;
    TCheckBox* MemberAfter(const TCheckBox& from, bool back) const; // enabled and visible, in a ring
    std::vector<TCheckBox*> members_;
};
