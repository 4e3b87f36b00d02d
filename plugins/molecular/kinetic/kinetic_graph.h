#pragma once

#include "gliv/controls/output_box.h"

#include <optional>

// The path of the selected molecule. It exists only as pixels.
class TKineticGraph : public TBufWindow
{
public:
    explicit TKineticGraph(TObjWindow* parent);
    void RfAddPoint(const TEvInfoBase* info); // TPoint, in the vessel
    void RfClear(const TEvInfoBase*);

private:
    const TRgn* relief_;
    std::optional<TPoint> last_;
};

// How often the selected molecule has hit something, and its speed
class TKineticValues : public TOutputBox
{
public:
    explicit TKineticValues(TObjWindow* parent);
    void DrawOutputText(TDC& dc) const override;

    void RfCountChange(const TEvInfoBase*);
    void RfResetCount(const TEvInfoBase*);
    void RfSetSpeed(const TEvInfoBase* info); // int, m/s

private:
    int count_ = 0;
    int speed_ = 0;
};
