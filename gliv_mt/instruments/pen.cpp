#include "gliv_mt/instruments/pen.h"

#include "gliv_mt/mt_module.h"
#include "gliv_mt/resources.h"
#include "gliv_mt/sketch/ge_host_window.h"
#include "qlmislib/colours.h"

namespace
{

using TStyle = TGeGeomFigureStyle;

string FullName(const string& name, const string& index)
{
    return index.empty() ? name : name + "{_}" + index;
}

bool IsTaken(const string& fullName, const TGeSketchContext& sketch)
{
    for (int k = 0; k < sketch.GetNumFigures(TGePlane::ftPoint); ++k) {
        const TGePoint& point = *sketch.GetGePoint(k);
        if (point.GetBehaviour() != TStyle::bhHidden && point.GetName() == fullName)
            return true;
    }
    return false;
}

// Changes the first character to the next one of code page 1251. False where an alphabet begins anew.
bool StepLetter(string& name)
{
    if (name.empty())
        return false;
    const string letter = FirstChars(name, 1);
    constexpr std::pair<const char*, const char*> alphabets[] = {
        {"A", "Z"}, {"a", "z"}, {"А", "Я"}, {"а", "я"}};
    for (const auto& [first, last] : alphabets) {
        if (letter != last)
            continue;
        name.replace(0, letter.size(), first);
        return false;
    }
    const char next = static_cast<char>(ToCodePage1251(letter).front() + 1);
    name.replace(0, letter.size(), FromCodePage1251({&next, 1}));
    return true;
}

} // namespace

TGeObjEditCleaner::TGeObjEditCleaner(TSimulationWindow* window, int id, TObjEdit* edit)
    : TBoolProperty(window, id, GetMtModule(), false), edit_(edit)
{
}

void TGeObjEditCleaner::Set(bool value)
{
    if (value && edit_)
        edit_->SetString("", evSet);
}

TGePen::TGePen(TObj* parent)
    : TGeTool(parent, ID_PEN, ID_PEN_BUTTON, {100, 40}, GetMtModule()),
      nameCleaner_(GetHost(), ID_CLEAR_NAME), indexCleaner_(GetHost(), ID_CLEAR_INDEX)
{
}

void TGePen::SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected)
{
    TGeTool::SetupTool(panel, toolButtons, selected);
    const int boxWidth = (panel->Width() - 15) / 2;
    Own(NewToolLabel(panel, TEXT_PEN_NAME, {5, 8}));
    nameBox_ = Own(NewToolEdit(panel, ID_PEN_NAME, {5, 14, boxWidth + 5, 30}, 1));
    Own(NewToolLabel(panel, TEXT_PEN_INDEX, {boxWidth + 10, 8}));
    indexBox_ = Own(NewToolEdit(panel, ID_PEN_INDEX, {boxWidth + 10, 14, panel->Width() - 5, 30}, 3));
    nameCleaner_.SetEditToControl(nameBox_);
    indexCleaner_.SetEditToControl(indexBox_);
}

const string& TGePen::GetPNCHint() const
{
    return MtText(HINT_PEN);
}

const string& TGePen::GetSketchHint() const
{
    return MtText(HINT_PEN_SKETCH);
}

TGeTool::TCursorIds TGePen::GetCursorIds() const
{
    return {CURSOR_PEN, CURSOR_PEN_BUSY};
}

void TGePen::GenerateSingleName(string& name, string& index, const TGeSketchContext* sketch)
{
    if (name.empty() && index.empty())
        return;
    constexpr size_t mostDigits = 9;
    const size_t digits = std::min(index.size() - (index.find_last_not_of("0123456789") + 1), mostDigits);
    const string prefix = index.substr(0, index.size() - digits);
    int number = digits > 0 ? std::stoi(index.substr(prefix.size())) : 0;
    if (digits > 0)
        index = prefix + std::to_string(number);
    while (IsTaken(FullName(name, index), *sketch))
        if (!StepLetter(name))
            index = prefix + std::to_string(++number);
}

string TGePen::GetFullName() const
{
    return FullName(nameBox_->GetString(), indexBox_->GetString());
}

string TGePen::GetFreeName() const
{
    string name = nameBox_->GetString(), index = indexBox_->GetString();
    GenerateSingleName(name, index, sketch_);
    return FullName(name, index);
}

bool TGePen::OnContainsDo(const TPoint& p)
{
    SnapTo(p);
    return true;
}

