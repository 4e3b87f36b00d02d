#include "gliv_mt/instruments/eraser.h"

#include "gliv_mt/instruments/tool_controls.h"
#include "gliv_mt/mt_module.h"
#include "gliv_mt/resources.h"

#include <ranges>

using TStyle = TGeGeomFigureStyle;

TGeEraserTool::TGeEraserTool(TObj* parent)
    : TGeTool(parent, ID_ERASER, ID_ERASER_BUTTON, {100, 98}, GetMtModule())
{
}

void TGeEraserTool::SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected)
{
    TGeTool::SetupTool(panel, toolButtons, selected);
    const TSize size(panel->Width() - 10, (panel->Height() - 20) / 3);
    const auto button = [&](int row, int id, int faceId, auto reflector) {
        Bind(this, id, evDefault, reflector);
        return Own(NewToolButton(panel, id, {TPoint(5, 5 + row * (size.cy + 5)), size}, faceId, faceId + 1));
    };
    eraseButton_ = button(0, ID_ERASE, FACE_ERASE, &TGeEraserTool::RfEraseSelectedFigures);
    uneraseButton_ = button(1, ID_UNERASE, FACE_UNERASE, &TGeEraserTool::RfUneraseFigures);
    button(2, ID_SELECT_ALL, FACE_SELECT_ALL, &TGeEraserTool::RfSelectAllFigures);
}

void TGeEraserTool::ReturnToDefaultState()
{
    UnselectAllSelectedFigures();
    CheckButtonsGraying();
}

void TGeEraserTool::OnFigureDeleting(TGeGeomFigureBase* figure, TGeSketchContext*)
{
    if (std::erase_if(selected_, [figure](const TSelectedFigure& one) { return one.figure == figure; }) > 0)
        CheckButtonsGraying();
}

const string& TGeEraserTool::GetPNCHint() const
{
    return MtText(HINT_ERASER_FIGURE);
}

const string& TGeEraserTool::GetSketchHint() const
{
    return MtText(HINT_ERASER);
}

TGeTool::TCursorIds TGeEraserTool::GetCursorIds() const
{
    return {CURSOR_ERASER, CURSOR_ERASER_BUSY};
}

TGeGeomFigureBase* TGeEraserTool::GetFigureToSelect(const TPoint& p) const
{
    for (int i = 0; i < sketch_->GetNumFigures(); ++i) {
        TGeGeomFigureBase* const figure = sketch_->GetGeFigure(i);
        const TStyle::TBehaviour behaviour = figure->GetBehaviour();
        if ((behaviour == TStyle::bhUsual || behaviour == TStyle::bhMarked) && figure->IsNear(p, true))
            return figure;
    }
    return nullptr;
}

bool TGeEraserTool::OnContainsDo(const TPoint& p)
{
    return GetFigureToSelect(p) != nullptr;
}

// A clicked figure goes to the end of the sketch: it is drawn on top, and the next click finds the one below.
void TGeEraserTool::OnClickDo(const TPoint& p)
{
    TGeGeomFigureBase* const figure = GetFigureToSelect(p);
    if (figure && !IsControlDown())
        UnselectAllSelectedFigures();
    if (figure && !Unselect(figure))
        PutBackSelected(TakeOut(figure));
    CheckButtonsGraying();
}

void TGeEraserTool::Select(TGeGeomFigureBase* figure)
{
    selected_.push_back({figure, figure->GetStyle()});
    figure->SetStyle(TStyle::stMarked);
}

bool TGeEraserTool::Unselect(TGeGeomFigureBase* figure)
{
    const auto found = std::ranges::find(selected_, figure, &TSelectedFigure::figure);
    if (found == selected_.end())
        return false;
    figure->SetStyle(found->style);
    selected_.erase(found);
    return true;
}

void TGeEraserTool::UnselectAllSelectedFigures()
{
    for (const TSelectedFigure& one : selected_)
        one.figure->SetStyle(one.style);
    selected_.clear();
}

TGeEraserTool::TFigureFromSketch TGeEraserTool::TakeOut(TGeGeomFigureBase* figure)
{
    Unselect(figure);
    TFigureFromSketch taken{sketch_, std::unique_ptr<TGeGeomFigureBase>(figure->CreateCopy()),
                            figure->IsRegistered(), figure->GetStyle()};
    taken.figure->SetStyle(TStyle::stMarked);
    sketch_->DeleteFigure(sketch_->IndexOf(figure));
    return taken;
}

// An equal figure that has been drawn meanwhile is left alone.
void TGeEraserTool::PutBackSelected(const TFigureFromSketch& taken)
{
    if (sketch_->FindFigure(*taken.figure) >= 0)
        return;
    sketch_->AddNewFigure(*taken.figure, taken.registered);
    if (const int index = sketch_->FindFigure(*taken.figure); index >= 0)
        selected_.push_back({sketch_->GetGeFigure(index), taken.style});
}

void TGeEraserTool::CheckButtonsGraying()
{
    eraseButton_->Gray(selected_.empty());
    uneraseButton_->Gray(std::ranges::find(erased_, sketch_, &TFigureFromSketch::sketch) == erased_.end());
}

void TGeEraserTool::RfEraseSelectedFigures(const TEvInfoBase*)
{
    if (selected_.empty())
        return;
    std::erase_if(erased_, [this](const TFigureFromSketch& one) { return one.sketch == sketch_; });
    while (!selected_.empty())
        erased_.push_back(TakeOut(selected_.back().figure));
    sketch_->NoteEdited();
    CheckButtonsGraying();
}

void TGeEraserTool::RfUneraseFigures(const TEvInfoBase*)
{
    UnselectAllSelectedFigures();
    const auto isOfThisSketch = [this](const TFigureFromSketch& one) { return one.sketch == sketch_; };
    for (const TFigureFromSketch& one : erased_ | std::views::reverse)
        if (isOfThisSketch(one))
            PutBackSelected(one);
    if (std::erase_if(erased_, isOfThisSketch) > 0)
        sketch_->NoteEdited();
    CheckButtonsGraying();
}

void TGeEraserTool::RfSelectAllFigures(const TEvInfoBase*)
{
    UnselectAllSelectedFigures();
    for (int i = sketch_ ? sketch_->GetNumFigures() : 0; i-- > 0;)
        if (sketch_->GetGeFigure(i)->GetBehaviour() == TStyle::bhUsual)
            Select(sketch_->GetGeFigure(i));
    CheckButtonsGraying();
    if (IsControlDown())
        MessageBox(FormatValue(MtText(FORMAT_SELECTED), static_cast<int>(selected_.size())).c_str(), "",
                   MB_OK);
}
