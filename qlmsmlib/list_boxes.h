#pragma once

#include "qlmsmlib/catalogue.h"
#include "winlib/controls/list_box.h"

// Tells its parent of a choice (double click, Enter or Space) by a command with the list box's id.
class TSmartListBox : public TListBox
{
public:
    TSmartListBox(TWindow* parent, int id, int x, int y, int w, int h);
    bool Find(TEventInfo& e) override;

protected:
    virtual void Response(int index);

private:
    void EvSelect() { Response(GetSelIndex()); }
};

// The whole catalogue: a simulation a row, with icon and title.
class TSimulationsListBox : public TSmartListBox
{
public:
    TSimulationsListBox(int w, int h, bool showDetails);
    void SetupWindow() override;

    // Of the selected simulation; there must be one.
    string GetFileName() const;
    int GetNo() const;

protected:
    void MeasureItem(MEASUREITEMSTRUCT& item) override;
    void ODADrawEntire(DRAWITEMSTRUCT& item) override;
    void ODAFocus(DRAWITEMSTRUCT& item) override { ODADrawEntire(item); }
    void ODASelect(DRAWITEMSTRUCT& item) override { ODADrawEntire(item); }

private:
    std::unique_ptr<TSimulationsList> list_; // from SetupWindow on
    bool showDetails_;
};
