#pragma once

#include "quarion/decorated_frame.h"
#include "quarion/movie.h"
#include "winlib/frames/mdi.h"

// Shows a movie in its own size; the window is never lower than wide.
class TAMovieWnd : public TWindow
{
public:
    explicit TAMovieWnd(const string& movieName);
    void SetupWindow() override;
    void CleanupWindow() override;
    void Paint(TDC& dc, bool erase, TRect& rect) override;
    bool Find(TEventInfo& e) override;
    virtual void Relayout();

    void Start();
    void Stop();
    void Pause();
    void SetName(const string& name); // and starts it
    const string& GetName() const { return movieName_; }

private:
    void EvTimer(uint id);
    static void EvOcCtrlCustomEvent(int event, const string& text, const string& caption);
    void ShowFrame();

    string movieName_;
    std::shared_ptr<_AMovie> movie_; // while the window exists; its calls may open a box, and outlive that
};

// Keeps its frame at the size of the movie.
class TQTClientWindow : public TAMovieWnd
{
public:
    TQTClientWindow(TDecoratedFWW* frame, const string& movieName) : TAMovieWnd(movieName), frame_(frame) {}
    void Relayout() override;

private:
    TDecoratedFWW* frame_;
};

// A movie in the workspace, with the three buttons of its place in the content tree.
class TQTDecoratedFWW : public TDecoratedFWW, public TMDIChild
{
public:
    TQTDecoratedFWW(TMDIClient& client, const char* title, const string& movieName, TNodeReference& link);
    void SetupWindow() override { TMDIChild::SetupWindow(); }
    void Paint(TDC& dc, bool erase, TRect& rect) override { TDecoratedFWW::Paint(dc, erase, rect); }
    bool Find(TEventInfo& e) override { return TDecoratedFWW::Find(e) || TMDIChild::Find(e); }

    TAMovieWnd& Movie() { return *movie_; }

private:
    TAMovieWnd* movie_;
};
