#include "gliv_mt/instruments/tool.h"

#include "gliv/controls/button_sets.h"
#include "gliv_mt/instruments/tool_manager.h"
#include "gliv_mt/instruments/tool_markers.h"
#include "gliv_mt/mt_module.h"
#include "gliv_mt/resources.h"
#include "gliv_mt/sketch/ge_host_window.h"
#include "gliv_mt/sketch/sketch_pnc.h"
#include "winlib/window/desktop.h"

#include <utility>

static std::vector<const TGeTool*> liveTools;
std::unique_ptr<TSnapFrameMarker> TGeTool::snapFrameMarker;

static TGeHostWindow& HostOf(const TGeTool& tool)
{
    return dynamic_cast<TGeHostWindow&>(*tool.GetHost());
}

TGeTool::TGeTool(TObj* parent, int id, int buttonId, const TSize& toolSize, TModule* module)
    : TEmptyObj(parent, id, TPoint()), buttonId_(buttonId), toolSize_(toolSize), module_(module)
{
    liveTools.push_back(this);
}

TGeTool::~TGeTool()
{
    std::erase(liveTools, this);
}

bool TGeTool::IsAlive(const TGeTool* tool)
{
    return std::ranges::find(liveTools, tool) != liveTools.end();
}

void TGeTool::SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected)
{
    panel_ = panel;
    auto* const button = new TObjToolButton(toolButtons, buttonId_, selected, module_);
    new TAutoGrayer(toolButtons, HostOf(*this).GetToolManager()->TakeToolPropertyId(), button, GetMtModule());
}

void TGeTool::EnableTool(bool on)
{
    for (TObj* part : parts_)
        part->EnableWork(on);
    if (panel_ && panel_->IsWindow())
        panel_->Invalidate(); // labels are its pixels
    if (on) {
        ReturnToDefaultState();
        AskAndSetCursors();
    } else {
        LeaveSketch();
    }
}

void TGeTool::LeaveSketch()
{
    DeleteSnapMarker();
    ReturnToDefaultState();
    if (!sketch_)
        return;
    sketch_->EndSnapping();
    ResetCursorsAndHintsForSketch(sketch_);
}

void TGeTool::SetSelectedSketch(TGeSketchContext* sketch)
{
    if (sketch_ && sketch_ != sketch)
        sketch_->SetSelected(false);
    sketch_ = sketch;
    if (sketch_)
        sketch_->SetSelected(true);
}

bool TGeTool::OnContains(const TPoint& p, TGeSketchContext* sketch)
{
    if (IsDragEnabled()) {
        sketch->SetSketchHint(sketch == sketch_ ? MtText(HINT_DRAG) : GetInactiveSketchHint());
        sketch->GetPNC()->SetCursors({CURSOR_OPEN_HAND, CURSOR_CLOSED_HAND});
        return true;
    }
    if (sketch != sketch_) {
        ResetCursorsAndHintsForSketch(sketch);
        return true;
    }
    const bool mayClick = OnContainsDo(p);
    AskAndSetCursors();
    sketch->SetSketchHint(GetSketchHint());
    sketch->GetPNC()->SetHintText(GetPNCHint());
    return mayClick;
}

void TGeTool::OnClick(const TPoint& p, TGeSketchContext* sketch)
{
    if (sketch != sketch_) {
        LeaveSketch();
        SetSelectedSketch(sketch);
    }
    if (IsDragEnabled())
        return;
    OnClickDo(p);
    AskAndSetCursors();
}

void TGeTool::OnMouseDown(const TPoint& p, TGeSketchContext*)
{
    lastMouse_ = p;
}

// The last place is kept also without Shift, which may come in the middle of a drag.
void TGeTool::OnPressedMouseMove(const TPoint& p, TGeSketchContext* sketch)
{
    const TPoint step = p - std::exchange(lastMouse_, p);
    if (IsDragEnabled())
        sketch->SetZeroPoint(sketch->GetPosition(-step));
}

void TGeTool::OnFigureDeleting(TGeGeomFigureBase* figure, TGeSketchContext*)
{
    DeleteSnapMarkerOn(figure);
}

bool TGeTool::IsDragEnabled() const
{
    return GetAsyncKeyState(VK_SHIFT) < 0;
}

