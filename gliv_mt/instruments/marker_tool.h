#pragma once

#include "gliv_mt/instruments/tool.h"
#include "gliv_mt/instruments/tool_controls.h"
#include "gliv_mt/instruments/tool_markers.h"

// Marks equal angles with one to three arcs, right ones with corners, and equal segments with ticks. An angle
// takes a click on each side, a segment one click. The marks are figures that are not registered.
class TGeMarkerTool : public TGeTool
{
public:
    explicit TGeMarkerTool(TObj* parent);

    void SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected) override;
    void EnableTool(bool on) override;
    void ReturnToDefaultState() override;
    void OnFigureDeleting(TGeGeomFigureBase* figure, TGeSketchContext* sketch) override;
    bool OnContainsDo(const TPoint& p) override;
    void OnClickDo(const TPoint& p) override;
    const string& GetPNCHint() const override;
    const string& GetSketchHint() const override;
    void RfMarkerModeChanged(const TEvInfoBase*) { EnableTool(true); }

protected:
    struct TPick { // a place on a line, or none
        TGeGeomFigureBase* figure = nullptr;
        TDAPoint place;

        explicit operator bool() const { return figure != nullptr; }
        const TGeLine& Line() const { return *static_cast<const TGeLine*>(figure); }
    };
    static TPick PickOf(const TGeSnappedPoint& onLine)
    {
        return {onLine.GetFigure(), onLine.GetPlanePoint()};
    }

    bool IsNotching() const { return modes_->Get() == 1; }
    virtual bool DoesClickNotch() const { return static_cast<bool>(underMouse_); }
    void AddTicks(const TDAPoint& middle, const TDAPoint& along) const; // of a part that is as long as that

    TPick underMouse_; // only where a click counts
    TPick chosen_;     // by the first of two clicks

private:
    int GetCount() const;
    TPick PickSide(const TPoint& p) const;
    bool CrossesAnyLine(const TGeLine& line) const;
    void MarkAngle(const TPick& first, const TPick& second) const;
    void AddStroke(const TDAPoint& from, const TDAPoint& to) const;

    TToolBtnSet* modes_ = nullptr;
    TObjSpinBox* countBox_ = nullptr;
    TTextDecoration* countLabel_ = nullptr;
};

// Its ticks mark the part of any line between two clicks.
class TGeMarkerTool2 : public TGeMarkerTool
{
public:
    using TGeMarkerTool::TGeMarkerTool;
    void ReturnToDefaultState() override;
    bool OnContainsDo(const TPoint& p) override;
    void OnClickDo(const TPoint& p) override;

    // The same two in the mode of ticks.
    virtual bool NotchFirstClickOnContains(const TPoint& p) { return NotchNthClickOnContains(p, false); }
    virtual bool NotchSecondClickOnContains(const TPoint& p) { return NotchNthClickOnContains(p, true); }
    virtual bool NotchNthClickOnContains(const TPoint& p, bool second);
    virtual void NotchFirstClickOnClick(const TPoint& p);
    virtual void NotchSecondClickOnClick(const TPoint& p);

protected:
    bool DoesClickNotch() const override { return static_cast<bool>(chosen_); }

private:
    TPick PickOnAnyLine(const TPoint& p) const;
    TPick PickOnChosenLine(const TPoint& p) const;

    std::unique_ptr<TGeFirstFootMarker> firstFoot_;
};
