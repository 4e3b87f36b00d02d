#pragma once

#include "gliv/core/host_window.h"
#include "plugins/oscillations/spinmass/object_field.h"

class TMultiTextBox;

// What the five simulations have in common: bands for the sizes, the choice of the axis, formulas and the
// read-out. None of them has a clock.
class TMomentHost : public THostWindow
{
protected:
    TMomentHost(int id, const TFieldIds& ids, int boxWidth);

    void AddChoice(int id, int count, int selected);
    TMultiTextBox* AddFormulas(int id, std::initializer_list<int> textIds);
    TFloatingBand& AddBand(int id, int formatId, int value, int min, int max);
    TFloatingBand& AddSizeBand(int id, int formatId, int minId, int maxId); // starts in the middle
    void Connect(TObjectField* field, int axisId, std::initializer_list<int> sizeBandIds);
    void AddOutput(const TObjectField& field, int momentFormatId, int massFormatId);

private:
    const TFieldIds& ids_;
    int boxWidth_; // of the bands
};

class TSHTShotHost : public TMomentHost
{
public:
    TSHTShotHost();
};

class TSHTPlateHost : public TMomentHost
{
public:
    TSHTPlateHost();

private:
    void RfShowFormula(const TEvInfoBase* info); // int: the axis

    TMultiTextBox* formula_;
};

class TSPHSphereHost : public TMomentHost
{
public:
    TSPHSphereHost();
};

class TSLNCylinderHost : public TMomentHost
{
public:
    TSLNCylinderHost();
};

class TSLNSlenderHost : public TMomentHost
{
public:
    TSLNSlenderHost();
};
