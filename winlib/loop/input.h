#pragma once

#include "winlib/host/host.h"

class TWindow;

// What the host recorded, turned into messages. Everything about it is decided now, not when it happened.
void HandleHostEvent(const THostEvent& event);

void HandleMouse(const THostEvent& event, TWindow* native);
void HandleKey(const THostEvent& event, TWindow* native);
void NoteKeyState(int key, bool down); // for GetKeyState; buttons are keys too
void ReleaseKeys();                    // all of them, where their releases went to another program
void ForgetInput();                    // held keys and buttons, half a double click
