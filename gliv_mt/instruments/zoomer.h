#pragma once

#include "gliv/controls/output_box.h"
#include "gliv_mt/instruments/tool.h"

// A dotted frame round what will fill the window at twice the scale.
class TZoomScreen : public TGeQuickMarker
{
public:
    using TGeQuickMarker::TGeQuickMarker;
};

// Shows the factored scale of the selected sketch.
class TZoomOutput : public TOutputBox
{
public:
    TZoomOutput(TObjWindow* parent, const TRect& rect);
    void SetValue(double value);
    void DrawOutputText(TDC& dc) const override;

private:
    double value_ = 1;
};

// A click doubles or halves the scale, and brings the clicked place to the sketch's reference point. Ctrl
// swaps the two.
class TGeZoomer : public TGeTool
{
public:
    explicit TGeZoomer(TObj* parent);

    void SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected) override;
    void ReturnToDefaultState() override;
    bool OnContainsDo(const TPoint& p) override;
    void OnClickDo(const TPoint& p) override;
    const string& GetPNCHint() const override;
    TDAPoint CorrectPosition(const TPoint& p) const; // so that the frame stays in the window
    void RfZoomFunctionChanged(const TEvInfoBase*) { AskAndSetCursors(); }

protected:
    TCursorIds GetCursorIds() const override;

private:
    bool IsReducing() const;
    TSize GetFrameReach() const;

    TToolBtnSet* modes_ = nullptr;
    TZoomOutput* output_ = nullptr;
    std::unique_ptr<TZoomScreen> frame_;
};
