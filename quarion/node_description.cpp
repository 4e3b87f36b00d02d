#include "quarion/node_description.h"

#include "qlmislib/fonts.h"
#include "quarion/resources.h"
#include "winlib/frames/frame_painter.h"
#include "winlib/modules/module.h"

#include <map>

namespace
{

constexpr int iconSize = 32;
constexpr int textIndent = 38;

std::map<int, TIcon>& DefIcons()
{
    static std::map<int, TIcon> icons;
    return icons;
}

} // namespace

TNodeDescription::TNodeDescription(int defaultIconId, int defaultTitleId)
    : defaultIconId_(defaultIconId), defaultTitleId_(defaultTitleId)
{
}

TNodeDescription::~TNodeDescription() = default;

void TNodeDescription::LoadDefIcons()
{
    for (int id = ICON_SIMULATION; id <= ICON_SOUND; ++id)
        DefIcons().try_emplace(id, TIcon(TModule::Program(), id));
}

void TNodeDescription::SetDefaultIcon()
{
    icon_ = DefIcons().at(defaultIconId_);
}

void TNodeDescription::SetDefaultTitle()
{
    title_ = TModule::Program().LoadText(defaultTitleId_);
}

void TNodeDescription::ProcessRecord(const TNodeRecord& record)
{
    iconId_ = record.iconId;
    if (iconId_)
        icon_.emplace(TModule::Program(), iconId_);
    else
        SetDefaultIcon();
    if (record.titleId)
        title_ = TModule::Program().LoadText(record.titleId);
    else
        SetDefaultTitle();
}

void TNodeDescription::DrawNodeIcon(TDC& dc, const TRect& r) const
{
    dc.DrawIcon(TPoint(r.left + 1, r.top + (r.Height() - iconSize) / 2), *icon_);
}

void TNodeDescription::SetTextRect(TRect& r)
{
    r.left += textIndent;
}

void TNodeDescription::Show(TDC& dc, TRect r) const
{
    DrawNodeIcon(dc, r);
    SetTextRect(r);
    dc.SelectObject(*TTextSubsystem::nbFont);
    dc.DrawText(FitText(*TTextSubsystem::nbFont, title_, r.Width()), r,
                DT_SINGLELINE | DT_VCENTER | DT_NOPREFIX);
    dc.RestoreFont();
}
