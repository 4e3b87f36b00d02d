#include "gliv_mt/instruments/t_square.h"

#include "gliv_mt/instruments/tool_controls.h"
#include "gliv_mt/mt_module.h"
#include "gliv_mt/resources.h"

TGeT_Square::TGeT_Square(TObj* parent)
    : TGeTool(parent, ID_T_SQUARE, ID_T_SQUARE_BUTTON, {100, 59}, GetMtModule())
{
}

void TGeT_Square::SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected)
{
    TGeTool::SetupTool(panel, toolButtons, selected);
    modes_ = Own(NewModeButtons(panel, ID_T_SQUARE_MODES, {5, 5, panel->Width() - 5, 49}, 2, 2, true));
}

void TGeT_Square::ReturnToDefaultState()
{
    waitingForReference_ = true;
    preview_.HidePreview();
}

TGeT_Square::TLineMode TGeT_Square::GetLineMode() const
{
    return static_cast<TLineMode>((IsControlDown() + modes_->Get()) % 2);
}

const string& TGeT_Square::GetPNCHint() const
{
    return MtText(waitingForReference_ ? HINT_T_SQUARE_REFERENCE : HINT_T_SQUARE_PARALLEL + GetLineMode());
}

bool TGeT_Square::OnContainsDo(const TPoint& p)
{
    if (!waitingForReference_) {
        const double angle = referenceAngle_ + (GetLineMode() == lmPerpendicular ? geHalfTurn / 2 : 0);
        const TDAPoint through = SnapTo(p);
        const TGeLine* const shown = preview_.GetPreviewFigure();
        if (shown &&
            !Coincide(shown->GetRefPoint(), through)) // the same line, perhaps, but from another point
            preview_.HidePreview();
        preview_.ShowPreview({through, angle, 1, TGeLine::ltInfinite}, sketch_);
        return true;
    }
    auto* const line =
        static_cast<TGeLine*>(sketch_->GetSnappedPoint(p, TGePlane::ftLine, true, true).GetFigure());
    if (line)
        referenceAngle_ = line->GetAngle();
    return FrameFigureIfAny(line, p);
}

void TGeT_Square::OnClickDo(const TPoint&)
{
    preview_.MakeFigurePermanent();
    waitingForReference_ = !waitingForReference_;
}
