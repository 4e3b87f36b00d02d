#include "winlib/host/qt/qt_host.h"

#include "winlib/host/qt/conversions.h"
#include "winlib/host/qt/event_clock.h"
#include "winlib/host/qt/file_question.h"
#include "winlib/host/qt/key_repeats.h"
#include "winlib/host/qt/popup_menu.h"

#include <QAbstractEventDispatcher>
#include <QApplication>
#include <QClipboard>
#include <QIcon>
#include <QScreen>
#include <QWindow>

#include <xcb/xcb.h>

TQtHost::TQtHost()
{
    alarm_.setSingleShot(true);
    alarm_.setTimerType(Qt::PreciseTimer);
    QObject::connect(qApp, &QGuiApplication::focusWindowChanged, &alarm_,
                     [this](const QWindow* focused) { ReportActive(focused); });
    qApp->installNativeEventFilter(this);
    KeepReleasesReal();
}

TQtHost::~TQtHost() = default;

TNativeWindow* TQtHost::Find(TNativeId id) const
{
    const auto found = windows_.find(id);
    return found == windows_.end() ? nullptr : found->second.get();
}

// Windows

void TQtHost::CreateNative(TNativeId id, const TNativeSpec& spec)
{
    windows_[id] = std::make_unique<TNativeWindow>(id, spec, Find(spec.owner));
}

void TQtHost::DestroyNative(TNativeId id)
{
    windows_.erase(id);
}

void TQtHost::SetNativeState(TNativeId id, TNativeState state, bool activate)
{
    if (TNativeWindow* window = Find(id))
        window->SetState(state, activate);
}

void TQtHost::PlaceNative(TNativeId id, const TRect& canvas)
{
    if (TNativeWindow* window = Find(id))
        window->Place(canvas);
}

void TQtHost::RaiseNative(TNativeId id, bool activate)
{
    if (TNativeWindow* window = Find(id))
        window->Raise(activate);
}

void TQtHost::SetNativeTitle(TNativeId id, const string& title)
{
    if (TNativeWindow* window = Find(id))
        window->setWindowTitle(ToQt(title));
}

void TQtHost::SetNativeIcon(TNativeId id, const TIcon& icon)
{
    TNativeWindow* window = Find(id);
    if (window && icon.Surface())
        window->setWindowIcon(QIcon(QPixmap::fromImage(Wrap(*icon.Surface(), QImage::Format_ARGB32).copy())));
}

void TQtHost::ShowPicture(TNativeId id, const TSurface& picture, const std::vector<TRect>& changed)
{
    if (TNativeWindow* window = Find(id))
        window->Canvas().ShowPicture(picture, changed);
}

void TQtHost::SetPointer(TNativeId id, const TCursorImage* image, int system)
{
    if (TNativeWindow* window = Find(id))
        window->Canvas().SetPointer(image, system);
}

std::vector<TRect> TQtHost::Screens()
{
    std::vector<TRect> screens{FromQt(QGuiApplication::primaryScreen()->geometry())};
    for (const QScreen* screen : QGuiApplication::screens())
        if (screen != QGuiApplication::primaryScreen())
            screens.push_back(FromQt(screen->geometry()));
    return screens;
}

TRect TQtHost::WorkArea()
{
    return FromQt(QGuiApplication::primaryScreen()->availableGeometry());
}

// Menus and files

void TQtHost::SetMenuBar(TNativeId id, const TMenu* menu)
{
    if (TNativeWindow* window = Find(id))
        window->SetMenuBar(menu);
}

void TQtHost::OpenMenuBar(TNativeId id, char32_t letter)
{
    if (TNativeWindow* window = Find(id))
        window->OpenMenuBar(letter);
}

void TQtHost::BlockMenuBar(TNativeId id, bool blocked)
{
    if (TNativeWindow* window = Find(id))
        window->BlockMenuBar(blocked);
}

void TQtHost::OpenPopupMenu(TNativeId id, const TMenu& menu, const TPoint& screen, const TRect* keepOpen)
{
    ShowPopupMenu(id, menu, screen, keepOpen);
}

void TQtHost::AskForFile(TNativeId owner, const TFileQuestion& question)
{
    AskForFileName(owner, Find(owner), question);
}

// Events

void TQtHost::ReportActive(const QWindow* focused)
{
    // An open menu takes nothing away from the window it belongs to.
    if (focused && focused->type() == Qt::Popup)
        return;
    TNativeId active = 0;
    for (const auto& [id, window] : windows_)
        if (focused && window->windowHandle() == focused)
            active = id;
    if (active == reportedActive_)
        return;
    reportedActive_ = active;
    PostHostEvent({.kind = THostEvent::TKind::Active, .window = active, .time = HostTicks()});
}

// While the desktop moves or sizes a window, it borrows the keyboard. That is no loss of focus.
bool TQtHost::nativeEventFilter(const QByteArray& type, void* message, qintptr*)
{
    if (type != "xcb_generic_event_t")
        return false;
    const auto* event = static_cast<const xcb_generic_event_t*>(message);
    if ((event->response_type & 0x7F) != XCB_FOCUS_OUT ||
        reinterpret_cast<const xcb_focus_out_event_t*>(event)->mode != XCB_NOTIFY_MODE_GRAB)
        return false;
    for (const auto& [id, window] : windows_)
        window->Canvas().LetGoOfKeys();
    return true;
}

void TQtHost::AfterEvents()
{
    // Qt deletes late only in a loop of its own.
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    for (const auto& [id, window] : windows_)
        window->ReportChanges();
}

void TQtHost::TakeEvents()
{
    QCoreApplication::processEvents();
    AfterEvents();
}

void TQtHost::WaitForEvents(int milliseconds)
{
    if (milliseconds >= 0)
        alarm_.start(milliseconds);
    QCoreApplication::processEvents(QEventLoop::AllEvents | QEventLoop::WaitForMoreEvents);
    alarm_.stop();
    AfterEvents();
}

void TQtHost::Wait(int milliseconds)
{
    if (woken_ || milliseconds == 0)
        TakeEvents();
    else
        WaitForEvents(milliseconds);
    woken_ = false;
}

void TQtHost::WakeUp()
{
    woken_ = true;
    QAbstractEventDispatcher::instance(qApp->thread())->wakeUp();
}

void TQtHost::Pause(int milliseconds)
{
    const std::uint32_t end = HostTicks() + static_cast<std::uint32_t>(std::max(0, milliseconds));
    TakeEvents();
    for (;;) {
        const int left = static_cast<int>(end - HostTicks());
        if (left <= 0)
            return;
        WaitForEvents(left);
    }
}

string TQtHost::ClipboardText()
{
    return QGuiApplication::clipboard()->text().toStdString();
}

void TQtHost::SetClipboardText(const string& text)
{
    QGuiApplication::clipboard()->setText(ToQt(text));
}

std::uint32_t TQtHost::Ticks()
{
    return HostTicks();
}
