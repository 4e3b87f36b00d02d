#pragma once

#include "winlib/host/host.h"

#include <functional>

// Answers of the host that come as records: a chosen menu item, a chosen file. The next record of this kind
// goes to the handler, once, from the loop; a later call replaces an earlier one.
void ExpectHostEvent(THostEvent::TKind kind, std::function<void(const THostEvent&)> handler);
