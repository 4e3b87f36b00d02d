#pragma once

#include "quarion/content_records.h"
#include "winlib/draw/dc.h"

#include <optional>

class TNodeReference;

// What a place of the content tree stands for: its title and icon, and what happens when the user activates
// it. Several places may share one.
class TNodeDescription
{
public:
    // A kind without a title for all its nodes brings its own SetDefaultTitle.
    explicit TNodeDescription(int defaultIconId, int defaultTitleId = 0);
    virtual ~TNodeDescription();

    // Takes icon and title from the record, or the kind's own.
    virtual void ProcessRecord(const TNodeRecord& record);
    // True asks the browser to expand or collapse the place.
    virtual bool Activate(TNodeReference& link) = 0;

    void Show(TDC& dc, TRect r) const; // icon and title, in the context's colours
    void DrawNodeIcon(TDC& dc, const TRect& r) const;
    static void SetTextRect(TRect& r); // from the whole place to the title's

    const char* GetTitle() const { return title_.c_str(); }
    const TIcon& GetIcon() const { return *icon_; }

    static void LoadDefIcons(); // once, before the first node is made

protected:
    virtual void SetDefaultIcon();
    virtual void SetDefaultTitle();

    string title_;
    std::optional<TIcon> icon_;
    int iconId_ = 0; // 0: the default

private:
    const int defaultIconId_;
    const int defaultTitleId_;
};
