#pragma once

#include "gliv/core/object.h"

// An object with a shape, drawn in its parent's window. The parent owns it.
class TRgn : public TObj
{
public:
    TRgn(TObj* parent, int id, const TPoint& refPoint);
    ~TRgn() override;

    void Help(const TPoint& p) const override;        // the last registered region under the point answers
    virtual bool Contains(const TPoint& p) const = 0; // in the region's own coordinates
    virtual TRect GetRoughRect() const = 0;           // that its own drawing covers
    virtual TRect GetRoughRectAll() const;            // with the visible subtree
    void ShowInPlace(TDC& dc) const; // into a context of its window, wherever the origin stands now

    using TObj::MessageBox;
    int MessageBox(const char* text, const char* caption, uint flags) const;
};

class TRectRgn : public TRgn, public TRect
{
public:
    TRectRgn(TObj* parent, int id, const TPoint& refPoint, const TRect& rect);
    TRectRgn(TObj* parent, int id, const TRect& rect); // the reference point is its top left corner
    bool Contains(const TPoint& p) const override { return TRect::Contains(p); }
    TRect GetRoughRect() const override { return *this; }
};

// Only drawn: no mouse target, no hint.
class TRgnDecoration : public TRgn
{
public:
    TRgnDecoration(TObj* parent, const TPoint& refPoint); // with the parent's id
    TRgnDecoration(TObj* parent, int id, const TPoint& refPoint);
    void Help(const TPoint&) const override {}
    bool Contains(const TPoint&) const override { return false; }
    TRect GetRoughRect() const override { return {}; }
};

// An invisible carrier of children, properties and counters.
class TEmptyObj : public TRgnDecoration
{
public:
    using TRgnDecoration::TRgnDecoration;
    void Show(TDC&) const override {}
};

struct TMouseKeys {
    static uint mask; // MK_… of the last mouse message to any object window
};
