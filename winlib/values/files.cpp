#include "winlib/values/files.h"

#include <algorithm>
#include <cstdio>
#include <ctime>
#include <filesystem>
#include <fstream>

#include <sys/stat.h>
#include <unistd.h>

namespace fs = std::filesystem;

namespace
{

string WithSlashes(string name)
{
    std::replace(name.begin(), name.end(), '\\', '/');
    return name;
}

bool IsFile(const string& path)
{
    struct stat about;
    return stat(path.c_str(), &about) == 0 && S_ISREG(about.st_mode);
}

// The names in a directory, sorted; none when it can't be read.
std::vector<string> NamesIn(const string& directory)
{
    std::vector<string> names;
    std::error_code failure;
    fs::directory_iterator entries(directory.empty() ? "." : directory, failure);
    for (; !failure && entries != fs::directory_iterator(); entries.increment(failure))
        names.push_back(entries->path().filename());
    std::sort(names.begin(), names.end());
    return names;
}

// Looks for `rest` below `directory` (empty or ending in "/"), step by step, whatever the letters' case.
string FindBelow(const string& directory, const string& rest)
{
    const size_t slash = rest.find('/');
    const string step = rest.substr(0, slash);
    const bool isLast = slash == string::npos;
    const auto go = [&](const string& name) {
        const string path = directory + name;
        if (isLast)
            return IsFile(path) ? path : string();
        return FindBelow(path + "/", rest.substr(slash + 1));
    };
    if (step.empty() || step == "." || step == "..")
        return go(step);
    for (const string& name : NamesIn(directory)) {
        if (!EqualNoCase(name, step))
            continue;
        if (string found = go(name); !found.empty())
            return found;
    }
    return {};
}

string& StartDirectory()
{
    static string directory = [] {
        std::error_code failure;
        return DirectoryOf(fs::read_symlink("/proc/self/exe", failure).string());
    }();
    return directory;
}

} // namespace

string FindStoredFile(const string& storedName)
{
    const string name = WithSlashes(storedName);
    if (name.empty() || name.find('\0') != string::npos)
        return {};
    if (IsFile(name))
        return name;
    const size_t begin = name.find_first_not_of('/');
    return begin == string::npos ? string() : FindBelow(name.substr(0, begin), name.substr(begin));
}

std::vector<std::uint8_t> ReadWholeFile(const string& storedName, bool* found)
{
    std::vector<std::uint8_t> bytes;
    const string path = FindStoredFile(storedName);
    std::ifstream file(path, std::ios::binary);
    bool whole = !path.empty() && file.is_open();
    if (whole) {
        file.seekg(0, std::ios::end);
        const auto size = static_cast<std::streamoff>(file.tellg());
        file.seekg(0);
        bytes.resize(size > 0 ? size : 0);
        whole = static_cast<bool>(file.read(reinterpret_cast<char*>(bytes.data()), bytes.size()));
        if (!whole)
            bytes.clear();
    }
    if (found)
        *found = whole;
    return bytes;
}

bool ReplaceFile(const string& path, const void* bytes, size_t count)
{
    const string existing = FindStoredFile(path);
    std::error_code failure;
    // A link stays a link: the file behind it is replaced.
    const string target = existing.empty() ? WithSlashes(path) : fs::canonical(existing, failure).string();
    struct stat old;
    const bool exists = stat(target.c_str(), &old) == 0;
    if (target.empty() || (exists && !S_ISREG(old.st_mode))) // renaming would do away with a device or a pipe
        return false;

    string beside = target + ".XXXXXX";
    const int descriptor = mkstemp(beside.data());
    if (descriptor < 0)
        return false;
    const mode_t mode = exists ? old.st_mode & 0777 : 0644;
    std::FILE* file = fdopen(descriptor, "wb");
    const bool written = std::fwrite(bytes, 1, count, file) == count;
    const bool permitted = fchmod(descriptor, mode) == 0;
    const bool closed = std::fclose(file) == 0;
    if (written && permitted && closed && std::rename(beside.c_str(), target.c_str()) == 0)
        return true;
    unlink(beside.c_str());
    return false;
}

std::vector<string> ListFiles(const string& directory, const string& extension)
{
    string folder = WithSlashes(directory);
    if (!folder.empty() && folder.back() != '/')
        folder += '/';
    std::vector<string> names = NamesIn(folder);
    std::erase_if(names, [&](const string& name) {
        return name.size() < extension.size() ||
               !EqualNoCase(std::string_view(name).substr(name.size() - extension.size()), extension) ||
               !IsFile(folder + name);
    });
    return names;
}

bool GetFileStamp(const string& path, uint16_t& date, uint16_t& time)
{
    struct stat about;
    struct tm local;
    const string found = FindStoredFile(path);
    if (found.empty() || stat(found.c_str(), &about) != 0 || !localtime_r(&about.st_mtime, &local))
        return false;
    const int year = std::clamp(local.tm_year + 1900 - 1980, 0, 127);
    date = static_cast<uint16_t>(local.tm_mday + 32 * (local.tm_mon + 1) + 512 * year);
    time = static_cast<uint16_t>(std::min(local.tm_sec, 59) / 2 + 32 * local.tm_min + 2048 * local.tm_hour);
    return true;
}

string DirectoryOf(const string& path)
{
    const size_t last = path.find_last_of("/\\");
    return last == string::npos ? string() : path.substr(0, last + 1);
}

const string& GetStartDirectory()
{
    return StartDirectory();
}

void SetStartDirectory(const string& directory)
{
    string& start = StartDirectory();
    start = directory;
    if (!start.empty() && start.back() != '/')
        start += '/';
}
