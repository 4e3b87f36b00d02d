#pragma once

#include "winlib/host/host.h"

// Opens a context menu. It answers with one PopupClosed record and vanishes.
void ShowPopupMenu(TNativeId owner, const TMenu& menu, const TPoint& screen, const TRect* keepOpen);
