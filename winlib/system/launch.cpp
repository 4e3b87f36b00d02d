#include "winlib/system/launch.h"

#include <chrono>
#include <csignal>
#include <thread>

#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

namespace
{

// Programs that were started and not yet waited for. Their ends are taken note of whenever another one
// starts.
std::vector<pid_t>& Running()
{
    static std::vector<pid_t> programs;
    return programs;
}

class TSpawnSetting
{
public:
    TSpawnSetting()
    {
        posix_spawn_file_actions_init(&actions_);
        for (const int stream : {STDIN_FILENO, STDOUT_FILENO, STDERR_FILENO})
            posix_spawn_file_actions_addopen(&actions_, stream, "/dev/null", O_RDWR, 0);
        posix_spawn_file_actions_addclosefrom_np(&actions_, STDERR_FILENO + 1);
        sigset_t none;
        sigemptyset(&none);
        posix_spawnattr_init(&attributes_);
        posix_spawnattr_setsigmask(&attributes_, &none);
        posix_spawnattr_setflags(&attributes_, POSIX_SPAWN_SETSID | POSIX_SPAWN_SETSIGMASK);
    }
    ~TSpawnSetting()
    {
        posix_spawn_file_actions_destroy(&actions_);
        posix_spawnattr_destroy(&attributes_);
    }
    TSpawnSetting(const TSpawnSetting&) = delete;

    pid_t Start(const std::vector<string>& command) const
    {
        std::vector<char*> arguments;
        for (const string& argument : command)
            arguments.push_back(const_cast<char*>(argument.c_str()));
        arguments.push_back(nullptr);
        pid_t program = 0;
        const int failure =
            posix_spawnp(&program, arguments[0], &actions_, &attributes_, arguments.data(), environ);
        return failure == 0 ? program : 0;
    }

private:
    posix_spawn_file_actions_t actions_;
    posix_spawnattr_t attributes_;
};

} // namespace

pid_t Launch(const std::vector<std::vector<string>>& commands)
{
    std::erase_if(Running(), [](pid_t program) { return waitpid(program, nullptr, WNOHANG) != 0; });
    const TSpawnSetting setting;
    for (const auto& command : commands) {
        if (const pid_t program = setting.Start(command)) {
            Running().push_back(program);
            return program;
        }
    }
    return 0;
}

int WaitForExit(pid_t program, int milliseconds)
{
    using namespace std::chrono;
    const auto end = steady_clock::now() + std::chrono::milliseconds(milliseconds);
    int status = 0;
    while (waitpid(program, &status, WNOHANG) == 0) {
        if (steady_clock::now() >= end)
            return -1;
        std::this_thread::sleep_for(5ms);
    }
    std::erase(Running(), program);
    return WIFEXITED(status) ? WEXITSTATUS(status) : 1;
}
