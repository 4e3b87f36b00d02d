#pragma once

#include "winlib/controls/dialog.h"

// Both stand in the middle of their parent.

class TAboutDialog : public TDialog
{
public:
    explicit TAboutDialog(TWindow* parent);
    void SetupWindow() override;
};

class TAuthorsDialog : public TDialog
{
public:
    explicit TAuthorsDialog(TWindow* parent);
    void SetupWindow() override;
};
