#pragma once

#include "gliv/core/mouse_regions.h"
#include "gliv/core/object_window.h"
#include "gliv/core/property_objects.h"

class TGeSketchContext;

class TGeInRectMover : public TInRectMover
{
public:
    using TInRectMover::TInRectMover;
};

// A window for a sketch. A question that an instrument asks under the pressed button takes the release away:
// this window makes up for it at once, any other at the next move of the mouse.
class TGeWindow : public TBufWindow
{
public:
    using TBufWindow::TBufWindow;
    virtual void ReleaseMouse(uint keys, TPoint client) { EvLButtonUp(keys, client); }
};

// Id 0 is the usual cursor of the region.
struct TGeCursors {
    int ready = 0;
    int busy = 0;
    TModule* readyModule = nullptr;
    TModule* busyModule = nullptr;

    bool operator==(const TGeCursors&) const = default;
};

// The region through which the mouse reaches a sketch. It is wherever the current instrument can do
// something; being asked so is what moves the instrument's previews. Its points are those of the window's
// client area.
class TGeSketchPNC : public TMouseOperatingRgn::TPointConvertor, public TPointAndClick
{
public:
    TGeSketchPNC(TGeSketchContext* sketch, int id);

    void SetCursors(const TGeCursors& cursors);
    int GetReadyCursor() const override;
    int GetBusyCursor() const override;
    TModule* GetReadyCursorModule() const override { return cursors_.readyModule; }
    TModule* GetBusyCursorModule() const override { return cursors_.busyModule; }

    bool Contains(const TPoint& p) const override;
    bool IsCorrect(const TPoint& p) const override { return Contains(p); }
    TPoint GetNearestPoint(const TPoint& p) const override; // the last accepted one, where this one is not
    void MouseDown(const TPoint& p) override;
    void MouseUp(const TPoint& p) override;
    void DoStep(TDC& dc) override;
    void RfMouseUp(const TEvInfoBase* info);

private:
    TGeSketchContext* sketch_;
    TGeInRectMover mover_;
    mutable TPoint lastAccepted_;
    mutable int freeAnswers_ = 2; // so that it takes its first position
    TGeCursors cursors_;
};

// A point property by which a script moves the mouse over a sketch, without a click.
class TGeSketchPNCController : public TPointPropertyObj
{
public:
    TGeSketchPNCController(TGeSketchContext* sketch, int id);
    void Set(const TPoint& p) override;
    TPoint Get() const override { return region_->GetPosition(); }
    TPoint ConvertToWindow(const TPoint& p) const { return region_->GetNearestPoint(p); }

private:
    TGeSketchPNC* region_;
};
