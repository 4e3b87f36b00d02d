#include "gliv_mt/sketch/file_properties.h"

#include "gliv_mt/resources.h"
#include "winlib/values/files.h"

namespace
{

using TFile = std::unique_ptr<std::FILE, int (*)(std::FILE*)>;

TFile OpenToRead(const string& path)
{
    return {std::fopen(FindStoredFile(path).c_str(), "rb"), std::fclose};
}

// False when the user gives up, or wants to save and doesn't.
bool OfferToSave(const TGeSketchController& controller, int questionId, uint buttons)
{
    const int answer = controller.Ask(MtText(questionId), buttons);
    if (answer != IDYES)
        return answer != IDCANCEL;
    controller.GetSaveProperty().Save(false);
    return !controller.IsModified();
}

} // namespace

void TGeSaveButtonProperty::Invoke()
{
    controller_->GetSaveProperty().Save(false);
}

void TGeSaveDialogButtonProperty::Invoke()
{
    controller_->GetSaveProperty().Save(true);
}

void TGeReadButtonProperty::Invoke()
{
    controller_->GetReadProperty().Read(false);
}

void TGeReadDialogButtonProperty::Invoke()
{
    controller_->GetReadProperty().Read(true);
}

void TGeNewButtonProperty::Invoke()
{
    if (TryToSave())
        controller_->ResetSketch();
}

bool TGeNewButtonProperty::TryToSave()
{
    if (!controller_->IsModified())
        return true;
    Sketch().SetSelected(true); // shows which one is meant
    const int pass = Sketch().GetGeHost()->GetSavePass();
    return OfferToSave(*controller_, pass == 2 ? TEXT_STILL_NOT_SAVED : TEXT_SAVE_CHANGES,
                       pass == 0 ? MB_YESNOCANCEL : MB_YESNO);
}

TGeSketchSaveProperty::TGeSketchSaveProperty(TGeSketchController* controller, int id, int buttonId)
    : TGeSketchPathProperty(controller, id), button_(controller, buttonId)
{
}

// A script may set another path while a question is open: the answer is about this one.
void TGeSketchSaveProperty::Save(bool withDialog)
{
    controller_->ReturnActiveToolToDefaultState();
    const string path = Get();
    if (withDialog || path.empty())
        return controller_->SaveDialog();
    if (!FindStoredFile(path).empty() && !controller_->AreYouSure(MtText(TEXT_OVERWRITE), path))
        return;
    if (controller_->SaveTo(path))
        return;
    controller_->Error(MtText(TEXT_CANNOT_WRITE), path);
    controller_->SaveDialog();
}

TGeSketchReadProperty::TGeSketchReadProperty(TGeSketchController* controller, int id, int buttonId)
    : TGeSketchPathProperty(controller, id), button_(controller, buttonId)
{
}

bool TGeSketchReadProperty::IsCorrect(const string& path) const
{
    return OpenToRead(path) != nullptr;
}

void TGeSketchReadProperty::Read(bool withDialog)
{
    controller_->ReturnActiveToolToDefaultState();
    if (controller_->IsModified() && askBeforeReading_ &&
        !OfferToSave(*controller_, TEXT_SAVE_CHANGES, MB_YESNOCANCEL))
        return;
    askBeforeReading_ = false; // not again after the dialog
    if (withDialog || Get().empty()) {
        controller_->ReadDialog();
    } else if (const TFile file = OpenToRead(Get())) {
        controller_->Read(file.get());
    } else {
        controller_->Error(MtText(TEXT_CANNOT_READ), Get());
        controller_->ReadDialog();
    }
    askBeforeReading_ = true;
}
