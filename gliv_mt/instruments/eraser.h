#pragma once

#include "gliv_mt/instruments/tool.h"

class TCommandButton;

// Clicks select usual figures, with Ctrl several; a button erases them. The last erasure of each sketch can
// be taken back.
class TGeEraserTool : public TGeTool
{
public:
    explicit TGeEraserTool(TObj* parent);

    // The figures of both have the marked style; their own is kept beside them.
    struct TSelectedFigure {
        TGeGeomFigureBase* figure = nullptr; // of the selected sketch
        TGeGeomFigureStyle style = TGeGeomFigureStyle::stUsual;
    };
    struct TFigureFromSketch {
        TGeSketchContext* sketch = nullptr;
        std::unique_ptr<TGeGeomFigureBase> figure;
        bool registered = false;
        TGeGeomFigureStyle style = TGeGeomFigureStyle::stUsual;
    };

    void SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected) override;
    void ReturnToDefaultState() override;
    void OnFigureDeleting(TGeGeomFigureBase* figure, TGeSketchContext* sketch) override;
    bool OnContainsDo(const TPoint& p) override;
    void OnClickDo(const TPoint& p) override;
    const string& GetPNCHint() const override;
    const string& GetSketchHint() const override;

    TGeGeomFigureBase* GetFigureToSelect(const TPoint& p) const;
    void UnselectAllSelectedFigures();
    void CheckButtonsGraying();
    void RfEraseSelectedFigures(const TEvInfoBase* info);
    void RfUneraseFigures(const TEvInfoBase* info); // they come back selected
    void RfSelectAllFigures(const TEvInfoBase* info);

protected:
    TCursorIds GetCursorIds() const override;

private:
    void Select(TGeGeomFigureBase* figure);
    bool Unselect(TGeGeomFigureBase* figure); // false when it is not selected
    TFigureFromSketch TakeOut(TGeGeomFigureBase* figure);
    void PutBackSelected(const TFigureFromSketch& taken);

    std::vector<TSelectedFigure> selected_;
    std::vector<TFigureFromSketch> erased_;
    TCommandButton* eraseButton_ = nullptr;
    TCommandButton* uneraseButton_ = nullptr;
};
