#include "gliv/core/axes.h"

#include "gliv/core/drawing.h"
#include "gliv/core/meta_text.h"
#include "gliv/core/object_window.h"
#include "qlmislib/colours.h"

#include <algorithm>
#include <tuple>

namespace
{

constexpr int arrowHead = 9;
constexpr int captionGap = 5;

struct TCaptionPlace {
    TPoint offset; // from the arrow's end
    uint align;    // of TMetaTextEngine
};

// Beyond the axis as seen from the labels, and not beyond the arrow's end.
TCaptionPlace CaptionPlace(const THRuler& ruler)
{
    const uint align = ruler.flags & rfReversed ? TA_LEFT : TA_RIGHT;
    if (ruler.IsSameSide())
        return {{0, -captionGap}, align | TA_BOTTOM};
    return {{0, captionGap}, align | TA_TOP};
}

TCaptionPlace CaptionPlace(const TVRuler& ruler)
{
    const uint align = ruler.flags & rfReversed ? TA_TOP : TA_BOTTOM;
    if (ruler.IsSameSide())
        return {{captionGap, 0}, align | TA_LEFT};
    return {{-captionGap, 0}, align | TA_RIGHT};
}

// What an axis with its labels and caption covers between two points of it.
TRect AxisRect(const THRuler&, const TPoint& begin, const TPoint& end)
{
    return {std::min(begin.x, end.x), -25, std::max(begin.x, end.x) + 1, 15};
}

TRect AxisRect(const TVRuler&, const TPoint& begin, const TPoint& end)
{
    return {-20, std::min(begin.y, end.y), 25, std::max(begin.y, end.y) + 1};
}

// The point of the line through `at` that lies at this coordinate along the line.
TPoint OnGridLine(const TVRuler&, const TPoint& at, int along)
{
    return {along, at.y};
}

TPoint OnGridLine(const THRuler&, const TPoint& at, int along)
{
    return {at.x, along};
}

uint GridFlags(uint flags)
{
    return (flags & (rfReversed | rfOtherSide)) | rfNoLabels;
}

} // namespace

template <class TAxisRuler>
TAxisDecoration<TAxisRuler>::TAxisDecoration(TObj* parent, const TPoint& refPoint, const string& caption,
                                             double origin, double step, const TIntRange& range,
                                             const TFraction& ratio, uint flags)
    : TRgnDecoration(parent, refPoint), TAxisRuler(origin, step, range, ratio, flags), caption(caption)
{
    SetArrow(3, 20);
}

template <class TAxisRuler>
TAxisDecoration<TAxisRuler>::TAxisDecoration(TObj* parent, const TPoint& refPoint, const string& caption,
                                             double from, double to, double step, const TFraction& ratio,
                                             uint flags)
    : TRgnDecoration(parent, refPoint), TAxisRuler(from, to, step, ratio, flags), caption(caption)
{
    SetArrow(3, 20);
}

template <class TAxisRuler>
void TAxisDecoration<TAxisRuler>::Show(TDC& dc) const
{
    this->Draw(dc, {0, 0});
    const TPoint end = GetEndPoint();
    if (hasArrow) {
        const TPenSaver saver(dc);
        dc.SelectObject(TPen(this->GetBlackColor()));
        DrawArrow(dc, GetBeginPoint(), end, arrowHead);
    }
    if (!caption.empty()) {
        const TCaptionPlace place = CaptionPlace(*this);
        TMetaTextEngine text(caption);
        text.SetMetaTextDefaultColor(this->GetBlackColor());
        text.Draw(dc, end + place.offset, place.align);
    }
    GetObjWindow()->SetWholeUpdatedRect(dc); // labels and the caption may reach beyond the rough rectangle
}

template <class TAxisRuler>
TRect TAxisDecoration<TAxisRuler>::GetRoughRect() const
{
    return AxisRect(*this, GetBeginPoint(), GetEndPoint());
}

template <class TAxisRuler>
void TAxisDecoration<TAxisRuler>::SetArrow(int before, int beyond)
{
    const int direction = this->flags & rfReversed ? -1 : 1;
    arrowBegin_ = -before * direction;
    arrowEnd_ = beyond * direction;
}

