#include "gliv/core/events.h"

#include "gliv/core/host_window.h"

constinit const TEvInfoBase TEvInfoBase::defaultEvInfo{};

TEvInfoBase::~TEvInfoBase() = default;

TEvHandlerBase::TEvHandlerBase(THostWindow* host, int id, TEvent events) : sourceId(id), mask(events)
{
    assert(host);
    host->RegisterEvHandler(this);
}

TEvHandlerBase::~TEvHandlerBase() = default;
