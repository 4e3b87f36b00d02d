// Opens a window on a real display and looks at the screen: what is drawn arrives there, in
// the right place. Works as a program, since the host brings its own main.

#include "winlib/draw/dc.h"
#include "winlib/frames/frame_window.h"
#include "winlib/host/host.h"
#include "winlib/loop/application.h"
#include "winlib/window/desktop.h"

#include <clocale>
#include <cstdio>
#include <cstdlib>
#include <cstring>

#include <X11/Xlib.h>
#include <X11/Xutil.h>

namespace
{

constexpr TRect place{50, 60, 250, 160};
constexpr TPoint spot{20, 30}; // of the client area
constexpr TColor paint{10, 200, 30};

TColor ScreenColor(const TPoint& screen)
{
    static Display* display = XOpenDisplay(nullptr);
    XImage* image =
        XGetImage(display, DefaultRootWindow(display), screen.x, screen.y, 1, 1, AllPlanes, ZPixmap);
    if (!image)
        return TColor::Transparent;
    const unsigned long pixel = XGetPixel(image, 0, 0);
    XDestroyImage(image);
    return ColorOf(static_cast<std::uint32_t>(pixel));
}

class TMain : public TFrameWindow
{
public:
    TMain() : TFrameWindow(nullptr, "Screen test")
    {
        Attr.X = place.left;
        Attr.Y = place.top;
        Attr.W = place.Width();
        Attr.H = place.Height();
    }
};

bool IsSeen(TMain& window)
{
    TClientDC(window).FillRect({spot, TSize(1, 1)}, TBrush(paint));
    const TPoint screen = window.ClientToScreen(spot);
    return ScreenColor(screen) == paint && ScreenColor(screen + TPoint(1, 0)) != paint;
}

} // namespace

int OwlMain(int, char* argv[])
{
    constexpr std::uint32_t patience = 5000;
    TMain window;
    window.Create();
    const std::uint32_t start = GetTickCount();
    bool seen = false;
    while (!seen && GetTickCount() - start < patience) {
        seen = IsSeen(window);
        Sleep(20);
    }
    window.Destroy();

    const bool inC = std::strcmp(std::setlocale(LC_NUMERIC, nullptr), "C") == 0;
    std::printf("picture %s, numbers %s, program %s\n", seen ? "seen" : "MISSING", inC ? "in C" : "LOCALISED",
                argv[0]);
    return seen && inC && argv[0][0] == '/' ? EXIT_SUCCESS : EXIT_FAILURE;
}
