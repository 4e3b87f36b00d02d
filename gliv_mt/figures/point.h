#pragma once

#include "gliv_mt/figures/figure.h"

// A dot with a name beside it. Without the dot it is a text.
class TGePoint : public TGeGeomFigureBase
{
public:
    TGePoint();
    // The name stands `textPoint` away; with `textAdjustment` on the side that is turned from the window's
    // centre.
    explicit TGePoint(const TDAPoint& p, const string& name = "", const TPoint& textPoint = {1, 2},
                      const TGeGeomFigureStyle& style = TGeGeomFigureStyle::defStyle,
                      bool textAdjustment = true, bool pointVisible = true);
    ~TGePoint() override { ReportDeath(); }
    TGeGeomFigureBase* AddCopyTo(TGeSketchContext* sketch) const override;

    virtual TDAPoint GetPlanePoint() const { return GetRefPoint(); }
    virtual operator TPoint() const;

    bool IsPointVisible() const { return pointVisible_; }
    void SetPointVisible(bool visible);
    bool GetTextAdjustment() const { return textAdjustment_; }
    void SetTextAdjustment(bool adjusted);
    const TPoint& GetTextPoint() const { return textPoint_; }
    void SetTextPoint(const TPoint& offset);

    double GetTextAngle() const;
    TPoint GetTextRectCenter() const;
    TRect GetTextRect() const;

    bool IsValid() const override { return pointVisible_ || !GetName().empty(); }
    void DoShow(TDC& dc) const override;
    bool IsNear(const TPoint& p, bool evenUnregistered) const override;
    TDAPoint GetFigureEnd(const TPoint&) const override { return GetRefPoint(); }
    bool IsDAPointInVicinity(const TDAPoint& p, double tolerance) const override;
    bool IsDAPointInVicinityOfEnd(const TDAPoint& p, double tolerance) const override;
    bool Contains(const TGeGeomFigureBase& figure) const override;
    using TGeGeomFigureBase::Contains;

    TGeGeomFigureBase* CreateSuperBase() const override;
    TGeAngularIntercept GetCIA(const TGeGeomFigureBase& figure) const override;
    TGeGeomFigureBase* CreateAFigureByAI(const TGeAngularIntercept&) const override { return CreateCopy(); }
    TGeAngularIntercept CIAForPoint(const TGePoint&) const override { return TGeAngularIntercept::At(0); }
    TGeAngularIntercept CIAForLine(const TGeLine& line) const override;
    TGeAngularIntercept CIAForCircle(const TGeCircle& circle) const override;
    TGeAngularIntercept CIAForArc(const TGeArc& arc) const override;

protected:
    bool Equals(const TGeGeomFigureBase& ofSameClass) const override; // the names count too

private:
    TPoint textPoint_;
    bool textAdjustment_;
    bool pointVisible_;
};

// Where a click would land, and on which figure. Every sketch has one; it shows as a blue dot on crossings
// and ends.
class TGeSnappedPoint : public TGePoint
{
public:
    TGeSnappedPoint(TGeSketchContext* sketch, const TDAPoint& p, TGeGeomFigureBase* figure);

    TGeGeomFigureBase* GetFigure() const { return figure_; } // null on crossings and on the bare plane
    void SetFigure(TGeGeomFigureBase* figure) { figure_ = figure; }
    bool IsVisible() const { return visible_; }
    void MakeVisible(bool visible);
    void ReturnDefaultSP(const TDAPoint& p);

    void SetRefPoint(const TDAPoint& p) override;
    void SetStyle(const TGeGeomFigureStyle& style) override; // that of its figure
    void DoShow(TDC& dc) const override;

private:
    TGeGeomFigureBase* figure_;
    bool visible_ = false;
};
