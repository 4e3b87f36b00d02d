#include "gliv_mt/instruments/ruler.h"

#include "gliv_mt/mt_module.h"
#include "gliv_mt/resources.h"

TGeRuler::TGeRuler(TObj* parent) : TGeTool(parent, ID_RULER, ID_RULER_BUTTON, {100, 100}, GetMtModule()) {}

void TGeRuler::SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected)
{
    TGeTool::SetupTool(panel, toolButtons, selected);
    types_ = Own(NewModeButtons(panel, ID_RULER_TYPES, panel->GetRect().InflatedBy(-5, -5), 3, 1, false));
    Bind(this, ID_RULER_TYPES, evSet, &TGeRuler::RfLineTypeChanged);
}

void TGeRuler::ReturnToDefaultState()
{
    preview_.HidePreview();
    firstFoot_.reset();
}

const string& TGeRuler::GetPNCHint() const
{
    return MtText(firstFoot_ ? HINT_RULER_SECOND : HINT_RULER_FIRST);
}

TGeTool::TCursorIds TGeRuler::GetCursorIds() const
{
    return {CURSOR_RULER, CURSOR_RULER_BUSY};
}

TGeLine TGeRuler::MakeLine(const TDAPoint& first, const TDAPoint& second) const
{
    return {first, second, static_cast<TGeLine::TLineType>(TGeLine::ltIntercept - GetTypeIndex())};
}

bool TGeRuler::OnContainsDo(const TPoint& p)
{
    const TDAPoint snapped = SnapTo(p);
    if (!firstFoot_)
        return true;
    const TGeLine* const shown = preview_.GetPreviewFigure();
    if (shown && !Coincide(shown->GetSecondPoint(), snapped))
        preview_.HidePreview();
    if (Coincide(snapped, first_))
        return false;
    preview_.ShowPreview(MakeLine(first_, snapped), sketch_);
    return true;
}

void TGeRuler::OnClickDo(const TPoint& p)
{
    const TDAPoint snapped = SnapTo(p);
    if (!firstFoot_) {
        first_ = snapped;
        firstFoot_ = std::make_unique<TGeFirstFootMarker>(sketch_, first_);
        return;
    }
    if (preview_.MakeFigurePermanent())
        second_ = snapped;
    ReturnToDefaultState();
}

void TGeRuler::RfLineTypeChanged(const TEvInfoBase*)
{
    if (const TGeLine* const shown = preview_.GetPreviewFigure())
        preview_.ShowPreview(MakeLine(first_, shown->GetSecondPoint()), sketch_);
}

void TGeRuler2::SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected)
{
    MakePanels(panel, ID_RULER_WAYS, ID_RULER_MOUSE_PANEL, ID_RULER_KEYBOARD_PANEL, panel->Height() - 30);
    firstBoxes_ = NewPointBoxes(keyboardPanel_, 14, ID_RULER_X1, TEXT_RULER_X1, ID_RULER_Y1, TEXT_RULER_Y1);
    secondBoxes_ = NewPointBoxes(keyboardPanel_, 50, ID_RULER_X2, TEXT_RULER_X2, ID_RULER_Y2, TEXT_RULER_Y2);
    for (int type = 0; type < std::ssize(createButtons_); ++type) {
        createButtons_[type] = NewToolButton(panel, ID_RULER_CREATE + type, {5, 112, panel->Width() - 5, 135},
                                             TEXT_RULER_CREATE + type, TEXT_RULER_CREATE + type);
        Bind(this, ID_RULER_CREATE + type, evSet, &TGeRuler2::RfCreateLine);
    }
    TGeRuler::SetupTool(mousePanel_, toolButtons, selected);
    Bind(this, ID_RULER_WAYS, evSet, &TGeRuler2::RfRulerModeChanged);
}

void TGeRuler2::EnableTool(bool on)
{
    TGeKeyboardForm::EnableTool(on);
    ShowCreateButton(on);
}

void TGeRuler2::ShowCreateButton(bool on)
{
    for (int type = 0; type < std::ssize(createButtons_); ++type)
        createButtons_[type]->EnableWork(on && IsKeyboardWork() && type == GetTypeIndex());
}

void TGeRuler2::RfLineTypeChanged(const TEvInfoBase* info)
{
    TGeRuler::RfLineTypeChanged(info);
    ShowCreateButton(true);
}

void TGeRuler2::RfRulerModeChanged(const TEvInfoBase*)
{
    FollowWayOfWork();
    if (IsKeyboardWork()) {
        firstBoxes_.Set(first_);
        secondBoxes_.Set(second_);
    } else {
        first_ = firstBoxes_.Get();
        second_ = secondBoxes_.Get();
    }
}

void TGeRuler2::RfCreateLine(const TEvInfoBase*)
{
    if (!Coincide(firstBoxes_.Get(), secondBoxes_.Get()))
        AddTypedFigure(MakeLine(firstBoxes_.Get(), secondBoxes_.Get()));
}
