#include "quarion/movie_frame.h"

#include "qlmislib/bitmaps.h"
#include "winlib/window/desktop.h"

namespace
{

constexpr TSize withoutMovie(200, 200);
constexpr uint frameTimer = 1;
constexpr uint timerMilliseconds = 10; // a fraction of a frame's time, so that frames come evenly

} // namespace

TAMovieWnd::TAMovieWnd(const string& movieName) : movieName_(movieName)
{
    MoveWindow({TPoint(), withoutMovie});
    SetBkgndColor(TColor::LtGray);
}

void TAMovieWnd::SetupWindow()
{
    TWindow::SetupWindow();
    const auto movie = movie_ = std::make_shared<_AMovie>(EvOcCtrlCustomEvent);
    movie->SetFileName(movieName_);
    Relayout();
}

void TAMovieWnd::CleanupWindow()
{
    movie_.reset();
    TWindow::CleanupWindow();
}

void TAMovieWnd::Relayout()
{
    const TBitmap* const frame = movie_ ? movie_->GetFrame() : nullptr;
    const TSize size =
        frame ? TSize(frame->Width(), std::max(frame->Width(), frame->Height())) : withoutMovie;
    SetWindowPos(nullptr, 0, 0, size.cx, size.cy, SWP_NOMOVE | SWP_NOZORDER | SWP_NOACTIVATE);
}

void TAMovieWnd::Paint(TDC& dc, bool, TRect&)
{
    if (movie_ && movie_->GetFrame())
        DrawBitmap(dc, *movie_->GetFrame(), {});
}

void TAMovieWnd::ShowFrame()
{
    Relayout();
    Invalidate();
}

void TAMovieWnd::Start()
{
    if (const auto movie = movie_)
        movie->Run();
    if (!movie_)
        return;
    SetTimer(frameTimer, timerMilliseconds);
    ShowFrame();
}

void TAMovieWnd::Stop()
{
    if (const auto movie = movie_)
        movie->Stop();
    ShowFrame();
}

void TAMovieWnd::Pause()
{
    if (movie_)
        movie_->Pause();
}

void TAMovieWnd::SetName(const string& name)
{
    movieName_ = name;
    if (const auto movie = movie_)
        movie->SetFileName(name);
    Start();
}

bool TAMovieWnd::Find(TEventInfo& e)
{
    using W = TAMovieWnd;
    static constexpr TResponse<W> table[] = {On<W, &W::EvTimer>(WM_TIMER)};
    return Lookup(e, this, table) || TWindow::Find(e);
}

void TAMovieWnd::EvTimer(uint)
{
    if (movie_->Advance())
        ShowFrame();
    if (!movie_->IsRunning())
        KillTimer(frameTimer);
}

void TAMovieWnd::EvOcCtrlCustomEvent(int event, const string& text, const string& caption)
{
    if (event == _AMovie::failureEvent)
        MessageBox(nullptr, text.c_str(), caption.c_str());
}

void TQTClientWindow::Relayout()
{
    TAMovieWnd::Relayout();
    frame_->EvaluateDefaultSize();
    if (frame_->IsIconic())
        return;
    const TSize size = frame_->GetDefaultSize();
    frame_->SetWindowPos(nullptr, 0, 0, size.cx, size.cy, SWP_NOMOVE | SWP_NOZORDER | SWP_NOACTIVATE);
    frame_->SetControlBarWidth(Attr.W);
}

TQTDecoratedFWW::TQTDecoratedFWW(TMDIClient& client, const char* title, const string& movieName,
                                 TNodeReference& link)
    : movie_(new TQTClientWindow(this, movieName))
{
    InitMDIChild(client, title, movie_, true);
    Attr.Style &= ~WS_MAXIMIZEBOX;
    TDecoratedFWW::Init(movie_, link);
    EvaluateDefaultSize();
}
