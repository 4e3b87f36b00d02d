#include "qlmsmlib/wait_cursor.h"

#include "winlib/window/window.h"

TWaitCursor::TWaitCursor(TWindow* window) : window_(window)
{
    if (window_)
        window_->SetCursor(nullptr, IDC_WAIT);
}

TWaitCursor::~TWaitCursor()
{
    if (window_)
        window_->SetCursor(nullptr, IDC_ARROW);
}
