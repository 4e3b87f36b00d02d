#pragma once

#include "gliv_mt/instruments/tool.h"
#include "gliv_mt/instruments/tool_markers.h"

// The first click picks a line; the second draws its parallel or its perpendicular through the clicked point.
// Ctrl swaps the two.
class TGeT_Square : public TGeTool
{
public:
    explicit TGeT_Square(TObj* parent);

    bool UsesToolWindow() const override { return false; }
    bool UsesSmallToolWindow() const override { return true; }
    void SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected) override;
    void ReturnToDefaultState() override;
    bool OnContainsDo(const TPoint& p) override;
    void OnClickDo(const TPoint& p) override;
    const string& GetPNCHint() const override;

    enum TLineMode { lmParallel, lmPerpendicular };
    TLineMode GetLineMode() const;

private:
    TToolBtnSet* modes_ = nullptr;
    bool waitingForReference_ = true;
    double referenceAngle_ = 0; // of the last line under the mouse
    TGeGeomFigurePreview<TGeLine> preview_;
};
