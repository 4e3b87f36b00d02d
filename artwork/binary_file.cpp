#include "artwork/binary_file.h"

#include <fstream>
#include <stdexcept>

void SaveFile(const std::string& path, const std::string& contents)
{
    std::ofstream file(path, std::ios::binary);
    if (!file.write(contents.data(), static_cast<std::streamsize>(contents.size())).flush())
        throw std::runtime_error("Can't write " + path);
}
