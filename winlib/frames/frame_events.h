#pragma once

#include "winlib/values/types.h"

// What the loop tells the frames: choices from the host's menus, keys before they reach a window, idle time.

void MenuBarChosen(HWND frame, int command);   // THostEvent::MenuCommand
void MenuBarSelected(HWND frame, int command); // THostEvent::MenuHint
void PopupMenuClosed(int choice);              // THostEvent::PopupClosed; 0: none

// Dialog keys: Tab, Enter, Esc and access letters, for the nearest frame at or above `target` that
// handles the keyboard. Comes after the accelerators and before WM_KEYDOWN; true: taken.
bool HandleFrameKey(HWND target, int key, char32_t character, bool alt);

// Idle work: asks the enablers for every menu item and bar button.
void UpdateCommands();
