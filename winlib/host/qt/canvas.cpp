#include "winlib/host/qt/canvas.h"

#include "winlib/host/qt/conversions.h"
#include "winlib/host/qt/event_clock.h"
#include "winlib/host/qt/keys.h"
#include "winlib/window/messages.h"

#include <QBitmap>
#include <QCursor>
#include <QGuiApplication>
#include <QMouseEvent>
#include <QPaintEngine>
#include <QPainter>
#include <QWheelEvent>

#include <algorithm>
#include <cmath>

namespace
{

constexpr std::size_t mostRectangles = 64; // beyond, their bounding box is quicker
constexpr int wheelStep = 120;
constexpr std::uint32_t opaque = 0xFF000000;
const QColor notYetPictured(192, 192, 192); // where a grown window is ahead of its picture

uint PressedKeys(Qt::MouseButtons buttons, Qt::KeyboardModifiers modifiers)
{
    uint keys = 0;
    if (buttons & Qt::LeftButton)
        keys |= MK_LBUTTON;
    if (buttons & Qt::RightButton)
        keys |= MK_RBUTTON;
    if (buttons & Qt::MiddleButton)
        keys |= MK_MBUTTON;
    if (modifiers & Qt::ShiftModifier)
        keys |= MK_SHIFT;
    if (modifiers & Qt::ControlModifier)
        keys |= MK_CONTROL;
    return keys;
}

int ButtonNumber(Qt::MouseButton button)
{
    switch (button) {
    case Qt::LeftButton:
        return 1;
    case Qt::RightButton:
        return 2;
    case Qt::MiddleButton:
        return 3;
    default:
        return 0;
    }
}

Qt::CursorShape SystemPointer(int system)
{
    switch (system) {
    case IDC_IBEAM:
        return Qt::IBeamCursor;
    case IDC_WAIT:
        return Qt::WaitCursor;
    case IDC_SIZENWSE:
        return Qt::SizeFDiagCursor;
    case IDC_SIZENESW:
        return Qt::SizeBDiagCursor;
    case IDC_SIZEWE:
        return Qt::SizeHorCursor;
    case IDC_SIZENS:
        return Qt::SizeVerCursor;
    default:
        return Qt::ArrowCursor;
    }
}

// What the key types; control characters are left to the virtual key.
char32_t TypedCharacter(const QKeyEvent& event)
{
    const QList<uint> typed = event.text().toUcs4();
    if (typed.isEmpty() || typed[0] < 0x20 || typed[0] == 0x7F)
        return 0;
    return typed[0];
}

} // namespace

TCanvas::TCanvas(TNativeId id, QWidget* parent) : QWidget(parent), id_(id)
{
    setAttribute(Qt::WA_OpaquePaintEvent);
    setAttribute(Qt::WA_NoSystemBackground);
    setMouseTracking(true);
    setFocusPolicy(Qt::StrongFocus);
}

void TCanvas::ShowPicture(const TSurface& picture, const std::vector<TRect>& changed)
{
    picture_ = &picture;
    const int blur = devicePixelRatioF() == std::floor(devicePixelRatioF()) ? 0 : 1; // see DrawSmoothly
    QRegion region;
    if (changed.size() <= mostRectangles) {
        for (const TRect& r : changed)
            region += ToQt(r.InflatedBy(blur, blur));
    } else {
        TRect around;
        for (const TRect& r : changed)
            around |= r;
        region = ToQt(around.InflatedBy(blur, blur));
    }
    repaint(region);
}

void TCanvas::paintEvent(QPaintEvent* event)
{
    QPainter painter(this);
    const QRect pictured = picture_ ? ToQt(picture_->Bounds()) : QRect();
    for (const QRect& exposed : event->region()) {
        const QRect part = exposed & pictured;
        if (part != exposed)
            for (const QRect& bare : QRegion(exposed) - part)
                painter.fillRect(bare, notYetPictured);
        if (!part.isEmpty() && !CopyPicture(painter, part))
            DrawSmoothly(painter, part);
    }
}

// With the pixels around the part, which smoothing blends in: so parts join without seams.
void TCanvas::DrawSmoothly(QPainter& painter, const QRect& part)
{
    const QRect around = part.adjusted(-2, -2, 2, 2) & ToQt(picture_->Bounds());
    painter.setRenderHint(QPainter::SmoothPixmapTransform);
    painter.drawImage(QRectF(around), Wrap(*picture_, QImage::Format_RGB32), QRectF(around));
}

// Into the window's own image, enlarged on scaled screens. Qt's painting takes several times as long. False
// when the window has no such image or the screen's scale is no whole number.
bool TCanvas::CopyPicture(QPainter& painter, const QRect& part)
{
    QPaintDevice* device = painter.paintEngine()->paintDevice();
    const double scale = device->devicePixelRatio();
    const int factor = static_cast<int>(scale);
    if (device->devType() != QInternal::Image || factor != scale)
        return false;
    auto& image = *static_cast<QImage*>(device);
    const QRect to = painter.deviceTransform().mapRect(part);
    if (image.depth() != 32 || !image.rect().contains(to))
        return false;

    const int width = part.width();
    const auto rowOf = [&](int y) {
        return reinterpret_cast<std::uint32_t*>(image.scanLine(to.top() + y)) + to.left();
    };
    for (int y = 0; y < part.height(); ++y) {
        const std::uint32_t* from = picture_->Row(part.top() + y) + part.left();
        std::uint32_t* row = rowOf(y * factor);
        if (factor == 1) {
            for (int x = 0; x < width; ++x)
                row[x] = from[x] | opaque;
            continue;
        }
        for (int x = 0; x < width; ++x)
            std::fill_n(row + static_cast<std::ptrdiff_t>(x) * factor, factor, from[x] | opaque);
        for (int i = 1; i < factor; ++i)
            std::copy_n(row, width * factor, rowOf(y * factor + i));
    }
    return true;
}

