#pragma once

#include "winlib/values/types.h"

// Asks the windows on a command's way whether it can be given now. Enablers run on idle, for menu items and
// buttons.
class TCommandEnabler
{
public:
    explicit TCommandEnabler(uint id) : Id(id) {}
    const uint Id;

    void Enable(bool on = true)
    {
        handled_ = true;
        enabled_ = on;
    }
    bool IsHandled() const { return handled_; }
    bool IsEnabled() const { return enabled_; }

private:
    bool handled_ = false;
    bool enabled_ = false;
};
