#include "winlib/host/qt/event_clock.h"

#include <chrono>

std::uint32_t HostTicks()
{
    const auto sinceStart = std::chrono::steady_clock::now().time_since_epoch();
    return static_cast<std::uint32_t>(
        std::chrono::duration_cast<std::chrono::milliseconds>(sinceStart).count());
}

std::uint32_t EventTime(std::uint64_t serverTime)
{
    const std::uint32_t now = HostTicks();
    if (serverTime == 0) // made by Qt itself
        return now;

    static bool known = false;
    static std::uint32_t difference = 0;
    const std::uint32_t seen = now - static_cast<std::uint32_t>(serverTime);
    if (!known || static_cast<std::int32_t>(seen - difference) < 0)
        difference = seen;
    known = true;
    return static_cast<std::uint32_t>(serverTime) + difference;
}
