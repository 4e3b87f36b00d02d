#pragma once

#include "gliv/core/decorations.h"

// Vectors drawn from their reference point. Setters store; the next drawing of the window shows them. Angles
// count counter-clockwise with y pointing up; the vector's pixels count y downwards.
class TArrowDecorationBase : public TRgnDecoration
{
public:
    TArrowDecorationBase(TObj* parent, const TPoint& tail, const TPoint& vector);

    void SetVector(const TPoint& vector); // (0, 0) keeps the direction
    void SetVector(float length, float angle);
    void SetLength(float length); // a negative one reverses the drawn arrow
    const TPoint& GetVector() const { return vector_; }
    float GetLength() const { return length_; }
    float GetAngle(float from = 0) const;
    virtual void UpdateSizes() {}

    void RfSetVector(const TEvInfoBase* info); // TPoint
    void RfSetLength(const TEvInfoBase* info); // double
    void RfSetAngle(const TEvInfoBase* info);  // double

protected:
    TPoint vector_;
    float length_ = 0;
    float sine_ = 0;
    float cosine_ = 1;
};

class TThinArrow : public TArrowDecorationBase
{
public:
    TThinArrow(TObj* parent, const TPoint& tail, const TPoint& vector, TColor color, int headSize);
    void Show(TDC& dc) const override;
    TRect GetRoughRect() const override;
    void SetColor(TColor color);
    void RfSetColor(const TEvInfoBase* info);

protected:
    THoldingPtr<TPen> arrowPen_;
    int headSize_;
};

// A dimension line between two points, with a head at each end.
class TSizeArrows : public TThinArrow
{
public:
    TSizeArrows(TObj* parent, const TPoint& first, const TPoint& second, TColor color, int headSize);
    void Show(TDC& dc) const override;
};

// A filled arrow with an outline; a mouse target with a hint.
class TThickArrow : public TArrowDecorationBase
{
public:
    TThickArrow(TObj* parent, const TPoint& tail, const TPoint& vector, TColor frameColor, TColor fillColor,
                uint shaftWidth, uint headOverhang, uint headAngle);
    void Show(TDC& dc) const override;
    void Help(const TPoint& p) const override { TRgn::Help(p); }
    bool Contains(const TPoint& p) const override;
    TRect GetRoughRect() const override;
    void UpdateSizes() override { UpdatePolygon(); }

    void SetSizes(uint shaftWidth, uint headOverhang,
                  uint headAngle); // the head's full opening angle in degrees
    void SetFrameColor(TColor color);
    void SetFillColor(TColor color) { fillColor_ = color; }
    void RfSetFrameColor(const TEvInfoBase* info);
    void RfSetFillColor(const TEvInfoBase* info);

private:
    void UpdatePolygon();
    TPoint RotatePoint(float along, int across) const;
    THoldingPtr<TPen> framePen_;
    TColor fillColor_;
    uint shaftWidth_ = 0;
    uint headWidth_ = 0;
    float headLength_ = 0;
    TPoint outline_[7];
};

// A label at the tip of an arrow, hidden while the arrow is short.
class TArrowTextDecoration : public TTextDecoration
{
public:
    TArrowTextDecoration(TArrowDecorationBase* arrow, const string& text);
    void Show(TDC& dc) const override;
    TRect GetRoughRect() const override;

private:
    uint TipAlign() const;
    TArrowDecorationBase* arrow_;
};
