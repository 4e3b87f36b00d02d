#pragma once

#include "winlib/draw/surface.h"
#include "winlib/values/geometry.h"
#include "winlib/values/text.h"

#include <QImage>
#include <QRect>
#include <QString>

inline QRect ToQt(const TRect& r)
{
    return {r.left, r.top, r.Width(), r.Height()};
}
inline TRect FromQt(const QRect& r)
{
    return {r.x(), r.y(), r.x() + r.width(), r.y() + r.height()};
}
inline TPoint FromQt(const QPoint& p)
{
    return {p.x(), p.y()};
}
// The pixel that a point on a scaled screen lies in.
inline TPoint PixelAt(const QPointF& p)
{
    return {static_cast<int>(std::floor(p.x())), static_cast<int>(std::floor(p.y()))};
}

inline QString ToQt(const string& text)
{
    return QString::fromUtf8(text.data(), static_cast<qsizetype>(text.size()));
}

// Shares the surface's pixels.
inline QImage Wrap(const TSurface& surface, QImage::Format format)
{
    const qsizetype bytesPerLine = (surface.Row(1) - surface.Row(0)) * 4;
    return {reinterpret_cast<const uchar*>(surface.Row(0)), surface.Width(), surface.Height(), bytesPerLine,
            format};
}
