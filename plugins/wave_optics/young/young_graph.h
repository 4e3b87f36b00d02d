#pragma once

#include "gliv/core/object_window.h"
#include "gliv/core/ruler.h"

struct TTwoSlits;

// The fringes as the screen shows them, and beside them their intensity.
class TYoungGraphWindow : public TBufWindow
{
public:
    TYoungGraphWindow(TObjWindow* parent, const TTwoSlits& slits);
    void Show(TDC& dc) const override;

private:
    void DrawFringes(TDC& dc) const;
    void DrawSpacing(TDC& dc) const;
    void DrawRulers(TDC& dc) const;

    const TTwoSlits& slits_;
    TVRuler leftRuler_;
    TVRuler rightRuler_;
};
