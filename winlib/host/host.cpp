#include "winlib/host/host.h"

#include <atomic>
#include <cassert>

static std::atomic<THost*> current = nullptr; // other threads wake it

void SetHost(THost* host)
{
    current = host;
}

THost& Host()
{
    THost* host = current;
    assert(host);
    return *host;
}

bool HasHost()
{
    return current != nullptr;
}
