#pragma once

#include "gliv/controls/edits.h"
#include "gliv/controls/sliders.h"
#include "gliv/core/counters.h"
#include "gliv/core/ruler.h"

// A pair of arrow buttons that repeat while held.
class TUpDownImpl : public TExternalCtlsContainer
{
public:
    TUpDownImpl(TWindow* parent, const TRect& rect);
    void SetupWindow() override;
    virtual void EventUp() {}
    virtual void EventDown() {}

    class TArrowButton : public TBmpButton
    {
    public:
        TArrowButton(TUpDownImpl* owner, const TPoint& position, int firstBmp, bool up);
        void EventMove() override;
        void EventStop() override;

    private:
        TUpDownImpl* owner_;
        bool up_;
    };

private:
    TArrowButton* upButton_;
    TArrowButton* downButton_;
};

// A number box whose arrows step the value on a grid.
class TObjSpinBox : public TFloatingEdit
{
public:
    TObjSpinBox(TObjWindow* parent, int id, const TRect& rect, double value, double min, double max,
                double step, TModule* module = nullptr);
    ~TObjSpinBox() override;
    void SetupWindow() override;
    void EnableWindow(bool enable) override;
    void SetFactorOrder(int order) override;
    bool Find(TEventInfo& e) override;
    virtual void EventUp();
    virtual void EventDown();
    virtual void EventStop();
    static int GetBestAccuracy(double a, double b);

    class TSpinUpDown;
    class TEmpty;

protected:
    void EvShowWindow(bool show, uint status);

private:
    double NextValue(int direction) const;
    void StepBy(int direction);
    TScale grid_;
    std::unique_ptr<TSpinUpDown> arrows_; // beside the box, in the parent's window
    std::unique_ptr<TEmpty> clock_;       // a region of the parent
};

// The arrows alone: raise evChoice with +1 and −1, evSet with 0.
class TObjUpDown : public TUpDownImpl, public TObjWindow
{
public:
    TObjUpDown(TObjWindow* parent, int id, const TRect& rect);
    void SetupWindow() override;
    void Paint(TDC& dc, bool erase, TRect& rect) override { TUpDownImpl::Paint(dc, erase, rect); }
    bool Find(TEventInfo& e) override;
    void Show(TDC&) const override {}
    void DoStep(TDC& dc) override;
    void EventUp() override;
    void EventDown() override;
    void EventStop() override;

private:
    THoldingPtr<THintRgn> hintRgn_;
};
