#include "tools/snapshot/sheet.h"

#include "plugins/testing/simulation_desk.h"
#include "qlmislib/bitmaps.h"
#include "qlmsmlib/simulation_class.h"
#include "winlib/window/desktop.h"

#include <filesystem>

namespace
{

constexpr int sheetWidth = 1900;
constexpr int gap = 8;
constexpr int captionHeight = 20;
constexpr int ticksShown = 60;

void DrawCaption(TDC& dc, int width, const string& file, int index)
{
    TModule plugin(PluginPath(file));
    const int id = TSimulationClass::GetSimulationResId(&plugin, index);
    dc.FillRect({0, 0, width, captionHeight}, TBrush(GetSysColor(COLOR_ACTIVECAPTION)));
    if (const auto icon = plugin.LoadIcon(id, 16))
        dc.DrawIcon(TPoint(2, 2), *icon);
    dc.SetBkMode(TRANSPARENT);
    dc.SetTextColor(GetSysColor(COLOR_CAPTIONTEXT));
    dc.TextOut(22, 2, Format("%s (%s %d)", plugin.LoadText(id).c_str(), file.c_str(), index));
}

TBitmap PictureOf(const string& file, int index, TColour::TCustomColorsSet colors)
{
    TSimulationDesk simulation(file, index, nullptr, colors);
    simulation.Step();
    StartProcess(simulation.Host());
    simulation.Step(ticksShown);

    TRect seen;
    for (const TRect& part : simulation.GetScreenRects())
        seen |= part;
    TBitmap picture(seen.Size() + TSize(0, captionHeight));
    TMemoryDC dc;
    dc.SelectObject(picture);
    dc.FillRect(TRect(TPoint(), picture.Size()), TBrush(GetSysColor(TSysColor::AppWorkspace)));
    dc.SetViewportOrg(TPoint(0, captionHeight) - seen.TopLeft());
    for (const TRect& part : simulation.GetScreenRects())
        for (int y = part.top; y < part.bottom; ++y)
            for (int x = part.left; x < part.right; ++x)
                dc.SetPixel({x, y}, simulation.Desk().ScreenPixel({x, y}));
    dc.SetViewportOrg({});
    DrawCaption(dc, seen.Width(), file, index);
    return picture;
}

bool BelongsTo(const string& plugin, const string& subject)
{
    return subject.empty() || std::filesystem::exists(std::filesystem::path(LAB_SUBJECTS) / subject / plugin);
}

} // namespace

void SaveSheet(const string& path, const string& subject, TColour::TCustomColorsSet colors)
{
    std::vector<std::pair<TPoint, TBitmap>> pictures;
    TPoint next(gap, gap);
    TRect all;
    for (const string& plugin : InstalledPlugins()) {
        for (int i = 0; BelongsTo(plugin, subject) && i < SimulationsIn(plugin + ".sim"); ++i) {
            TBitmap picture = PictureOf(plugin + ".sim", i, colors);
            if (next.x + picture.Width() > sheetWidth)
                next = {gap, all.bottom + gap};
            const TRect place(next, picture.Size());
            pictures.emplace_back(next, std::move(picture));
            all |= place;
            next.x = place.right + gap;
        }
    }
    if (pictures.empty())
        throw xmsg("There are no simulations of the subject \"" + subject + "\"");

    const TBitmap sheet(TSize(all.right + gap, all.bottom + gap));
    TMemoryDC dc;
    dc.SelectObject(sheet);
    dc.FillRect(TRect(TPoint(), sheet.Size()), TBrush(GetSysColor(TSysColor::AppWorkspace)));
    for (const auto& [corner, picture] : pictures)
        DrawBitmap(dc, picture, corner);
    if (!sheet.SavePng(path))
        throw xmsg("Can't write " + path);
}