template <class TAxisRuler>
TPoint TAxisDecoration<TAxisRuler>::GetBeginPoint() const
{
    return this->PointFromCoord(this->CoordFromPos(this->GetGrays().first) + arrowBegin_);
}

template <class TAxisRuler>
TPoint TAxisDecoration<TAxisRuler>::GetEndPoint() const
{
    return this->PointFromCoord(this->CoordFromPos(this->GetGrays().second) + arrowEnd_);
}

template class TAxisDecoration<THRuler>;
template class TAxisDecoration<TVRuler>;

TGridLinesDecorationBase::TGridLinesDecorationBase(TObj* parent, const TPoint& refPoint, int limit1,
                                                   int limit2, const TRuler* ruler)
    : TRgnDecoration(parent, refPoint), gridRuler_(ruler)
{
    SetLimits(limit1, limit2);
    SetPens(nullptr, nullptr, nullptr);
}

void TGridLinesDecorationBase::Show(TDC& dc) const
{
    gridRuler_->Draw(dc, {0, 0});
    GetObjWindow()->AddUpdatedRoughRect(dc, this);
}

void TGridLinesDecorationBase::SetPens(TPen* longDashes, TPen* mediumDashes, TPen* shortDashes)
{
    const auto orDefault = [](TPen* pen, int style) {
        return pen ? pen : new TPen(TColour::bkGray, 1, style);
    };
    pens_[TScale::dsLong].reset(orDefault(longDashes, PS_SOLID));
    pens_[TScale::dsMedium].reset(orDefault(mediumDashes, PS_SOLID));
    pens_[TScale::dsShort].reset(orDefault(shortDashes, PS_DOT));
}

void TGridLinesDecorationBase::SetLimits(int limit1, int limit2)
{
    std::tie(low_, high_) = std::minmax(limit1, limit2);
}

void TGridLinesDecorationBase::SetLimitsAs(const TRuler* across, int before, int beyond)
{
    SetLimits(across->CoordFromPos(across->GetGrays().first),
              across->CoordFromPos(across->GetGrays().second));
    low_ -= before;
    high_ += beyond;
}

void TGridLinesDecorationBase::DrawGridLine(TDC& dc, const TPoint& from, const TPoint& to,
                                            TScale::TDashStyle style) const
{
    const TPenSaver saver(dc);
    dc.SelectObject(*pens_[style]);
    DrawLine(dc, from, to);
}

template <class TGridRuler>
TGridLinesDecoration<TGridRuler>::TGridLinesDecoration(TObj* parent, const TPoint& refPoint, int limit1,
                                                       int limit2, double origin, double step,
                                                       const TIntRange& range, const TFraction& ratio,
                                                       uint flags)
    : TGridLinesDecorationBase(parent, refPoint, limit1, limit2, this),
      TGridRuler(origin, step, range, ratio, GridFlags(flags))
{
}

template <class TGridRuler>
TGridLinesDecoration<TGridRuler>::TGridLinesDecoration(TObj* parent, const TPoint& refPoint, int limit1,
                                                       int limit2, double from, double to, double step,
                                                       const TFraction& ratio, uint flags)
    : TGridLinesDecorationBase(parent, refPoint, limit1, limit2, this),
      TGridRuler(from, to, step, ratio, GridFlags(flags))
{
}

template <class TGridRuler>
void TGridLinesDecoration<TGridRuler>::DrawDash(TDC& dc, const TPoint& at, int,
                                                TScale::TDashStyle style) const
{
    DrawGridLine(dc, OnGridLine(*this, at, low_), OnGridLine(*this, at, high_ + 1), style);
}

template <class TGridRuler>
TRect TGridLinesDecoration<TGridRuler>::GetRoughRect() const
{
    const TPoint first = this->PointFromCoord(this->CoordFromPos(this->GetGrays().first));
    const TPoint last = this->PointFromCoord(this->CoordFromPos(this->GetGrays().second));
    const TPoint corners[] = {OnGridLine(*this, first, low_), OnGridLine(*this, last, high_)};
    return BoundingBox(corners);
}

template class TGridLinesDecoration<TVRuler>;
template class TGridLinesDecoration<THRuler>;
