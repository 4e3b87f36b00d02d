#pragma once

#include "winlib/testing.h"

#include <gtest/gtest.h>

// A window that writes down what happens to it, and does what a test hangs on a message.
class TProbe : public virtual TWindow
{
public:
    TProbe(const char* name, TWindow* parent, const TRect& place, uint style = WS_CHILD | WS_VISIBLE)
        : name_(name)
    {
        Init(parent, name, nullptr);
        Attr = {style, 0, place.left, place.top, place.Width(), place.Height()};
        SetBkgndColor(TColor::LtRed);
    }

    static std::vector<string>& Log()
    {
        static std::vector<string> log;
        return log;
    }
    static std::vector<string> TakeLog() { return std::exchange(Log(), {}); }
    void Note(const string& what) { Log().push_back(name_ + " " + what); }

    void SetupWindow() override
    {
        TWindow::SetupWindow();
        Note("set up");
    }
    void CleanupWindow() override
    {
        Note("clean up");
        TWindow::CleanupWindow();
    }

    std::vector<uint> Watched; // messages to note with their parameters
    std::function<void(const TMsg&)> OnMessage;

    bool Find(TEventInfo& e) override
    {
        if (e.kind != TEventKind::message)
            return TWindow::Find(e);
        e.object = this;
        e.handler = [](void* object, const TMsg& msg) {
            auto* self = static_cast<TProbe*>(object);
            HWND handle = self->GetHandle();
            TWindow* window = self; // not to be asked of an object that is gone
            if (std::find(self->Watched.begin(), self->Watched.end(), msg.message) != self->Watched.end())
                self->Note(Format("%03X %d", msg.message, static_cast<int>(msg.wParam)));
            if (self->OnMessage)
                self->OnMessage(msg);
            return GetWindowPtr(handle) == window ? window->DefaultProcessing() : 0;
        };
        return true;
    }

private:
    string name_;
};

using TLog = std::vector<string>;
