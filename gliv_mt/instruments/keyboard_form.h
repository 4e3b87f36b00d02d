#pragma once

#include "gliv_mt/instruments/tool.h"
#include "gliv_mt/instruments/tool_controls.h"
#include "qlmislib/colours.h"

// Gives an instrument a second way of working: two buttons above its controls switch between the mouse and
// typed numbers. Each way has a panel below them; with the keyboard the mouse does nothing in the sketch.
template <class TMouseTool>
class TGeKeyboardForm : public TMouseTool
{
public:
    using TMouseTool::TMouseTool;

    TSize GetToolSize() const override { return TMouseTool::GetToolSize() + TSize(0, panelsTop); }
    const string& GetPNCHint() const override
    {
        return IsKeyboardWork() ? this->GetInactiveSketchHint() : TMouseTool::GetPNCHint();
    }
    const string& GetSketchHint() const override
    {
        return IsKeyboardWork() ? GetPNCHint() : TMouseTool::GetSketchHint();
    }
    void EnableTool(bool on) override
    {
        mousePanel_->EnableWork(on && !IsKeyboardWork());
        keyboardPanel_->EnableWork(on && IsKeyboardWork());
        TMouseTool::EnableTool(on);
    }
    bool OnContainsDo(const TPoint& p) override { return IsKeyboardWork() || TMouseTool::OnContainsDo(p); }
    void OnClickDo(const TPoint& p) override
    {
        if (!IsKeyboardWork())
            TMouseTool::OnClickDo(p);
    }

protected:
    static constexpr int panelsTop = 39;

    void MakePanels(TObjWindow* panel, int switchId, int mouseId, int keyboardId, int keyboardBottom)
    {
        const int width = panel->Width();
        ways_ = this->Own(NewModeButtons(panel, switchId, {5, 5, width - 5, panelsTop}, 2, 2, true));
        mousePanel_ = new TObjWindow(panel, mouseId, {0, panelsTop, width, panel->Height()}, {});
        keyboardPanel_ = new TObjWindow(panel, keyboardId, {0, panelsTop, width, keyboardBottom}, {});
        mousePanel_->SetBkColor(TColour::host);
        keyboardPanel_->SetBkColor(TColour::host);
    }
    bool IsKeyboardWork() const { return ways_->Get() == 1; }
    void FollowWayOfWork()
    {
        if (this->sketch_)
            this->sketch_->EndSnapping();
        this->EnableTool(true);
    }

    typename TMouseTool::TCursorIds GetCursorIds() const override
    {
        return IsKeyboardWork() ? typename TMouseTool::TCursorIds() : TMouseTool::GetCursorIds();
    }

    TObjWindow* mousePanel_ = nullptr;
    TObjWindow* keyboardPanel_ = nullptr;

private:
    TToolBtnSet* ways_ = nullptr;
};
