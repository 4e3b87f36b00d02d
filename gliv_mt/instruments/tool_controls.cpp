#include "gliv_mt/instruments/tool_controls.h"

#include "gliv/core/meta_text.h"
#include "gliv_mt/mt_module.h"

namespace
{

// Takes only what a sketch file can hold.
class TSketchTextEdit : public TObjEdit
{
public:
    using TObjEdit::TObjEdit;
    bool IsCorrect(const string& text) const override
    {
        return FromCodePage1251(ToCodePage1251(text)) == text;
    }
    bool TakesText(const string& text) const override { return IsCorrect(text); }
};

} // namespace

// By themselves controls look for their hints in the plug-in.
template <class TControl>
static TControl* WithHint(TControl* control)
{
    control->SetHintText(MtText(control->GetId()));
    return control;
}

TTextDecoration* NewToolLabel(TObjWindow* panel, int textId, const TPoint& leftMiddle)
{
    return new TTextDecoration(panel, leftMiddle, MtText(textId), true, TA_LEFT | TA_MIDDLE);
}

TObjEdit* NewToolEdit(TObjWindow* panel, int id, const TRect& rect, uint textLimit)
{
    return WithHint(new TSketchTextEdit(panel, id, rect, "", textLimit, GetMtModule()));
}

TObjSpinBox* NewToolSpinBox(TObjWindow* panel, int id, const TRect& rect, double value,
                            const TSetRangeStruct& range, double step)
{
    return WithHint(new TObjSpinBox(panel, id, rect, value, range.low, range.high, step, GetMtModule()));
}

TCommandButton* NewToolButton(TObjWindow* panel, int id, const TRect& rect, int faceId, int pressedFaceId)
{
    return WithHint(new TCommandButton(panel, id, rect, faceId, pressedFaceId, false, GetMtModule()));
}

TToolBtnSet* NewModeButtons(TObjWindow* panel, int id, const TRect& rect, int count, int columns, bool framed)
{
    auto* const buttons = new TToolBtnSet(panel, id, rect, count, 0, columns, framed, GetMtModule());
    buttons->DisableAutoHeight();
    return buttons;
}

void TGePointBoxes::Set(const TDAPoint& p) const
{
    x->SetPosition(p.x, evSet);
    y->SetPosition(p.y, evSet);
}

TGePointBoxes NewPointBoxes(TObjWindow* panel, int top, int xId, int xLabelId, int yId, int yLabelId)
{
    const int middle = panel->Width() / 2;
    NewToolLabel(panel, xLabelId, {5, top - 6});
    NewToolLabel(panel, yLabelId, {middle + 5, top - 6});
    return {NewToolSpinBox(panel, xId, {5, top, middle - 2, top + 20}),
            NewToolSpinBox(panel, yId, {middle + 2, top, panel->Width() - 5, top + 20})};
}
