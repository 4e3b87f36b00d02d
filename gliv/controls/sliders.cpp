#include "gliv/controls/sliders.h"

#include "gliv/core/drawing.h"
#include "gliv/core/meta_text.h"
#include "gliv/gliv_module.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr int firstDelay = 250; // milliseconds until a held button acts again
constexpr int repeatDelay = 50;

// `v` of the range `from` in proportion in the range `to`.
int Proportional(int v, const TIntRange& from, const TIntRange& to)
{
    const double fromLength = static_cast<double>(from.second) - from.first;
    const double toLength = static_cast<double>(to.second) - to.first;
    const double done = fromLength == 0 ? 0 : (static_cast<double>(v) - from.first) * toLength / fromLength;
    return to.Clamp(to.first + RoundInt(done));
}

} // namespace

TBmpButton::TBmpButton(TWindow* parent, TExternalCtlsContainer* container, const TPoint& position,
                       int normalId, int pressedId, int disabledId, TModule* module)
    : TMouseCtl(parent, container, TRect(position, TSize())), image_(normalId, module->GetInstance()),
      normalId_(normalId), pressedId_(pressedId), disabledId_(disabledId), module_(module)
{
    Attr.W = image_.Width();
    Attr.H = image_.Height();
}

void TBmpButton::DrawBmp(TDC& dc)
{
    image_.Draw(dc, {});
}

void TBmpButton::ChangePointer(TDC& dc, int id)
{
    image_.Set(MakeBitmap(module_->GetInstance(), id, false));
    DrawBmp(dc);
}

void TBmpButton::ShowEnabled(TDC& dc)
{
    ChangePointer(dc, pressed_ ? pressedId_ : normalId_);
}

void TBmpButton::ShowDisabled(TDC& dc)
{
    ChangePointer(dc, disabledId_);
}

void TBmpButton::MouseButtonDown(const TPoint&)
{
    pressed_ = true;
    pressStarted_ = true;
    DrawNow([this](TDC& dc) { ShowEnabled(dc); });
    EventMove();
}

void TBmpButton::MouseButtonUp(const TPoint&)
{
    if (!pressed_)
        return;
    pressed_ = false;
    DrawNow([this](TDC& dc) { ShowEnabled(dc); });
    EventStop();
}

void TBmpButton::MouseMove(const TPoint& p)
{
    const bool isInside = GetClientRect().Contains(p);
    if (pressed_ && !isInside)
        MouseButtonUp(p);
    else if (!pressed_ && isInside)
        MouseButtonDown(p);
}

void TBmpButton::EventTick(long milliseconds)
{
    TMouseCtl::EventTick(milliseconds);
    if (!pressed_)
        return;
    if (pressStarted_) {
        pressStarted_ = false;
        repeatInterval_ = firstDelay;
        lastRepeat_ = milliseconds;
    }
    if (static_cast<std::uint32_t>(milliseconds - lastRepeat_) < static_cast<uint>(repeatInterval_))
        return;
    repeatInterval_ = repeatDelay;
    lastRepeat_ = milliseconds;
    EventMove();
}

TEqBase::TEqBase(TWindow* parent, TExternalCtlsContainer* container, const TRect& rect, int enabledThumb,
                 int disabledThumb, int focusedThumb, int thumbMask, int position, const TIntRange& range,
                 TModule* module)
    : TLineCtl(parent, container, rect, position), enabledThumb_(enabledThumb), disabledThumb_(disabledThumb),
      focusedThumb_(focusedThumb), module_(module), thumb_(enabledThumb, thumbMask, module->GetInstance()),
      posRange_(range)
{
}

TEqBase::~TEqBase() = default;

void TEqBase::SetupWindow()
{
    TLineCtl::SetupWindow();
    background_.reset(MakeBitmap(GetClientRect().Size(), false));
    thumb_.background = background_.get();
    TMemoryDCx dc(background_.get(), {});
    DrawBackground(dc);
}

void TEqBase::PaintBackground(TDC& dc)
{
    if (background_)
        DrawBitmap(dc, *background_, {});
}

void TEqBase::Draw(TDC& dc, int coord)
{
    if (!dataHidden_)
        thumb_.Move(dc, PointFromCoord(coord));
}

void TEqBase::ChangeThumb(TDC& dc, int id)
{
    thumb_.Set(MakeBitmap(module_->GetInstance(), id, false));
    if (!dataHidden_)
        thumb_.Show(dc, PointFromCoord(coord_));
}

void TEqBase::ShowHidden(TDC& dc)
{
    thumb_.Hide(dc);
}

int TEqBase::CoordFromPos(int position) const
{
    return Proportional(position, posRange_, coordRange_);
}

int TEqBase::PosFromCoord(int coord) const
{
    return Proportional(coord, coordRange_, posRange_);
}

