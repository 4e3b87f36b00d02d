#pragma once

#include "gliv_mt/sketch/host_properties.h"
#include "gliv_mt/sketch/sketch_properties.h"

// The paths and buttons by which a sketch is saved, read and begun anew, with their questions to the user.

class TGeSketchButtonProperty : public TGeControllerProperty<TGeInvokableBtnProp>
{
public:
    using TGeControllerProperty::TGeControllerProperty;
};

class TGeSaveButtonProperty : public TGeSketchButtonProperty
{
public:
    using TGeSketchButtonProperty::TGeSketchButtonProperty;
    void Invoke() override;
};

class TGeSaveDialogButtonProperty : public TGeSketchButtonProperty
{
public:
    using TGeSketchButtonProperty::TGeSketchButtonProperty;
    void Invoke() override;
};

class TGeReadButtonProperty : public TGeSketchButtonProperty
{
public:
    using TGeSketchButtonProperty::TGeSketchButtonProperty;
    void Invoke() override;
};

class TGeReadDialogButtonProperty : public TGeSketchButtonProperty
{
public:
    using TGeSketchButtonProperty::TGeSketchButtonProperty;
    void Invoke() override;
};

class TGeNewButtonProperty : public TGeSketchButtonProperty
{
public:
    using TGeSketchButtonProperty::TGeSketchButtonProperty;
    void Invoke() override;
    bool TryToSave(); // asks when the sketch is modified; false: it must not be given up yet
};

class TGeSketchPathProperty : public TGeControllerProperty<TStringPropertyBase>
{
public:
    using TGeControllerProperty::TGeControllerProperty;
    void Set(const string& path) override { path_ = path; }
    string Get() const override { return path_; }

private:
    string path_;
};

class TGeSketchSaveProperty : public TGeSketchPathProperty
{
public:
    TGeSketchSaveProperty(TGeSketchController* controller, int id, int buttonId);
    bool IsCorrect(const string&) const override { return true; }
    void Save(bool withDialog); // the dialog comes too when the path is empty, or can't be written

private:
    TGeSaveButtonProperty button_;
};

class TGeSketchReadProperty : public TGeSketchPathProperty
{
public:
    TGeSketchReadProperty(TGeSketchController* controller, int id, int buttonId);
    bool IsCorrect(const string& path) const override; // it can be read
    void Read(bool withDialog);                        // the dialog comes too when the path is not correct

private:
    TGeReadButtonProperty button_;
    bool askBeforeReading_ = true;
};
