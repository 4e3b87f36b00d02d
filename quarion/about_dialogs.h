#pragma once

#include "quarion/resources.h"
#include "winlib/controls/dialog.h"

// Stands in the middle of its parent.
class TCentredDialog : public TDialog
{
public:
    using TDialog::TDialog;
    void SetupWindow() override;
};

class TAboutDialog : public TCentredDialog
{
public:
    explicit TAboutDialog(TWindow* parent) : TCentredDialog(parent, DLG_ABOUT) {}
};

class TAuthorsDialog : public TCentredDialog
{
public:
    explicit TAuthorsDialog(TWindow* parent) : TCentredDialog(parent, DLG_AUTHORS) {}
};
