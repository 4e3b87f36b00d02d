// The life of a sketch, its figures and its markers.

#include "gliv_mt/sketch/sketch_context.h"

#include "gliv/core/save_restore.h"
#include "gliv_mt/instruments/tool.h"
#include "gliv_mt/instruments/tool_manager.h"
#include "gliv_mt/sketch/ge_host_window.h"
#include "gliv_mt/sketch/markers.h"
#include "gliv_mt/sketch/sketch_pnc.h"

#include <utility>

using TStyle = TGeGeomFigureStyle;

// A switch sends true to ask and false when it is reset; a button sends nothing.
static bool IsRequest(const TEvInfoBase* info)
{
    return !dynamic_cast<const TEvInfo<bool>*>(info) || EvValue<bool>(info);
}

TGeSketchContext::TGeSketchContext(TObj* parent, int id, const TPoint& refPoint, double scale,
                                   const TDAPoint& zeroPoint)
    : TGeSketchContext(parent, id, refPoint, scale, zeroPoint, TUse::ForInstruments)
{
}

TGeSketchContext::TGeSketchContext(TObj* parent, int id, const TPoint& refPoint, double scale,
                                   const TDAPoint& zeroPoint, TUse use)
    : TGePlane(parent, refPoint, scale, zeroPoint), geHost_(&dynamic_cast<TGeHostWindow&>(*GetHost())),
      snapped_(this, {}, nullptr), saveArea_(new TSaveRestore(this, GetId(), GetWindowRect())),
      pnc_(new TGeSketchPNC(this, id))
{
    snapped_.SetRegistered(true);
    saveArea_->EnableWork(false);
    MakeAxes();
    SetScaleFactor(usualScaleFactor);
    geHost_->CountSketch();
    if (use == TUse::ForShowing)
        return;

    TGeToolManager* const tools = geHost_->GetToolManager();
    Bind(this, id, evChoice, &TGeSketchContext::PNCChoice);
    Bind(this, id, evSet, &TGeSketchContext::PNCSet);
    Bind(this, tools->GetId(), TGeHostWindow::evToolChanged, &TGeSketchContext::RfActiveToolChanged);
    tools->SetSelectedSketch(this);
}

// The window is half gone: markers are let go without a word, so that nothing draws in it.
TGeSketchContext::~TGeSketchContext()
{
    destroying_ = true;
    for (TGeMarker* marker : markers_)
        marker->sketch_ = nullptr;
    TGeTool::DeleteSnapMarkerOf(this);
    figures_.clear();
    snapped_.SetOwner(nullptr);
}

void TGeSketchContext::SetupObj()
{
    RfActiveToolChanged(nullptr);
    TGePlane::SetupObj();
}

int TGeSketchContext::AddNewFigure(const TGeGeomFigureBase& figure, bool registered, bool redraw)
{
    if (!figure.IsValid())
        return -1;
    const bool tells = redraw && GetSetupNumber() != 0;
    if (const int present = FindFigure(figure); present >= 0) {
        if (tells)
            Announce(figure, registered, -1);
        return present;
    }
    const int index = GetNumFigures();
    TGeGeomFigureBase* const own = figures_.emplace_back(figure.AddCopyTo(this)).get();
    own->SetRegistered(registered);
    UpdateFiguresList(own);
    if (tells) {
        RequestRedraw();
        Announce(*own, registered, index);
    }
    return index;
}

void TGeSketchContext::Announce(const TGeGeomFigureBase& offered, bool registered, int index)
{
    const bool added = index >= 0;
    const TGeFigureInfo info{added ? GetGeFigure(index) : nullptr,
                             TCountingPtr(offered.CreateCopy()),
                             registered,
                             this,
                             index,
                             added};
    pnc_->RaiseEvent(TGeHostWindow::evNewFigure, TEvInfo(info));
}

void TGeSketchContext::NoteEdited()
{
    pnc_->RaiseEvent(evEdited);
}

TGePlane::TFigureType TGeSketchContext::GetFigureType(const TGeGeomFigureBase* figure)
{
    static const std::type_info* const classes[] = {&typeid(TGePoint), &typeid(TGeLine), &typeid(TGeCircle),
                                                    &typeid(TGeArc), &typeid(TGeVector)};
    for (int type = ftPoint; type <= ftVector; ++type)
        if (typeid(*figure) == *classes[type])
            return static_cast<TFigureType>(type);
    return ftNone;
}

int TGeSketchContext::FindFigure(const TGeGeomFigureBase& equal) const
{
    const auto found = std::ranges::find_if(figures_, [&](const auto& own) { return equal == *own; });
    return found == figures_.end() ? -1 : static_cast<int>(found - figures_.begin());
}

int TGeSketchContext::IndexOf(const TGeGeomFigureBase* figure) const
{
    const auto found = std::ranges::find(figures_, figure, [](const auto& own) { return own.get(); });
    return found == figures_.end() ? -1 : static_cast<int>(found - figures_.begin());
}

void TGeSketchContext::UpdateFiguresList(const TGeGeomFigureBase* last)
{
    const TFigureType type = GetFigureType(last);
    if (type != ftNone)
        byType_[type].push_back(GetNumFigures() - 1);
    if (type == ftLine)
        byLineType_[static_cast<const TGeLine*>(last)->GetLineType()].push_back(GetNumFigures() - 1);
}

void TGeSketchContext::UpdateLineInfo(const TGeLine& line, TGeLine::TLineType newType, int index)
{
    if (index < 0)
        index = IndexOf(&line);
    if (std::erase(byLineType_[line.GetLineType()], index) == 0)
        return;
    TIndexList& list = byLineType_[newType];
    list.insert(std::ranges::lower_bound(list, index), index);
}

