#pragma once

#include "qlmislib/resources.h"

// The plug-in's own module, and what stands in its resource script under a number.
TModule* PluginModule();

inline TRect RectOf(int id)
{
    return LoadRect(id, PluginModule());
}
inline TPoint PointOf(int id)
{
    return LoadPoint(id, PluginModule());
}
inline TSize SizeOf(int id)
{
    return LoadSize(id, PluginModule());
}
inline TColor ColorOf(int id)
{
    return LoadColor(id, PluginModule());
}
inline int IntOf(int id)
{
    return LoadInt(id, PluginModule());
}
inline double FloatOf(int id)
{
    return LoadFloat(id, PluginModule());
}
inline string TextOf(int id)
{
    return LoadStringA(id, PluginModule());
}