TEqualizer::TEqualizer(TWindow* parent, TExternalCtlsContainer* container, const TRect& rect, int position,
                       const TIntRange& range)
    : TEqBase(parent, container, rect, 27000, 27002, 27001, 27003, position, range, GetGLIVModule())
{
    const int halfThumb = thumb_.Width() / 2;
    thumb_.hotSpot = {halfThumb, 0};
    Attr.H = thumb_.Height();
    coordRange_ = {halfThumb, rect.Width() - halfThumb - 1};
    if (posRange_.first >= posRange_.second)
        posRange_ = {0, coordRange_.second - coordRange_.first};
    position_ = posRange_.Clamp(position_);
    coord_ = CoordFromPos(position_);
}

void TEqualizer::DrawBackground(TDC& dc) const
{
    dc.FillRect(GetClientRect(), TBrush(TColour::host));
    const int middle = thumb_.Height() / 2;
    DrawRelief(dc, {coordRange_.first - 1, middle - 2, coordRange_.second + 3, middle + 2}, rsField, false);
}

void TEqualizer::SetRange(const TIntRange& range)
{
    posRange_ = range;
    if (IsWindow())
        SetPosWithEvent(position_);
    else
        SetPos(position_);
    SetCoordAndDraw();
}

void TComplexEq::SetupWindow()
{
    AddItem(decButton_);
    AddItem(incButton_);
    AddItem(line_);
    TInternalCtlsContainer::SetupWindow();
}

TComplexEq::TStepButton::TStepButton(TComplexEq* owner, const TPoint& position, int firstBmp, bool up,
                                     TModule* module)
    : TBmpButton(owner, owner->GetContainer(), position, firstBmp, firstBmp + 1, firstBmp + 2, module),
      owner_(owner), up_(up)
{
}

void TComplexEq::TStepButton::EventMove()
{
    owner_->line_->ChangePosByLineStep(up_);
}

void TComplexEq::TStepButton::EventStop()
{
    owner_->EventStop();
}

TEq2Btn::TEq2Btn(TWindow* parent, TExternalCtlsContainer* container, const TRect& rect, int position,
                 const TIntRange& range)
    : TComplexEq(parent, container, rect)
{
    decButton_ = new TDecButton(this, {}, 27010, GetGLIVModule());
    incButton_ = new TIncButton(this, {}, 27020, GetGLIVModule());
    incButton_->Attr.X = rect.Width() - incButton_->Attr.W;
    const TRect between(decButton_->Attr.W, 0, incButton_->Attr.X, 0);
    item_ = new TEqItem(this, between, position, range);
    line_ = item_;
    Attr.H = item_->Attr.H;
}

void TEq2Btn::SetRange(const TIntRange& range)
{
    item_->SetRange(range);
}

TEq2Btn::TEqItem::TEqItem(TEq2Btn* owner, const TRect& rect, int position, const TIntRange& range)
    : TEqualizer(owner, owner->GetContainer(), rect, position, range), owner_(owner)
{
}

void TEq2Btn::TEqItem::EventMove()
{
    owner_->EventMove();
}

void TEq2Btn::TEqItem::EventStop()
{
    owner_->EventStop();
}

TInputBox::TInputBox(TFloatCtlsContainer* container, const TRect& rect, double value)
    : TMouseCtl(container, container, rect), buffer_(rect.Size()), frameColor_(TColour::bkg), value_(value),
      floatContainer_(container)
{
}

void TInputBox::SetupWindow()
{
    TMouseCtl::SetupWindow();
    UpdateBuffer();
}

string TInputBox::GetValueString(double value) const
{
    return floatContainer_->GetValueString(value);
}

void TInputBox::SetValue(double value)
{
    value_ = value;
    UpdateBuffer();
    DrawNow([this](TDC& dc) { PaintBackground(dc); });
}

void TInputBox::UpdateBuffer()
{
    TMemoryDCx& dc = buffer_.CaptureDC();
    const TBmp::TBmpDCPtr guard(&buffer_);
    const TRect box = buffer_.GetBounds({});
    dc.FrameRect(box.InflatedBy(-2, -2), TBrush(frameColor_)); // digits in a low box reach into it
    DrawValue(dc, value_);
    DrawRelief(dc, box, rsField, false);
}

void TInputBox::DrawValue(TDC& dc, double value) const
{
    const TRect inside = buffer_.GetBounds({}).InflatedBy(-3, -3);
    dc.FillRect(inside, TBrush(TColour::bkg));
    TMetaTextEngine text(GetValueString(value * floatContainer_->GetFactor()));
    text.Draw(dc, {(inside.left + inside.right + 1) / 2, (inside.top + inside.bottom + 1) / 2},
              TA_CENTER | TA_MIDDLE);
}

void TInputBox::PaintBackground(TDC& dc)
{
    if (!dataHidden_)
        buffer_.Draw(dc, {});
}

void TInputBox::ShowDisabled(TDC& dc)
{
    if (dataHidden_)
        ShowHidden(dc);
}

void TInputBox::ShowHidden(TDC& dc)
{
    const TRect box = GetClientRect();
    DrawRelief(dc, box, rsField, true);
    dc.FillRect(box.InflatedBy(-2, -2), TBrush(TColour::hidden));
}
