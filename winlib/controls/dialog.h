#pragma once

#include "winlib/frames/frame_window.h"

struct TDialogTemplate;

// A window made from a DIALOG resource. Base units are always 6 × 13: x·6/4, y·13/8 pixels; the template
// gives the client's size. An object with a control's id takes the place of the template's own control, if it
// exists before the dialog's SetupWindow. Stands in the middle of its owner's window, else of the screen,
// unless Attr says where. Create() opens it beside the others, Execute() above them.
class TDialog : public virtual TFrameWindow
{
public:
    // Without a module: the parent's, else the program's. Throws xmsg when it has no such dialog.
    TDialog(TWindow* parent, const TResId& id, TModule* module = nullptr);
    ~TDialog() override;

    // Modal to the whole program; answers what Destroy was given.
    int Execute();
    void SetupWindow() override;
    bool Find(TEventInfo& e) override;
    LRESULT DefWindowProc(const TMsg& msg) override;

    TWindow* ControlWithId(int id) const;

    void CmOk();     // Destroy(IDOK), if CanClose agrees
    void CmCancel(); // Destroy(IDCANCEL)

protected:
    TDialog(TWindow* parent, TDialogTemplate content);

private:
    void TakeTemplate(TWindow* parent, TModule* module, TDialogTemplate content);
    void MakeControls();
    void PlaceInMiddle();
    std::unique_ptr<TDialogTemplate> template_; // until its controls are made
};
