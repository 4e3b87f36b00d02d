#pragma once

#include <QObject>

// Lets open menus take their Russian access letters under a Latin keyboard layout.
class TMenuLetters : public QObject
{
public:
    bool eventFilter(QObject* receiver, QEvent* event) override;
};
