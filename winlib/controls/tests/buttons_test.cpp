#include "winlib/controls/buttons.h"
#include "winlib/controls/edit.h"
#include "winlib/controls/tests/stage.h"

namespace
{

// An object of another tree, with functions and names of its own.
class TThing
{
public:
    virtual ~TThing() = default;
    virtual void Show(TDC&) const = 0;
    virtual void Enable(bool) {}
    virtual void Set(bool) = 0;
    virtual bool Get() const { return false; }
    virtual void Draw(TDC&) {}
    int Width() const { return 1; }
    void Move(const TPoint&) {}
    void RestoreFocus() {}
};

// A button, drawn by its owner, that is such an object too.
class TThingButton : public TThing, public TButton
{
public:
    explicit TThingButton(TWindow* parent) : TButton(parent, 7, "Thing", 10, 10, 60, 20)
    {
        Attr.Style |= BS_OWNERDRAW;
    }

    void Show(TDC&) const override {}
    void Set(bool) override {}
    void Paint(TDC&, bool, TRect&) override { Log.push_back("paint"); }
    bool Find(TEventInfo& e) override
    {
        using W = TThingButton;
        static constexpr TResponse<W> table[] = {OnNotify<W, &W::EvClicked>(BN_CLICKED)};
        return Lookup(e, this, table) || TButton::Find(e);
    }

    void ODADrawEntire(DRAWITEMSTRUCT& d) override { Note("entire", d); }
    void ODASelect(DRAWITEMSTRUCT& d) override { Note("select", d); }
    void ODAFocus(DRAWITEMSTRUCT& d) override { Note("focus", d); }

