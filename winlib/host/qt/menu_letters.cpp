#include "winlib/host/qt/menu_letters.h"

#include "winlib/frames/frame_events.h"
#include "winlib/host/qt/keys.h"

#include <QCoreApplication>
#include <QKeyEvent>
#include <QWidget>

bool TMenuLetters::eventFilter(QObject* receiver, QEvent* event)
{
    if (event->type() != QEvent::KeyPress || !(receiver->inherits("QMenu") || receiver->inherits("QMenuBar")))
        return false;
    const auto& typed = static_cast<const QKeyEvent&>(*event);
    const char32_t letter = RussianLetterOf(VirtualKey(typed.nativeScanCode(), 0));
    if (!letter || typed.text().size() != 1 || typed.text().front().unicode() > '~')
        return false;
    const QChar russian(static_cast<char16_t>(letter));
    QKeyEvent byPlace(QEvent::KeyPress, russian.toUpper().unicode(), typed.modifiers(), russian);
    QCoreApplication::sendEvent(receiver, &byPlace);
    return true;
}
