#pragma once

#include "winlib/values/text.h"
#include "winlib/values/types.h"

// Sounds, help and other programs, through whatever the desktop has. No shell is involved.

inline constexpr uint SND_SYNC = 0;
inline constexpr uint SND_ASYNC = 1;

// First silences the sound that is playing, even if the file is missing. The player outlives the program.
bool sndPlaySound(const char* path, uint flags);

inline constexpr uint HELP_CONTEXT = 1; // data: the topic's number
inline constexpr uint HELP_QUIT = 2;
inline constexpr uint HELP_CONTENTS = 3;
inline constexpr uint HELP_HELPONHELP = 4;

// One viewer per file. A help file is UTF-8 Markdown: a line "# 101 Title" begins topic 101, the first topic
// is the contents. The viewer never keeps the program alive.
bool WinHelp(HWND owner, const char* file, uint command, std::uintptr_t data);

// Opens a file with the program that the desktop has for it. 33, or 2: no such file, 3: no such directory, 5:
// no access, 31: no program.
int ShellExecute(HWND owner, const char* verb, const char* file, const char* parameters,
                 const char* directory, int show);

// "calc.exe" and "notepad.exe" start the desktop's calculator and editor. Above 31 is success.
uint WinExec(const char* command, uint show);
