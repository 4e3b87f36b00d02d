#pragma once

#include "gliv/core/region.h"
#include "qlmislib/properties.h"

// Regions that the user moves with the left mouse button. Their position is a point property of the
// simulation at the same time. At most one region of the program is operated, and one shows its cursor.
class TMouseOperatingRgn : public TRgn, public TPointPropertyBase
{
public:
    // Keeps a position where it may be.
    class TPointConvertor
    {
    public:
        virtual ~TPointConvertor() = default;
        virtual TPoint GetNearestPoint(const TPoint& p) const { return p; }
    };
    static const TPointConvertor defPointConvertor; // anywhere

    // The convertor must live as long as the region.
    TMouseOperatingRgn(TObj* parent, int id, const TPointConvertor& convertor);
    ~TMouseOperatingRgn() override;

    void Show(TDC&) const override {}
    void OnAppearance() override;
    void OnDisappearance() override;
    void DoStep(TDC& dc) override;
    void MouseMove(const TPoint& p) override;
    void MouseUp(const TPoint& p) override;
    void MouseDown(const TPoint& p) override;

    bool CanSet() const override { return IsVisible(); }
    void Set(const TPoint& p) override;
    TPoint Get() const override { return GetPosition(); }

    virtual int GetReadyCursor() const = 0; // cursors of the interface library, unless a module is given
    virtual TModule* GetReadyCursorModule() const { return nullptr; }
    virtual int GetBusyCursor() const = 0;
    virtual TModule* GetBusyCursorModule() const { return nullptr; }
    virtual void DownActions(const TPoint& p) = 0;
    virtual void MoveActions(const TPoint& p) = 0;
    virtual void UpActions(const TPoint& p) = 0;
    virtual TPoint GetPosition() const = 0; // in the parent's coordinates
    virtual void SetPosition(const TPoint& p, TEvent event) = 0;

    void RfSetPosition(const TEvInfoBase* info);
    void RaiseEventPassPoint(TEvent event); // reports the position, then raises the event with it
    static void UpdateCursor();

    static TMouseOperatingRgn* active;    // being operated: holds the capture
    static TMouseOperatingRgn* hasCursor; // whose cursor is shown

protected:
    const TPointConvertor& GetConvertor() const { return convertor_; }

private:
    void EndOperation(); // as if the mouse were released
    static void EndLostOperation();
    void UpdateCursorState(bool isUnderMouse);
    bool IsWindowUnderMouse() const;
    void DropCursorElsewhere() const; // in another window
    void ShowReadyCursor();
    void ShowBusyCursor();
    void ShowCursor(TModule* module, int id);
    static void ShowArrow();
    const TPointConvertor& convertor_;
};

// Keeps to a segment.
class TInLineMover : public TMouseOperatingRgn::TPointConvertor
{
public:
    TInLineMover(const TPoint& first, const TPoint& second) : firstPoint(first), secondPoint(second) {}
    TPoint GetNearestPoint(const TPoint& p) const override;
    TPoint firstPoint, secondPoint;
};

// Keeps inside a rectangle.
class TInRectMover : public TMouseOperatingRgn::TPointConvertor
{
public:
    explicit TInRectMover(const TRect& rect) : limits(rect) {}
    TPoint GetNearestPoint(const TPoint& p) const override;
    TRect limits;
};

// Drags its target, which keeps its offset to the grip.
class TDragAndDrop : public TMouseOperatingRgn
{
public:
    TDragAndDrop(TRgn* target, int id, const TPointConvertor& convertor = defPointConvertor);
    bool Contains(const TPoint& p) const override { return target_->Contains(p); }
    TRect GetRoughRect() const override { return target_->GetRoughRect(); }
    void SetupObj() override;
    int GetReadyCursor() const override { return 26000; }
    int GetBusyCursor() const override { return 26001; }
    void DownActions(const TPoint& p) override;
    void MoveActions(const TPoint& p) override;
    void UpActions(const TPoint& p) override;
    TPoint GetPosition() const override { return target_->refPoint; }
    void SetPosition(const TPoint& p, TEvent event) override;
    bool IsCorrect(const TPoint&) const override { return true; }
    virtual void MoveObjectTo(const TPoint& p);

    static TPoint dDrag; // the grip, in the target's coordinates

private:
    TRgn* target_;
};

class TInLineDND : public TInLineMover, public TDragAndDrop
{
public:
    TInLineDND(TRgn* target, int id, const TPoint& first, const TPoint& second, int unused = 0);
    void SetFirstPoint(const TPoint& p); // the target follows, without an event
    void SetSecondPoint(const TPoint& p);
};

class TInRectDND : public TInRectMover, public TDragAndDrop
{
public:
    TInRectDND(TRgn* target, int id, const TRect& rect);
    void SetRect(const TRect& rect);
};

// A small square that drags itself. Plug-ins derive from it to draw it.
class TDraggableHandle : public TRectRgn
{
public:
    TDraggableHandle(TObj* parent, int id, const TPoint& position, int size);
    TDraggableHandle(TObj* parent, int id, const TPoint& position,
                     const TMouseOperatingRgn::TPointConvertor& convertor, int size);
    void Show(TDC&) const override {}
    virtual void MoveSelfTo(const TPoint& p);
    virtual void SetPosition(const TPoint& p, TEvent event);
    void RfSetPosition(const TEvInfoBase* info);

    // Its dragging part: events and reports come from here.
    class THandle : public TDragAndDrop
    {
    public:
        THandle(TDraggableHandle* handle, int id, const TPointConvertor& convertor);
        void MoveObjectTo(const TPoint& p) override;

    private:
        TDraggableHandle* handle_;
    };

private:
    THandle* dragging_;
};

class TInLineDH : public TInLineMover, public TDraggableHandle
{
public:
    TInLineDH(TObj* parent, int id, const TPoint& position, const TPoint& first, const TPoint& second,
              int size);
    void SetFirstPoint(const TPoint& p);
    void SetSecondPoint(const TPoint& p);
};

class TInRectDH : public TInRectMover, public TDraggableHandle
{
public:
    TInRectDH(TObj* parent, int id, const TPoint& position, const TRect& rect, int size);
    void SetRect(const TRect& rect);
};

// A position that jumps to the clicked point and follows the pressed mouse.
class TPointAndClick : public TMouseOperatingRgn
{
public:
    TPointAndClick(TObj* parent, int id, const TPoint& position,
                   const TPointConvertor& convertor = defPointConvertor);
    void SetupObj() override;
    bool Contains(const TPoint& p) const override;
    TRect GetRoughRect() const override { return {}; }
    int GetReadyCursor() const override { return 26002; }
    int GetBusyCursor() const override { return 26003; }
    void DownActions(const TPoint& p) override;
    void MoveActions(const TPoint& p) override;
    void UpActions(const TPoint& p) override;
    TPoint GetPosition() const override { return position_; }
    void SetPosition(const TPoint& p, TEvent event) override;
    bool IsCorrect(const TPoint&) const override { return true; }

private:
    TPoint position_;
};

class TRectPNC : public TInRectMover, public TPointAndClick
{
public:
    TRectPNC(TObj* parent, int id, const TPoint& position, const TRect& rect);
    bool Contains(const TPoint& p) const override { return limits.Contains(p); }
};
