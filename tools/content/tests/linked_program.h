#pragma once

#include "qlmislib/environment.h"

#include <filesystem>

// Fills the directory with links to all files of the program, and answers the program's path there. The
// catalogue writes into the start directory, so tests have one of their own.
inline string LinkedProgram(const string& directory)
{
    namespace fs = std::filesystem;
    for (const auto& file : fs::directory_iterator(LAB_BIN))
        if (file.is_regular_file() && file.path().filename() != TEnvironment::cacheIni)
            fs::create_symlink(file, directory + file.path().filename().string());
    return directory + "quarion";
}
