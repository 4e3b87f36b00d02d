// The properties of a sketch. Its files are in sketch_files.cpp.

#include "gliv_mt/sketch/sketch_controller.h"

#include "gliv_mt/instruments/tool.h"
#include "gliv_mt/instruments/tool_manager.h"
#include "gliv_mt/mt_module.h"
#include "gliv_mt/resources.h"
#include "gliv_mt/sketch/ge_host_window.h"
#include "gliv_mt/sketch/host_properties.h"
#include "gliv_mt/sketch/sketch_context.h"
#include "gliv_mt/sketch/sketch_pnc.h"
#include "gliv_mt/sketch/sketch_properties.h"
#include "qlmislib/colours.h"
#include "winlib/values/files.h"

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

// Asks the controller's figure; without one the answer is 0, or empty.
template <class TQuestion>
auto OfFigure(const TGeSketchController* controller, TQuestion question)
{
    return [controller, question] {
        const TGeGeomFigureBase* const figure = controller->GetFigure();
        return figure ? question(*figure) : decltype(question(*figure))();
    };
}

constexpr auto ignore = [](const auto&) {};

} // namespace

TGeSketchController::TGeSketchController(TGeSketchContext* sketch, const string& suffix, int eraseLastId,
                                         int eraseAllId, int safeClosingId)
    : TEmptyObj(sketch, TPoint()), sketch_(sketch), suffix_(suffix), look_{TColour::frg}
{
    PublishFigure();
    PublishStyle();
    PublishFiles();
    PublishView();
    PublishSwitches(eraseLastId, eraseAllId, safeClosingId);
    Bind(this, sketch->GetPNC()->GetId(), evChoice | TGeSketchContext::evEdited,
         &TGeSketchController::RfModified);
}

template <class TProperty, class... TArguments>
TProperty* TGeSketchController::Publish(int id, TArguments&&... arguments)
{
    auto* const property =
        new TProperty(GetHost(), id, GetMtModule(), std::forward<TArguments>(arguments)...);
    properties_.emplace_back(property);
    property->SetName(property->GetPropertyName() + suffix_);
    return property;
}

void TGeSketchController::PublishFigure()
{
    const auto* const count =
        Publish<TGeSketchIntegerProperty>(ID_FIGURES_NUMBER, TIntRange{0, SHRT_MAX},
                                          [this] { return std::min(sketch_->GetNumFigures(), SHRT_MAX); });
    Publish<TGeSketchIndexProperty>(
        ID_FIGURE_INDEX, [this] { return figureIndex_; }, [this](short index) { figureIndex_ = index; })
        ->count = count;

    const auto text = [this](int id, auto question) {
        Publish<TGeSketchStringProperty>(id, OfFigure(this, question), ignore);
    };
    text(ID_FIGURE_TYPE, GetFigureKeyword);
    text(ID_FIGURE_NAME, [](const auto& figure) { return figure.GetName(); });

    const auto number = [this](int id, auto question) {
        Publish<TGeSketchFloatingProperty>(id, OfFigure(this, question), ignore);
    };
    number(ID_FIGURE_X, [](const auto& figure) { return figure.GetRefPoint().x; });
    number(ID_FIGURE_Y, [](const auto& figure) { return figure.GetRefPoint().y; });
    number(ID_FIGURE_A, [](const auto& figure) { return FurtherNumbersOf(figure).x; });
    number(ID_FIGURE_B, [](const auto& figure) { return FurtherNumbersOf(figure).y; });
    number(ID_FIGURE_RADIUS, RadiusOf);

    const auto asLine = [this](const auto& figure) {
        return savingMode_->Get() == scriptForm ? WriteScriptLine(figure) : WriteFigureLine(figure);
    };
    Publish<TGeSketchStringProperty>(ID_FIGURE, OfFigure(this, asLine),
                                     [this](const string& line) { AddFigureFromText(line); });
}

