#include "winlib/system/programs.h"

#include "winlib/loop/boxes.h"
#include "winlib/system/launch.h"
#include "winlib/system/notes.h"
#include "winlib/values/files.h"

#include <filesystem>

#include <unistd.h>

namespace fs = std::filesystem;

namespace
{

constexpr int success = 33;
constexpr int noFile = 2;
constexpr int noDirectory = 3;
constexpr int noAccess = 5;
constexpr int noProgram = 31;

// The path, or why there is none.
string FindToOpen(const string& file, const string& directory, int& failure)
{
    const bool isWhole = file.starts_with('/') || file.starts_with('\\') || directory.empty();
    const string name = isWhole ? file : directory + "/" + file;
    const string path = FindStoredFile(name);
    std::error_code ignored;
    if (path.empty()) {
        string folder = DirectoryOf(name);
        for (char& c : folder)
            c = c == '\\' ? '/' : c;
        failure = folder.empty() || fs::is_directory(folder, ignored) ? noFile : noDirectory;
        return {};
    }
    failure = access(path.c_str(), R_OK) == 0 ? success : noAccess;
    return fs::absolute(path).lexically_normal();
}

} // namespace

bool IsOnlyNoted(const string& request)
{
    TAnswerDesk* desk = AnswerDesk();
    if (desk)
        desk->NoteRequest(request);
    return desk != nullptr;
}

int ShellExecute(HWND, const char*, const char* file, const char*, const char* directory, int)
{
    int answer = noFile;
    const string path = FindToOpen(file ? file : "", directory ? directory : "", answer);
    if (IsOnlyNoted(string("open ") + (file ? file : "")) || answer != success)
        return answer;

    const pid_t opener = Launch({{"xdg-open", path}, {"gio", "open", path}});
    if (!opener)
        return noProgram;
    // It ends soon when nothing opens such files; otherwise it may run as long as the program that does.
    constexpr int patience = 700;
    return WaitForExit(opener, patience) > 0 ? noProgram : success;
}

uint WinExec(const char* command, uint)
{
    static const struct {
        const char* name;
        std::vector<std::vector<string>> programs;
    } known[] = {
        {"calc.exe",
         {{"gnome-calculator"}, {"kcalc"}, {"mate-calc"}, {"galculator"}, {"qalculate-gtk"}, {"xcalc"}}},
        {"notepad.exe",
         {{"gnome-text-editor"},
          {"gedit"},
          {"kwrite"},
          {"kate"},
          {"mousepad"},
          {"pluma"},
          {"featherpad"},
          {"xed"},
          {"xedit"}}}};
    if (IsOnlyNoted(string("run ") + command))
        return success;
    for (const auto& [name, programs] : known) {
        if (EqualNoCase(command, name))
            return Launch(programs) ? success : noFile;
    }
    return noFile;
}
