#pragma once

#include <cstdint>

// Milliseconds since the machine started.
std::uint32_t HostTicks();

// The X server stamps every event when it happens. Its clock may have another start than ours: the smallest
// lag ever seen is taken for the difference, so that the time between two presses stays right even when a
// busy program takes them in late.
std::uint32_t EventTime(std::uint64_t serverTime);
