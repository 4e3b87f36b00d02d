#include "winlib/host/qt/popup_menu.h"

#include "winlib/host/qt/conversions.h"
#include "winlib/host/qt/event_clock.h"
#include "winlib/host/qt/menu_mirror.h"

#include <QMenu>
#include <QMouseEvent>
#include <QTimer>

namespace
{

class TPopupMenu : public QMenu
{
public:
    TPopupMenu(TNativeId owner, const TMenu& menu, const TRect* keepOpen)
        : owner_(owner), keepOpen_(keepOpen ? *keepOpen : TRect())
    {
        MirrorMenu(*this, menu, [this](int command) { chosen_ = command; });
        // A menu closes before it tells what was chosen.
        connect(this, &QMenu::aboutToHide, this,
                [this] { QTimer::singleShot(0, this, [this] { Answer(); }); });
    }

protected:
    void mousePressEvent(QMouseEvent* event) override
    {
        if (!keepOpen_.Contains(PixelAt(event->globalPosition())))
            QMenu::mousePressEvent(event);
    }
    void mouseReleaseEvent(QMouseEvent* event) override
    {
        if (!keepOpen_.Contains(PixelAt(event->globalPosition())))
            QMenu::mouseReleaseEvent(event);
    }

private:
    void Answer()
    {
        PostHostEvent({.kind = THostEvent::TKind::PopupClosed,
                       .window = owner_,
                       .time = HostTicks(),
                       .value = chosen_});
        deleteLater();
    }

    TNativeId owner_;
    TRect keepOpen_;
    int chosen_ = 0;
};

} // namespace

void ShowPopupMenu(TNativeId owner, const TMenu& menu, const TPoint& screen, const TRect* keepOpen)
{
    (new TPopupMenu(owner, menu, keepOpen))->popup({screen.x, screen.y});
}
