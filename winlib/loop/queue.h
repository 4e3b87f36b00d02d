#pragma once

#include "winlib/host/host.h"
#include "winlib/window/response.h"

#include <optional>
#include <variant>

// The one queue of posts and input, in order of arrival. Every function may be called from any thread.

using TRecord = std::variant<TMsg, THostEvent>;

std::optional<TRecord> TakeRecord();
bool IsQueueEmpty();
void ClearQueue();

int ButtonKey(int button); // mouse buttons are keys too

// The keys as they are now, before what waits in the queue has been handled.
bool IsKeyDownNow(int key);
bool TakeKeyPressed(int key); // since the last query
