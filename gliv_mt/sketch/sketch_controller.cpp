// The properties of a sketch. Its files are in sketch_files.cpp.

#include "gliv_mt/sketch/sketch_controller.h"

#include "gliv_mt/instruments/tool.h"
#include "gliv_mt/instruments/tool_manager.h"
#include "gliv_mt/mt_module.h"
#include "gliv_mt/resources.h"
#include "gliv_mt/sketch/file_properties.h"
#include "gliv_mt/sketch/ge_host_window.h"
#include "gliv_mt/sketch/sketch_context.h"
#include "gliv_mt/sketch/sketch_pnc.h"
#include "gliv_mt/sketch/sketch_properties.h"
#include "qlmislib/colours.h"

namespace
{

using TLook = TGeFigureLook;

// The parts of a colour count from red, 0, to blue, 2.
int PartOf(TColor color, int part)
{
    return color.Value() >> 8 * part & 0xFF;
}

TColor WithPart(TColor color, int part, int value)
{
    return {part == 0 ? value : color.Red(), part == 1 ? value : color.Green(),
            part == 2 ? value : color.Blue()};
}

// What "figure_a" and "figure_b" tell.
TDAPoint FurtherNumbersOf(const TGeGeomFigureBase& figure)
{
    if (const auto* const line = dynamic_cast<const TGeLine*>(&figure))
        return line->GetSecondPoint();
    const auto* const arc = dynamic_cast<const TGeArc*>(&figure);
    return arc ? TDAPoint(arc->GetBeginAngle(), arc->GetEndAngle()) : TDAPoint();
}

double RadiusOf(const TGeGeomFigureBase& figure)
{
    const auto* const round = dynamic_cast<const TGeRoundFigure*>(&figure);
    return round ? round->GetRadius() : 0;
}

} // namespace

TGeSketchController::TGeSketchController(TGeSketchContext* sketch, const string& suffix, int eraseLastId,
                                         int eraseAllId, int safeClosingId)
    : TEmptyObj(sketch, TPoint()), sketch_(sketch), suffix_(suffix), look_{TColour::frg}
{
    PublishIdentity();
    PublishColors();
    PublishStyle();
    PublishPlace();
    PublishFiles();
    PublishView();
    PublishSwitches(eraseLastId, eraseAllId, safeClosingId);
    Bind(this, sketch->GetPNC()->GetId(), evChoice | TGeSketchContext::evEdited,
         &TGeSketchController::RfModified);
}

template <class TProperty, class... TArguments>
TProperty* TGeSketchController::Publish(int id, TArguments&&... arguments)
{
    auto* const property = new TProperty(this, id, std::forward<TArguments>(arguments)...);
    properties_.emplace_back(property);
    return property;
}

void TGeSketchController::PublishIdentity()
{
    Publish<TGeSketchNumberProperty>(ID_FIGURES_NUMBER);
    figureIndex_ = Publish<TGeSketchIndexProperty>(ID_FIGURE_INDEX);
    Publish<TGeSketchStringProperty>(ID_FIGURE_TYPE, &GetFigureKeyword);
    Publish<TGeSketchStringProperty>(ID_FIGURE_NAME, &TGeGeomFigureBase::GetName);
}

void TGeSketchController::PublishColors()
{
    for (int part = 0; part < 3; ++part)
        Publish<TGeSketchBlinkIntegerProperty>(
            ID_BLINK_RED + part,
            [part](const TGeSketchContext& sketch) { return PartOf(sketch.GetBlinkColor(), part); },
            [part](TGeSketchController& self, int value) {
                self.SetBlinkColor(WithPart(self.blinkColor_, part, value));
            });
    for (int part = 0; part < 3; ++part)
        Publish<TGeSketchIntegerProperty>(
            ID_FIGURE_RED + part, TLook::colorRange,
            [part](const TGeGeomFigureBase& figure) { return PartOf(figure.GetColor(false), part); },
            [part](TGeSketchController& self, int value) {
                self.look_.color = WithPart(self.look_.color, part, value);
                self.Restyle(&TLook::color);
            });
}