    TLines TakeLog() { return std::exchange(Log, {}); }

private:
    void Note(const char* what, const DRAWITEMSTRUCT& d)
    {
        Log.push_back(what + string(d.itemState & ODS_SELECTED ? " down" : " up") +
                      (d.itemState & ODS_FOCUS ? " focus" : ""));
    }
    void EvClicked()
    {
        Log.push_back("clicked");
        DefaultProcessing();
    }
    TLines Log;
};

TEST(PushButton, TellsEachChangeOnce)
{
    TTestDesk desk;
    TStage stage;
    auto* other = new TEdit(&stage, 8, "", 10, 50, 60, 20);
    auto* button = new TThingButton(&stage);
    stage.Create();
    other->SetFocus();
    desk.Pump();
    button->TakeLog();

    desk.Press(*button, 5, 5);
    EXPECT_EQ(button->TakeLog(), (TLines{"focus up focus", "select down focus", "entire down focus"}));
    desk.Move(*button, 100, 5);
    desk.Move(*button, 110, 5);
    EXPECT_EQ(button->TakeLog(), (TLines{"select up focus"}));
    desk.Move(*button, 6, 5);
    EXPECT_EQ(button->TakeLog(), (TLines{"select down focus"}));
    desk.Release(*button, 6, 5);
    EXPECT_EQ(button->TakeLog(), (TLines{"select up focus", "clicked"}));
    EXPECT_EQ(stage.TakeTold(), (TLines{"7:0"}));

    desk.KeyDown(VK_SPACE);
    desk.KeyDown(VK_SPACE, true);
    desk.KeyUp(VK_SPACE);
    EXPECT_EQ(button->TakeLog(), (TLines{"select down focus", "select up focus", "clicked"}));

    desk.Press(*button, 5, 5);
    desk.Release(*button, 200, 5);
    button->TakeLog();
    other->SetFocus();
    EXPECT_EQ(button->TakeLog(), (TLines{"focus up"}));
    stage.TakeTold();

    desk.DoubleClick(*button, 5, 5);
    EXPECT_EQ(stage.TakeTold(), (TLines{"7:0", "7:0"}));
}

TEST(PushButton, DefaultFollowsTheFocus)
{
    TTestDesk desk;
    TStage stage;
    auto* edit = new TEdit(&stage, 1, "", 10, 10, 60, 20);
    auto* made = new TButton(&stage, 10, "&Check", 10, 40, 60, 20, true);
    auto* other = new TButton(&stage, 11, "C&lose", 10, 70, 60, 20);
    stage.Create();
    edit->SetFocus();
    EXPECT_TRUE(made->IsCurrentDefault());
    desk.Key(VK_RETURN);
    desk.Key(VK_TAB);
    desk.Key(VK_TAB);
    EXPECT_EQ(GetFocus(), other->GetHandle());
    EXPECT_TRUE(other->IsCurrentDefault());
    EXPECT_FALSE(made->IsCurrentDefault());
    desk.Key(VK_RETURN);
    EXPECT_EQ(stage.TakeTold(), (TLines{"10:0", "11:0"}));
    desk.Pump();
    EXPECT_EQ(desk.Pixel(*other, 0, 0), TColor::Black);
    EXPECT_EQ(desk.Pixel(*made, 0, 0), TColor::White);
}

TEST(CheckBox, TogglesBeforeItTellsAndNotAfterADoublePress)
{
    class TNoting : public TCheckBox
    {
    public:
        using TCheckBox::TCheckBox;
        bool Find(TEventInfo& e) override
        {
            using W = TNoting;
            static constexpr TResponse<W> table[] = {OnNotify<W, &W::EvClicked>(BN_CLICKED),
                                                     OnNotify<W, &W::EvTwice>(BN_DOUBLECLICKED)};
            return Lookup(e, this, table) || TCheckBox::Find(e);
        }
        void EvClicked() { Log.push_back(GetCheck() ? "on" : "off"); }
        void EvTwice() { Log.push_back("twice"); }
        TLines Log;
    };
    TTestDesk desk;
    TStage stage;
    auto* box = new TNoting(&stage, 7, "Box", 10, 10, 60, 20);
    stage.Create();
    desk.Click(*box, 5, 5);
    desk.DoubleClick(*box, 5, 5);
    desk.Key(VK_SPACE);
    EXPECT_EQ(box->Log, (TLines{"on", "off", "twice", "on"}));
}

class TSet : public TGroupBox
{
public:
    using TGroupBox::TGroupBox;
    void SelectionChanged(int id) override
    {
        Changes.push_back(id);
        if (id == RefusedId)
            Kept->SetCheck(true);
    }
    std::vector<int> Changes;
    int RefusedId = 0;
    TCheckBox* Kept = nullptr;
};

TEST(RadioSet, ExcludesItsOwnMembersOnly)
{
    TTestDesk desk;
    TStage stage;
    auto* set = new TSet(&stage, 5, "Set", 0, 0, 200, 100);
    auto* otherSet = new TGroupBox(&stage, 6, "Other", 200, 0, 200, 100);
    auto* a = new TRadioButton(&stage, 10, "a", 10, 10, 60, 20, set);
    auto* stranger = new TRadioButton(&stage, 20, "x", 210, 10, 60, 20, otherSet);
    auto* b = new TRadioButton(&stage, 11, "b", 10, 40, 60, 20, set);
    auto* c = new TRadioButton(&stage, 12, "c", 10, 70, 60, 20, set);
    stage.Create();
    EXPECT_TRUE(a->Attr.Style & WS_TABSTOP); // none is checked, so the first one is reached
    EXPECT_FALSE(b->Attr.Style & WS_TABSTOP);

    stranger->SetCheck(true);
    a->SendMessage(BM_SETCHECK, true);
    EXPECT_TRUE(set->Changes.empty());
    desk.Click(*b, 5, 5);
    EXPECT_TRUE(b->GetCheck() && !a->GetCheck() && stranger->GetCheck());
    EXPECT_TRUE((b->Attr.Style & WS_TABSTOP) && !(a->Attr.Style & WS_TABSTOP));
    desk.Click(*b, 5, 5); // checked already
    EXPECT_EQ(set->Changes, (std::vector{11}));

    b->EnableWindow(false);
    a->SetFocus();
    desk.Key(VK_DOWN); // passes over the disabled one
    EXPECT_TRUE(c->GetCheck());
    EXPECT_EQ(GetFocus(), c->GetHandle());

    set->RefusedId = 10;
    set->Kept = c;
    desk.Click(*a, 5, 5); // set back inside its own notification
    EXPECT_TRUE(c->GetCheck() && !a->GetCheck());
    EXPECT_EQ(set->Changes, (std::vector{11, 12, 10, 12}));
}

} // namespace
