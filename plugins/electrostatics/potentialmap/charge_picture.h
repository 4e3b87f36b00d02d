#pragma once

#include "gliv/core/property_objects.h"

// The numbers that a charge's picture is made of, and the modes in which its parts appear
struct TChargeLook {
    int ballId, labelId, signId, minusId, plusId;
    TMode mode, minusMode, plusMode;
};

// A minus and a plus, each in its own mode. Scripts can hide them.
class TAutoTransparentDoubleObj : public TRectRgn, public TAutoObjBase
{
public:
    TAutoTransparentDoubleObj(TObj* parent, const TChargeLook& look);
    void Show(TDC&) const override {}
    void ChangeState() override;
};

// A ball with its label and its sign, around the reference point.
class TChargePicture : public TRectRgn
{
public:
    TChargePicture(TObj* parent, const TChargeLook& look);
    void Show(TDC&) const override {}
};

// The dimension line between two charges
class TEleSizeDec : public TRgnDecoration
{
public:
    explicit TEleSizeDec(TObj* parent) : TRgnDecoration(parent, {}) {}
    void Show(TDC& dc) const override;

    TPoint from, to;
};
