#include "winlib/host/qt/native_window.h"

#include "winlib/host/qt/conversions.h"
#include "winlib/host/qt/event_clock.h"
#include "winlib/host/qt/menu_mirror.h"

#include <QApplication>
#include <QCloseEvent>
#include <QMenu>
#include <QMenuBar>
#include <QWindow>

#include <chrono>

namespace
{

using namespace std::chrono_literals;

// The desktop confirms a move late. Until it is quiet again, old places that come in are no news.
constexpr auto settlingTime = 200ms;

Qt::WindowFlags FlagsOf(TNativeKind kind)
{
    switch (kind) {
    case TNativeKind::Dialog:
        return Qt::Dialog | Qt::FramelessWindowHint;
    case TNativeKind::Splash:
        return Qt::SplashScreen | Qt::FramelessWindowHint | Qt::WindowStaysOnTopHint |
               Qt::WindowDoesNotAcceptFocus;
    case TNativeKind::Main:
        break;
    }
    return Qt::Window;
}

TNativeState StateOf(const QWidget& window)
{
    if (window.isMinimized())
        return TNativeState::Minimized;
    return window.isMaximized() ? TNativeState::Maximized : TNativeState::Normal;
}

} // namespace

TNativeWindow::TNativeWindow(TNativeId id, const TNativeSpec& spec, const TNativeWindow* owner)
    : QWidget(nullptr, FlagsOf(spec.kind)), id_(id), canvas_(new TCanvas(id, this)),
      reportedPlace_(spec.canvas)
{
    setWindowTitle(ToQt(spec.title));
    setFocusProxy(canvas_);
    settling_.setSingleShot(true);
    settling_.setInterval(settlingTime);
    connect(&settling_, &QTimer::timeout, this, [this] { ReportPlace(); });

    create();
    if (owner)
        windowHandle()->setTransientParent(owner->windowHandle());
    Place(spec.canvas);
}

// Place, size, state

void TNativeWindow::SetState(TNativeState state, bool activate)
{
    reportedState_ = state;
    setAttribute(Qt::WA_ShowWithoutActivating, !activate);
    switch (state) {
    case TNativeState::Hidden:
        hide();
        break;
    case TNativeState::Normal:
        showNormal();
        break;
    case TNativeState::Minimized:
        showMinimized();
        break;
    case TNativeState::Maximized:
        showMaximized();
        break;
    }
    if (activate && (state == TNativeState::Normal || state == TNativeState::Maximized))
        Raise(true);
}

void TNativeWindow::Place(const TRect& canvas)
{
    reportedPlace_ = canvas;
    settling_.start();
    const int menu = MenuHeight(canvas.Width());
    setGeometry(canvas.left, canvas.top - menu, canvas.Width(), canvas.Height() + menu);
}

void TNativeWindow::Raise(bool activate)
{
    raise();
    if (activate)
        activateWindow();
}

int TNativeWindow::MenuHeight(int width) const
{
    if (!menuBar_)
        return 0;
    const int height = menuBar_->heightForWidth(width);
    return height > 0 ? height : menuBar_->sizeHint().height();
}

void TNativeWindow::Arrange()
{
    const int menu = MenuHeight(width());
    if (menuBar_)
        menuBar_->setGeometry(0, 0, width(), menu);
    canvas_->setGeometry(0, menu, width(), std::max(0, height() - menu));
    ReportPlace();
}

void TNativeWindow::ReportPlace()
{
    if (!isVisible() || isMinimized())
        return;
    const TRect place(FromQt(canvas_->mapToGlobal(QPoint())), FromQt(canvas_->rect()).Size());
    if (place == reportedPlace_ || (settling_.isActive() && place.Size() == reportedPlace_.Size()))
        return;
    reportedPlace_ = place;
    PostHostEvent({.kind = THostEvent::TKind::Placed, .window = id_, .time = HostTicks(), .rect = place});
}

void TNativeWindow::resizeEvent(QResizeEvent*)
{
    Arrange();
}
void TNativeWindow::moveEvent(QMoveEvent*)
{
    ReportPlace();
}
void TNativeWindow::showEvent(QShowEvent*)
{
    Arrange();
}

void TNativeWindow::changeEvent(QEvent* event)
{
    QWidget::changeEvent(event);
    if (event->type() != QEvent::WindowStateChange || !isVisible())
        return;
    const TNativeState state = StateOf(*this);
    if (state == reportedState_)
        return;
    reportedState_ = state;
    PostHostEvent({.kind = THostEvent::TKind::State,
                   .window = id_,
                   .time = HostTicks(),
                   .value = static_cast<int>(state)});
    ReportPlace();
}

void TNativeWindow::closeEvent(QCloseEvent* event)
{
    event->ignore();
    PostHostEvent({.kind = THostEvent::TKind::CloseWish, .window = id_, .time = HostTicks()});
}

// Menu bar

void TNativeWindow::SetMenuBar(const TMenu* menu)
{
    if (!menu) {
        if (menuBar_) {
            delete std::exchange(menuBar_, nullptr);
            Arrange();
        }
        return;
    }
    const bool isNew = !menuBar_;
    if (isNew) {
        menuBar_ = new QMenuBar(this);
        menuBar_->setNativeMenuBar(false); // some desktops would take it out of the window
    }
    MirrorMenu(*menuBar_, *menu, [this](int command) {
        PostHostEvent(
            {.kind = THostEvent::TKind::MenuCommand, .window = id_, .time = HostTicks(), .value = command});
    });
    if (isNew)
        menuBar_->show();
    // Until the window is shown, the canvas keeps the place it was given.
    if (!isVisible())
        Place(reportedPlace_);
    else if (menuBar_->height() != MenuHeight(width()))
        Arrange();
}

void TNativeWindow::OpenMenuBar(char32_t letter)
{
    if (!menuBar_)
        return;
    if (letter == 0) {
        SelectMenuBar();
        return;
    }
    for (QAction* item : menuBar_->actions()) {
        const qsizetype mark = item->text().indexOf('&');
        if (mark < 0 || mark + 1 >= item->text().size() || !item->isEnabled())
            continue;
        if (LowerChar(item->text()[mark + 1].unicode()) == LowerChar(letter)) {
            menuBar_->setActiveAction(item);
            return;
        }
    }
}

// Qt has no call for it, but does it for Alt pressed and released alone.
void TNativeWindow::SelectMenuBar()
{
    QKeyEvent press(QEvent::ShortcutOverride, Qt::Key_Alt, Qt::AltModifier);
    QApplication::sendEvent(this, &press);
    QKeyEvent release(QEvent::KeyRelease, Qt::Key_Alt, Qt::NoModifier);
    QApplication::sendEvent(this, &release);
}

void TNativeWindow::BlockMenuBar(bool blocked)
{
    canvas_->BlockMenuKeys(blocked);
    if (menuBar_)
        menuBar_->setAttribute(Qt::WA_TransparentForMouseEvents, blocked);
}

void TNativeWindow::ReportMenuHint()
{
    if (!menuBar_)
        return;
    const QAction* selected = nullptr;
    if (const auto* open = qobject_cast<QMenu*>(QApplication::activePopupWidget()))
        selected = open->activeAction();
    if (!selected && (QApplication::activePopupWidget() || menuBar_->hasFocus()))
        selected = menuBar_->activeAction();
    const int hint = HintOf(selected);
    if (hint == reportedHint_)
        return;
    reportedHint_ = hint;
    PostHostEvent({.kind = THostEvent::TKind::MenuHint, .window = id_, .time = HostTicks(), .value = hint});
}
