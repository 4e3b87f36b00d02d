#include "winlib/system/launch.h"

#include <chrono>
#include <csignal>
#include <thread>

#include <fcntl.h>
#include <poll.h>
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
    explicit TSpawnSetting(int output = -1)
    {
        posix_spawn_file_actions_init(&actions_);
        for (const int stream : {STDIN_FILENO, STDOUT_FILENO, STDERR_FILENO})
            posix_spawn_file_actions_addopen(&actions_, stream, "/dev/null", O_RDWR, 0);
        if (output >= 0)
            posix_spawn_file_actions_adddup2(&actions_, output, STDOUT_FILENO);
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

TPipedProgram::TPipedProgram(const std::vector<string>& command)
{
    int ends[2];
    if (pipe2(ends, O_CLOEXEC) != 0)
        return;
    pipe_ = ends[0];
    program_ = TSpawnSetting(ends[1]).Start(command);
    close(ends[1]);
    isAtEnd_ = program_ == 0;
}

TPipedProgram::~TPipedProgram()
{
    if (pipe_ >= 0)
        close(pipe_);
    if (program_ == 0)
        return;
    kill(program_, SIGKILL);
    Running().push_back(program_);
    WaitForExit(program_, 1000);
}

bool TPipedProgram::ReadUpTo(string& bytes, size_t size, int milliseconds)
{
    using namespace std::chrono;
    const auto end = steady_clock::now() + std::chrono::milliseconds(milliseconds);
    while (bytes.size() < size && !isAtEnd_) {
        pollfd waiting{pipe_, POLLIN, 0};
        const auto left = duration_cast<std::chrono::milliseconds>(end - steady_clock::now()).count();
        if (poll(&waiting, 1, static_cast<int>(std::max<long>(left, 0))) <= 0)
            break;
        char chunk[65536];
        const ssize_t count = read(pipe_, chunk, std::min(sizeof chunk, size - bytes.size()));
        isAtEnd_ = count <= 0;
        if (!isAtEnd_)
            bytes.append(chunk, count);
    }
    return bytes.size() >= size;
}
