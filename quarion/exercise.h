#pragma once

#include "winlib/values/text.h"

#include <cstdint>
#include <span>

class TMDIClient;

// Opens the exercise that an entry of a data container describes. One of another kind, or a cut one, opens
// nothing.
void OpenExercise(TMDIClient& client, const string& title, std::span<const std::uint8_t> entry);
