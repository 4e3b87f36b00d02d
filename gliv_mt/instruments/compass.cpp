#include "gliv_mt/instruments/compass.h"

#include "gliv_mt/mt_module.h"
#include "gliv_mt/resources.h"
#include "winlib/values/text.h"

namespace
{

// What is typed counts when the focus leaves, and a gray button does not take the focus. So the button that
// draws follows the text already.
class TRadiusBox : public TObjSpinBox
{
public:
    TRadiusBox(TObjWindow* panel, const TRect& rect)
        : TObjSpinBox(panel, ID_COMPASS_R, rect, 0, 0, geLongest, geTypedStep, GetMtModule())
    {
        SetHintText(MtText(ID_COMPASS_R));
    }
    void SetDrawButton(TCommandButton* button) { drawButton_ = button; }
    void OnChangeString(const string& text, bool final) override
    {
        TObjSpinBox::OnChangeString(text, final);
        if (!final)
            drawButton_->Gray((text == GetShownValue() ? value_ : TypedNumber(text)) <= 0);
    }

private:
    TCommandButton* drawButton_ = nullptr;
};

} // namespace

TGeDrawingCompass::TGeDrawingCompass(TObj* parent)
    : TGeTool(parent, ID_COMPASS, ID_COMPASS_BUTTON, {100, 100}, GetMtModule()), hintId_(HINT_COMPASS_CENTRE),
      readyCursor_(CURSOR_COMPASS_FIRST)
{
}

void TGeDrawingCompass::SetupObj()
{
    TGeTool::SetupObj();
    RaiseEvent(evIncorrectR, TEvInfo(true));
}

// The opening has the middle row to itself; circles stand on the left, arcs on the right.
void TGeDrawingCompass::SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected)
{
    TGeTool::SetupTool(panel, toolButtons, selected);
    const TSize room = panel->Size() - TSize(10, 10);
    const int width = room.cx / 2, height = room.cy / 3;
    modes_ = Own(new TToolBtnSet(panel, ID_COMPASS_MODES, {TPoint(), room}, 0, 0, 1, false, GetMtModule()));
    Bind(this, ID_COMPASS, evIncorrectR, &TGeDrawingCompass::RfIncorrectR);
    Bind(this, ID_COMPASS_MODES, evSet, &TGeDrawingCompass::RfCompassFunctionChanged);

    constexpr TRect cells[] = {{0, 0, 1, 1}, {1, 0, 2, 1}, {0, 1, 2, 2}, {0, 2, 1, 3}, {1, 2, 2, 3}};
    for (int mode = cmCircle; mode <= cmArcOfOpening; ++mode) {
        const TRect& cell = cells[mode];
        const TRect rect(cell.left * width, cell.top * height, cell.right * width, cell.bottom * height);
        auto* const button = new TObjToolButton(modes_, ID_COMPASS_CIRCLE + mode, rect.OffsetBy(5, 5),
                                                mode == cmCircle, GetMtModule());
        if (mode > cmOpening)
            Bind(button, ID_COMPASS, evIncorrectR, &TObjToolButton::RfGray);
    }
}

void TGeDrawingCompass::RfIncorrectR(const TEvInfoBase* info)
{
    if (EvValue<bool>(info) && GetMode() > cmOpening)
        modes_->SetState(cmOpening, evSet);
}

void TGeDrawingCompass::ReturnToDefaultState()
{
    radiusPreview_.HidePreview();
    circlePreview_.HidePreview();
    arcPreview_.HidePreview();
    firstFoot_.reset();
    directionChosen_ = false;
    SetCursorsAndHints();
}

void TGeDrawingCompass::SetCursorsAndHints()
{
    hintId_ = ChooseHint();
    readyCursor_ = GetMode() == cmCircleOfOpening ? CURSOR_COMPASS_PLACE
                   : firstFoot_                   ? CURSOR_COMPASS_SECOND
                                                  : CURSOR_COMPASS_FIRST;
}

int TGeDrawingCompass::ChooseHint() const
{
    if (directionChosen_)
        return HINT_COMPASS_ARC;
    if (GetMode() == cmCircleOfOpening)
        return HINT_COMPASS_PLACE;
    if (GetMode() == cmCircle)
        return firstFoot_ ? HINT_COMPASS_CIRCLE : HINT_COMPASS_CENTRE;
    return firstFoot_ ? HINT_COMPASS_SECOND_FOOT : HINT_COMPASS_FIRST_FOOT;
}

const string& TGeDrawingCompass::GetPNCHint() const
{
    return MtText(hintId_);
}

const string& TGeDrawingCompass::GetSketchHint() const
{
    return MtText(hintId_ + 1);
}

bool TGeDrawingCompass::OnContainsDo(const TPoint& p)
{
    const TDAPoint snapped = SnapTo(p);
    if (firstFoot_ && Coincide(snapped, centre_))
        return false;
    if (firstFoot_)
        ShowRadiusPreview(p);
    if (directionChosen_)
        ShowArcPreview(sketch_->GetPosition(p));
    else if (GetMode() == cmCircleOfOpening)
        ShowCirclePreview(p, true);
    else if (GetMode() == cmCircle && firstFoot_)
        ShowCirclePreview(p, false);
    return true;
}

TDAPoint TGeDrawingCompass::AtReach(const TDAPoint& p) const
{
    return GetMode() == cmArcOfOpening ? centre_ + PolarStep(radius_, DirectionOf(p - centre_)) : p;
}

