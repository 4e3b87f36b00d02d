#include "winlib/host/qt/scale.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <sstream>

#include <X11/Xlib.h>

namespace
{

constexpr TSize leastScreen(1366, 768);
constexpr int plainDpi = 96;
constexpr const char* scaleVariable = "QT_SCALE_FACTOR";
constexpr const char* dpiVariable = "QT_FONT_DPI";

} // namespace

double ScaleFor(double desktop, const TSize& screen)
{
    const double most = std::min(1.0 * screen.cx / leastScreen.cx, 1.0 * screen.cy / leastScreen.cy);
    const double whole = std::round(desktop);
    return std::max(1.0, whole <= most ? whole : std::floor(4 * std::min(desktop, most)) / 4);
}

// Qt knows the screens only when its scale is settled: the X server is asked before.
TScaleRequest::TScaleRequest()
{
    Display* const display = std::getenv(dpiVariable) ? nullptr : XOpenDisplay(nullptr);
    if (!display)
        return;
    const char* const dpi = XGetDefault(display, "Xft", "dpi");
    const double desktop = dpi ? std::atof(dpi) / plainDpi : 1;
    const int screen = DefaultScreen(display);
    const TSize size(DisplayWidth(display, screen), DisplayHeight(display, screen));
    XCloseDisplay(display);

    if (desktop <= 1)
        return;
    Tell(scaleVariable, ScaleFor(desktop, size));
    Tell(dpiVariable, plainDpi); // or Qt would multiply the scale, the user's too, by the desktop's
}

TScaleRequest::~TScaleRequest()
{
    for (const char* variable : told_)
        unsetenv(variable);
}

void TScaleRequest::Tell(const char* variable, double value)
{
    if (std::getenv(variable))
        return;
    std::ostringstream text;
    text << value;
    setenv(variable, text.str().c_str(), 1);
    told_.push_back(variable);
}
