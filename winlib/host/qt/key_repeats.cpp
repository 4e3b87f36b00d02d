#include "winlib/host/qt/key_repeats.h"

#include <QGuiApplication>

#include <X11/XKBlib.h>

void KeepReleasesReal()
{
    if (QGuiApplication::platformName() != "xcb")
        return;
    if (const auto* x = qGuiApp->nativeInterface<QNativeInterface::QX11Application>(); x && x->display())
        XkbSetDetectableAutoRepeat(x->display(), True, nullptr);
}
