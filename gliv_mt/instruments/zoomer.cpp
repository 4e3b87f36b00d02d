#include "gliv_mt/instruments/zoomer.h"

#include "gliv/core/meta_text.h"
#include "gliv_mt/instruments/tool_controls.h"
#include "gliv_mt/mt_module.h"
#include "gliv_mt/resources.h"

TZoomOutput::TZoomOutput(TObjWindow* parent, const TRect& rect)
    : TOutputBox(parent, ID_ZOOM_OUTPUT, rect, GetMtModule())
{
    SetHintText(MtText(HINT_ZOOM_OUTPUT));
}

void TZoomOutput::SetValue(double value)
{
    if (value == value_)
        return;
    value_ = value;
    RfUpdate(nullptr);
}

void TZoomOutput::DrawOutputText(TDC& dc) const
{
    TMetaTextEngine(FormatValue(MtText(FORMAT_ZOOM), value_)).Draw(dc, {5, 20});
}

TGeZoomer::TGeZoomer(TObj* parent) : TGeTool(parent, ID_ZOOM, ID_ZOOM_BUTTON, {100, 89}, GetMtModule()) {}

void TGeZoomer::SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected)
{
    TGeTool::SetupTool(panel, toolButtons, selected);
    const int right = panel->Width() - 5;
    modes_ = Own(new TToolBtnSet(panel, ID_ZOOM_MODES, {5, 5, right, 28}, 2, 0, 2, false, GetMtModule()));
    output_ = Own(new TZoomOutput(panel, {5, 42, right, 84}));
    Bind(this, ID_ZOOM_MODES, evDefault, &TGeZoomer::RfZoomFunctionChanged);
}

void TGeZoomer::ReturnToDefaultState()
{
    frame_.reset();
    if (sketch_)
        output_->SetValue(sketch_->GetFactoredScale());
}

bool TGeZoomer::IsReducing() const
{
    return IsControlDown() != (modes_->Get() == 1);
}

const string& TGeZoomer::GetPNCHint() const
{
    return MtText(IsReducing() ? HINT_ZOOM_OUT : HINT_ZOOM_IN);
}

TGeTool::TCursorIds TGeZoomer::GetCursorIds() const
{
    const int id = IsReducing() ? CURSOR_ZOOM_OUT : CURSOR_ZOOM_IN;
    return {id, id};
}

TSize TGeZoomer::GetFrameReach() const
{
    const TRect window = sketch_->GetWindowRect();
    return {window.Width() / 4, window.Height() / 4};
}

TDAPoint TGeZoomer::CorrectPosition(const TPoint& p) const
{
    const TSize reach = GetFrameReach();
    const TRect room = sketch_->GetWindowRect().InflatedBy(-reach.cx, -reach.cy);
    return sketch_->GetPosition(
        {std::clamp(p.x, room.left, room.right), std::clamp(p.y, room.top, room.bottom)});
}

bool TGeZoomer::OnContainsDo(const TPoint& p)
{
    const TSize reach = GetFrameReach();
    if (frame_)
        frame_->SetPosition(CorrectPosition(p));
    else
        frame_ = std::make_unique<TZoomScreen>(sketch_, CorrectPosition(p),
                                               TRect().InflatedBy(reach.cx, reach.cy));
    output_->SetValue(sketch_->GetFactoredScale());
    return true;
}

// The click that has selected the sketch finds no frame.
void TGeZoomer::OnClickDo(const TPoint& p)
{
    if (!frame_)
        return;
    sketch_->SetZeroPoint(CorrectPosition(p));
    sketch_->SetScale(sketch_->GetScale() * (IsReducing() ? 0.5 : 2));
    OnContainsDo(p);
}
