#include "gliv/controls/band.h"
#include "gliv/core/drawing.h"
#include "gliv/gliv_module.h"
#include "qlmislib/colours.h"

#include <algorithm>

namespace
{

constexpr int openHand = 26000, closedHand = 26001;
constexpr int frameWidth = 2; // around the ruler

// The tape counts pixels from the first position.
THRuler* CountFromFirst(THRuler* ruler)
{
    ruler->zeroPos = ruler->range.first;
    ruler->flags |= rfAutoGrays;
    ruler->SetAutoGrays();
    return ruler;
}

} // namespace

TScrollRuler::TScrollRuler(TWindow* parent, TExternalCtlsContainer* container, const TRect& rect,
                           double value, THRuler* ruler)
    : TLineCtl(parent, container, rect, ruler->range.Clamp(ruler->PosFromValue(value))),
      pointer_(27200, 27203, GetGLIVModule()->GetInstance()), ruler_(CountFromFirst(ruler)),
      rulerPicture_(TSize(ruler->GetBlacksLen() + rect.Width() - 2 * frameWidth - 1, ruler->GetSize().cy)),
      firstValue_(ruler->ValueFromPos(ruler->range.first)),
      lastValue_(ruler->ValueFromPos(ruler->range.second))
{
    pointer_.hotSpot = {pointer_.Width() / 2, 0};
    rulerPicture_.viewSize = {rect.Width() - 2 * frameWidth, rulerPicture_.Height()};
    Attr.H = rulerPicture_.Height() + 2 * frameWidth;
    SetCursor(GetCursorsModule(), openHand);
    coord_ = CoordFromPos(position_);
}

void TScrollRuler::SetupWindow()
{
    TLineCtl::SetupWindow();
    SetBmpFromRuler();
}

// The picture reaches half a strip beyond both ends, so that these can stand under the pointer.
void TScrollRuler::SetBmpFromRuler()
{
    TMemoryDCx& dc = rulerPicture_.CaptureDC();
    const TBmp::TBmpDCPtr guard(&rulerPicture_);
    dc.FillRect({{}, TSize(rulerPicture_.Width(), rulerPicture_.Height())}, TBrush(TColour::bkg));
    ruler_->Draw(dc, {Attr.W / 2 - frameWidth, 0});
}

void TScrollRuler::Draw(TDC& dc, int coord)
{
    const TRect strip = GetClientRect();
    TBmp composed(strip.Size());
    TMemoryDCx& composing = composed.CaptureDC();
    composing.SelectObject(TPen(TColour::frg));
    composing.SelectObject(TBrush(dataHidden_ ? TColour::hidden : TColour::bkg));
    composing.Rectangle(strip);
    if (!dataHidden_) {
        rulerPicture_.SetZoomOrg(coord, 0);
        rulerPicture_.Draw(composing, {frameWidth, frameWidth});
    }
    DrawPointer(composing);
    composed.Draw(dc, {});
}

void TScrollRuler::ChangePointer(TDC& dc, int id)
{
    pointer_.Set(MakeBitmap(GetGLIVModule()->GetInstance(), id, false));
    DrawPointer(dc);
}

void TScrollRuler::MouseButtonDown(const TPoint& p)
{
    SetCursor(GetCursorsModule(), closedHand);
    dragAnchor_ = p.x;
}

void TScrollRuler::MouseButtonUp(const TPoint& p)
{
    SetCursor(GetCursorsModule(), openHand);
    TLineCtl::MouseButtonUp(p);
}

// The tape follows the mouse. At its end it waits until the mouse comes back to where it stopped.
void TScrollRuler::MouseMove(const TPoint& p)
{
    const TIntRange coords{CoordFromPos(ruler_->range.first), CoordFromPos(ruler_->range.second)};
    const int coord = coords.Clamp(coord_ + dragAnchor_ - p.x);
    if (coord == coord_)
        return;
    dragAnchor_ = p.x;
    DragTo(coord);
}

void TScrollRuler::SetRange(double low, double high)
{
    const double first = std::clamp(low, firstValue_, lastValue_);
    ruler_->SetRange(first, std::clamp(high, first, lastValue_));
    SetBmpFromRuler();
    if (!IsWindow()) {
        SetPos(position_);
        return;
    }
    SetPosWithEvent(position_);
    DrawNow([this](TDC& dc) { Draw(dc, coord_); });
}
