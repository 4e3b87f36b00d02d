#pragma once

#include "gliv_mt/figures/angular_intercept.h"
#include "gliv_mt/figures/figure_style.h"
#include "gliv_mt/figures/plane_point.h"

#include <typeinfo>

class TGeArc;
class TGeCircle;
class TGeIntersection;
class TGeLine;
class TGePlane;
class TGePoint;
class TGeSketchContext;

// A figure of the plane. It lives on its own, or belongs to a sketch, which it tells of every change and of
// its death. Whatever takes or answers pixels needs a sketch, and counts from the sketch's reference point.
//
// What AddCopyTo and the functions named Create… answer belongs to the caller.
class TGeGeomFigureBase
{
public:
    static constexpr double nearPixels = 5; // how close the mouse has to come

    TGeGeomFigureBase(const TDAPoint& refPoint, const TGeGeomFigureStyle& style, const string& name);
    TGeGeomFigureBase(const TGeGeomFigureBase& other);            // belongs to no sketch
    TGeGeomFigureBase& operator=(const TGeGeomFigureBase& other); // place and name only
    virtual ~TGeGeomFigureBase() { ReportDeath(); }

    virtual TGeGeomFigureBase* SelfAddingTo(TGeSketchContext* sketch);
    virtual TGeGeomFigureBase* AddCopyTo(TGeSketchContext* sketch) const = 0;
    virtual TGeGeomFigureBase* CreateCopy() const { return AddCopyTo(nullptr); }
    TGeSketchContext* GetOwner() const { return owner_; }
    void SetOwner(TGeSketchContext* sketch) { owner_ = sketch; }

    // Figures that are not registered are drawn, but nothing snaps to them.
    bool IsRegistered() const { return registered_; }
    void SetRegistered(bool registered) { registered_ = registered; }
    bool IsTangible() const; // neither hidden nor a preview
    bool IsSnappable() const { return registered_ && IsTangible(); }

    const TDAPoint& GetRefPoint() const { return refPoint_; } // the first point, or the centre
    virtual void SetRefPoint(const TDAPoint& p);
    const TGeGeomFigureStyle& GetStyle() const { return style_; }
    virtual void SetStyle(const TGeGeomFigureStyle& style);
    TGeGeomFigureStyle::TBehaviour GetBehaviour() const { return style_.behaviour; }
    TColor GetColor(bool blinkAware) const;
    int GetPenWidth(int figureType) const;

    const string& GetName() const { return name_; }
    void SetName(const string& name);
    const TSize& GetTextSize() const { return textSize_; } // of the name; nothing without a sketch
    TSize CalculateTextSize(const string& text) const;
    void UpdateTextSize() { textSize_ = CalculateTextSize(name_); }
    static string GetBoldText(const string& text) { return "{sb}" + text; }

    virtual bool IsValid() const { return true; }
    virtual bool IsOrdinaryFigure() const { return true; } // takes part in intersections
    virtual void Show(TDC& dc) const;
    virtual void DoShow(TDC& dc) const = 0;

    // The mouse.
    virtual bool IsNear(const TPoint& p, bool evenUnregistered) const;
    virtual bool IsNearEnd(const TPoint& p) const;
    virtual TDAPoint GetNearestDAPointTo(const TPoint&) const { return refPoint_; }
    virtual TDAPoint GetFigureEnd(const TPoint&) const { return {}; } // the nearer one

    virtual bool IsDAPointInVicinity(const TDAPoint&, double /*tolerance*/) const { return false; }
    virtual bool IsDAPointInVicinityOfEnd(const TDAPoint&, double /*tolerance*/) const { return false; }
    virtual bool Contains(const TDAPoint& p) const { return IsDAPointInVicinity(p, geQuantum); }
    virtual bool EndContains(const TDAPoint& p) const { return IsDAPointInVicinityOfEnd(p, geQuantum); }
    virtual bool Contains(const TGeGeomFigureBase& figure) const = 0; // all of it

    // The same figure of the same class, whatever its looks.
    virtual bool operator==(const TGeGeomFigureBase& other) const;
    virtual bool operator!=(const TGeGeomFigureBase& other) const { return !(*this == other); }

    // For the algebra of intersections. The super base is the whole line or circle that carries the figure.
    virtual TGeGeomFigureBase* CreateSuperBase() const;
    virtual TGeIntersection IntersectMeWithSuper(const TGeGeomFigureBase& otherSuper) const;
    virtual TGeAngularIntercept GetCIA(const TGeGeomFigureBase&) const { return {}; } // where it lies on this
    virtual TGeGeomFigureBase* CreateAFigureByAI(const TGeAngularIntercept& part) const = 0;
    // Where this figure lies on the given one.
    virtual TGeAngularIntercept CIAForPoint(const TGePoint&) const { return {}; }
    virtual TGeAngularIntercept CIAForLine(const TGeLine&) const { return {}; }
    virtual TGeAngularIntercept CIAForCircle(const TGeCircle&) const { return {}; }
    virtual TGeAngularIntercept CIAForArc(const TGeArc&) const { return {}; }

protected:
    virtual bool Equals(const TGeGeomFigureBase& ofSameClass) const;
    TGePlane* GetPlane() const; // of its sketch
    // For destructors, so that the sketch sees the figure whole. Only the first call tells it.
    void ReportDeath();
    void Changed() const; // the sketch is to be drawn anew
    void MoveQuietly(const TDAPoint& p) { refPoint_ = p; }

private:
    TGeSketchContext* owner_ = nullptr;
    bool registered_ = false;
    TGeGeomFigureStyle style_;
    string name_;
    TSize textSize_;
    TDAPoint refPoint_;
};

// Null for a figure of any other class, derived ones too.
template <class TFigure>
const TFigure* AsExactly(const TGeGeomFigureBase& figure)
{
    return typeid(figure) == typeid(TFigure) ? static_cast<const TFigure*>(&figure) : nullptr;
}
