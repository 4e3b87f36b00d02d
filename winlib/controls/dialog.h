#pragma once

#include "winlib/frames/frame_window.h"

// A window made from a DIALOG resource. Base units are always 6 × 13: x·6/4, y·13/8 pixels; the template
// gives the client's size. An object with a control's id takes the place of the template's own control.
class TDialog : public virtual TFrameWindow
{
public:
    TDialog(TWindow* parent, const TResId& id,
            TModule* module = nullptr); // module null: the parent's, else the program's
    ~TDialog() override;

    bool Create() override; // modeless
    // Modal to the whole program; answers what Destroy was given.
    int Execute();
    void Destroy(int result = 0) override;
    void SetupWindow() override;
    bool Find(TEventInfo& e) override;
    LRESULT DefWindowProc(const TMsg& msg) override;

    TWindow* ControlWithId(int id) const;

    void CmOk();     // Destroy(IDOK), if CanClose agrees
    void CmCancel(); // Destroy(IDCANCEL)

private:
    struct TDialogData;
    std::unique_ptr<TDialogData> dialogData_;
};
