#pragma once

#include "winlib/values/types.h"

class TWindow;

// What the loop tells the frames: choices from the host's menus, keys before they reach a window, idle time.

void MenuBarChosen(HWND frame, int command);   // THostEvent::MenuCommand
void MenuBarSelected(HWND frame, int command); // THostEvent::MenuHint
void PopupMenuClosed(int choice);              // THostEvent::PopupClosed; 0: none

// Dialog keys: Tab, Enter, Esc and access letters, for the nearest frame at or above `target` that
// handles the keyboard. Comes after the accelerators and before WM_KEYDOWN; true: taken.
bool HandleFrameKey(HWND target, int key, char32_t character, bool alt);

// Idle work: asks the enablers for every menu item and bar button.
void UpdateCommands();
// Ctrl+F4 closes the active child of the workspace, Ctrl+F6 goes to the next one. True: the key is taken.
bool HandleWorkspaceKey(HWND target, int key);

// Access letters work under any keyboard layout, by the key's place.
char32_t RussianLetterOf(int key); // what it types under the Russian layout; 0: no letter
char32_t MenuLetter(const TWindow& window, int key, char32_t character); // meant for the window's menu bar
