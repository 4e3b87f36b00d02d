#pragma once

#include "winlib/controls/dialog.h"
#include "winlib/draw/dc.h"
#include "winlib/window/desktop.h"
#include "winlib/window/window.h"

#include <functional>

// A desk for tests: a host without a display and a clean state. It works the windows through the entry points
// of real input, answers boxes and dialogs, and owns the clock.
//
//     TTestDesk desk;
//     TMyWindow window;
//     window.Create();
//     desk.Click(window, 10, 10);
//     EXPECT_EQ(desk.Pixel(window, 10, 10), TColor::LtRed);
class TTestDesk
{
public:
    TTestDesk();
    ~TTestDesk(); // what is left of windows, posts and timers goes
    TTestDesk(const TTestDesk&) = delete;

    // Boxes and modal dialogs. One that nobody prepared for takes its default at once and is marked.
    struct TBox {
        string text;
        string caption;
        uint flags = 0;
        int answer = 0;
        bool prepared = false;
    };
    void AnswerBox(int answer);                          // the next message box
    const std::vector<TBox>& Boxes() const;              // all so far
    std::vector<string> BoxTexts() const;                // the same, each as "caption: text"
    void WorkDialog(std::function<void(TDialog&)> work); // the next modal dialog, once it is set up and shown
    int UnpreparedDialogs() const;
    void AnswerFile(const string& path);

    // Pointer and keys. Points are client coordinates of the window. Everything is dispatched before it
    // returns.
    void Move(TWindow& window, int x, int y);
    void MoveOnScreen(const TPoint& screen);
    void Press(TWindow& window, int x, int y, int button = 1);
    void Release(TWindow& window, int x, int y, int button = 1);
    void PressOnScreen(const TPoint& screen, int button = 1);
    void ReleaseOnScreen(const TPoint& screen, int button = 1);
    void Click(TWindow& window, int x, int y, int button = 1);
    void DoubleClick(TWindow& window, int x, int y);
    void Drag(TWindow& window, const TPoint& from, const TPoint& to, int steps = 4);
    void KeyDown(int key, bool repeat = false); // a virtual key; modifiers are keys too
    void KeyUp(int key);
    void Key(int key, uint modifiers = 0); // down and up, with MK_SHIFT or MK_CONTROL held
    void AltKey(char32_t character);       // an access letter
    void Type(const string& text);

    void Pump();          // the outermost loop until nothing is queued
    void Advance(int ms); // moves the clock step by step, with timers and clock callbacks, and pumps
    void SetTicks(std::uint32_t ticks);

    TColor Pixel(TWindow& window, int x, int y); // of its own surface, client coordinates
    TColor ScreenPixel(const TPoint& screen);    // of the composed picture
    // The composed picture of the window with all that lies in it, or of a part of the screen around it.
    bool SavePng(TWindow& window, const string& path);
    bool SavePng(TWindow& window, const TRect& screen, const string& path);
    // For people: saves the picture as NAME.png in the directory that TEST_PICTURES names, if it does.
    void Show(TWindow& window, const string& name);

    // A directory of the test's own, gone at the end. The user's profile lies in it.
    const string& Directory() const;

    // What was asked of the desktop, one line each: "sound PATH", "help FILE COMMAND DATA", "open FILE", "run
    // COMMAND".
    std::vector<string> Asked;

private:
    struct TDeskData;
    std::unique_ptr<TDeskData> data_;
};
