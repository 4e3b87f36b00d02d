#include "winlib/host/qt/native_window.h"

#include "winlib/host/qt/conversions.h"
#include "winlib/host/qt/event_clock.h"
#include "winlib/host/qt/menu_mirror.h"

#include <QApplication>
#include <QCloseEvent>
#include <QMenu>
#include <QMenuBar>
#include <QProxyStyle>
#include <QScreen>
#include <QStyleOption>
#include <QWindow>

#include <chrono>
#include <cstdlib>
#include <memory>

#include <xcb/xcb.h>

namespace
{

using namespace std::chrono_literals;

// The desktop confirms a move late. Until it is quiet again, old places that come in are no news.
constexpr auto settlingTime = 200ms;

Qt::WindowFlags FlagsOf(const TNativeSpec& spec)
{
    switch (spec.kind) {
    case TNativeKind::Dialog:
        // Without an owner nothing else keeps it from lying unseen below a splash.
        return Qt::Dialog | Qt::FramelessWindowHint |
               (spec.owner ? Qt::WindowFlags() : Qt::WindowStaysOnTopHint);
    case TNativeKind::Splash:
        return Qt::SplashScreen | Qt::FramelessWindowHint | Qt::WindowStaysOnTopHint |
               Qt::WindowDoesNotAcceptFocus;
    case TNativeKind::Main:
        break;
    }
    // The desktop keeps dialogs above their owner, and nothing else.
    return spec.owner ? Qt::Dialog | Qt::WindowTitleHint | Qt::WindowSystemMenuHint |
                            Qt::WindowMinMaxButtonsHint | Qt::WindowCloseButtonHint
                      : Qt::WindowFlags(Qt::Window);
}

TNativeState StateOf(const QWidget& window)
{
    if (window.isMinimized())
        return TNativeState::Minimized;
    return window.isMaximized() ? TNativeState::Maximized : TNativeState::Normal;
}

// Some styles show the item that the keyboard has selected only once its menu is open.
class TMenuBarStyle : public QProxyStyle
{
public:
    void drawControl(ControlElement element, const QStyleOption* option, QPainter* painter,
                     const QWidget* widget) const override
    {
        const auto* item = qstyleoption_cast<const QStyleOptionMenuItem*>(option);
        if (element != CE_MenuBarItem || !item || !widget || !widget->hasFocus() ||
            !item->state.testFlag(State_Selected)) {
            QProxyStyle::drawControl(element, option, painter, widget);
            return;
        }
        QStyleOptionMenuItem selected = *item;
        selected.state |= State_Sunken;
        QProxyStyle::drawControl(element, &selected, painter, widget);
    }
};

// Asks the X server: for a bare window that opens without activation Qt keeps the corner that it had before
// the desktop moved it to its place.
TPoint CornerOnScreen(const QWidget& window)
{
    const auto* x = qApp->nativeInterface<QNativeInterface::QX11Application>();
    if (!x || QGuiApplication::platformName() != "xcb")
        return FromQt(window.mapToGlobal(QPoint()));
    const xcb_window_t root = xcb_setup_roots_iterator(xcb_get_setup(x->connection())).data->root;
    const auto question = xcb_translate_coordinates(x->connection(), window.winId(), root, 0, 0);
    const std::unique_ptr<xcb_translate_coordinates_reply_t, decltype(&std::free)> answer(
        xcb_translate_coordinates_reply(x->connection(), question, nullptr), &std::free);
    if (!answer)
        return FromQt(window.mapToGlobal(QPoint()));
    // Scaled screens keep their corner and count from there in their own pixels.
    const QPoint screen = window.screen()->geometry().topLeft();
    const QPoint pixels = QPoint(answer->dst_x, answer->dst_y) - screen;
    return PixelAt(QPointF(pixels) / window.devicePixelRatioF() + screen);
}

} // namespace

TNativeWindow::TNativeWindow(TNativeId id, const TNativeSpec& spec, const TNativeWindow* owner)
    : QWidget(nullptr, FlagsOf(spec)), id_(id), canvas_(new TCanvas(id, this)), reportedPlace_(spec.canvas)
{
    setWindowTitle(ToQt(spec.title));
    setFocusProxy(canvas_);
    settling_.setSingleShot(true);
    settling_.setInterval(settlingTime);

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
    toldPlace_ = {};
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
}

void TNativeWindow::ReportChanges()
{
    if (!isVisible())
        return;
    ReportState();
    ReportPlace();
    ReportMenuHint();
}

void TNativeWindow::ReportState()
{
    const TNativeState state = StateOf(*this);
    if (state == reportedState_)
        return;
    reportedState_ = state;
    PostHostEvent({.kind = THostEvent::TKind::State,
                   .window = id_,
                   .time = HostTicks(),
                   .value = static_cast<int>(state)});
}

void TNativeWindow::ReportPlace()
{
    if (isMinimized())
        return;
    const TRect told(FromQt(canvas_->mapToGlobal(QPoint())), FromQt(canvas_->rect()).Size());
    if (told == toldPlace_ || (settling_.isActive() && told.Size() == reportedPlace_.Size()))
        return;
    toldPlace_ = told;
    const TRect place(CornerOnScreen(*this) + FromQt(canvas_->pos()), told.Size());
    if (place == reportedPlace_)
        return;
    reportedPlace_ = place;
    PostHostEvent({.kind = THostEvent::TKind::Placed, .window = id_, .time = HostTicks(), .rect = place});
}

void TNativeWindow::resizeEvent(QResizeEvent*)
{
    Arrange();
}
void TNativeWindow::showEvent(QShowEvent*)
{
    Arrange();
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
        auto* style = new TMenuBarStyle;
        style->setParent(menuBar_);
        menuBar_->setStyle(style);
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

// Qt has no call for it, but does it for Alt pressed and released alone. A modifier key's own event counts
// itself among the modifiers.
void TNativeWindow::SelectMenuBar()
{
    QKeyEvent press(QEvent::ShortcutOverride, Qt::Key_Alt, Qt::NoModifier);
    QApplication::sendEvent(this, &press);
    QKeyEvent release(QEvent::KeyRelease, Qt::Key_Alt, Qt::NoModifier);
    QApplication::sendEvent(this, &release);
}

void TNativeWindow::BlockMenuBar(bool blocked)
{
    if (menuBar_)
        menuBar_->setAttribute(Qt::WA_TransparentForMouseEvents, blocked);
}

void TNativeWindow::ReportMenuHint()
{
    if (!menuBar_)
        return;
    const QAction* selected = menuBar_->activeAction();
    const bool isOpen = selected && selected->menu() && selected->menu()->isVisible();
    if (isOpen) {
        const auto* innermost = qobject_cast<QMenu*>(QApplication::activePopupWidget());
        if (innermost && innermost->activeAction())
            selected = innermost->activeAction();
    } else if (!menuBar_->hasFocus()) {
        selected = nullptr; // the mouse merely passes
    }
    const int hint = HintOf(selected);
    if (hint == reportedHint_)
        return;
    reportedHint_ = hint;
    PostHostEvent({.kind = THostEvent::TKind::MenuHint, .window = id_, .time = HostTicks(), .value = hint});
}
