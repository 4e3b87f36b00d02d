#pragma once

#include "gliv_mt/figures/ends.h"
#include "gliv_mt/figures/figure.h"

// An arrow from the reference point; its own x and y are its components. It crosses nothing and contains no
// figure.
class TGeVector : public TDAPoint, public TGeGeomFigureBase
{
public:
    // The name stands so many pixels from the head, at this angle to the vector.
    static constexpr double usualTextDistance = 12;
    static constexpr double usualTextAngle = -geTurn / 3;
    static constexpr int usualWidth = 3; // 1 is a thin arrow with dots at its ends

    TGeVector() : TGeVector({}, TDAPoint(), usualWidth, TGeGeomFigureStyle::defStyle, true, false) {}
    TGeVector(const TDAPoint& tail, const TDAPoint& components, const string& name, double textDistance,
              double textAngle, int width, const TGeGeomFigureStyle& style, bool tailDeleted,
              bool headDeleted);
    TGeVector(const TDAPoint& tail, double length, double angle, const string& name, double textDistance,
              double textAngle, int width, const TGeGeomFigureStyle& style, bool tailDeleted,
              bool headDeleted);
    TGeVector(const TDAPoint& tail, const TDAPoint& components, int width, const TGeGeomFigureStyle& style,
              bool tailDeleted, bool headDeleted);
    TGeVector(const TDAPoint& tail, double length, double angle, int width, const TGeGeomFigureStyle& style,
              bool tailDeleted, bool headDeleted);
    ~TGeVector() override { ReportDeath(); }
    TGeGeomFigureBase* AddCopyTo(TGeSketchContext* sketch) const override;

    TDAPoint GetComponents() const { return {x, y}; }
    TDAPoint GetHead() const { return GetRefPoint() + GetComponents(); }
    double GetAngle() const { return angle_; }
    bool IsNthPointDeleted(int n) const { return ends_.IsDeleted(n); }

    void SetPoints(const TDAPoint& tail, const TDAPoint& head);
    void SetAngle(double angle);
    void SetLength(double length); // a negative one points backwards
    void SetDeletedPoints(bool tail, bool head);
    void SetWidth(int width);
    void SetTextPoint(double distance, double angle);

    bool IsOrdinaryFigure() const override { return false; }
    void DoShow(TDC& dc) const override;
    bool IsDAPointInVicinity(const TDAPoint& p, double tolerance) const override;
    bool Contains(const TGeGeomFigureBase&) const override { return false; }
    using TGeGeomFigureBase::Contains;
    TGeGeomFigureBase* CreateAFigureByAI(const TGeAngularIntercept&) const override { return nullptr; }

protected:
    bool Equals(const TGeGeomFigureBase& ofSameClass) const override;

private:
    void SetComponents(const TDAPoint& components);
    void ShowThin(TDC& dc, const TPoint& tail, const TPoint& head) const;
    void ShowThick(TDC& dc, const TPoint& tail, const TPoint& head) const;
    void ShowName(TDC& dc) const;

    int width_;
    TGeEnds ends_;
    double angle_;
    double textDistance_;
    double textAngle_;
};
