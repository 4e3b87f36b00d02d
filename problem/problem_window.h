#pragma once

#include "winlib/controls/buttons.h"
#include "winlib/frames/mdi.h"

// A push button in the look of the simulations' own.
class TProblemButton : public TButton
{
public:
    using TButton::TButton;
    const char* GetClassName() override { return "BUTTON"; }
    void SetupWindow() override;
};

// An exercise: its statement as a picture, below it buttons that check the answer, close the window and show
// the solution. The window has a fixed size; the solution makes it taller.
class TProblemBase : public TMDIChild
{
public:
    // The pictures are BITMAPs of this library.
    TProblemBase(TMDIClient& client, const char* title, int statementId, int solutionId);
    ~TProblemBase() override;

    void Paint(TDC& dc, bool erase, TRect& rect) override;
    bool Find(TEventInfo& e) override;
    std::vector<TRect> Footprint() const override; // with the solution, shown or not

    virtual bool TestAnswer() const { return true; } // whether there is anything to check
    virtual bool IsCorrectAnswer() const = 0;

    bool IsSolutionShown() const { return clientSize_.cy > statementHeight_; }

private:
    void CmTest();
    void CmClose();
    void CmSolution();
    void EvGetMinMaxInfo(MINMAXINFO& info);

    const TBitmap statement_;
    const TBitmap solution_;
    const int statementHeight_; // with the buttons
    TSize clientSize_;
    TSize frameSize_;
    TProblemButton* answerButton_;
    TProblemButton* closeButton_;
};
