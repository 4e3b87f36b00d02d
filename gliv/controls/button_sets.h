#pragma once

#include "gliv/controls/switches.h"
#include "gliv/core/drawing.h"

// A group frame with a markup caption.
class TObjGroupBox : public TGroupBox, public TObjControl
{
public:
    TObjGroupBox(TObjWindow* parent, int id, const TRect& rect, const char* text,
                 TReliefStyle style = rsGroove, bool framed = true);
    ~TObjGroupBox() override;

    const char* GetClassName() override { return "BUTTON"; }
    void SetupWindow() override;
    void Paint(TDC& dc, bool erase, TRect& rect) override;
    bool Find(TEventInfo& e) override { return TObjControl::Find(e) || TGroupBox::Find(e); }

protected:
    void PaintControl(TDC& dc) override;
    TRect GetInnerRect() const; // inside the frame and below the caption

private:
    bool HasCaption() const { return !GetCaption().empty(); }
    TReliefStyle style_;
    bool framed_;
};

// Holds switch items in columns; a short property whose value is the index of the chosen one. For a set with
// the id n: type 2008 n is its name, STRING n its hint, STRING n + 1 its caption, and item i has the id n + 2
// + i. A selection outside the set checks no item.
class TGroupBoxWithItems : public TObjGroupBox, public TIntegerPropertyBase
{
public:
    // The margins keep the items off the frame.
    TGroupBoxWithItems(TObjWindow* parent, int id, const TRect& rect, int selected, int columns, bool framed,
                       const TSize& margins, TModule* module);

    void SetupWindow() override;
    void SelectionChanged(int itemId) override;
    bool Find(TEventInfo& e) override;

    bool CanSet() const override { return CanBeWorked(); }
    void Set(short value) override;
    short Get() const override { return static_cast<short>(selection_); }
    short Min() const override { return 0; }
    short Max() const override { return static_cast<short>(GetItemCount() - 1); }
    bool IsCorrect(short value) const override { return GetItem(value) != nullptr; }

    void SetState(int index, TEvent event);
    void RfSetState(const TEvInfoBase* info);

    TRect GetItemsRect() const;
    void AddItem(TObjSwitchBase* item, bool place);
    void ForgetItem(TObjSwitchBase* item) { std::erase(setItems_, item); } // one that dies before the set
    void DisableAutoHeight(); // the items share the given height; else the set's height follows them
    int GetItemCount() const { return static_cast<int>(setItems_.size()); }
    TObjSwitchBase* GetItem(int index) const; // null outside the set
    int IdFromIndex(int index) const;         // −1 outside the set
    int IndexFromId(int id) const;            // −1 when there is none

protected:
    void SetupSize();
    void EvEnable(bool enable);
    void EvShowWindow(bool show, uint status);

private:
    template <class F>
    void ForItemsChosenFirst(F action);
    void Tell(TEvent event);

    std::vector<TObjSwitchBase*> setItems_; // child windows of the parent
    int selection_;
    int columns_;
    TSize margins_;
    int givenHeight_;
    bool autoHeight_ = true;
};

class TRadioBtnSet : public TGroupBoxWithItems
{
public:
    TRadioBtnSet(TObjWindow* parent, int id, const TRect& rect, int count, int selected = 0, int columns = 1,
                 bool framed = true, TModule* module = nullptr);
};

class TToolBtnSet : public TGroupBoxWithItems
{
public:
    TToolBtnSet(TObjWindow* parent, int id, const TRect& rect, int count, int selected = 0, int columns = 1,
                bool framed = true, TModule* module = nullptr);
};