void TGeSketchController::PublishStyle()
{
    for (int part = 0; part < 3; ++part)
        Publish<TGeSketchIntegerProperty>(
            ID_BLINK_RED + part, TLook::colorRange,
            [this, part] { return PartOf(sketch_->GetBlinkColor(), part); },
            [this, part](int value) { SetBlinkColor(WithPart(blinkColor_, part, value)); });
    for (int part = 0; part < 3; ++part)
        Publish<TGeSketchIntegerProperty>(
            ID_FIGURE_RED + part, TLook::colorRange,
            OfFigure(this, [part](const auto& figure) { return PartOf(figure.GetColor(false), part); }),
            [this, part](int value) {
                look_.color = WithPart(look_.color, part, value);
                Restyle(&TLook::color);
            });

    const auto reading = [this](int TLook::*item) {
        return OfFigure(this, [item](const auto& figure) { return TLook::Of(figure).*item; });
    };
    const auto ofStyle = [&](int id, const TIntRange& range, int TLook::*item) {
        Publish<TGeSketchIntegerProperty>(id, range, reading(item), [this, item](int value) {
            look_.*item = value;
            Restyle(item);
        });
    };
    ofStyle(ID_FIGURE_BEHAVIOUR, TLook::behaviourRange, &TLook::behaviour);
    ofStyle(ID_FIGURE_WIDTH, TLook::widthRange, &TLook::width);
    ofStyle(ID_FIGURE_PEN_STYLE, TLook::penStyleRange, &TLook::penStyle);
    ofStyle(ID_SHOULD_BLINK, TLook::blinkRange, &TLook::blink);

    const auto ofPoint = [&](int id, const TIntRange& range, int TLook::*item, auto setter) {
        Publish<TGeSketchIntegerProperty>(id, range, reading(item), std::bind_front(setter, this));
    };
    ofPoint(ID_POINT_TEXT_X, TLook::textRange, &TLook::textX, &TGeSketchController::SetTextPointX);
    ofPoint(ID_POINT_TEXT_Y, TLook::textRange, &TLook::textY, &TGeSketchController::SetTextPointY);
    ofPoint(ID_POINT_STYLE, TLook::pointStyleRange, &TLook::pointStyle, &TGeSketchController::SetPointStyle);
}

void TGeSketchController::PublishFiles()
{
    const auto path = [this](int id, string& stored) {
        return Publish<TGeSketchStringProperty>(
            id, [&stored] { return stored; }, [&stored](const string& given) { stored = given; });
    };
    path(ID_READ_PATH, readPath_)->accepts = [](const string& given) {
        return !FindStoredFile(given).empty();
    };
    Publish<TGeInvokableBtnProp>(ID_READ, [this] { ReadFile(false); });
    path(ID_SAVE_PATH, savePath_);
    Publish<TGeInvokableBtnProp>(ID_SAVE, [this] { SaveFile(false); });
    Publish<TGeInvokableBtnProp>(ID_READ_DIALOG, [this] { ReadFile(true); });
    Publish<TGeInvokableBtnProp>(ID_SAVE_DIALOG, [this] { SaveFile(true); });
    Publish<TGeInvokableBtnProp>(ID_NEW, [this] {
        if (TryToSave())
            ResetSketch();
    });
    canModify_ = Publish<TBoolProperty>(ID_CAN_MODIFY, false, true);
    modifyAll_ = Publish<TBoolProperty>(ID_MODIFY_ALL_STYLE, false, false);
    shortName_ = Publish<TStringProperty>(ID_SHORT_NAME, false);
    shouldRegister_ = Publish<TBoolProperty>(ID_SHOULD_REGISTER, false, true);
    Publish<TGeSketchModifiedByUserProperty>(ID_MODIFIED_BY_USER, [this] { return modified_; });
    savingMode_ = Publish<TIntegerProperty>(ID_SAVING_MODE, false);
}

void TGeSketchController::PublishView()
{
    using TSketch = TGeSketchContext;
    const auto view = [this](int id, const TSetRangeStruct& range, auto get, auto set) {
        const auto setAndReset = [this, set](double value) {
            set(*sketch_, value);
            ReturnActiveToolToDefaultState();
        };
        Publish<TGeSketchFloatingProperty>(id, std::bind_front(get, sketch_), setAndReset)->range = range;
    };
    constexpr double least = TSketch::leastFactoredScale, most = TSketch::mostFactoredScale;
    constexpr double factor = TSketch::usualScaleFactor, reach = TSketch::zeroPointReach;
    view(ID_SKETCH_SCALE, {least, most}, &TSketch::GetFactoredScale, std::mem_fn(&TSketch::SetFactoredScale));
    view(ID_SCREEN_SCALE, {least * factor, most * factor}, &TSketch::GetScale,
         std::mem_fn(&TSketch::SetScale));
    view(ID_ZERO_X, {-reach, reach}, &TSketch::argOrigin, [](TSketch& sketch, double x) {
        sketch.SetZeroPoint({x, sketch.valOrigin});
    });
    view(ID_ZERO_Y, {-reach, reach}, &TSketch::valOrigin, [](TSketch& sketch, double y) {
        sketch.SetZeroPoint({sketch.argOrigin, y});
    });
    Publish<TGeScreenZeropProperty>(ID_SCREEN_ZERO_POINT, [this] { return sketch_->GetAbsRefPoint(); });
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
    const bool exists = figureIndex_ >= 0 && figureIndex_ < sketch_->GetNumFigures();
    return exists ? sketch_->GetGeFigure(figureIndex_) : nullptr;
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
    if (Get() && !controller_->TryToSave())
        RaiseEvent(TGeHostWindow::evCanCloseAnswer, TEvInfo(false));
}

void TGeCanClosePropertyObj::RfNeedSavingQuestion(const TEvInfoBase*)
{
    if (Get() && controller_->IsModified())
        RaiseEvent(TGeHostWindow::evNeedSavingAnswer, TEvInfo(true));
}
