#include "gliv/core/arrows.h"

#include "gliv/core/geometry.h"
#include "gliv/core/meta_text.h"
#include "gliv/core/object_window.h"
#include "winlib/values/numbers.h"

#include <cmath>
#include <numbers>

// The direction is that of the angle, so
//   vector = (length · cosine, −length · sine)      in pixels, y downwards

TArrowDecorationBase::TArrowDecorationBase(TObj* parent, const TPoint& tail, const TPoint& vector)
    : TRgnDecoration(parent, tail)
{
    SetVector(vector);
}

void TArrowDecorationBase::SetVector(const TPoint& vector)
{
    vector_ = CutFarPoint(vector);
    length_ = static_cast<float>(std::hypot(vector_.x, vector_.y));
    if (vector_ != TPoint()) {
        sine_ = -vector_.y / length_;
        cosine_ = vector_.x / length_;
    }
    UpdateSizes();
}

void TArrowDecorationBase::SetVector(float length, float angle)
{
    sine_ = std::sin(angle);
    cosine_ = std::cos(angle);
    SetLength(length);
}

void TArrowDecorationBase::SetLength(float length)
{
    length_ = length;
    const TPoint up = CutFarPoint({RoundInt(double(length) * cosine_), RoundInt(double(length) * sine_)});
    vector_ = {up.x, -up.y};
    UpdateSizes();
}

float TArrowDecorationBase::GetAngle(float from) const
{
    constexpr double turn = 2 * std::numbers::pi;
    return static_cast<float>(from + std::fmod(std::atan2(sine_, cosine_) - from + turn, turn));
}

void TArrowDecorationBase::RfSetVector(const TEvInfoBase* info)
{
    SetVector(EvValue<TPoint>(info));
}

void TArrowDecorationBase::RfSetLength(const TEvInfoBase* info)
{
    SetLength(static_cast<float>(EvValue<double>(info)));
}

void TArrowDecorationBase::RfSetAngle(const TEvInfoBase* info)
{
    SetVector(length_, static_cast<float>(EvValue<double>(info)));
}

TThinArrow::TThinArrow(TObj* parent, const TPoint& tail, const TPoint& vector, TColor color, int headSize)
    : TArrowDecorationBase(parent, tail, vector), headSize_(headSize)
{
    SetColor(color);
}

void TThinArrow::Show(TDC& dc) const
{
    const TPenSaver saver(dc);
    dc.SelectObject(*arrowPen_);
    DrawArrow(dc, TPoint(), vector_, headSize_);
    GetObjWindow()->AddUpdatedRoughRect(dc, this);
}

TRect TThinArrow::GetRoughRect() const
{
    const int headReach = headSize_ / 4 + 1;
    return TRect(TPoint(), vector_).Normalized().InflatedBy(headReach, headReach);
}

void TThinArrow::SetColor(TColor color)
{
    arrowPen_ = std::make_unique<TPen>(color);
}

void TThinArrow::RfSetColor(const TEvInfoBase* info)
{
    SetColor(EvValue<TColor>(info));
}

TSizeArrows::TSizeArrows(TObj* parent, const TPoint& first, const TPoint& second, TColor color, int headSize)
    : TThinArrow(parent, first, second - first, color, headSize)
{
}

void TSizeArrows::Show(TDC& dc) const
{
    TThinArrow::Show(dc);
    const TPenSaver saver(dc);
    dc.SelectObject(*arrowPen_);
    DrawPointer(dc, vector_, TPoint(), headSize_);
}

TThickArrow::TThickArrow(TObj* parent, const TPoint& tail, const TPoint& vector, TColor frameColor,
                         TColor fillColor, uint shaftWidth, uint headOverhang, uint headAngle)
    : TArrowDecorationBase(parent, tail, vector), fillColor_(fillColor)
{
    SetFrameColor(frameColor);
    SetSizes(shaftWidth, headOverhang, headAngle);
}

void TThickArrow::SetSizes(uint shaftWidth, uint headOverhang, uint headAngle)
{
    shaftWidth_ = shaftWidth;
    headWidth_ = shaftWidth + 2 * headOverhang;
    const double halfAngle = (headAngle / 2) * std::numbers::pi / 180;
    headLength_ = static_cast<float>((headWidth_ / 2) / std::tan(halfAngle));
    UpdatePolygon();
}