void TGeSketchController::PublishStyle()
{
    const auto publish = [this](int id, const TIntRange& range, int TLook::*item, TGeIntegerSetter set) {
        const auto get = [item](const TGeGeomFigureBase& figure) { return TLook::Of(figure).*item; };
        Publish<TGeSketchIntegerProperty>(id, range, get, set);
    };
    const auto ofStyle = [&](int id, const TIntRange& range, int TLook::*item) {
        publish(id, range, item, [item](TGeSketchController& self, int value) {
            self.look_.*item = value;
            self.Restyle(item);
        });
    };
    ofStyle(ID_FIGURE_BEHAVIOUR, TLook::behaviourRange, &TLook::behaviour);
    ofStyle(ID_FIGURE_WIDTH, TLook::widthRange, &TLook::width);
    ofStyle(ID_FIGURE_PEN_STYLE, TLook::penStyleRange, &TLook::penStyle);
    ofStyle(ID_SHOULD_BLINK, TLook::blinkRange, &TLook::blink);
    publish(ID_POINT_TEXT_X, TLook::textRange, &TLook::textX, &TGeSketchController::SetTextPointX);
    publish(ID_POINT_TEXT_Y, TLook::textRange, &TLook::textY, &TGeSketchController::SetTextPointY);
    publish(ID_POINT_STYLE, TLook::pointStyleRange, &TLook::pointStyle, &TGeSketchController::SetPointStyle);
}

void TGeSketchController::PublishPlace()
{
    const auto number = [this](int id, TGeFigureGetter<double> get) {
        Publish<TGeSketchFloatingProperty>(id, get);
    };
    number(ID_FIGURE_X, [](const TGeGeomFigureBase& figure) { return figure.GetRefPoint().x; });
    number(ID_FIGURE_Y, [](const TGeGeomFigureBase& figure) { return figure.GetRefPoint().y; });
    number(ID_FIGURE_A, [](const TGeGeomFigureBase& figure) { return FurtherNumbersOf(figure).x; });
    number(ID_FIGURE_B, [](const TGeGeomFigureBase& figure) { return FurtherNumbersOf(figure).y; });
    number(ID_FIGURE_RADIUS, RadiusOf);
    Publish<TGeSketchFigureProperty>(ID_FIGURE);
}

void TGeSketchController::PublishFiles()
{
    readPath_ = Publish<TGeSketchReadProperty>(ID_READ_PATH, ID_READ);
    savePath_ = Publish<TGeSketchSaveProperty>(ID_SAVE_PATH, ID_SAVE);
    Publish<TGeReadDialogButtonProperty>(ID_READ_DIALOG);
    Publish<TGeSaveDialogButtonProperty>(ID_SAVE_DIALOG);
    newButton_ = Publish<TGeNewButtonProperty>(ID_NEW);
    canModify_ = Publish<TGeSketchModifyProperty>(ID_CAN_MODIFY, true);
    modifyAll_ = Publish<TGeSketchModifyProperty>(ID_MODIFY_ALL_STYLE, false);
    shortName_ = Publish<TGeControllerProperty<TStringProperty>>(ID_SHORT_NAME);
    shouldRegister_ = Publish<TGeControllerProperty<TBoolProperty>>(ID_SHOULD_REGISTER, true);
    Publish<TGeSketchModifiedByUserProperty>(ID_MODIFIED_BY_USER);
    savingMode_ = Publish<TGeControllerProperty<TIntegerProperty>>(ID_SAVING_MODE);
}

void TGeSketchController::PublishView()
{
    Publish<TGeSketchScaleProperty>(ID_SKETCH_SCALE);
    Publish<TGeScreenScaleProperty>(ID_SCREEN_SCALE);
    Publish<TGeScreenZeropProperty>(ID_SCREEN_ZERO_POINT);
    Publish<TGeSketchZeroXProperty>(ID_ZERO_X);
    Publish<TGeSketchZeroYProperty>(ID_ZERO_Y);
}

void TGeSketchController::PublishSwitches(int eraseLastId, int eraseAllId, int safeClosingId)
{
    const auto eraser = [this](int id, int nameId, auto erase, TEvent done) {
        auto* const property = new TBoolPropertyObj(sketch_, id, false);
        property->SetName(MtText(nameId) + suffix_);
        Bind(sketch_, id, evDefault, erase);
        Bind(property, sketch_->GetPNC()->GetId(), done, &TBoolPropertyObj::RfSet);
        return property;
    };
    using TSketch = TGeSketchContext;
    eraser(eraseLastId, NAME_ERASE_LAST, &TSketch::RfDeleteLastFigure, TSketch::evLastDeleted);
    eraseAll_ =
        eraser(eraseAllId, NAME_ERASE_ALL, &TSketch::RfDeleteAllNonSteady, TSketch::evNonSteadyDeleted);
    new TGeCanClosePropertyObj(this, safeClosingId, true, MtText(NAME_SAFE_CLOSING) + suffix_);
}

