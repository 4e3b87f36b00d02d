#include "gliv_ext/gliv_mh/record_band_impl.h"

#include "gliv/core/drawing.h"
#include "gliv_ext/gliv_mh/mh_module.h"
#include "gliv_ext/gliv_mh/resources.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr int margin = 2;
constexpr int gap = 1;
constexpr int boxWidth = 32;

int RightOf(const TWindow& control)
{
    return control.Attr.X + control.Attr.W + gap;
}

void PlaceLeftOf(TWindow& control, const TWindow& neighbour)
{
    control.Attr.X = neighbour.Attr.X - gap - control.Attr.W;
}

} // namespace

TRecordBandImpl::TRecordBandImpl(TWindow* parent, const TRect& hostRect, int endFrame)
    : TFloatCtlsContainer(parent, hostRect), leftStopButton_(new TStopButton(this)),
      rightStopButton_(new TStopButton(this)), revsButton_(new TRevsButton(this)),
      playButton_(new TPlayButton(this)),
      frameBox_(new TInputBox(
          this, {hostRect.Width() - margin - boxWidth, margin, hostRect.Width() - margin, height - margin},
          0)),
      nextButton_(new TNextButton(this)), prevButton_(new TPrevButton(this)), endFrame_(endFrame)
{
    playButton_->Attr.X = rightStopButton_->Attr.X = RightOf(*leftStopButton_);
    PlaceLeftOf(*nextButton_, *frameBox_);
    PlaceLeftOf(*prevButton_, *nextButton_);
    frameSlider_ =
        new TEqItem(this, {RightOf(*playButton_), margin, prevButton_->Attr.X - gap, margin}, 0, {});
    frameSlider_->SetToMaxFrame(0);
    MoveWindow(HostRect2Rect(hostRect));
}

TRect TRecordBandImpl::HostRect2Rect(const TRect& hostRect)
{
    return {0, hostRect.Height() - height, hostRect.Width(), hostRect.Height()};
}

void TRecordBandImpl::SetupWindow()
{
    for (TCtlBase* item :
         std::initializer_list<TCtlBase*>{revsButton_, playButton_, leftStopButton_, rightStopButton_,
                                          frameSlider_, prevButton_, nextButton_, frameBox_})
        AddItem(item);
    TFloatCtlsContainer::SetupWindow();
    SetMotion(motion_);
}

void TRecordBandImpl::PaintBackground(TDC& dc)
{
    DrawRelief(dc, GetClientRect(), rsFrame, false);
    DrawRelief(dc, GetClientRect().InflatedBy(-1, -1), rsRaised, true);
}

string TRecordBandImpl::GetValueString(double value) const
{
    return Format("{_}%i", TruncInt(value));
}

void TRecordBandImpl::SetFrame(int frame)
{
    frameSlider_->SetPos(frame);
    ShowFrameNumber();
}

void TRecordBandImpl::EventTick(long milliseconds)
{
    TFloatCtlsContainer::EventTick(milliseconds);
    if (motion_ == TMotion::Stopped)
        return;
    if (motion_ == TMotion::Playing)
        PlayNextFrame();
    else if (GetFrame() == 0)
        OnStopButton();
    else
        frameSlider_->SetPos(GetFrame() - 1);
    ShowFrameNumber();
}

void TRecordBandImpl::PlayNextFrame()
{
    if (GetFrame() < GetLastFrame())
        frameSlider_->SetPos(GetFrame() + 1);
    else if (GetLastFrame() == endFrame_)
        OnEnd();
    else
        frameSlider_->SetToMaxFrame(GetFrame() + 1);
}

// A stop button takes the place of the one that has started the motion.
void TRecordBandImpl::SetMotion(TMotion motion)
{
    motion_ = motion;
    const auto swap = [](TWindow& start, TWindow& stop, bool isMoving) {
        (isMoving ? stop : start).ShowWindow(SW_SHOWNOACTIVATE);
        (isMoving ? start : stop).ShowWindow(SW_HIDE);
    };
    swap(*revsButton_, *leftStopButton_, motion == TMotion::Reversing);
    swap(*playButton_, *rightStopButton_, motion == TMotion::Playing);
}

void TRecordBandImpl::DoEnd()
{
    DoStop();
    endFrame_ = GetFrame();
    frameSlider_->SetToMaxFrame(endFrame_);
}

void TRecordBandImpl::DoJump()
{
    ShowFrameNumber();
}

void TRecordBandImpl::DoReset()
{
    DoStop();
    frameSlider_->SetToMaxFrame(0);
    ShowFrameNumber();
}

void TRecordBandImpl::OnPlayButton()
{
    if (motion_ == TMotion::Playing || GetFrame() == endFrame_)
        return;
    EventPlay();
    DoPlay();
}

void TRecordBandImpl::OnRevsButton()
{
    if (motion_ == TMotion::Reversing || GetFrame() == 0)
        return;
    EventReverse();
    DoReverse();
}

void TRecordBandImpl::OnStopButton()
{
    if (motion_ == TMotion::Stopped)
        return;
    EventStop();
    DoStop();
}

void TRecordBandImpl::OnEnd()
{
    if (motion_ != TMotion::Playing)
        return;
    EventEnd();
    DoEnd();
}

void TRecordBandImpl::StepOrStop(bool forward)
{
    if (motion_ == TMotion::Stopped)
        frameSlider_->ChangePosByLineStep(forward);
    else
        OnStopButton();
}

void TRecordBandImpl::OnJump()
{
    if (motion_ != TMotion::Stopped) {
        DoStop();
        EventStop();
    }
    EventJump();
    DoJump();
}

TRecordBandImpl::TEqItem::TEqItem(TRecordBandImpl* band, const TRect& rect, int position,
                                  const TIntRange& range)
    : TEqualizer(band, band, rect, position, range), band_(band)
{
}

void TRecordBandImpl::TEqItem::SetToMaxFrame(int frame)
{
    EndDrag();
    posRange_ = {0, frame};
    position_ = frame;
    SetCoordAndDraw();
}

TRecordBandImpl::TBandButton::TBandButton(TRecordBandImpl* band, int firstBitmap)
    : TBmpButton(band, band, {margin, margin}, firstBitmap, firstBitmap + 1, firstBitmap + 2, GetMHModule()),
      band_(band)
{
}

TRecordBandImpl::TPlayButton::TPlayButton(TRecordBandImpl* band) : TBandButton(band, BITMAP_PLAY) {}
TRecordBandImpl::TRevsButton::TRevsButton(TRecordBandImpl* band) : TBandButton(band, BITMAP_REVERSE) {}
TRecordBandImpl::TStopButton::TStopButton(TRecordBandImpl* band) : TBandButton(band, BITMAP_STOP) {}
TRecordBandImpl::TPrevButton::TPrevButton(TRecordBandImpl* band) : TBandButton(band, BITMAP_PREVIOUS) {}
TRecordBandImpl::TNextButton::TNextButton(TRecordBandImpl* band) : TBandButton(band, BITMAP_NEXT) {}
