// What the mouse does in a sketch: where it snaps, and how it reaches the current instrument.

#include "gliv_mt/figures/figure_drawing.h"
#include "gliv_mt/instruments/tool.h"
#include "gliv_mt/instruments/tool_manager.h"
#include "gliv_mt/sketch/constructions.h"
#include "gliv_mt/sketch/ge_host_window.h"
#include "gliv_mt/sketch/sketch_context.h"
#include "gliv_mt/sketch/sketch_pnc.h"
#include "qlmislib/colours.h"

#include <numeric>
#include <ranges>
#include <utility>

TGeSnappedPoint& TGeSketchContext::Snap(const TDAPoint& to, TGeGeomFigureBase* figure, bool showDot)
{
    TGeSnappedBomb bomb(&snapped_);
    snapped_.SetRefPoint(to);
    snapped_.SetFigure(figure);
    if (showDot) {
        bomb.hide = false;
        snapped_.MakeVisible(true);
    }
    return snapped_;
}

TGeSnappedPoint& TGeSketchContext::GetSnappedPoint(const TPoint& p, bool toEnds, bool freeNearEnds)
{
    for (const int index : byType_[ftPoint] | std::views::reverse) {
        TGeGeomFigureBase* const point = GetGeFigure(index);
        if (point->IsSnappable() && IsWithinReach(p, point->GetRefPoint()))
            return Snap(point->GetRefPoint(), point, false);
    }
    if (const TDAPoint crossing = GetCloseIntersectPoint(p, this); !Coincide(crossing, geNoIntersection))
        return Snap(crossing, nullptr, true);
    TIndexList all(figures_.size());
    std::iota(all.begin(), all.end(), 0);
    return GetSPByQSA(p, {&all, 1}, 0, toEnds, freeNearEnds);
}

TGeSnappedPoint& TGeSketchContext::GetSnappedPoint(const TPoint& p, TFigureType type, bool toEnds,
                                                   bool freeNearEnds)
{
    return GetSPByQSA(p, byType_, type, toEnds && type != ftPoint, freeNearEnds);
}

TGeSnappedPoint& TGeSketchContext::GetSnappedPointForLine(const TPoint& p, TGeLine::TLineType type,
                                                          bool toEnds, bool freeNearEnds)
{
    return GetSPByQSA(p, byLineType_, type, toEnds, freeNearEnds);
}

TGeSnappedPoint& TGeSketchContext::GetSPByQSA(const TPoint& p, std::span<const TIndexList> lists,
                                              int listIndex, bool toEnds, bool freeNearEnds)
{
    if (listIndex < 0 || listIndex >= std::ssize(lists))
        return Snap(GetPosition(p), nullptr, false);
    const TIndexList& list = lists[listIndex];
    for (const int index : list | std::views::reverse) {
        TGeGeomFigureBase* const figure = GetGeFigure(index);
        if (toEnds && figure->IsNearEnd(p))
            return freeNearEnds ? Snap(GetPosition(p), nullptr, false)
                                : Snap(figure->GetFigureEnd(p), figure, true);
    }
    for (const int index : list | std::views::reverse) {
        TGeGeomFigureBase* const figure = GetGeFigure(index);
        if (!figure->IsSnappable())
            continue;
        if (const TDAPoint nearest = figure->GetNearestDAPointTo(p); IsWithinReach(p, nearest))
            return Snap(nearest, figure, false);
    }
    return Snap(GetPosition(p), nullptr, false);
}

bool TGeSketchContext::IsWithinReach(const TPoint& mouse, const TDAPoint& p) const
{
    return PixelDistance(mouse, GetPoint(p)) <= TGeGeomFigureBase::nearPixels;
}

void TGeSketchContext::EndSnapping()
{
    TGeTool::DeleteSnapMarkerOf(this);
    snapped_.MakeVisible(false);
}

void TGeSketchContext::RfCalculateAllIntersections(const TEvInfoBase* info)
{
    const TGeFigureInfo& news = EvValue<TGeFigureInfo>(info);
    if (!news.registered || !news.copy->IsTangible())
        return;
    for (const auto& crossing : GetIntersectPointsFor(*news.copy, news.sketch).GetPieces())
        news.sketch->AddNewFigure(*crossing, true, false);
}

void TGeSketchContext::EnableInput(bool on)
{
    if (on == inputEnabled_)
        return;
    SetLook(inputEnabled_, on);
    pnc_->EnableWork(on);
    GetObjWindow()->SetBkColor(on ? TColour::bkg : TColour::bkGray);
}

void TGeSketchContext::SetSketchHint(const string& hint)
{
    SetHintText(hint);
    pnc_->SetHintText(hint);
}

void TGeSketchContext::RfActiveToolChanged(const TEvInfoBase*)
{
    SelectTool(geHost_->GetToolManager()->GetCurrentTool());
}

bool TGeSketchContext::IsToolDestroyed(const TGeTool* tool)
{
    return !TGeTool::IsAlive(tool);
}

// The region asks already while it is set up, when no mouse is there.
TGeTool* TGeSketchContext::GetTool() const
{
    return GetSetupNumber() == 0 || IsToolDestroyed(currentTool_) ? nullptr : currentTool_;
}

TPoint TGeSketchContext::FromRegion(const TPoint& p) const
{
    return p + pnc_->refPoint;
}

// The instrument moves its previews while it answers.
bool TGeSketchContext::PNCContains(const TPoint& p) const
{
    TGeTool* const tool = GetTool();
    return tool && tool->OnContains(FromRegion(p), const_cast<TGeSketchContext*>(this));
}

void TGeSketchContext::PNCMouseDown(const TPoint& p)
{
    mouseDown_ = true;
    if (TGeTool* const tool = GetTool())
        tool->OnMouseDown(FromRegion(p), this);
}

void TGeSketchContext::PNCChoice(const TEvInfoBase* info)
{
    TGeTool* const tool = GetTool();
    if (!tool)
        return;
    const TPoint p = FromRegion(EvValue<TPoint>(info));
    tool->OnPressedMouseMove(p, this);
    if (std::exchange(mouseDown_, false))
        tool->OnClick(p, this);
}

void TGeSketchContext::PNCSet(const TEvInfoBase* info)
{
    if (!geHost_->IsUserControlEnabled() && GetTool())
        GetTool()->OnClick(FromRegion(EvValue<TPoint>(info)), this);
}

void TGeSketchContext::RfPNCSet(const TEvInfoBase* info)
{
    if (TGeTool* const tool = GetTool())
        tool->OnClick(EvValue<TPoint>(info), this);
}
