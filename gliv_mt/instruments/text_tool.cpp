#include "gliv_mt/instruments/text_tool.h"

#include "gliv_mt/instruments/tool_controls.h"
#include "gliv_mt/mt_module.h"
#include "gliv_mt/resources.h"

TGeTextTool::TGeTextTool(TObj* parent) : TGeTool(parent, ID_TEXT, ID_TEXT_BUTTON, {100, 39}, GetMtModule()) {}

void TGeTextTool::SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected)
{
    TGeTool::SetupTool(panel, toolButtons, selected);
    Own(NewToolLabel(panel, TEXT_TEXT_BOX, {5, 8}));
    box_ = Own(NewToolEdit(panel, ID_TEXT_BOX, {5, 14, panel->Width() - 5, 30}, 0));
}

const string& TGeTextTool::GetPNCHint() const
{
    return MtText(HINT_TEXT);
}

bool TGeTextTool::OnContainsDo(const TPoint& p)
{
    SnapTo(p);
    return true;
}

void TGeTextTool::OnClickDo(const TPoint& p)
{
    TGePoint text(SnapTo(p), box_->GetString());
    text.SetTextAdjustment(false);
    text.SetPointVisible(false);
    sketch_->AddNewFigure(text, false);
}