void TCanvas::SetPointer(const TCursorImage* image, int system)
{
    if (!image) {
        setCursor(SystemPointer(system));
        return;
    }
    const int factor = std::max(1, static_cast<int>(devicePixelRatioF()));
    const QImage pixels = Wrap(*image->surface, QImage::Format_ARGB32);
    QPixmap pixmap = QPixmap::fromImage(pixels.scaled(pixels.size() * factor));
    pixmap.setDevicePixelRatio(factor);
    setCursor(QCursor(pixmap, image->hotSpot.x, image->hotSpot.y));
}

// Mouse

void TCanvas::PostMouse(THostEvent::TKind kind, const QMouseEvent& event)
{
    THostEvent record{.kind = kind, .window = id_};
    record.time = EventTime(event.timestamp());
    record.position = PixelAt(event.position());
    record.screen = PixelAt(event.globalPosition());
    record.keys = PressedKeys(event.buttons(), event.modifiers());
    if (kind != THostEvent::TKind::MouseMove) {
        record.button = ButtonNumber(event.button());
        if (record.button == 0)
            return;
    }
    PostHostEvent(record);
}

void TCanvas::mouseMoveEvent(QMouseEvent* event)
{
    PostMouse(THostEvent::TKind::MouseMove, *event);
}
void TCanvas::mousePressEvent(QMouseEvent* event)
{
    PostMouse(THostEvent::TKind::MouseDown, *event);
}
void TCanvas::mouseReleaseEvent(QMouseEvent* event)
{
    PostMouse(THostEvent::TKind::MouseUp, *event);
}
void TCanvas::mouseDoubleClickEvent(QMouseEvent* event)
{
    PostMouse(THostEvent::TKind::MouseDown, *event);
}

void TCanvas::leaveEvent(QEvent*)
{
    THostEvent record{.kind = THostEvent::TKind::MouseLeave, .window = id_, .time = HostTicks()};
    record.screen = FromQt(QCursor::pos());
    record.position = FromQt(mapFromGlobal(QCursor::pos()));
    record.keys = PressedKeys(QGuiApplication::mouseButtons(), QGuiApplication::keyboardModifiers());
    PostHostEvent(record);
}

void TCanvas::wheelEvent(QWheelEvent* event)
{
    wheelRest_ += event->angleDelta().y();
    const int steps = wheelRest_ / wheelStep;
    wheelRest_ %= wheelStep;
    if (steps == 0)
        return;
    THostEvent record{.kind = THostEvent::TKind::MouseWheel, .window = id_};
    record.time = EventTime(event->timestamp());
    record.position = PixelAt(event->position());
    record.screen = PixelAt(event->globalPosition());
    record.keys = PressedKeys(event->buttons(), event->modifiers());
    record.value = steps;
    PostHostEvent(record);
}

// Keys

bool TCanvas::event(QEvent* event)
{
    // Accepted here, a key comes as a key: the menu bar's own access letters and Alt would be quicker.
    if (event->type() == QEvent::ShortcutOverride) {
        event->accept();
        return true;
    }
    return QWidget::event(event);
}

void TCanvas::keyPressEvent(QKeyEvent* event)
{
    THostEvent record{.kind = THostEvent::TKind::KeyDown, .window = id_};
    record.time = EventTime(event->timestamp());
    record.key = VirtualKey(event->nativeScanCode(), event->nativeVirtualKey());
    record.character = TypedCharacter(*event);
    record.keys = PressedKeys(QGuiApplication::mouseButtons(), event->modifiers());
    record.alt = event->modifiers() & Qt::AltModifier;
    record.repeat = !pressedKeys_.insert({event->nativeScanCode(), record.key}).second;
    if (record.key != 0 || record.character != 0)
        PostHostEvent(record);
}

void TCanvas::keyReleaseEvent(QKeyEvent* event)
{
    if (event->isAutoRepeat()) // Qt makes one up before every repeat
        return;
    const auto pressed = pressedKeys_.find(event->nativeScanCode());
    if (pressed == pressedKeys_.end())
        return;
    const int key = pressed->second; // as it went down, whatever the layout is by now
    pressedKeys_.erase(pressed);
    PostKeyUp(key, PressedKeys(QGuiApplication::mouseButtons(), event->modifiers()),
              EventTime(event->timestamp()), false);
}

void TCanvas::PostKeyUp(int key, uint keys, std::uint32_t time, bool lost)
{
    if (key == 0)
        return;
    THostEvent record{.kind = THostEvent::TKind::KeyUp, .window = id_, .time = time};
    record.key = key;
    record.keys = keys;
    record.lost = lost;
    PostHostEvent(record);
}

void TCanvas::LetGoOfKeys()
{
    for (const auto& [scanCode, key] : std::exchange(pressedKeys_, {}))
        PostKeyUp(key, PressedKeys(QGuiApplication::mouseButtons(), {}), HostTicks(), true);
}

void TCanvas::focusOutEvent(QFocusEvent*)
{
    LetGoOfKeys();
}
