#include "gliv/core/events.h"

constinit const TEvInfoBase TEvInfoBase::defaultEvInfo{};

TEvInfoBase::~TEvInfoBase() = default;
