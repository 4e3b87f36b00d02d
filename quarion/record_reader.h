#pragma once

#include <cstdint>
#include <cstring>
#include <span>
#include <type_traits>

// Takes the next record off the front of a file's bytes; false, and nothing is taken, when it isn't whole.
template <class R>
bool ReadFileRecord(std::span<const std::uint8_t>& file, R& record)
{
    static_assert(std::is_trivially_copyable_v<R>);
    if (file.size() < sizeof record)
        return false;
    std::memcpy(&record, file.data(), sizeof record);
    file = file.subspan(sizeof record);
    return true;
}