void TGePen::OnClickDo(const TPoint& p)
{
    const TGeSnappedPoint& snapped = sketch_->GetSnappedPoint(p, true, false);
    const TDAPoint place = snapped.GetPlanePoint();
    auto* const there = dynamic_cast<TGePoint*>(snapped.GetFigure());
    if (there && there->GetName() == GetFreeName()) {
        lastPoint_ = place;
        return;
    }
    TAction action = TAction::Rename;
    if (there && GetHost()->IsUserControlEnabled()) {
        action = AskAbout(GetSavedStyle(*there), TEXT_RENAME, TEXT_CANNOT_RENAME);
        sketch_->GetGeHost()->SendMouseUpEvent();
    }
    if (action != TAction::Cancel)
        PutPoint(place, action == TAction::Rename ? there : nullptr);
}

TGePen::TAction TGePen::AskAbout(const TStyle& style, int questionId, int steadyQuestionId) const
{
    const bool isSteady = style.behaviour == TStyle::bhSteady;
    switch (MessageBox(MtText(isSteady ? steadyQuestionId : questionId).c_str(),
                       MtText(TEXT_RENAME_CAPTION).c_str(), isSteady ? MB_OKCANCEL : MB_YESNOCANCEL)) {
    case IDYES:
        return TAction::Rename;
    case IDNO:
    case IDOK:
        return TAction::Add;
    default:
        return TAction::Cancel;
    }
}

void TGePen::PutPoint(const TDAPoint& p, TGePoint* toRename)
{
    string name = nameBox_->GetString(), index = indexBox_->GetString();
    GenerateSingleName(name, index, sketch_);
    if (sketch_->IndexOf(toRename) >= 0)
        toRename->SetName(FullName(name, index));
    else
        sketch_->AddNewFigure(TGePoint(p, FullName(name, index)));
    lastPoint_ = p;
    GenerateSingleName(name, index, sketch_);
    nameBox_->SetString(name, evSet);
    indexBox_->SetString(index, evSet);
}

void TGePen2::SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected)
{
    const TRect below(0, TGePen::GetToolSize().cy - 5, panel->Width(), panel->Height());
    auto* const keyboard = Own(new TObjWindow(panel, ID_PEN_KEYBOARD_PANEL, below, {}));
    keyboard->SetBkColor(TColour::host);
    boxes_ = NewPointBoxes(keyboard, 14, ID_PEN_X, TEXT_PEN_X, ID_PEN_Y, TEXT_PEN_Y);
    NewToolButton(keyboard, ID_PEN_CREATE, {5, 38, panel->Width() - 5, 61}, TEXT_PEN_CREATE, TEXT_PEN_CREATE);
    TGePen::SetupTool(panel, toolButtons, selected);
    Bind(this, ID_PEN_CREATE, evDefault, &TGePen2::RfCreatePoint);
}

void TGePen2::OnClickDo(const TPoint& p)
{
    TGePen::OnClickDo(p);
    boxes_.Set(lastPoint_);
}

void TGePen2::RfCreatePoint(const TEvInfoBase*)
{
    if (!sketch_)
        return;
    sketch_->EndSnapping();
    const TDAPoint place = boxes_.Get();
    TGePoint* const there = FindPointAt(place);
    if (there && there->GetName() == GetFullName())
        return;
    const TAction action =
        there && GetHost()->IsUserControlEnabled() ? AskAboutMarked(*there) : TAction::Rename;
    if (action == TAction::Cancel)
        return;
    PutPoint(place, action == TAction::Rename ? there : nullptr);
    sketch_->NoteEdited();
}

// The last one that may be renamed, else the first steady one.
TGePoint* TGePen2::FindPointAt(const TDAPoint& p) const
{
    TGePoint* found = nullptr;
    for (int k = sketch_->GetNumFigures(TGePlane::ftPoint) - 1; k >= 0; --k) {
        TGePoint* const point = sketch_->GetGePoint(k);
        if (!point->IsTangible() || !Coincide(point->GetPlanePoint(), p))
            continue;
        found = point;
        if (point->GetBehaviour() != TStyle::bhSteady)
            break;
    }
    return found;
}

// The clock goes on during the question: a script may delete the point, and the snap frame may come back.
TGePen::TAction TGePen2::AskAboutMarked(TGePoint& point) const
{
    TGeSketchContext& sketch = *sketch_;
    const TStyle own = point.GetStyle();
    point.SetStyle(own.Marked());
    const TAction action = AskAbout(own, TEXT_RENAME_TYPED, TEXT_CANNOT_RENAME_TYPED);
    sketch.EndSnapping();
    if (sketch.IndexOf(&point) >= 0)
        point.SetStyle(own);
    return action;
}
