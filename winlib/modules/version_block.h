#pragma once

#include "winlib/values/text.h"

#include <cstdint>
#include <span>

// A text of a version block ("ProductName", "LegalCopyright"); empty when there is none.
string FindVersionText(std::span<const std::uint8_t> block, std::string_view name);
