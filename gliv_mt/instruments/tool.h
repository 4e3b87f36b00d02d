#pragma once

#include "gliv_mt/sketch/markers.h"
#include "gliv_mt/sketch/sketch_context.h"

class TToolBtnSet;
class TSnapFrameMarker;

// An instrument. Sketches tell the current one what the mouse does, in pixels from their reference point; it
// works in the selected sketch, and a click selects another. With Shift every instrument drags the view.
class TGeTool : public TEmptyObj
{
public:
    // The picture and the hint of its button stand in the module under `buttonId`.
    TGeTool(TObj* parent, int id, int buttonId, const TSize& toolSize, TModule* module);
    ~TGeTool() override;
    static bool IsAlive(const TGeTool* tool);

    // Its controls stand in the large tool window or the small one, where they need this much room.
    virtual TSize GetToolSize() const { return toolSize_; }
    virtual bool UsesToolWindow() const { return true; }
    virtual bool UsesSmallToolWindow() const { return false; }
    virtual void SetupTool(TObjWindow* panel, TToolBtnSet* toolButtons, bool selected);
    virtual void EnableTool(bool on);
    virtual void ReturnToDefaultState() {} // gives up what is half done

    TGeSketchContext* GetSelectedSketch() const { return sketch_; }
    void SetSelectedSketch(TGeSketchContext* sketch);

    bool OnContains(const TPoint& p, TGeSketchContext* sketch); // the mouse is there: may it click?
    void OnClick(const TPoint& p, TGeSketchContext* sketch);
    virtual void OnMouseDown(const TPoint& p, TGeSketchContext* sketch);
    virtual void OnPressedMouseMove(const TPoint& p, TGeSketchContext* sketch);
    // What OnContains and OnClick come to in the selected sketch, unless the view is dragged.
    virtual bool OnContainsDo(const TPoint&) { return false; }
    virtual void OnClickDo(const TPoint&) {}
    // Whoever holds the figure must drop it. Only its address is left.
    virtual void OnFigureDeleting(TGeGeomFigureBase* figure, TGeSketchContext* sketch);
    virtual bool IsDragEnabled() const;

    virtual const string& GetPNCHint() const = 0;                        // where it may click
    virtual const string& GetSketchHint() const { return GetPNCHint(); } // elsewhere
    virtual void GetCursorsIdsAndModules(int& ready, int& busy, TModule*& readyModule,
                                         TModule*& busyModule) const;
    void AskAndSetCursors();
    void ResetCursorsAndHintsForSketch(TGeSketchContext* sketch);

    // The snap frame: there is one for the whole kit, or none.
    static std::unique_ptr<TSnapFrameMarker> snapFrameMarker;
    static TGeSnappedPoint* HasPointNear(const TPoint& p, TGeSketchContext* sketch); // and frames it
    static void SnapToFigure(TGeSketchContext* sketch, TGeGeomFigureBase* figure, const TPoint& p);
    static void DeleteSnapMarker();
    static void DeleteSnapMarkerOf(const TGeSketchContext* sketch);
    static void DeleteSnapMarkerOn(const TGeGeomFigureBase* dying);
    static TGeGeomFigureStyle GetSavedStyle();                                // of the figure under the frame
    static TGeGeomFigureStyle GetSavedStyle(const TGeGeomFigureBase& figure); // its own, also under the frame

protected:
    struct TCursorIds { // in the instrument's module; 0: the usual one
        int ready = 0;
        int busy = 0;
    };
    virtual TCursorIds GetCursorIds() const { return {}; }

    // In the selected sketch.
    TDAPoint SnapTo(const TPoint& p) const { return HasPointNear(p, sketch_)->GetPlanePoint(); }
    bool FrameFigureIfAny(TGeGeomFigureBase* figure, const TPoint& p) const; // else the frame goes
    void AddTypedFigure(const TGeGeomFigureBase& figure) const;

    // A control or a label that is shown while the instrument is the current one.
    template <class TPart>
    TPart* Own(TPart* part)
    {
        parts_.push_back(part);
        return part;
    }
    const string& GetInactiveSketchHint() const;
    static bool IsControlDown();

    TGeSketchContext* sketch_ = nullptr; // the selected one

private:
    static TSnapFrameMarker& GetFrameIn(TGeSketchContext* sketch, const TDAPoint& placeOfNewOne);
    void LeaveSketch();

    int buttonId_;
    TSize toolSize_;
    TModule* module_;
    TPoint lastMouse_;
    TObjWindow* panel_ = nullptr;
    std::vector<TObj*> parts_;
};

// Only drags the view, without Shift.
class TDummyTool : public TGeTool
{
public:
    explicit TDummyTool(TObj* parent);
    bool UsesToolWindow() const override { return false; }
    bool IsDragEnabled() const override { return true; }
    const string& GetPNCHint() const override;
};
