#pragma once

#include "winlib/controls/buttons.h"
#include "winlib/controls/simple_controls.h"
#include "winlib/frames/frame_window.h"
#include "winlib/system/help_page.h"

// The inside of the viewer: one topic, and above it a button that leads to the first one, the contents.
// Backspace goes back, Esc closes the viewer.
class THelpDesk : public TWindow
{
public:
    explicit THelpDesk(std::vector<THelpTopic> topics);

    void ShowTopic(int number); // the first one when there is no such topic
    int GetShownTopic() const { return topics_[shown_].number; }
    THelpPage& Page() { return *page_; }
    TButton& ContentsButton() { return *contents_; }

    void SetupWindow() override;
    LRESULT EvCommand(uint id, HWND control, uint notification) override;
    bool Find(TEventInfo& e) override;

private:
    void EvSize(uint kind, TSize& size);
    void EvVScroll(uint code, uint position, HWND from);
    void EvSetFocus(HWND);
    void TakeKey(uint key);
    void Go(int place); // by the reader, who may come back
    void Show(int place);
    void PlaceParts();

    std::vector<THelpTopic> topics_;
    int shown_ = 0;
    struct TVisit {
        int place;
        int top; // of the page
    };
    std::vector<TVisit> before_; // to go back to
    TButton* contents_;
    THelpPage* page_;
    TScrollBar* bar_;
};

// A window of its own at the right edge of the screen. Goes with its owner.
class THelpViewer : public TFrameWindow
{
public:
    static constexpr int width = 440; // some sixty letters

    THelpViewer(TWindow* owner, std::vector<THelpTopic> topics);
    THelpDesk& Desk() { return *desk_; }

private:
    THelpViewer(TWindow* owner, THelpDesk* desk);
    THelpDesk* desk_;
};

// The viewer of a file; null when there is none.
THelpViewer* FindHelpViewer(const string& path);
