#pragma once

#include "winlib/values/text.h"
#include "winlib/window/messages.h"

#include <exception>
#include <functional>
#include <memory>

class TFrameWindow;
class TWindow;

// The program: its main window and what becomes of exceptions that handlers let out. Splashes and boxes work
// without one.
class TApplication
{
public:
    explicit TApplication(const char* name = "");
    virtual ~TApplication();
    TApplication(const TApplication&) = delete;
    TApplication& operator=(const TApplication&) = delete;

    static TApplication* Current(); // null while there is none

    // Makes, creates and shows the main window and loops until it is gone.
    int Run();

    TFrameWindow* GetMainWindow() const { return mainWindow_; }
    const string& GetName() const { return name_; }
    int CmdShow = SW_SHOW; // how the main window is shown first

protected:
    virtual void InitMainWindow() {}
    void SetMainWindow(TFrameWindow* window); // owned from here on

    // Shows the text in a box, unless one was shown while the same message was handled.
    virtual void HandleException(std::exception_ptr exception);

private:
    friend class TLoop;
    string name_;
    TFrameWindow* mainWindow_ = nullptr;
};

// The one loop of the user-interface thread. Modal loops are the same loop, one step at a time.
class TLoop
{
public:
    static TLoop& Instance();

    // Handles one message, paints, shows, or waits until there is something to do. What a handler throws is
    // reported here.
    void Step();
    void Quit(int result = 0);
    bool Quits() const;
    int Result() const;

    // No handler and no step is on the stack: late deletions and unloading of modules may happen.
    bool IsOutermost() const;

    // Both wait until no handler is on the stack and no exception is alive.
    void LateDelete(TWindow* window);
    void RunLate(std::function<void()> work); // unloading of modules, for one
    void ForgetLateDelete(TWindow* window);

    // Something to handle, paint or delete without waiting?
    bool HasWork();
    void Reset(); // for test desks: does the late work and forgets the rest
};

// While it lives, the other top-level windows get no input. Leaves with any exception.
class TModalLevel
{
public:
    explicit TModalLevel(TWindow& dialog);
    ~TModalLevel();
    TModalLevel(const TModalLevel&) = delete;

private:
    HWND before_;
};
