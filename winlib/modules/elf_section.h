#pragma once

#include "winlib/values/text.h"

#include <cstdint>
#include <optional>
#include <vector>

// The bytes of a section of a program or library, read from its file without loading it: empty when it has no
// such section, nothing when the file is missing or no such thing.
std::optional<std::vector<std::uint8_t>> ReadElfSection(const string& path, std::string_view section);
