#pragma once

#include <cstdint>
#include <string>

// The contents of a file in the making. Numbers stand with their low byte first.
class TBinaryFile
{
public:
    TBinaryFile& Byte(std::uint32_t value) { return Put(value, 1); }
    TBinaryFile& Word(std::uint32_t value) { return Put(value, 2); }
    TBinaryFile& Double(std::uint32_t value) { return Put(value, 4); }
    TBinaryFile& Add(const std::string& bytes)
    {
        bytes_ += bytes;
        return *this;
    }
    const std::string& Made() const { return bytes_; }

private:
    TBinaryFile& Put(std::uint32_t value, int count)
    {
        for (; count > 0; --count, value >>= 8)
            bytes_ += static_cast<char>(value);
        return *this;
    }
    std::string bytes_;
};

// Throws when it can't.
void SaveFile(const std::string& path, const std::string& contents);
