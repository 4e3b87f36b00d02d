#include "winlib/host/host.h"

#include <cassert>

static THost* current = nullptr;

void SetHost(THost* host)
{
    current = host;
}

THost& Host()
{
    assert(current);
    return *current;
}

bool HasHost()
{
    return current != nullptr;
}
