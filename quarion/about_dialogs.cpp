#include "quarion/about_dialogs.h"

void TCentredDialog::SetupWindow()
{
    TDialog::SetupWindow();
    const TRect parent = WindowParent()->GetWindowRect();
    const TSize size = GetWindowRect().Size();
    SetWindowPos(nullptr, parent.left + (parent.Width() - size.cx) / 2,
                 parent.top + (parent.Height() - size.cy) / 2, 0, 0, SWP_NOSIZE | SWP_NOZORDER);
}
