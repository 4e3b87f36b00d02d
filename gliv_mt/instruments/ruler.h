#pragma once

#include "gliv_mt/instruments/keyboard_form.h"
#include "gliv_mt/instruments/tool_markers.h"

// Draws segments, rays and lines through two clicked points.
class TGeRuler : public TGeTool
{
public:
    explicit TGeRuler(TObj* parent);

    void SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected) override;
    void ReturnToDefaultState() override;
    bool OnContainsDo(const TPoint& p) override;
    void OnClickDo(const TPoint& p) override;
    const string& GetPNCHint() const override;
    virtual void RfLineTypeChanged(const TEvInfoBase* info);

protected:
    TCursorIds GetCursorIds() const override;
    int GetTypeIndex() const { return types_->Get(); } // segment, ray, line
    TGeLine MakeLine(const TDAPoint& first, const TDAPoint& second) const;

    TDAPoint first_; // of the last line
    TDAPoint second_;

private:
    TToolBtnSet* types_ = nullptr;
    std::unique_ptr<TGeFirstFootMarker> firstFoot_; // while the first point is chosen
    TGeGeomFigurePreview<TGeLine> preview_;
};

// Also draws through two typed points.
class TGeRuler2 : public TGeKeyboardForm<TGeRuler>
{
public:
    using TGeKeyboardForm::TGeKeyboardForm;
    void SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected) override;
    void EnableTool(bool on) override;

    void RfLineTypeChanged(const TEvInfoBase* info) override;
    void RfRulerModeChanged(const TEvInfoBase* info);
    void RfCreateLine(const TEvInfoBase* info);

private:
    void ShowCreateButton(bool on);

    TGePointBoxes firstBoxes_;
    TGePointBoxes secondBoxes_;
    std::array<TCommandButton*, 3> createButtons_{}; // one for each type, at one place
};
