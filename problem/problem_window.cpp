#include "problem/problem_window.h"

#include "problem/module.h"
#include "qlmislib/bitmaps.h"
#include "qlmislib/fonts.h"
#include "qlmislib/resources.h"
#include "winlib/window/desktop.h"

namespace
{

// Buttons, their texts and their commands have equal numbers.
constexpr int cmTest = 10;
constexpr int cmClose = 11;
constexpr int cmSolution = 12;

constexpr int textRight = 20;
constexpr int textWrong = 21;
constexpr int textCaption = 22;

constexpr TSize buttonSize(70, 22);
constexpr int buttonGap = 5;
constexpr int buttonStep = 72;
constexpr int buttonArea = buttonGap + buttonSize.cy + buttonGap;
constexpr int leastWidth = 224; // so that the buttons fit

const TFont& ButtonFont()
{
    static const TFont font(TTextSubsystem::btnEmbNativeFontName, TTextSubsystem::btnEmbFontSize);
    return font;
}

} // namespace

void TProblemButton::SetupWindow()
{
    TButton::SetupWindow();
    SetWindowFont(ButtonFont());
}

TProblemBase::TProblemBase(TMDIClient& client, const char* title, int statementId, int solutionId)
    : TMDIChild(client, title, nullptr, false, GetProblemModule()),
      statement_(*GetProblemModule(), statementId), solution_(*GetProblemModule(), solutionId),
      statementHeight_(statement_.Height() + buttonArea),
      clientSize_(std::max({statement_.Width(), solution_.Width(), leastWidth}), statementHeight_)
{
    Attr.Style &= ~WS_MAXIMIZEBOX;
    Attr.W = clientSize_.cx;
    Attr.H = clientSize_.cy;

    const auto button = [&](int id, int place) {
        const string text = LoadStringA(id, GetProblemModule());
        return new TProblemButton(this, id, text.c_str(), buttonGap + place * buttonStep,
                                  statement_.Height() + buttonGap, buttonSize.cx, buttonSize.cy,
                                  id == cmTest);
    };
    button(cmTest, 0);
    closeButton_ = button(cmClose, 1);
    answerButton_ = button(cmSolution, 2);

    TRect frame(TPoint(), clientSize_);
    AdjustWindowRect(frame, Attr.Style);
    frameSize_ = frame.Size();

    SetBkgndColor(TColor::LtGray);
    EnableKeyboardHandling();
}

TProblemBase::~TProblemBase() = default;

bool TProblemBase::Find(TEventInfo& e)
{
    using W = TProblemBase;
    static constexpr TResponse<W> table[] = {
        OnCommand<W, &W::CmTest>(cmTest),
        OnCommand<W, &W::CmTest>(IDOK),
        OnCommand<W, &W::CmClose>(cmClose),
        OnCommand<W, &W::CmSolution>(cmSolution),
        On<W, &W::EvGetMinMaxInfo>(WM_GETMINMAXINFO),
    };
    return Lookup(e, this, table) || TMDIChild::Find(e);
}

void TProblemBase::Paint(TDC& dc, bool, TRect&)
{
    DrawBitmap(dc, statement_, TPoint());
    if (IsSolutionShown())
        DrawBitmap(dc, solution_, TPoint(0, statementHeight_));
}

std::vector<TRect> TProblemBase::Footprint() const
{
    return {TRect(TPoint(), frameSize_ + TSize(0, IsSolutionShown() ? 0 : solution_.Height()))};
}

void TProblemBase::CmTest()
{
    if (!TestAnswer())
        return;
    const string verdict = LoadStringA(IsCorrectAnswer() ? textRight : textWrong, GetProblemModule());
    MessageBox(GetHandle(), verdict.c_str(), LoadStringA(textCaption, GetProblemModule()).c_str(), 0);
}

void TProblemBase::CmClose()
{
    CloseWindow();
}

void TProblemBase::CmSolution()
{
    if (IsSolutionShown())
        return;
    clientSize_.cy += solution_.Height();
    frameSize_.cy += solution_.Height();
    closeButton_->SetFocus();
    answerButton_->EnableWindow(false);
    SetWindowPos(nullptr, 0, 0, frameSize_.cx, frameSize_.cy, SWP_NOMOVE | SWP_NOZORDER | SWP_NOACTIVATE);
    Invalidate();
}

// Only the solution changes the size.
void TProblemBase::EvGetMinMaxInfo(MINMAXINFO& info)
{
    info.ptMaxSize = info.ptMinTrackSize = info.ptMaxTrackSize = frameSize_;
    info.ptMaxPosition = {Attr.X, Attr.Y};
}
