#pragma once

#include "winlib/frames/menu.h"

#include <QWidget>

#include <functional>

class QAction;

// Makes a QMenu or QMenuBar show what the menu says. Items keep their objects as long as only their state
// changes, so that an open menu stays open. `chosen` gets the command.
void MirrorMenu(QWidget& shown, const TMenu& menu, const std::function<void(int)>& chosen);

// What a hint is looked up by: the command, or a pop-up's first command − 1; 0 for nothing.
int HintOf(const QAction* selected);
