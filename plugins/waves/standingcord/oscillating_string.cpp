#include "plugins/waves/standingcord/oscillating_string.h"

#include "gliv/core/drawing.h"
#include "gliv/core/object_window.h"
#include "gliv/core/save_restore.h"
#include "winlib/values/numbers.h"

#include <algorithm>

namespace
{

constexpr int pointDistance = 5;
constexpr int resonanceHeight = 20;
constexpr int reach = 25; // above and below the axis

} // namespace

void TRestorable::RestoreArea(TDC& dc, const TRect& area) const
{
    const TRefPointSaver origin(dc);
    const TRect inWindow = area.OffsetBy(dc.GetViewportOrg() - window_.refPoint);
    window_.ConvertDC(dc);
    Restore(dc, inWindow);
}

TOscillatingString::TOscillatingString(TObj* parent, const TPoint& leftEnd, int length,
                                       const TRestorable& restorer)
    : TRgnDecoration(parent, leftEnd), restorer_(restorer), span_(length - 2), steps_(new TStepCounter(this))
{
    for (TFrame& frame : frames_)
        for (int x = 0; x <= span_; x += pointDistance)
            frame.push_back({x, 0});
}

// The end at the vibrator is drawn at rest.
void TOscillatingString::DoStep(TDC& dc)
{
    if (string_.GoTo(steps_->count))
        CompleteProcess("");
    std::ranges::rotate(frames_, frames_.begin() + 1);
    for (TPoint& point : frames_.back())
        if (point.x > 0)
            point.y = TruncInt(resonanceHeight * string_.Displacement(static_cast<double>(point.x) / span_));
    Show(dc);
}

void TOscillatingString::Show(TDC& dc) const
{
    const TColor colors[] = {TColor::LtGray, TColor::Gray, TColor::Black};
    const TRect area(0, -reach, span_ + 1, reach);
    const TPenSaver pen(dc);
    restorer_.RestoreArea(dc, area);
    for (size_t i = 0; i < frames_.size(); ++i) {
        dc.SelectObject(TPen(colors[i]));
        dc.Polyline(frames_[i].data(), static_cast<int>(frames_[i].size()));
    }
    GetObjWindow()->AddUpdatedRect(dc, area);
}

void TOscillatingString::RfSetFrequency(const TEvInfoBase* info)
{
    string_.SetFrequency(EvValue<double>(info));
    DoStep(*TObjDCPtr(this));
}

void TOscillatingString::RfSetFundamental(const TEvInfoBase* info)
{
    string_.SetFundamental(EvValue<double>(info));
    DoStep(*TObjDCPtr(this));
}
