#pragma once

#include "winlib/values/text.h"

#include <cstdint>
#include <map>
#include <optional>
#include <span>
#include <vector>

// A number or a name, as resources and their types are called. Named ones stand before numbered ones, which
// is the order in which a file's icons are counted.
struct TResourceKey {
    int number = 0;
    string name; // in small letters

    static TResourceKey Of(int number) { return {number, {}}; }
    static TResourceKey Of(const string& name);
    bool operator<(const TResourceKey& other) const;
};

// What the resource compiler made of a script, sorted. A damaged entry ends the reading, those before it
// stay.
class TResourceIndex
{
public:
    TResourceIndex() = default;
    explicit TResourceIndex(std::vector<std::uint8_t> compiled);
    TResourceIndex(const TResourceIndex&) = delete;
    TResourceIndex& operator=(const TResourceIndex&) = delete;

    std::optional<std::span<const std::uint8_t>> Find(const TResourceKey& type, const TResourceKey& id) const;
    std::vector<TResourceKey> IdsOf(const TResourceKey& type) const;
    string TextOf(int id) const; // of the string tables

private:
    using TIds = std::map<TResourceKey, std::span<const std::uint8_t>>;

    std::vector<std::uint8_t> compiled_;
    std::map<TResourceKey, TIds> types_;
};