bool TGeTool::IsControlDown()
{
    return GetAsyncKeyState(VK_CONTROL) < 0;
}

void TGeTool::AddTypedFigure(const TGeGeomFigureBase& figure) const
{
    if (!sketch_)
        return;
    sketch_->AddNewFigure(figure);
    sketch_->NoteEdited();
}

void TGeTool::GetCursorsIdsAndModules(int& ready, int& busy, TModule*& readyModule,
                                      TModule*& busyModule) const
{
    const TCursorIds ids = GetCursorIds();
    ready = ids.ready;
    busy = ids.busy;
    readyModule = ready ? module_ : nullptr;
    busyModule = busy ? module_ : nullptr;
}

void TGeTool::AskAndSetCursors()
{
    if (!sketch_)
        return;
    TGeCursors cursors;
    GetCursorsIdsAndModules(cursors.ready, cursors.busy, cursors.readyModule, cursors.busyModule);
    sketch_->GetPNC()->SetCursors(cursors);
}

const string& TGeTool::GetInactiveSketchHint() const
{
    return MtText(HostOf(*this).GetSketchCount() > 1 ? HINT_INACTIVE_SKETCH : HINT_ONLY_SKETCH);
}

void TGeTool::ResetCursorsAndHintsForSketch(TGeSketchContext* sketch)
{
    sketch->GetPNC()->SetHintText(GetInactiveSketchHint());
    sketch->GetPNC()->SetCursors({});
}

TSnapFrameMarker& TGeTool::GetFrameIn(TGeSketchContext* sketch, const TDAPoint& placeOfNewOne)
{
    if (!snapFrameMarker || snapFrameMarker->GetOwnerSketch() != sketch) {
        DeleteSnapMarker();
        snapFrameMarker = std::make_unique<TSnapFrameMarker>(sketch, placeOfNewOne);
    }
    return *snapFrameMarker;
}

TGeSnappedPoint* TGeTool::HasPointNear(const TPoint& p, TGeSketchContext* sketch)
{
    TGeSnappedPoint& snapped = sketch->GetSnappedPoint(p, true, false);
    GetFrameIn(sketch, snapped.GetPlanePoint()).UpdatePosition(snapped);
    return &snapped;
}

void TGeTool::SnapToFigure(TGeSketchContext* sketch, TGeGeomFigureBase* figure, const TPoint& p)
{
    const TDAPoint place = figure->GetNearestDAPointTo(p);
    TSnapFrameMarker& frame = GetFrameIn(sketch, place);
    frame.SaveFigureItsStyleAndSetNewStyle(figure);
    frame.SetPosition(place);
}

bool TGeTool::FrameFigureIfAny(TGeGeomFigureBase* figure, const TPoint& p) const
{
    if (figure)
        SnapToFigure(sketch_, figure, p);
    else
        sketch_->EndSnapping();
    return figure != nullptr;
}

void TGeTool::DeleteSnapMarker()
{
    snapFrameMarker.reset();
}

void TGeTool::DeleteSnapMarkerOf(const TGeSketchContext* sketch)
{
    if (snapFrameMarker && snapFrameMarker->GetOwnerSketch() == sketch)
        DeleteSnapMarker();
}

void TGeTool::DeleteSnapMarkerOn(const TGeGeomFigureBase* dying)
{
    if (!snapFrameMarker || snapFrameMarker->GetFigure() != dying)
        return;
    snapFrameMarker->ForgetFigure();
    DeleteSnapMarker();
}

TGeGeomFigureStyle TGeTool::GetSavedStyle()
{
    return snapFrameMarker ? snapFrameMarker->GetSavedStyle() : TGeGeomFigureStyle();
}

TGeGeomFigureStyle TGeTool::GetSavedStyle(const TGeGeomFigureBase& figure)
{
    const bool isFramed = snapFrameMarker && snapFrameMarker->GetFigure() == &figure;
    return isFramed ? GetSavedStyle() : figure.GetStyle();
}

TDummyTool::TDummyTool(TObj* parent) : TGeTool(parent, ID_TOWING, ID_TOWING_BUTTON, {}, GetMtModule()) {}

const string& TDummyTool::GetPNCHint() const
{
    static const string none;
    return none;
}