TGeGeomFigureBase* TGeSketchController::GetFigure() const
{
    const int index = figureIndex_->Get();
    return index >= 0 && index < sketch_->GetNumFigures() ? sketch_->GetGeFigure(index) : nullptr;
}

void TGeSketchController::AddFigureFromText(const string& line)
{
    if (const auto figure = ReadFigureLine(line, look_))
        sketch_->AddNewFigure(*figure, shouldRegister_->Get());
}

// Hands one item of the current style to the figure, or all of them.
template <class TItem>
void TGeSketchController::Restyle(TItem TGeFigureLook::*item)
{
    if (!GetModifyFlag(true))
        return;
    sketch_->EndSnapping();
    TGeGeomFigureBase& figure = *GetFigure();
    TLook look = TLook::Of(figure);
    if (!figure.GetStyle().ownWidth)
        look.width = 0;
    look.*item = look_.*item;
    figure.SetStyle(GetModifyAllFlag() ? GetFigureStyle() : look.GetStyle());
}

TGePoint* TGeSketchController::GetPointToModify() const
{
    return GetModifyFlag(true) ? dynamic_cast<TGePoint*>(GetFigure()) : nullptr;
}

void TGeSketchController::SetTextPointX(int x)
{
    look_.textX = x;
    if (TGePoint* const point = GetPointToModify())
        point->SetTextPoint({look_.textX, look_.textY});
}

void TGeSketchController::SetTextPointY(int y)
{
    look_.textY = y;
    SetTextPointX(look_.textX);
}

void TGeSketchController::SetPointStyle(int style)
{
    look_.pointStyle = style;
    if (TGePoint* const point = GetPointToModify()) {
        point->SetPointVisible(style & TLook::psVisible);
        point->SetTextAdjustment(style & TLook::psAdjusted);
    }
}

void TGeSketchController::SetBlinkColor(TColor color)
{
    blinkColor_ = color;
    if (GetModifyFlag(false))
        sketch_->SetBlinkColor(color);
}

void TGeSketchController::SetView(double factoredScale, const TDAPoint& zeroPoint)
{
    sketch_->SetFactoredScale(factoredScale);
    sketch_->SetZeroPoint(zeroPoint);
    ReturnActiveToolToDefaultState();
}

void TGeSketchController::ReturnActiveToolToDefaultState()
{
    if (TGeTool* const tool = sketch_->GetGeHost()->GetToolManager()->GetCurrentTool())
        tool->ReturnToDefaultState();
}

void TGeSketchController::EmptySketch()
{
    sketch_->DeleteAll();
}

void TGeSketchController::ResetSketch()
{
    eraseAll_->Set(true);
    SetView(1, {});
    modified_ = false;
}

TGeCanClosePropertyObj::TGeCanClosePropertyObj(TGeSketchController* controller, int id, bool value,
                                               const string& name)
    : TBoolPropertyObj(controller, id, value), controller_(controller)
{
    SetName(name);
    TGeHostWindow* const host = controller->GetSketch()->GetGeHost();
    Bind(this, host->GetId(), TGeHostWindow::evCanCloseQuestion, &TGeCanClosePropertyObj::RfCanCloseQuestion);
    Bind(this, host->GetId(), TGeHostWindow::evNeedSavingQuestion,
         &TGeCanClosePropertyObj::RfNeedSavingQuestion);
    Bind(host, id, TGeHostWindow::evCanCloseAnswer, &TGeHostWindow::RfCanCloseAnswer);
    Bind(host, id, TGeHostWindow::evNeedSavingAnswer, &TGeHostWindow::RfIsAnySketchNeedSavingAnswer);
}

void TGeCanClosePropertyObj::RfCanCloseQuestion(const TEvInfoBase*)
{
    if (Get() && !controller_->GetNewButton().TryToSave())
        RaiseEvent(TGeHostWindow::evCanCloseAnswer, TEvInfo(false));
}

void TGeCanClosePropertyObj::RfNeedSavingQuestion(const TEvInfoBase*)
{
    if (Get() && controller_->IsModified())
        RaiseEvent(TGeHostWindow::evNeedSavingAnswer, TEvInfo(true));
}
