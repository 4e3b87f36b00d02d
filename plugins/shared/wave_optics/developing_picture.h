#pragma once

#include "gliv/core/object_window.h"

#include <functional>

// A black window in which a symmetric pattern of light grows from the middle outwards, by a column on each
// side at every step, and reports the end of the process. It starts by itself.
//
// The pattern exists only as pixels: ShowAll wipes it out.
class TDevelopingPicture : public TBufWindow
{
public:
    TDevelopingPicture(TObjWindow* parent, int id, const TRect& rect, int columns);
    void DoStep(TDC& dc) override;

protected:
    void Develop() { nextColumn_ = 0; } // anew, over what is there
    void Hold() { nextColumn_ = columns_; }
    void Blacken(TDC& dc, const TRect& rect) const;

    virtual void DrawColumn(TDC& dc, int column) const = 0; // 0 is the middle one
    virtual void Finish() { CompleteProcess(""); }

    // The pixels from which the quarters of a pattern count their columns and rows: the upper left quarter
    // and the lower right one.
    struct TMiddle {
        TPoint upperLeft;
        TPoint lowerRight;
    };
    // Paints a column of one quarter, and its images in the three others.
    void PaintMirrored(TDC& dc, const TMiddle& middle, int column, int rows,
                       const std::function<TColor(int row)>& colorAt) const;

private:
    const int columns_;
    int nextColumn_ = 0;
};
