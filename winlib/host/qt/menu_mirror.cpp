#include "winlib/host/qt/menu_mirror.h"

#include "winlib/host/qt/conversions.h"

#include <QAction>
#include <QMenu>

namespace
{

int CommandOf(const QAction& action)
{
    return action.data().toInt();
}

bool Shows(const QAction& action, const TMenu::TItem& item)
{
    return action.isSeparator() == item.IsSeparator() && !action.menu() == !item.popup &&
           CommandOf(action) == item.id && action.text() == ToQt(item.text);
}

bool ShowsItems(const QList<QAction*>& actions, const std::vector<TMenu::TItem>& items)
{
    return std::equal(actions.begin(), actions.end(), items.begin(), items.end(),
                      [](const QAction* action, const TMenu::TItem& item) { return Shows(*action, item); });
}

void Rebuild(QWidget& shown, const std::vector<TMenu::TItem>& items, const std::function<void(int)>& chosen)
{
    for (QAction* action : shown.actions()) {
        delete action->menu();
        delete action;
    }
    for (const TMenu::TItem& item : items) {
        auto* action = new QAction(ToQt(item.text), &shown);
        action->setData(item.id);
        action->setSeparator(item.IsSeparator());
        if (item.popup)
            action->setMenu(new QMenu(&shown));
        else
            QObject::connect(action, &QAction::triggered, [action, chosen, id = item.id] {
                action->setChecked(action->isCheckable()); // the check mark is the menu's to change
                chosen(id);
            });
        shown.addAction(action);
    }
}

} // namespace

void MirrorMenu(QWidget& shown, const TMenu& menu, const std::function<void(int)>& chosen)
{
    if (!ShowsItems(shown.actions(), menu.Items()))
        Rebuild(shown, menu.Items(), chosen);

    const QList<QAction*> actions = shown.actions();
    for (int i = 0; i < actions.size(); ++i) {
        const TMenu::TItem& item = menu.Items()[static_cast<std::size_t>(i)];
        actions[i]->setEnabled(item.enabled);
        actions[i]->setCheckable(item.checked);
        actions[i]->setChecked(item.checked);
        if (item.popup)
            MirrorMenu(*actions[i]->menu(), *item.popup, chosen);
    }
}

int HintOf(const QAction* selected)
{
    if (!selected)
        return 0;
    if (!selected->menu())
        return CommandOf(*selected);
    for (const QAction* item : selected->menu()->actions())
        if (CommandOf(*item) != 0)
            return CommandOf(*item) - 1;
    return 0;
}