void TGeDrawingCompass::ShowRadiusPreview(const TPoint& p)
{
    const TDAPoint to = SnapTo(p);
    if (Coincide(to, centre_) || LengthOf(to - centre_) > maxR) {
        radiusPreview_.HidePreview();
        return;
    }
    radiusPreview_.ShowPreview({centre_, AtReach(to) - centre_, "R", TGeVector::usualTextDistance,
                                TGeVector::usualTextAngle, TGeVector::usualWidth,
                                TGeGeomFigureStyle::defStyle, false, true},
                               sketch_);
}

void TGeDrawingCompass::ShowCirclePreview(const TPoint& p, bool aroundCursor)
{
    const TDAPoint snapped = SnapTo(p);
    const double distance = LengthOf(snapped - centre_);
    if (aroundCursor)
        circlePreview_.ShowPreview({snapped, radius_}, sketch_);
    else if (distance <= maxR)
        circlePreview_.ShowPreview({centre_, distance}, sketch_);
    else
        circlePreview_.HidePreview();
}

void TGeDrawingCompass::ShowArcPreview(const TDAPoint& toEnd)
{
    constexpr double least = 0.07; // of half the arc, and of half its gap
    const double aside =
        Coincide(toEnd, centre_) ? 0 : std::remainder(DirectionOf(toEnd - centre_) - direction_, geTurn);
    const double half = std::clamp(std::abs(aside), least, geHalfTurn - least);
    arcPreview_.ShowPreview({centre_, radius_, direction_ - half, direction_ + half}, sketch_);
}

void TGeDrawingCompass::OnClickDo(const TPoint& p)
{
    const TDAPoint snapped = SnapTo(p);
    switch (GetMode()) {
    case cmCircle:
        if (circlePreview_.MakeFigurePermanent())
            sketch_->AddNewFigure(TGePoint(centre_));
        [[fallthrough]];
    case cmOpening:
        GetRadius(snapped);
        break;
    case cmCircleOfOpening:
        centre_ = snapped;
        circlePreview_.MakeFigurePermanent();
        sketch_->AddNewFigure(TGePoint(centre_));
        break;
    default:
        ClickForArc(snapped);
    }
    SetCursorsAndHints();
}

void TGeDrawingCompass::ClickForArc(const TDAPoint& p)
{
    if (directionChosen_) {
        directionChosen_ = false;
        if (arcPreview_.GetPreviewFigure())
            sketch_->AddNewFigure(TGePoint(centre_));
        arcPreview_.MakeFigurePermanent();
    } else if (!firstFoot_) {
        GetRadius(p);
    } else if (GetMode() == cmArc || !Coincide(p, centre_)) { // the centre tells no direction
        directionChosen_ = GetRadius(AtReach(p));
    }
}

bool TGeDrawingCompass::GetRadius(const TDAPoint& p)
{
    if (!firstFoot_) {
        centre_ = p;
        firstFoot_ = std::make_unique<TGeFirstFootMarker>(sketch_, p);
        return false;
    }
    if (LengthOf(p - centre_) > maxR)
        return false;
    radius_ = LengthOf(p - centre_);
    direction_ = DirectionOf(p - centre_);
    ReturnToDefaultState();
    RaiseEvent(evIncorrectR, TEvInfo(false));
    return true;
}

void TGeDrawingCompass2::SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected)
{
    MakePanels(panel, ID_COMPASS_WAYS, ID_COMPASS_MOUSE_PANEL, ID_COMPASS_KEYBOARD_PANEL, panel->Height());
    const int width = keyboardPanel_->Width();
    const auto labelledRow = [this, left = (width - 86) / 2](int number) {
        const int top = 5 + 23 * number;
        NewToolLabel(keyboardPanel_, TEXT_COMPASS_R + number, {left, top + 10});
        return TRect(left + 23, top, left + 86, top + 16);
    };
    auto* const radiusBox = new TRadiusBox(keyboardPanel_, labelledRow(0));
    centreBoxes_ = {NewToolSpinBox(keyboardPanel_, ID_COMPASS_X, labelledRow(1)),
                    NewToolSpinBox(keyboardPanel_, ID_COMPASS_Y, labelledRow(2))};
    TCommandButton* const draw =
        NewToolButton(keyboardPanel_, ID_COMPASS_DRAW, {5, 75, width - 5, 98}, TEXT_DRAW, TEXT_DRAW);
    radiusBox->SetDrawButton(draw);
    radiusBox_ = radiusBox;
    TGeDrawingCompass::SetupTool(mousePanel_, toolButtons, selected);

    Bind(draw, ID_COMPASS, evIncorrectR, &TCommandButton::RfGray);
    Bind(this, ID_COMPASS_WAYS, evSet, &TGeDrawingCompass2::RfCompassModeChanged);
    Bind(this, ID_COMPASS_DRAW, evSet, &TGeDrawingCompass2::RfCreateCircule);
    Bind(this, ID_COMPASS_R, evSet, &TGeDrawingCompass2::RfRadiusSet);
}

void TGeDrawingCompass2::RfCompassModeChanged(const TEvInfoBase*)
{
    FollowWayOfWork();
    if (!IsKeyboardWork())
        return;
    radiusBox_->SetPosition(radius_, evSet);
    centreBoxes_.Set(centre_);
}

void TGeDrawingCompass2::RfRadiusSet(const TEvInfoBase*)
{
    radius_ = radiusBox_->Get();
    RaiseEvent(evIncorrectR, TEvInfo(radius_ == 0));
}

void TGeDrawingCompass2::RfCreateCircule(const TEvInfoBase*)
{
    if (radiusBox_->Get() == 0)
        return;
    AddTypedFigure(TGeCircle(centreBoxes_.Get(), radiusBox_->Get()));
    AddTypedFigure(TGePoint(centreBoxes_.Get()));
}
