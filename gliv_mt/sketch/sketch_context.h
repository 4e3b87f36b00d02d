#pragma once

#include "gliv_mt/figures/arc.h"
#include "gliv_mt/figures/plane.h"
#include "gliv_mt/figures/point.h"
#include "gliv_mt/figures/vector.h"

#include <array>
#include <span>

class TGeHostWindow;
class TGeMarker;
class TGeSketchContext;
class TGeSketchPNC;
class TGeTool;
class TSaveRestore;

// The value of TGeHostWindow::evNewFigure.
struct TGeFigureInfo {
    TGeGeomFigureBase* figure; // the sketch's own; null when an equal one was there already
    TCountingPtr<TGeGeomFigureBase> copy;
    bool registered;
    TGeSketchContext* sketch;
    int index; // −1 when it was there already
    bool added;
};

// Hides the dot of a snapped point when it ends, unless it is told not to.
struct TGeSnappedBomb {
    explicit TGeSnappedBomb(TGeSnappedPoint* snapped) : point(snapped) {}
    TGeSnappedBomb(const TGeSnappedBomb&) = delete;
    ~TGeSnappedBomb()
    {
        if (hide)
            point->MakeVisible(false);
    }

    TGeSnappedPoint* point;
    bool hide = true;
};

// A sketch: the figures of one construction, drawn over axes and a grid, and the way of the mouse to the
// current instrument. It fills its window, a TBufWindow in a TGeHostWindow, and lives as long as that.
//
// It owns its figures. All of them are valid, and no two are equal.
class TGeSketchContext : public TGePlane
{
public:
    // Its events come from its region, which has the id. The sketch starts with 15 · `scale` pixels per unit.
    TGeSketchContext(TObj* parent, int id, const TPoint& refPoint, double scale, const TDAPoint& zeroPoint);
    ~TGeSketchContext() override;

    static constexpr TEvent evLastDeleted{0x8000000};       // with false, for the switch that asked
    static constexpr TEvent evNonSteadyDeleted{0x10000000}; // likewise
    static constexpr TEvent evEdited{0x200000};             // by a button of an instrument

    void SetupObj() override;
    TGeHostWindow* GetGeHost() const { return geHost_; }

    // Figures. The sketch stores a copy and answers its index: that of an equal figure if it has one, and −1
    // for one that is not valid. With `redraw` it raises evNewFigure, once it is set up.
    int AddNewFigure(const TGeGeomFigureBase& figure, bool registered = true, bool redraw = true);
    int GetNumFigures() const { return static_cast<int>(figures_.size()); }
    int GetNumFigures(TFigureType type) const { return static_cast<int>(byType_[type].size()); }
    int GetNumLines(TGeLine::TLineType type) const { return static_cast<int>(byLineType_[type].size()); }
    static TFigureType GetFigureType(const TGeGeomFigureBase* figure);
    int FindFigure(const TGeGeomFigureBase& equal) const; // −1: none
    int IndexOf(const TGeGeomFigureBase* figure) const;   // this very one, which may be gone

    TGeGeomFigureBase* GetGeFigure(int index) const { return figures_[index].get(); }
    TGePoint* GetGePoint(int k) const { return Nth<TGePoint>(byType_[ftPoint], k); }
    TGeLine* GetGeLine(int k) const { return Nth<TGeLine>(byType_[ftLine], k); }
    TGeLine* GetGeLine(int k, TGeLine::TLineType type) const { return Nth<TGeLine>(byLineType_[type], k); }
    TGeCircle* GetGeCircle(int k) const { return Nth<TGeCircle>(byType_[ftCircle], k); }
    TGeArc* GetGeArc(int k) const { return Nth<TGeArc>(byType_[ftArc], k); }
    TGeVector* GetGeVector(int k) const { return Nth<TGeVector>(byType_[ftVector], k); }

    // The indices of its figures by their type, and of its lines by theirs. The sketch keeps them up itself.
    using TIndexList = std::vector<int>; // ascending
    std::span<const TIndexList> GetTypeIndex() const { return byType_; }
    std::span<const TIndexList> GetLineTypeIndex() const { return byLineType_; }
    void UpdateFiguresList(const TGeGeomFigureBase* last);
    void UpdateLineInfo(const TGeLine& line, TGeLine::TLineType newType, int index = -1) override;
    static void UpdateAfterDeleting(std::span<TIndexList> lists, int index);
    static void FlushQsArray(std::span<TIndexList> lists); // empties each

