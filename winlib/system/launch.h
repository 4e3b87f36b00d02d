#pragma once

#include "winlib/values/text.h"

#include <vector>

#include <sys/types.h>

// Other programs run in a session of their own, without our standard streams, and outlive us. No shell reads
// their arguments.

// The first of the commands whose program is installed; 0 when none is.
pid_t Launch(const std::vector<std::vector<string>>& commands);

// Waits for the end of a launched program, but no longer than given; its exit code, or −1 when it still runs.
int WaitForExit(pid_t program, int milliseconds);
