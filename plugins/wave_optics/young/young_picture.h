#pragma once

#include "gliv/core/object_window.h"

struct TTwoSlits;

// The scheme: three screens, and the wave fronts between them.
class TYoungPictWindow : public TBufWindow
{
public:
    TYoungPictWindow(TObjWindow* parent, const TTwoSlits& slits);
    void Show(TDC& dc) const override;

private:
    enum TSlit { upper = -1, lower = 1 };
    int SlitY(TSlit slit) const;
    int ScreenX() const { return Width() - 10; }

    void DrawWaves(TDC& dc, const TPoint& slit, int reach) const;
    void DrawScreens(TDC& dc) const;
    void DrawDistances(TDC& dc) const;
    void DrawAngle(TDC& dc) const;

    const TTwoSlits& slits_;
};