    // The first figures may be steady: what the exercise gives. `restyle` makes usual ones look so.
    bool SetNumSteadyFigures(int count, bool restyle);
    int GetNumSteadyFigures() const { return steadyCount_; }

    bool DeleteFigure(int index);
    bool DeleteFigure(const TGeGeomFigureBase& equal) { return DeleteFigure(FindFigure(equal)); }
    void DeleteAll();                          // the count of steady figures stays
    void DeleteAllNonSteady(bool keepSpecial); // special: neither usual nor marked
    void DeleteAllNonSteadyGradually(bool keepSpecial);
    void DeleteAllNonSteadyInstantaneously();                 // the steady ones are announced as new
    int FindTempFigure(const TGeGeomFigureBase& equal) const; // among those meanwhile; else −1
    bool DeleteAllBesides(int count);
    void RfDeleteLastFigure(const TEvInfoBase* info);   // on true, or without a value
    void RfDeleteAllNonSteady(const TEvInfoBase* info); // likewise

    void OnFigureDeleting(TGeGeomFigureBase* figure); // it has left the list, but can still be read
    void NoteEdited();

    // Snapping: where a click would land. Points come first, then crossings, ends, and figures; later figures
    // before earlier ones. `freeNearEnds` leaves a place near an end as it is.
    TGeSnappedPoint& GetSnappedPoint(const TPoint& p, bool toEnds, bool freeNearEnds);
    // Only to the ends and bodies of some figures.
    TGeSnappedPoint& GetSnappedPoint(const TPoint& p, TFigureType type, bool toEnds, bool freeNearEnds);
    TGeSnappedPoint& GetSnappedPointForLine(const TPoint& p, TGeLine::TLineType type, bool toEnds,
                                            bool freeNearEnds);
    TGeSnappedPoint& GetSPByQSA(const TPoint& p, std::span<const TIndexList> lists, int listIndex,
                                bool toEnds, bool freeNearEnds);
    bool IsWithinReach(const TPoint& mouse, const TDAPoint& p) const;
    // Takes the frame and the dot away: every figure has its own style again.
    void EndSnapping();
    void RfCalculateAllIntersections(const TEvInfoBase* info); // for evNewFigure: points on its crossings

    // Scale and place. A factored scale counts in scale factors; requests beyond the limits are refused.
    static constexpr double leastFactoredScale = 0.03;
    static constexpr double mostFactoredScale = 33;
    static constexpr double usualScaleFactor = 15;
    static constexpr double zeroPointReach = 4000; // in pixels at the factored scale 1
    bool SetScale(double scale);
    bool SetFactoredScale(double scale) { return SetScale(scale * scaleFactor_); }
    double GetFactoredScale() const { return GetScale() / scaleFactor_; }
    bool SetScaleFactor(double factor);
    double GetScaleFactor() const { return scaleFactor_; }
    void SetZeroPoint(const TDAPoint& p); // clamped
    void RfSetScale(const TEvInfoBase* info);
    void RfSetScaleWODrawing(const TEvInfoBase* info);
    void RfSetZeroPoint(const TEvInfoBase* info);
    void RfSetZeroX(const TEvInfoBase* info);
    void RfSetZeroY(const TEvInfoBase* info);

    // Axes and grid.
    enum TGeBlocksSet { bsSmall, bsOrdinary };
    void ShowAxes(bool shown) { SetLook(axesShown_, shown); }
    void ShowGrid(bool shown) { SetLook(gridShown_, shown); }
    void ClampAxes(bool clamped); // they stay at the edge when the origin leaves the window
    bool IsSketchSmall() const;
    void TreatAsSmall(bool small);
    void SetMinBlockWidth(int pixels) { minBlockWidth_ = pixels; }
    void SetBlocksSet(TGeBlocksSet set) { blocksSet_ = set; }
    void UpdateScaleForAxises();
    void UpdateZeroPointForAxises();
    void UpdateRulerScale(TRuler* ruler, int pixels, double units, bool withBlocks) const;

