#pragma once

#include "winlib/draw/surface.h"

#include <memory>

// The pictures of message boxes, 32 × 32, drawn by code: IDI_HAND, IDI_QUESTION, IDI_EXCLAMATION,
// IDI_ASTERISK. Any other number gives the question mark.
std::shared_ptr<const TSurface> SystemIconSurface(int id);
