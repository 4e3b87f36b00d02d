#include "winlib/draw/context.h"

#include "winlib/draw/fonts.h"
#include "winlib/draw/target.h"

TDCState::TSettings::TSettings() : font(DefaultFont())
{
    static const auto& blackPen = *new std::shared_ptr<TPenData>(TPen::Stock(BLACK_PEN).Data());
    static const auto& whiteBrush = *new std::shared_ptr<TBrushData>(TBrush(TColor::White).Data());
    pen = blackPen;
    brush = whiteBrush;
}

TDCState::TDCState(HWND drawnWindow, TWindowPart drawnPart) : window_(drawnWindow), part_(drawnPart)
{
    Refit();
}

void TDCState::Attach(std::shared_ptr<TSurface> bitmap)
{
    window_ = nullptr;
    corner = TPoint();
    surface = std::move(bitmap);
    foresees_ = false;
    Refit();
}

void TDCState::Foresee()
{
    foresees_ = true;
    thread_local std::weak_ptr<TSurface> drawnLast;
    const std::shared_ptr<TSurface> before = drawnLast.lock();
    if (!surface || before == surface)
        return;
    if (before)
        before->DrawnNext = surface->Memory();
    drawnLast = surface;
    ahead_ = surface->DrawnNext;
}

void TDCState::Refit()
{
    if (window_) {
        TDrawTarget target =
            part_ == TWindowPart::Client ? ClientTarget(window_) : WholeWindowTarget(window_);
        surface = std::move(target.surface);
        corner = target.origin;
        limits = target.clip;
    } else if (surface) {
        limits = surface->Bounds();
    }
    surfaceBounds_ = surface ? surface->Bounds() : TRect();
    limits &= surfaceBounds_;
    ClipChanged();
}

void TDCState::FindPlainInk()
{
    plainInkKnown_ = true;
    const TPenData& pen = *settings.pen;
    const TBrushData& brush = *settings.brush;
    plainInk_ = TPlainInk();
    plainInk_.isUsed = surface && settings.rop2 == R2_COPYPEN &&
                       (pen.IsNull() || (pen.width == 1 && !pen.HasGaps())) &&
                       brush.kind != TBrushData::TKind::Pattern;
    if (!plainInk_.isUsed)
        return;
    plainInk_.outlined = !pen.IsNull();
    plainInk_.filled = brush.kind != TBrushData::TKind::Null;
    plainInk_.outline = PixelFor(pen.color);
    plainInk_.inner = PixelFor(brush.color);
    plainInk_.offset = Offset();
    if (visible_.IsBox())
        plainInk_.inside = visible_.Box().OffsetBy(-plainInk_.offset);
}

void TDCState::ClipChanged()
{
    InkChanged();
    if (!settings.clip) {
        visible_ = TRegion(limits);
        return;
    }
    visible_ = *settings.clip;
    visible_.Offset(corner);
    visible_.Intersect(limits);
}
