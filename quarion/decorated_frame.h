#pragma once

#include "winlib/frames/bars.h"
#include "winlib/frames/frame_window.h"

#include <memory>

class TNodeReference;

// The bar of a decorated frame. Knows its height before any window exists.
class TWWControlBar : public TControlBar
{
public:
    TWWControlBar(TWindow* parent, const TRect& place);
    void InsertionComplete();
    int GetToolHeight() const { return toolHeight_; }

private:
    int toolHeight_ = 0;
};

// A frame with buttons for the sound, the explanation and the exercise that belong to its place in the
// content tree. Its size is that of its client and the bar, and stays so.
class TDecoratedFWW : public virtual TFrameWindow
{
public:
    TDecoratedFWW(); // Init follows
    TDecoratedFWW(TWindow* client, TNodeReference& link);
    void Paint(TDC& dc, bool erase, TRect& rect) override; // the line below the bar
    bool Find(TEventInfo& e) override;

    void EvaluateDefaultSize();
    const TSize& GetDefaultSize() const { return defaultSize_; }
    int GetToolHeight() const { return bar_->GetToolHeight(); }
    void SetControlBarWidth(int width);

protected:
    void Init(TWindow* client, TNodeReference& link);

private:
    void CmSound();
    void CeSound(TCommandEnabler& ce);
    void CmExplain();
    void CeExplain(TCommandEnabler& ce);
    void CmProblem();
    void CeProblem(TCommandEnabler& ce);
    void EvGetMinMaxInfo(MINMAXINFO& info);
    void EvSize(uint kind, TSize& size);

    std::shared_ptr<TNodeReference> link_; // outlives a tree that is built anew
    TNodeReference* sound_ = nullptr;      // its children; null when there is none
    TNodeReference* explanation_ = nullptr;
    TNodeReference* exercise_ = nullptr;
    TWWControlBar* bar_ = nullptr;
    TSize defaultSize_;
};