void TGeSketchContext::UpdateAfterDeleting(std::span<TIndexList> lists, int index)
{
    for (TIndexList& list : lists) {
        auto later = std::ranges::lower_bound(list, index);
        if (later != list.end() && *later == index)
            later = list.erase(later);
        for (; later != list.end(); ++later)
            --*later;
    }
}

void TGeSketchContext::FlushQsArray(std::span<TIndexList> lists)
{
    std::ranges::fill(lists, TIndexList());
}

bool TGeSketchContext::SetNumSteadyFigures(int count, bool restyle)
{
    if (count < 0 || count > GetNumFigures())
        return false;
    steadyCount_ = count;
    if (!restyle)
        return true;
    EndSnapping();
    for (int i = 0; i < count; ++i)
        if (figures_[i]->GetBehaviour() == TStyle::bhUsual)
            figures_[i]->SetStyle(TStyle::stSteady);
    return true;
}

// The figure dies last: whoever hears of it finds the sketch in order.
bool TGeSketchContext::DeleteFigure(int index)
{
    if (index < 0 || index >= GetNumFigures())
        return false;
    const std::unique_ptr<TGeGeomFigureBase> dying = std::move(figures_[index]);
    figures_.erase(figures_.begin() + index);
    UpdateAfterDeleting(byType_, index);
    UpdateAfterDeleting(byLineType_, index);
    RequestRedraw();
    return true;
}

void TGeSketchContext::OnFigureDeleting(TGeGeomFigureBase* figure)
{
    if (destroying_)
        return;
    if (snapped_.GetFigure() == figure)
        snapped_.SetFigure(nullptr);
    TGeTool::DeleteSnapMarkerOn(figure);
    if (TGeTool* const tool = GetTool())
        tool->OnFigureDeleting(figure, this);
}

void TGeSketchContext::DeleteAll()
{
    EndSnapping();
    auto dying = std::exchange(figures_, {});
    FlushQsArray(byType_);
    FlushQsArray(byLineType_);
    RequestRedraw();
    for (auto& figure : dying)
        figure.reset();
}

void TGeSketchContext::DeleteAllNonSteady(bool keepSpecial)
{
    if (keepSpecial || GetNumFigures() / 2 < steadyCount_)
        DeleteAllNonSteadyGradually(keepSpecial);
    else
        DeleteAllNonSteadyInstantaneously();
}

void TGeSketchContext::DeleteAllNonSteadyGradually(bool keepSpecial)
{
    EndSnapping();
    // An instrument that hears of a death may delete further figures.
    for (int i = GetNumFigures() - 1; i >= steadyCount_; i = std::min(i, GetNumFigures()) - 1) {
        const TStyle::TBehaviour behaviour = figures_[i]->GetBehaviour();
        if (!keepSpecial || behaviour == TStyle::bhUsual || behaviour == TStyle::bhMarked)
            DeleteFigure(i);
    }
}

void TGeSketchContext::DeleteAllNonSteadyInstantaneously()
{
    keepingSteady_ = true;
    DeleteAllNonSteadyGradually(false);
    RequestRedraw();
    for (int i = 0; GetSetupNumber() != 0 && i < std::min(steadyCount_, GetNumFigures()); ++i)
        Announce(*figures_[i], figures_[i]->IsRegistered(), i);
    keepingSteady_ = false;
}

int TGeSketchContext::FindTempFigure(const TGeGeomFigureBase& equal) const
{
    const int index = keepingSteady_ ? FindFigure(equal) : -1;
    return index < steadyCount_ ? index : -1;
}

bool TGeSketchContext::DeleteAllBesides(int count)
{
    if (count < 0 || count >= GetNumFigures())
        return false;
    const int steadyBefore = std::exchange(steadyCount_, count);
    DeleteAllNonSteady(false);
    SetNumSteadyFigures(steadyBefore, false);
    return true;
}

void TGeSketchContext::RfDeleteLastFigure(const TEvInfoBase* info)
{
    if (!IsRequest(info))
        return;
    if (GetNumFigures() > steadyCount_)
        DeleteFigure(GetNumFigures() - 1);
    AnswerSwitch(info, evLastDeleted);
}

void TGeSketchContext::RfDeleteAllNonSteady(const TEvInfoBase* info)
{
    if (!IsRequest(info))
        return;
    DeleteAllNonSteady(true);
    AnswerSwitch(info, evNonSteadyDeleted);
}

void TGeSketchContext::AnswerSwitch(const TEvInfoBase* info, TEvent done)
{
    if (dynamic_cast<const TEvInfo<bool>*>(info))
        pnc_->RaiseEvent(done, TEvInfo(false));
}

void TGeSketchContext::AddMarker(TGeMarker* marker)
{
    if (marker->IsQuick() && GetQuickMarker())
        return;
    markers_.push_back(marker);
    marker->sketch_ = this;
    marker->OnComingIn();
}

void TGeSketchContext::RemoveMarker(TGeMarker* marker)
{
    if (std::erase(markers_, marker) == 0)
        return;
    marker->OnGoingAway();
    marker->sketch_ = nullptr;
}

TGeMarker* TGeSketchContext::GetQuickMarker() const
{
    const auto found = std::ranges::find_if(markers_, &TGeMarker::IsQuick);
    return found == markers_.end() ? nullptr : *found;
}

void TGeSketchContext::SaveRect(const TRect& rect) const
{
    saveArea_->SavePart(*TObjDCPtr(this), rect & GetWindowRect());
}

void TGeSketchContext::RestoreRect(const TRect& rect) const
{
    saveArea_->RestorePart(*TObjDCPtr(this), rect & GetWindowRect());
}
