#include "winlib/system/launch.h"
#include "winlib/system/notes.h"
#include "winlib/system/programs.h"
#include "winlib/values/files.h"

#include <csignal>
#include <filesystem>
#include <limits>

namespace
{

pid_t currentPlayer = 0;

void Silence()
{
    // A player that has ended is no longer ours to stop: its number may be another program's by now.
    if (currentPlayer && WaitForExit(currentPlayer, 0) < 0)
        kill(-currentPlayer, SIGTERM);
    currentPlayer = 0;
}

} // namespace

bool sndPlaySound(const char* path, uint flags)
{
    const string found = path ? FindStoredFile(path) : string();
    if (IsOnlyNoted(string("sound ") + (path ? path : "")))
        return !path || !found.empty();

    Silence();
    if (!path)
        return true;
    if (found.empty())
        return false;
    const string file = std::filesystem::absolute(found); // never taken for an option
    currentPlayer = Launch({{"paplay", file},
                            {"pw-play", file},
                            {"aplay", "-q", file},
                            {"ffplay", "-nodisp", "-autoexit", "-loglevel", "quiet", file}});
    if (currentPlayer && !(flags & SND_ASYNC))
        WaitForExit(currentPlayer, std::numeric_limits<int>::max());
    return currentPlayer != 0;
}
