#pragma once

#include "gliv_mt/figures/circle.h"
#include "gliv_mt/figures/ends.h"

// Runs counter-clockwise from its begin to its end, less than a full turn.
class TGeArc : public TGeRoundFigure
{
public:
    TGeArc() : TGeArc({}, 0, 0, 0) {}
    TGeArc(const TDAPoint& centre, double radius, double begin, double end,
           const TGeGeomFigureStyle& style = TGeGeomFigureStyle::defStyle, bool beginDeleted = true,
           bool endDeleted = true);
    ~TGeArc() override { ReportDeath(); }
    TGeGeomFigureBase* AddCopyTo(TGeSketchContext* sketch) const override;

    double GetBeginAngle() const { return begin_; } // in [−π, π)
    double GetEndAngle() const { return end_; }     // in [begin, begin + 2π)
    void SetBeginEndAngles(double begin, double end);
    bool IsNthPointDeleted(int n) const { return ends_.IsDeleted(n); }
    void SetDeletedPoints(bool begin, bool end);

    bool IsValid() const override;
    void DoShow(TDC& dc) const override;
    TDAPoint GetNearestDAPointTo(const TPoint& p) const override;
    TDAPoint GetFigureEnd(const TPoint& p) const override;
    bool IsDAPointInVicinity(const TDAPoint& p, double tolerance) const override;
    bool IsDAPointInVicinityOfEnd(const TDAPoint& p, double tolerance) const override;
    bool Contains(const TGeGeomFigureBase& figure) const override;
    using TGeGeomFigureBase::Contains;

    TGeGeomFigureBase* CreateSuperBase() const override;
    TGeAngularIntercept GetCIA(const TGeGeomFigureBase& figure) const override;
    TGeAngularIntercept CIAForCircle(const TGeCircle&) const override { return GetAngles(); }
    TGeAngularIntercept CIAForArc(const TGeArc&) const override { return GetAngles(); }

protected:
    bool Equals(const TGeGeomFigureBase& ofSameClass) const override;

private:
    TGeAngularIntercept GetAngles() const { return {begin_, end_, ends_.first, ends_.second}; }

    double begin_ = 0;
    double end_ = 0;
    TGeEnds ends_;
};
