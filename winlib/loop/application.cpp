#include "winlib/loop/application.h"

#include "winlib/frames/frame_window.h"
#include "winlib/loop/boxes.h"
#include "winlib/window/desktop.h"

#include <cstdlib>

namespace
{

TApplication* current = nullptr;
TAnswerDesk* answerDesk = nullptr;

string TextOf(const std::exception_ptr& exception)
{
    try {
        std::rethrow_exception(exception);
    } catch (const std::exception& e) {
        return e.what();
    } catch (...) {
        return "Unknown exception";
    }
}

} // namespace

TAnswerDesk* AnswerDesk()
{
    return answerDesk;
}

void SetAnswerDesk(TAnswerDesk* desk)
{
    answerDesk = desk;
}

// The text is copied first: the exception's code may belong to a module that is about to go.
void ReportException(std::exception_ptr exception)
{
    string text = TextOf(exception);
    exception = nullptr;
    if (WasBoxShown())
        return;
    string caption = current ? current->GetName() : "";
    MessageBox(GetActiveWindow(), text.c_str(), caption.c_str(), MB_OK | MB_ICONSTOP);
}

TApplication::TApplication(const char* name) : name_(name ? name : "")
{
    current = this;
}

TApplication::~TApplication()
{
    delete mainWindow_;
    if (current == this)
        current = nullptr;
}

TApplication* TApplication::Current()
{
    return current;
}

void TApplication::SetMainWindow(TFrameWindow* window)
{
    if (mainWindow_ != window)
        delete mainWindow_;
    mainWindow_ = window;
}

int TApplication::Run()
{
    TLoop& loop = TLoop::Instance();
    std::exception_ptr failure;
    try {
        InitMainWindow();
        if (!mainWindow_)
            return loop.Result();
        mainWindow_->Attr.Style &= ~WS_VISIBLE; // shown once, in the wished way
        if (mainWindow_->Create())
            mainWindow_->ShowWindow(CmdShow);
    } catch (...) {
        failure = std::current_exception();
    }
    if (failure) { // the program cannot start, and says why
        HandleException(std::move(failure));
        return EXIT_FAILURE;
    }
    while (mainWindow_->IsWindow() && !loop.Quits())
        loop.Step();
    if (mainWindow_->IsWindow())
        mainWindow_->Destroy();
    return loop.Result();
}

void TApplication::HandleException(std::exception_ptr exception)
{
    ReportException(std::move(exception));
}
