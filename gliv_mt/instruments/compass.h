#pragma once

#include "gliv_mt/instruments/keyboard_form.h"
#include "gliv_mt/instruments/tool_markers.h"

// Draws circles and arcs, and keeps its opening, the radius, from one to the next. An arc takes three clicks:
// its centre, its middle, and how wide it is.
class TGeDrawingCompass : public TGeTool
{
public:
    explicit TGeDrawingCompass(TObj* parent);

    enum TCompassMode { cmCircle, cmArc, cmOpening, cmCircleOfOpening, cmArcOfOpening };
    static constexpr TEvent evIncorrectR{2}; // with true while there is no radius
    static constexpr double maxR = geLongest;

    void SetupObj() override;
    void SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected) override;
    void ReturnToDefaultState() override;
    bool OnContainsDo(const TPoint& p) override;
    void OnClickDo(const TPoint& p) override;
    const string& GetPNCHint() const override;
    const string& GetSketchHint() const override;

    void RfCompassFunctionChanged(const TEvInfoBase*) { ReturnToDefaultState(); }
    void RfIncorrectR(const TEvInfoBase* info);

    void SetCursorsAndHints();         // chooses those of the next click
    bool GetRadius(const TDAPoint& p); // takes the centre, then the radius: true after that
    void ShowRadiusPreview(const TPoint& p);
    void ShowCirclePreview(const TPoint& p, bool aroundCursor); // else through it
    void ShowArcPreview(const TDAPoint& toEnd);

protected:
    TCursorIds GetCursorIds() const override { return {readyCursor_, readyCursor_ + 1}; }

    double radius_ = 0;
    TDAPoint centre_;

private:
    TCompassMode GetMode() const { return static_cast<TCompassMode>(modes_->Get()); }
    int ChooseHint() const;
    TDAPoint AtReach(const TDAPoint& p) const; // where the second foot stands
    void ClickForArc(const TDAPoint& p);

    int hintId_; // the sketch's is the next one
    int readyCursor_;
    TToolBtnSet* modes_ = nullptr;
    std::unique_ptr<TGeFirstFootMarker> firstFoot_; // while the centre is chosen and the radius is not
    bool directionChosen_ = false;
    double direction_ = 0;
    TGeGeomFigurePreview<TGeVector> radiusPreview_;
    TGeGeomFigurePreview<TGeCircle> circlePreview_;
    TGeGeomFigurePreview<TGeArc> arcPreview_;
};

// Also draws the circle of a typed radius and centre.
class TGeDrawingCompass2 : public TGeKeyboardForm<TGeDrawingCompass>
{
public:
    using TGeKeyboardForm::TGeKeyboardForm;
    void SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected) override;

    void RfCompassModeChanged(const TEvInfoBase* info);
    void RfRadiusSet(const TEvInfoBase* info);
    void RfCreateCircule(const TEvInfoBase* info);

private:
    TObjSpinBox* radiusBox_ = nullptr;
    TGePointBoxes centreBoxes_;
};
