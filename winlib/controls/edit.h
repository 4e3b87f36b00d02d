#pragma once

#include "winlib/controls/control.h"

// A box for one line of text, without margins. EN_CHANGE comes also when code sets the text. Colours and
// brush come from the parent's WM_CTLCOLOR at every paint.
class TEdit : public TControl
{
public:
    // `textLimit` is the number of characters that can be typed + 1; 0 and 1: no limit.
    TEdit(TWindow* parent, int id, const char* text, int x, int y, int w, int h, uint textLimit = 0,
          TModule* module = nullptr);
    TEdit(TWindow* dialog, int id, uint textLimit = 0, TModule* module = nullptr);
    ~TEdit() override;

    const char* GetClassName() override { return "EDIT"; }
    LRESULT DefWindowProc(const TMsg& msg) override;

    void SelectText(int from, int to); // characters; to −1: the end
    void GetSelectedText(int& from, int& to) const;

protected:
    void PaintControl(TDC& dc) override;

private:
    struct TEditData;
    std::unique_ptr<TEditData> editData_;
};
