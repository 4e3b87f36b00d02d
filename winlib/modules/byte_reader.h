#pragma once

#include "winlib/values/text.h"

#include <cstdint>
#include <optional>
#include <span>

// Reads little-endian values one after the other, and never beyond the end: what isn't there is 0, and
// Failed() stays true from then on.
class TByteReader
{
public:
    explicit TByteReader(std::span<const std::uint8_t> bytes) : bytes_(bytes) {}

    bool Failed() const { return failed_; }
    bool AtEnd() const { return position_ >= bytes_.size(); }
    size_t Position() const { return position_; }

    std::uint16_t Word() { return static_cast<std::uint16_t>(Value(2)); }
    std::uint32_t DoubleWord() { return Value(4); }

    std::span<const std::uint8_t> Bytes(size_t count)
    {
        if (failed_ || count > bytes_.size() - position_) {
            failed_ = true;
            return {};
        }
        position_ += count;
        return bytes_.subspan(position_ - count, count);
    }

    std::span<const std::uint8_t> Rest() const { return bytes_.subspan(position_); }

    // The padding after the last value may be cut off.
    void AlignTo4() { position_ = std::min((position_ + 3) / 4 * 4, bytes_.size()); }

    // UTF-16 up to a closing zero, or of the given number of units.
    string ZeroTerminated();
    string Utf16(size_t units);

    // Resources may have a number in place of a text: reads it if there is one, else nothing.
    std::optional<int> NumberForText()
    {
        constexpr std::uint16_t numberFollows = 0xFFFF;
        TByteReader ahead = *this;
        if (ahead.Word() != numberFollows)
            return {};
        const int number = ahead.Word();
        *this = ahead;
        return number;
    }

private:
    std::uint32_t Value(size_t count)
    {
        std::uint32_t value = 0;
        int shift = 0;
        for (const std::uint8_t byte : Bytes(count)) {
            value |= static_cast<std::uint32_t>(byte) << shift;
            shift += 8;
        }
        return value;
    }

    std::span<const std::uint8_t> bytes_;
    size_t position_ = 0;
    bool failed_ = false;
};
