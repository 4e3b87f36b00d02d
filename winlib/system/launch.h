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

// A program whose standard output is read through a pipe. It ends with this object.
class TPipedProgram
{
public:
    explicit TPipedProgram(const std::vector<string>& command);
    ~TPipedProgram();
    TPipedProgram(const TPipedProgram&) = delete;

    bool IsStarted() const { return program_ != 0; } // false: it isn't installed
    bool IsAtEnd() const { return isAtEnd_; }
    // Appends its output until `bytes` has that size, but waits no longer than given. False: it is still
    // shorter.
    bool ReadUpTo(string& bytes, size_t size, int milliseconds);

private:
    pid_t program_ = 0;
    int pipe_ = -1;
    bool isAtEnd_ = true;
};
