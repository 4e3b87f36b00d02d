#pragma once

#include "gliv/controls/sliders.h"

// The strip of a player: reverse and play, which turn into stop, a slider over the frames, a frame back and
// forward, and the frame's number. It only moves its slider and swaps its buttons.
class TRecordBandImpl : public TFloatCtlsContainer
{
public:
    static constexpr int height = 16;
    static constexpr int noEnd = -1;

    TRecordBandImpl(TWindow* parent, const TRect& hostRect, int endFrame);
    static TRect HostRect2Rect(const TRect& hostRect);

    void SetupWindow() override;
    void PaintBackground(TDC& dc) override;
    void EventTick(long milliseconds) override; // moves by one frame while it plays or reverses
    string GetValueString(double value) const override;

    // What the user has asked for, told before the band follows.
    void EventStop() override {}
    virtual void EventPlay() {}
    virtual void EventReverse() {}
    virtual void EventJump() {}
    virtual void EventEnd() {}

    int GetFrame() const { return frameSlider_->GetPos(); }
    int GetLastFrame() const { return frameSlider_->GetPosRange().second; }
    void SetFrame(int frame);
    int GetEndFrame() const { return endFrame_; } // where playing must end
    void SetEndFrame(int frame) { endFrame_ = frame; }

    // The owner's commands: nobody is told.
    void DoPlay() { SetMotion(TMotion::Playing); }
    void DoReverse() { SetMotion(TMotion::Reversing); }
    void DoStop() { SetMotion(TMotion::Stopped); }
    void DoEnd(); // cuts the recording at the shown frame
    void DoJump();
    void DoReset();

    // The user's actions.
    void OnPlayButton();
    void OnRevsButton();
    void OnStopButton();
    void OnPrevButton() { StepOrStop(false); }
    void OnNextButton() { StepOrStop(true); }
    void OnEnd();
    void OnJump();

    class TEqItem : public TEqualizer
    {
    public:
        TEqItem(TRecordBandImpl* band, const TRect& rect, int position, const TIntRange& range);
        void SetToMaxFrame(int frame); // the last one, and the slider stands on it
        void EventMove() override { band_->OnJump(); }

    private:
        TRecordBandImpl* band_;
    };

    class TBandButton : public TBmpButton
    {
    protected:
        TBandButton(TRecordBandImpl* band, int firstBitmap);
        TRecordBandImpl* band_;
    };
    struct TPlayButton : TBandButton {
        explicit TPlayButton(TRecordBandImpl* band);
        void EventStop() override { band_->OnPlayButton(); }
    };
    struct TRevsButton : TBandButton {
        explicit TRevsButton(TRecordBandImpl* band);
        void EventStop() override { band_->OnRevsButton(); }
    };
    struct TStopButton : TBandButton {
        explicit TStopButton(TRecordBandImpl* band);
        void EventStop() override { band_->OnStopButton(); }
    };
    struct TPrevButton : TBandButton {
        explicit TPrevButton(TRecordBandImpl* band);
        void EventMove() override { band_->OnPrevButton(); }
    };
    struct TNextButton : TBandButton {
        explicit TNextButton(TRecordBandImpl* band);
        void EventMove() override { band_->OnNextButton(); }
    };

protected:
    TEqItem* frameSlider_;

private:
    enum class TMotion { Stopped, Playing, Reversing };
    void SetMotion(TMotion motion);
    void StepOrStop(bool forward);
    void PlayNextFrame();
    void ShowFrameNumber() { frameBox_->SetValue(GetFrame()); }

    TStopButton* leftStopButton_;
    TStopButton* rightStopButton_;
    TRevsButton* revsButton_;
    TPlayButton* playButton_;
    TInputBox* frameBox_;
    TNextButton* nextButton_;
    TPrevButton* prevButton_;
    TMotion motion_ = TMotion::Stopped;
    int endFrame_;
};
