#pragma once

#include "gliv/core/object_window.h"

// Dotted lines 20 pixels apart around an optical axis.
struct TSchemeGrid {
    static constexpr int cell = 20;

    TSchemeGrid(const TRect& area, int axisY); // all rows that fit, and columns from the left edge on
    void Draw(TDC& dc) const;

    TRect area;
    int axisY;
    int rowsAbove, rowsBelow;
    int firstColumn;
    bool hasAxis = true;
};

// The black window of an optical scheme, with its grid. Its place stands in the resources under its id.
class TSchemeArea : public TBufWindow
{
public:
    void Show(TDC& dc) const override;

protected:
    TSchemeArea(TObjWindow* parent, int id, TEvent changed);

    virtual TSchemeGrid Grid() const { return {GetRect(), 0}; }
    virtual void UpdateScheme() = 0; // puts rays, lenses and marks where the model has them
    void Renew();                    // after a change of the model: updates, raises `changed` and redraws

private:
    TEvent changed_;
};
