#include "quarion/about_dialogs.h"

#include "quarion/resources.h"

static void CentreOverParent(TDialog& dialog)
{
    const TRect parent = dialog.WindowParent()->GetWindowRect();
    const TSize size = dialog.GetWindowRect().Size();
    dialog.SetWindowPos(nullptr, parent.left + (parent.Width() - size.cx) / 2,
                        parent.top + (parent.Height() - size.cy) / 2, 0, 0, SWP_NOSIZE | SWP_NOZORDER);
}

TAboutDialog::TAboutDialog(TWindow* parent) : TDialog(parent, DLG_ABOUT) {}

void TAboutDialog::SetupWindow()
{
    TDialog::SetupWindow();
    CentreOverParent(*this);
}

TAuthorsDialog::TAuthorsDialog(TWindow* parent) : TDialog(parent, DLG_AUTHORS) {}

void TAuthorsDialog::SetupWindow()
{
    TDialog::SetupWindow();
    CentreOverParent(*this);
}
