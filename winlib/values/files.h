#pragma once

#include "winlib/values/text.h"

#include <cstdint>
#include <vector>

// Files by the names that content and settings store: "\" counts as "/", letter case is forgiven, a directory
// is no file. All of these answer an empty result where there is nothing, and never throw.

string FindStoredFile(const string& storedName); // the real path
std::vector<std::uint8_t> ReadWholeFile(const string& storedName, bool* found = nullptr);

// Writes beside the file and renames.
bool ReplaceFile(const string& path, const void* bytes, size_t count);

// The names of the normal files of a directory that end in `extension` (without letter case), sorted.
std::vector<string> ListFiles(const string& directory, const string& extension);

// Date and time of the last write as two 16-bit words: day + 32·month + 512·(year − 1980) and
// seconds / 2 + 32·minute + 2048·hour, local time. False when there is no such file.
bool GetFileStamp(const string& path, uint16_t& date, uint16_t& time);

// Up to and including the last "/" or "\"; empty when there is none.
string DirectoryOf(const string& path);

// Where the program lies, ending in "/". Bare module names are sought here.
const string& GetStartDirectory();
void SetStartDirectory(const string& directory); // the host's entry point and tests
