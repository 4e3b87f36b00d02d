#include "plugins/molecular/brown/brown_microscope.h"

#include "gliv/core/axes.h"
#include "plugin_frame/own_resources.h"
#include "plugins/molecular/brown/brown_gas.h"
#include "plugins/molecular/brown/resources.h"
#include "winlib/values/numbers.h"

namespace
{

using TNextChainInfo = TBrownGasContainer::TNextChainInfo;

constexpr double fieldSize = 10; // micrometres across the window
constexpr TIntRange gridLines{-7, 7};
constexpr TFraction gridPixels{32, 1};

} // namespace

TBrownTrajectory::TBrownTrajectory(TObj* parent, TColor color)
    : TPolylineDecoration(parent, {}, nullptr, 0, color)
{
    Restart();
}

void TBrownTrajectory::Restart()
{
    Flush();
    Add({0, 0});
}

void TBrownTrajectory::DrawDots(TDC& dc, size_t lastCount) const
{
    for (const TPoint& point : std::span(points_).last(std::min(lastCount, points_.size())))
        dc.SetPixel(point, TColor::White);
}

void TBrownTrajectory::Show(TDC& dc) const
{
    TPolylineDecoration::Show(dc);
    DrawDots(dc, points_.size());
}

// The first new line covers the dot before it.
void TBrownTrajectory::ShowNewPoints() const
{
    const size_t dots = pendingCount_ + 1;
    const TObjDCPtr dc(this);
    ShowLastChains(*dc);
    DrawDots(*dc, dots);
}

TBrownMicroscope::TBrownMicroscope(TObjWindow* parent)
    : TObjWindow(parent, ID_MICROSCOPE, RectOf(ID_MICROSCOPE), {})
{
    refPoint = {Width() / 2, Height() / 2};
    SetBkColor(TColor::Black);
    AddGrid();
    for (const TColor color : trajectoryColors)
        trajectories_.push_back(new TBrownTrajectory(this, color));
    new TReliefDecoration(this, rsField, false);
}

void TBrownMicroscope::AddGrid()
{
    const TRect r = GetRect();
    TGridLinesDecorationBase* const grids[] = {
        new THGridLinesDecoration(this, {}, r.left, r.right, 0, 1, gridLines, gridPixels, rfReversed),
        new TVGridLinesDecoration(this, {}, r.top, r.bottom, 0, 1, gridLines, gridPixels, 0)};
    for (TGridLinesDecorationBase* grid : grids)
        grid->SetPens(new TPen(TColor::Gray), new TPen(TColor::Gray), new TPen(TColor::Gray));
}

void TBrownMicroscope::RfNewChain(const TEvInfoBase* info)
{
    currentChain_ = EvValue<int>(info);
    trajectories_[currentChain_]->Restart();
    ShowAll();
}

void TBrownMicroscope::RfChainPoint(const TEvInfoBase* info)
{
    const TNextChainInfo& point = EvValue<TNextChainInfo>(info);
    TBrownTrajectory& trajectory = *trajectories_[currentChain_];
    trajectory.Add({RoundInt(Width() * point.x / fieldSize), RoundInt(Height() * point.y / fieldSize)});
    trajectory.ShowNewPoints();
}

// The clock runs on behind the question.
void TBrownMicroscope::RfClear(const TEvInfoBase*)
{
    if (TObj::MessageBox(TEXT_QUESTION, ID_BROWN, MB_YESNO) != IDYES)
        return;
    for (TBrownTrajectory* trajectory : trajectories_)
        trajectory->Restart();
    ShowAll();
    RaiseEvent(evDefault);
}

TBrownOutput::TBrownOutput(TObjWindow* parent) : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)) {}

string TBrownOutput::GetOutputText() const
{
    return FormatValue(TextOf(FORMAT_VALUES), pointCount_, radius2_);
}

void TBrownOutput::RfNewChain(const TEvInfoBase*)
{
    pointCount_ = 0;
    radius2_ = 0;
    ShowAll();
}

void TBrownOutput::RfChainPoint(const TEvInfoBase* info)
{
    const TNextChainInfo& point = EvValue<TNextChainInfo>(info);
    ++pointCount_;
    radius2_ = point.x * point.x + point.y * point.y;
    ShowAll();
}
