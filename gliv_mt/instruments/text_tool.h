#pragma once

#include "gliv_mt/instruments/tool.h"

class TObjEdit;

// Writes the text of its box into the sketch, as the name of a point without a dot.
class TGeTextTool : public TGeTool
{
public:
    explicit TGeTextTool(TObj* parent);
    bool UsesToolWindow() const override { return false; }
    bool UsesSmallToolWindow() const override { return true; }
    void SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected) override;
    bool OnContainsDo(const TPoint& p) override;
    void OnClickDo(const TPoint& p) override;
    const string& GetPNCHint() const override;

private:
    TObjEdit* box_ = nullptr;
};
