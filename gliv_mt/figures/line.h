#pragma once

#include "gliv_mt/figures/ends.h"
#include "gliv_mt/figures/figure.h"

// An infinite line through two points, a ray from the first through the second, or the segment between them.
class TGeLine : public TGeGeomFigureBase
{
public:
    enum TLineType { ltInfinite, ltRay, ltIntercept };

    TGeLine() : TGeLine({}, TDAPoint(), ltInfinite) {}
    TGeLine(const TDAPoint& first, const TDAPoint& second, TLineType type,
            const TGeGeomFigureStyle& style = TGeGeomFigureStyle::defStyle, bool firstDeleted = false,
            bool secondDeleted = false, const string& name = "");
    TGeLine(const TDAPoint& first, double angle, double length, TLineType type,
            const TGeGeomFigureStyle& style = TGeGeomFigureStyle::defStyle, bool firstDeleted = false,
            bool secondDeleted = false, const string& name = "");
    ~TGeLine() override { ReportDeath(); }
    TGeGeomFigureBase* AddCopyTo(TGeSketchContext* sketch) const override;

    const TDAPoint& GetSecondPoint() const { return second_; }
    double GetAngle() const { return angle_; }
    double GetLength() const { return LengthOf(second_ - GetRefPoint()); }
    TLineType GetLineType() const { return type_; }
    bool IsNthPointDeleted(int n) const { return ends_.IsDeleted(n); }

    void SetRefPoint(const TDAPoint& p) override; // moves all of it
    void SetPoints(const TDAPoint& first, const TDAPoint& second);
    void SetAngle(double angle);
    void SetLength(double length);
    void SetDeletedPoints(bool first, bool second);
    void SetLineType(TLineType type, int indexInSketch = -1);

    TDAPoint GetNearestDAPointTo(const TPoint& p) const override;
    TDAPoint GetFigureEnd(const TPoint& p) const override;
    bool IsDAPointInVicinity(const TDAPoint& p, double tolerance) const override;
    bool IsDAPointInVicinityOfEnd(const TDAPoint& p, double tolerance) const override;
    bool Contains(const TGeGeomFigureBase& figure) const override;
    using TGeGeomFigureBase::Contains;
    virtual bool Contains(const TDAPoint& p, bool withEnds) const; // deleted ones too
    // As if the line were of that type.
    virtual bool IsDAPointInVicinity(const TDAPoint& p, double tolerance, TLineType type) const;
    virtual bool IsDAPointInVicinityOfEnd(const TDAPoint& p, double tolerance, TLineType type) const;
    virtual bool Contains(const TDAPoint& p, TLineType type) const
    {
        return IsDAPointInVicinity(p, geQuantum, type);
    }

    // The parameter is the same for all lines on one carrier: it grows in the standard direction, which
    // points into the upper half plane.
    bool IsDirectionStandart() const;
    double GetCIADirection() const { return IsDirectionStandart() ? angle_ : angle_ + geHalfTurn; }
    double GetCIAOrdinate() const; // the carrier's distance from the origin, with a sign
    double GetCIAAngle(const TDAPoint& p) const;
    TDAPoint GetCIAPoint(double parameter) const;

    TGeGeomFigureBase* CreateSuperBase() const override;
    TGeIntersection IntersectMeWithSuper(const TGeGeomFigureBase& otherSuper) const override;
    TGeAngularIntercept GetCIA(const TGeGeomFigureBase& figure) const override;
    TGeGeomFigureBase* CreateAFigureByAI(const TGeAngularIntercept& part) const override;
    TGeAngularIntercept CIAForLine(const TGeLine& base) const override;
    std::vector<TDAPoint> GetCrossingsWith(const TGeCircle& circle) const; // of the carrier

    // Drawing. The name stands at the middle of a segment, or where the line leaves the window.
    void DoShow(TDC& dc) const override;
    void ShowInfinite(TDC& dc) const;
    void ShowRay(TDC& dc) const;
    void ShowIntercept(TDC& dc) const;
    int GetTextPosSide() const; // −1: to the left of its place, 1: to the right
    TRect GetWndFrameForText() const;
    TGeLine CreateInfiniteLine(const TPoint& a, const TPoint& b) const;
    bool AddLineToTextInter(TGeIntersection& crossings, const TGeLine& edge) const;
    TGeIntersection GetTextInter() const; // with the edges of that frame
    TPoint GetTextSnapPoint(bool& found) const;
    TRect GetTextRect(bool& found) const;

protected:
    bool Equals(const TGeGeomFigureBase& ofSameClass) const override;

private:
    // x along the line from its first point, y across it.
    TDAPoint ToOwnFrame(const TDAPoint& p) const { return Rotated(p - GetRefPoint(), -angle_); }
    TDAPoint PointAt(double along) const { return GetRefPoint() + PolarStep(along, angle_); }

    int GetWindowReach() const;          // in pixels: leaves the window from any point of it
    TPoint GetWindowStroke() const;      // as long as that, along the line
    TDAPoint GetOwnWindowCenter() const; // in the line's frame

    double angle_;
    TDAPoint second_;
    TLineType type_;
    TGeEnds ends_; // an infinite line has none
};
