#pragma once

#include "gliv/core/property_objects.h"
#include "gliv_mt/sketch/figure_text.h"

#include <cstdio>

class TGeNewButtonProperty;
class TGeSketchContext;
class TGeSketchReadProperty;
class TGeSketchSaveProperty;

// Makes a sketch scriptable and storable: the properties by which its figures are read, restyled and made
// from text, and its files with the questions around them. README.md lists the properties.
//
// The current style is what the last changes of a style have set, and what the next figure from text gets.
class TGeSketchController : public TEmptyObj
{
public:
    // The suffix follows the name of every property. The ids are for three property objects.
    TGeSketchController(TGeSketchContext* sketch, const string& suffix, int eraseLastId, int eraseAllId,
                        int safeClosingId);

    enum TSavingMode { fullForm, scriptForm };

    TGeSketchContext* GetSketch() const { return sketch_; }
    const string& GetSuffix() const { return suffix_; }
    TGeGeomFigureBase* GetFigure() const; // at "figure_index"; null when there is none
    TGeGeomFigureStyle GetFigureStyle() const { return look_.GetStyle(); }
    void AddFigureFromText(const string& line);

    // Whether the setters reach the sketch, and whether they give the figure all of the current style.
    bool GetModifyFlag(bool needFigure) const { return canModify_->Get() && (!needFigure || GetFigure()); }
    void SetModifyFlag(bool on) { canModify_->Set(on); }
    bool GetModifyAllFlag() const { return modifyAll_->Get(); }
    void SetModifyAllFlag(bool on) { modifyAll_->Set(on); }
    void SetTextPointX(int x);
    void SetTextPointY(int y);
    void SetPointStyle(int style);

    bool IsModified() const { return modified_; } // by the user, since it was saved, read or reset
    void ReturnActiveToolToDefaultState();
    void EmptySketch();
    void ResetSketch();

    // Files. Saving and reading with all their questions begin at these three (file_properties.h).
    TGeSketchSaveProperty& GetSaveProperty() const { return *savePath_; }
    TGeSketchReadProperty& GetReadProperty() const { return *readPath_; }
    TGeNewButtonProperty& GetNewButton() const { return *newButton_; }
    bool IsScriptForm() const { return savingMode_->Get() == scriptForm; }
    // False when it could not be written: the sketch stays modified, and a file of that path stays as it is.
    bool SaveTo(const string& path);
    bool Save(std::FILE* file);
    void Read(std::FILE* file);
    void SaveDialog();
    void ReadDialog();
    void SetFileName(const string& path, bool alsoSavePath);
    void Error(const string& format, const string& argument) const;
    int Ask(const string& text, uint buttons) const;
    bool AreYouSure(const string& format, const string& argument) const; // "No" opens the save dialog

private:
    template <class TProperty, class... TArguments>
    TProperty* Publish(int id, TArguments&&... arguments);
    void PublishIdentity();
    void PublishColors();
    void PublishStyle();
    void PublishPlace();
    void PublishFiles();
    void PublishView();
    void PublishSwitches(int eraseLastId, int eraseAllId, int safeClosingId);

    template <class TItem>
    void Restyle(TItem TGeFigureLook::*item);
    TGePoint* GetPointToModify() const;
    void SetBlinkColor(TColor color);
    void SetView(double factoredScale, const TDAPoint& zeroPoint);
    void RfModified(const TEvInfoBase*) { modified_ = true; }

    string MakeFileBytes();
    void ReadHeader(const string& line);
    void ReadFigures(std::span<const string> lines);
    void NoteSaved(const string& path);
    string ChooseSketchFile(bool toSave) const;

    TGeSketchContext* sketch_;
    string suffix_;
    TGeFigureLook look_;
    TColor blinkColor_ = TColor::Gray;
    bool modified_ = false;
    string dialogPath_;

    std::vector<std::unique_ptr<TShowHideBase>> properties_;
    TIntegerPropertyBase* figureIndex_ = nullptr;
    TGeSketchReadProperty* readPath_ = nullptr;
    TGeSketchSaveProperty* savePath_ = nullptr;
    TGeNewButtonProperty* newButton_ = nullptr;
    TBoolProperty* canModify_ = nullptr;
    TBoolProperty* modifyAll_ = nullptr;
    TBoolProperty* shouldRegister_ = nullptr;
    TStringProperty* shortName_ = nullptr;
    TIntegerProperty* savingMode_ = nullptr;
    TBoolPropertyObj* eraseAll_ = nullptr;
};

// While true, it answers for its sketch when the construction window asks what must be saved before closing.
class TGeCanClosePropertyObj : public TBoolPropertyObj
{
public:
    TGeCanClosePropertyObj(TGeSketchController* controller, int id, bool value, const string& name);
    void RfCanCloseQuestion(const TEvInfoBase* info);
    void RfNeedSavingQuestion(const TEvInfoBase* info);

private:
    TGeSketchController* controller_;
};
