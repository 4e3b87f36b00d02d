#include "plugins/shared/drawing/show_hide_rect.h"

#include "gliv/core/object_window.h"
#include "qlmislib/colours.h"

TShowHideRect::TShowHideRect(TObjWindow* window)
    : TRectRgn(window, window->GetId(), window->GetRect()), TAutoObjBase(window, 0, nullptr)
{
}

void TShowHideRect::Show(TDC& dc) const
{
    if (!AreDataShown())
        dc.FillRect(GetRoughRect(), TBrush(TColour::hidden));
}
