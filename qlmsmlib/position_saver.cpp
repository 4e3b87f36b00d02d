#include "qlmsmlib/position_saver.h"

#include "winlib/modules/profile.h"
#include "winlib/window/desktop.h"

namespace
{

TProfile Open(const string& section, const string& file)
{
    return TProfile(section.c_str(), file.empty() ? nullptr : file.c_str());
}

} // namespace

const TRect TWinPositionSaver::defaultRect(CW_USEDEFAULT, CW_USEDEFAULT, CW_USEDEFAULT, CW_USEDEFAULT);

TWinPositionSaver::TWinPositionSaver(const string& section, const string& keyPrefix,
                                     const TRect& defaultPlace, const string& iniFile)
    : section_(section), keyPrefix_(keyPrefix), iniFile_(iniFile)
{
    const TProfile profile = Open(section_, iniFile_);
    const auto read = [&](const char* key, int otherwise) {
        return profile.GetInt((keyPrefix_ + key).c_str(), otherwise);
    };
    Attr.X = read("_x", defaultPlace.left);
    Attr.Y = read("_y", defaultPlace.top);
    Attr.W = read("_w", defaultPlace.Width());
    Attr.H = read("_h", defaultPlace.Height());
    if (read("_minimize", 0) != 0)
        Attr.Style |= WS_MINIMIZE;

    const TSize screen(GetSystemMetrics(TUIMetric::CxScreen), GetSystemMetrics(TUIMetric::CyScreen));
    if (Attr.X >= screen.cx)
        Attr.X = screen.cx - Attr.W;
    if (Attr.Y >= screen.cy)
        Attr.Y = screen.cy - Attr.H;
}

void TWinPositionSaver::CleanupWindow()
{
    DoCleanupWindow();
    TWindow::CleanupWindow();
}

void TWinPositionSaver::DoCleanupWindow()
{
    TProfile profile = Open(section_, iniFile_);
    const auto write = [&](const char* key, int value) {
        profile.WriteInt((keyPrefix_ + key).c_str(), value);
    };
    write("_x", Attr.X);
    write("_y", Attr.Y);
    write("_w", Attr.W);
    write("_h", Attr.H);
    write("_minimize", IsIconic());
}
