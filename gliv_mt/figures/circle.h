#pragma once

#include "gliv_mt/figures/figure.h"

// What circles and arcs have in common. The reference point is the centre.
class TGeRoundFigure : public TGeGeomFigureBase
{
public:
    TGeRoundFigure(const TDAPoint& centre, double radius, const TGeGeomFigureStyle& style);

    double GetRadius() const { return radius_; }
    void SetRadius(double radius);
    TDAPoint PointAt(double angle) const { return GetRefPoint() + PolarStep(radius_, angle); }
    double AngleTo(const TDAPoint& p) const { return DirectionOf(p - GetRefPoint()); }
    bool SharesCircleWith(const TGeGeomFigureBase& figure) const;

    TGeGeomFigureBase* CreateAFigureByAI(const TGeAngularIntercept& part) const override; // a point or an arc

protected:
    bool IsNearCircle(const TDAPoint& p, double tolerance) const;
    double AngleOfLength(double length) const; // half a turn at most
    bool AreSameAngle(double a, double b) const;

private:
    double radius_;
};

class TGeCircle : public TGeRoundFigure
{
public:
    TGeCircle() : TGeCircle({}, 0, TGeGeomFigureStyle::defStyle, 0) {}
    // The parameter begins at the start angle. With the flag, circles that begin elsewhere are not equal to
    // it.
    TGeCircle(const TDAPoint& centre, double radius,
              const TGeGeomFigureStyle& style = TGeGeomFigureStyle::defStyle, double startAngle = -geHalfTurn,
              bool startAngleFlag = false);
    ~TGeCircle() override { ReportDeath(); }
    TGeGeomFigureBase* AddCopyTo(TGeSketchContext* sketch) const override;

    double GetStartAngle() const { return startAngle_; } // in [−π, π)

    void DoShow(TDC& dc) const override;
    TDAPoint GetNearestDAPointTo(const TPoint& p) const override;
    bool IsDAPointInVicinity(const TDAPoint& p, double tolerance) const override;
    bool Contains(const TGeGeomFigureBase& figure) const override;
    using TGeGeomFigureBase::Contains;

    TGeGeomFigureBase* CreateSuperBase() const override;
    TGeIntersection IntersectMeWithSuper(const TGeGeomFigureBase& otherSuper) const override;
    TGeAngularIntercept GetCIA(const TGeGeomFigureBase& figure) const override;
    TGeGeomFigureBase* CreateAFigureByAI(const TGeAngularIntercept& part) const override;
    TGeAngularIntercept CIAForCircle(const TGeCircle&) const override;

protected:
    bool Equals(const TGeGeomFigureBase& ofSameClass) const override;

private:
    std::vector<TDAPoint> GetCrossingsWith(const TGeCircle& other) const;

    bool startAngleFlag_;
    double startAngle_;
};