    // Drawing.
    void Show(TDC& dc) const override;
    void DoStep(TDC& dc) override;
    bool AreBlinkingFigures() const;
    bool IsSelected() const { return selected_; } // instruments work in it
    void SetSelected(bool selected) { SetLook(selected_, selected); }
    void ShowRelief(bool shown) { SetLook(relief_, shown); } // a red edge while it is selected
    void DrawSketchRelief(TDC& dc) const;

    void AddMarker(TGeMarker* marker);
    void RemoveMarker(TGeMarker* marker);
    TGeMarker* GetQuickMarker() const;
    void SaveRect(const TRect& rect) const;
    void RestoreRect(const TRect& rect) const;

    // The mouse. The points of the region are those of the window's client area.
    virtual void EnableInput(bool on);
    bool IsInputEnabled() const { return inputEnabled_; }
    void RfEnableInput(const TEvInfoBase* info) { EnableInput(EvValue<bool>(info)); }
    TGeSketchPNC* GetPNC() const { return pnc_; }
    virtual void SetSketchHint(const string& hint); // the region's too
    bool Contains(const TPoint&) const override { return inputEnabled_; }
    void Help(const TPoint& p) const override { TRgn::Help(p); }

    void SelectTool(TGeTool* tool) { currentTool_ = tool; }
    void RfActiveToolChanged(const TEvInfoBase* info);
    static bool IsToolDestroyed(const TGeTool* tool);
    bool PNCContains(const TPoint& p) const;
    void PNCMouseDown(const TPoint& p);
    void PNCMouseUp(const TPoint&) { mouseDown_ = false; }
    void PNCChoice(const TEvInfoBase* info);
    void PNCSet(const TEvInfoBase* info);   // a script's click, while the user has no control
    void RfPNCSet(const TEvInfoBase* info); // a click at a point relative to the sketch

protected:
    enum class TUse { ForInstruments, ForShowing };
    TGeSketchContext(TObj* parent, int id, const TPoint& refPoint, double scale, const TDAPoint& zeroPoint,
                     TUse use);
    void ShowFigures(TDC& dc) const; // points lie on top
    void SetLook(bool& flag, bool on);

    bool inputEnabled_ = true;

private:
    template <class TFigure>
    TFigure* Nth(const TIndexList& list, int k) const
    {
        return static_cast<TFigure*>(GetGeFigure(list[k]));
    }
    void Announce(const TGeGeomFigureBase& offered, bool registered, int index);
    void AnswerSwitch(const TEvInfoBase* info, TEvent done);

    TGeSnappedPoint& Snap(const TDAPoint& to, TGeGeomFigureBase* figure, bool showDot);

    void MakeAxes();
    TGeTool* GetTool() const; // null when there is none to tell
    TPoint FromRegion(const TPoint& p) const;

    TGeHostWindow* geHost_;
    bool destroying_ = false;
    bool keepingSteady_ = false; // inside DeleteAllNonSteadyInstantaneously

    std::vector<std::unique_ptr<TGeGeomFigureBase>> figures_;
    std::array<TIndexList, ftVector + 1> byType_;
    std::array<TIndexList, TGeLine::ltIntercept + 1> byLineType_;
    int steadyCount_ = 0;
    TGeSnappedPoint snapped_;
    std::vector<TGeMarker*> markers_;

    double scaleFactor_ = 1;
    TRect axesRect_;
    TRect outerRect_; // the grid covers it
    bool axesShown_ = false;
    bool gridShown_ = false;
    bool axesClamped_ = true;
    bool selected_ = false;
    bool relief_ = false;
    TGeBlocksSet blocksSet_ = bsOrdinary;
    int minBlockWidth_ = 0;

    TGeTool* currentTool_ = nullptr;
    bool mouseDown_ = false; // and the click is still to be told

    TSaveRestore* saveArea_;
    TGeSketchPNC* pnc_;
    TRectGraphHAxis* xAxis_ = nullptr;
    TRectGraphVAxis* yAxis_ = nullptr;
    TRectGraphHGridLines* horizontalLines_ = nullptr;
    TRectGraphVGridLines* verticalLines_ = nullptr;
};
