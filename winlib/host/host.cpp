#include "winlib/host/headless/headless_host.h"

#include <atomic>

static std::atomic<THost*> current = nullptr; // other threads wake it

void SetHost(THost* host)
{
    current = host;
}

THost& Host()
{
    static auto* none = new THeadlessHost;
    THost* host = current;
    return host ? *host : *none;
}
