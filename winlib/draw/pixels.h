#pragma once

#include <cstdint>

// For long runs: several pixels at a time.
void FillPixels(std::uint32_t* first, int count, std::uint32_t pixel);
