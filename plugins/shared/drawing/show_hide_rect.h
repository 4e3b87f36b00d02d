#pragma once

#include "gliv/core/property_objects.h"

// A show/hide item for a whole window, named by the window's number: while it is hidden, it covers all
// regions that were made before it.
class TShowHideRect : public TRectRgn, public TAutoObjBase
{
public:
    explicit TShowHideRect(TObjWindow* window);
    void Show(TDC& dc) const override;
};
