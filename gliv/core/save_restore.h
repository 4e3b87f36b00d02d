#pragma once

#include "gliv/core/region.h"
#include "qlmislib/pointers.h"

// Keeps a copy of what lies under it and puts it back later, even after the object tree has moved.
class TSaveRestore : public TRectRgn
{
public:
    TSaveRestore(TObj* parent, int id, const TPoint& refPoint, const TRect& rect);
    TSaveRestore(TObj* parent, int id, const TRect& rect);

    void Show(TDC& dc) const override { Save(dc); }
    void SetRect(const TRect& rect); // another size loses the copy
    void Save(TDC& dc) const;
    void SavePart(TDC& dc, const TRect& part) const; // kept at the image's corner
    void RestorePart(TDC& dc, const TRect& part) const;
    void SmartRestore(TDC& dc) const; // where it was taken; nothing before the first Save

    void RfSave(const TEvInfoBase* info);
    void RfSavePart(const TEvInfoBase* info);
    void RfRestore(const TEvInfoBase* info);
    void RfSmartRestore(const TEvInfoBase* info);
    void RfRestorePart(const TEvInfoBase* info);
    void RfSetRect(const TEvInfoBase* info);

private:
    THoldingPtr<TBitmap> savedImage_;
    mutable TPoint savedCorner_; // in the window
    mutable bool saved_ = false;
};

// Puts a context's viewport origin back.
class TRefPointSaver
{
public:
    explicit TRefPointSaver(TDC& dc) : origin_(dc.GetViewportOrg()), dc_(dc) {}
    ~TRefPointSaver() { dc_.SetViewportOrg(origin_); }
    TRefPointSaver(const TRefPointSaver&) = delete;

private:
    TPoint origin_;
    TDC& dc_;
};

// Paints the rough rectangle of another region.
class TRoughRect : public TRgnDecoration
{
public:
    TRoughRect(TObj* parent, TColor color);
    void SetTarget(TRgn* target) { target_ = target; }
    void Show(TDC& dc) const override;

private:
    TRgn* target_ = nullptr;
    TColor color_;
};