// The shaft covers as many pixels across as it is wide, and so does the head. Short arrows keep half their
// length for the shaft.
void TThickArrow::UpdatePolygon()
{
    const float length = std::abs(length_);
    const float shaft = std::max(length / 2, length - headLength_);
    const int shaftWidth = static_cast<int>(shaftWidth_);
    const int headWidth = static_cast<int>(headWidth_);
    const int shaftSide = shaftWidth / 2;
    const int headSide = headWidth / 2;

    outline_[0] = RotatePoint(0, shaftSide);
    outline_[1] = RotatePoint(shaft, shaftSide);
    outline_[2] = RotatePoint(shaft + 0.25f, headSide);
    outline_[3] = vector_;
    outline_[4] = RotatePoint(shaft + 0.25f, headSide - headWidth + 1);
    outline_[5] = RotatePoint(shaft, shaftSide - shaftWidth + 1);
    outline_[6] = RotatePoint(0, shaftSide - shaftWidth + 1);
}

TPoint TThickArrow::RotatePoint(float along, int across) const
{
    const double a = along - 0.25;
    const TPoint up = CutFarPoint(
        {RoundInt(a * cosine_ - double(across) * sine_), RoundInt(a * sine_ + double(across) * cosine_)});
    return length_ > 0 ? TPoint(up.x, -up.y) : TPoint(-up.x, up.y);
}

void TThickArrow::Show(TDC& dc) const
{
    GetObjWindow()->AddUpdatedRoughRect(dc, this);
    const TPenSaver penSaver(dc);
    dc.SelectObject(*framePen_);
    if (std::abs(length_) < 3) {
        dc.MoveTo(0, 0);
        dc.LineTo(0, 1);
        return;
    }
    const TBrushSaver brushSaver(dc);
    dc.SelectObject(TBrush(fillColor_));
    dc.Polygon(outline_, std::size(outline_));
}

// On the inner side of every edge, or on it.
static bool IsInside(const TPoint& p, std::initializer_list<TPoint> corners)
{
    TPoint a = *(corners.end() - 1);
    for (const TPoint& b : corners) {
        if (std::int64_t(p.x - a.x) * (b.y - a.y) > std::int64_t(p.y - a.y) * (b.x - a.x))
            return false;
        a = b;
    }
    return true;
}

bool TThickArrow::Contains(const TPoint& p) const
{
    // The edges of an arrow without length do not close in anything.
    if (!GetRoughRect().Contains(p))
        return false;
    const TPoint* o = outline_;
    return IsInside(p, {o[0], o[1], o[5], o[6]}) || IsInside(p, {o[2], o[3], o[4]});
}

TRect TThickArrow::GetRoughRect() const
{
    return BoundingBox(outline_) | TRect(0, 0, 1, 1);
}

void TThickArrow::SetFrameColor(TColor color)
{
    framePen_ = std::make_unique<TPen>(color);
}

void TThickArrow::RfSetFrameColor(const TEvInfoBase* info)
{
    SetFrameColor(EvValue<TColor>(info));
}

void TThickArrow::RfSetFillColor(const TEvInfoBase* info)
{
    SetFillColor(EvValue<TColor>(info));
}

TArrowTextDecoration::TArrowTextDecoration(TArrowDecorationBase* arrow, const string& text)
    : TTextDecoration(arrow, TPoint(), text), arrow_(arrow)
{
}

// The text stands beyond the tip.
uint TArrowTextDecoration::TipAlign() const
{
    const TPoint& vector = arrow_->GetVector();
    return (vector.x <= 0 ? TA_RIGHT : TA_LEFT) | (vector.y < 0 ? TA_BOTTOM : TA_TOP);
}

void TArrowTextDecoration::Show(TDC& dc) const
{
    if (arrow_->GetLength() <= 3)
        return;
    TMetaTextEngine(GetText()).Draw(dc, arrow_->GetVector(), TipAlign());
    GetObjWindow()->AddUpdatedRoughRect(dc, this);
}

TRect TArrowTextDecoration::GetRoughRect() const
{
    const TObjDCPtr dc(this);
    return TMetaTextEngine(GetText()).GetBox(*dc, arrow_->GetVector(), TipAlign());
}
