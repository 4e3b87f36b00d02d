#include "quarion/decorated_frame.h"

#include "quarion/node_tree.h"
#include "quarion/resources.h"
#include "winlib/frames/command_enabler.h"
#include "winlib/window/desktop.h"

TWWControlBar::TWWControlBar(TWindow* parent, const TRect& place) : TControlBar(parent)
{
    Attr.X = place.left;
    Attr.Y = place.top;
    Attr.W = place.Width();
    Attr.H = place.Height();
    Attr.Style &= ~WS_BORDER;
}

void TWWControlBar::InsertionComplete()
{
    Attr.H = toolHeight_ = GetDesiredSize().cy;
}

TDecoratedFWW::TDecoratedFWW() = default;

TDecoratedFWW::TDecoratedFWW(TWindow* client, TNodeReference& link)
{
    Init(client, link);
}

void TDecoratedFWW::Init(TWindow* client, TNodeReference& link)
{
    TFrameWindow::Init(client, false);
    link_ = link.shared_from_this();
    sound_ = link.FindChild(TNodeRecord::Sound);
    explanation_ = link.FindChild(TNodeRecord::Explanation);
    exercise_ = link.FindChild(TNodeRecord::Exercise);
    bar_ = new TWWControlBar(this, TRect(0, 0, client ? client->Attr.W : 0, 0));
    bar_->Insert(std::make_unique<TButtonGadget>(CM_SOUND, CM_SOUND, sound_));
    bar_->Insert(std::make_unique<TButtonGadget>(CM_EXPLAIN, CM_EXPLAIN, explanation_));
    bar_->Insert(std::make_unique<TButtonGadget>(CM_PROBLEM, CM_PROBLEM, exercise_));
    bar_->InsertionComplete();
}

bool TDecoratedFWW::Find(TEventInfo& e)
{
    using W = TDecoratedFWW;
    static constexpr TResponse<W> table[] = {
        OnCommand<W, &W::CmSound>(CM_SOUND),          OnEnable<W, &W::CeSound>(CM_SOUND),
        OnCommand<W, &W::CmExplain>(CM_EXPLAIN),      OnEnable<W, &W::CeExplain>(CM_EXPLAIN),
        OnCommand<W, &W::CmProblem>(CM_PROBLEM),      OnEnable<W, &W::CeProblem>(CM_PROBLEM),
        On<W, &W::EvGetMinMaxInfo>(WM_GETMINMAXINFO), On<W, &W::EvSize>(WM_SIZE)};
    return Lookup(e, this, table) || TFrameWindow::Find(e);
}

void TDecoratedFWW::EvaluateDefaultSize()
{
    const TWindow* const client = GetClientWindow();
    TRect outer(0, 0, client ? client->Attr.W : 0, client ? client->Attr.H : 0);
    AdjustWindowRect(outer, Attr.Style);
    defaultSize_ = outer.Size() + TSize(0, GetToolHeight() + 1);
}

void TDecoratedFWW::SetControlBarWidth(int width)
{
    bar_->MoveWindow(TRect(0, 0, width, GetToolHeight()));
}

void TDecoratedFWW::CmSound()
{
    if (sound_)
        sound_->Activate();
}

void TDecoratedFWW::CeSound(TCommandEnabler& ce)
{
    ce.Enable(sound_);
}

void TDecoratedFWW::CmExplain()
{
    if (explanation_)
        explanation_->Activate();
}

void TDecoratedFWW::CeExplain(TCommandEnabler& ce)
{
    ce.Enable(explanation_);
}

void TDecoratedFWW::CmProblem()
{
    if (exercise_)
        exercise_->Activate();
}

void TDecoratedFWW::CeProblem(TCommandEnabler& ce)
{
    ce.Enable(exercise_);
}

void TDecoratedFWW::EvGetMinMaxInfo(MINMAXINFO& info)
{
    info.ptMinTrackSize = info.ptMaxTrackSize = info.ptMaxSize = defaultSize_;
    info.ptMaxPosition = TPoint(Attr.X, Attr.Y);
}

// The frame's own handling would stretch the client over the bar.
void TDecoratedFWW::EvSize(uint, TSize&)
{
    if (TWindow* const client = GetClientWindow())
        client->MoveWindow(TRect(TPoint(0, GetToolHeight() + 1), TSize(client->Attr.W, client->Attr.H)));
}

void TDecoratedFWW::Paint(TDC& dc, bool, TRect&)
{
    const int y = GetToolHeight();
    dc.SelectObject(TPen(GetSysColor(COLOR_WINDOWFRAME)));
    dc.MoveTo(0, y);
    dc.LineTo(GetClientRect().right, y);
    dc.RestorePen();
}
