#include "winlib/modules/resource_index.h"

#include "winlib/modules/byte_reader.h"
#include "winlib/modules/resource_types.h"

#include <tuple>

namespace
{

TResourceKey ReadKey(TByteReader& reader)
{
    const auto number = reader.NumberForText();
    return number ? TResourceKey::Of(*number) : TResourceKey::Of(reader.ZeroTerminated());
}

} // namespace

TResourceKey TResourceKey::Of(const string& name)
{
    TResourceKey key;
    for (size_t position = 0; position < name.size();)
        AppendChar(key.name, LowerChar(NextChar(name, position)));
    return key;
}

bool TResourceKey::operator<(const TResourceKey& other) const
{
    return std::make_tuple(name.empty(), std::cref(name), number) <
           std::make_tuple(other.name.empty(), std::cref(other.name), other.number);
}

// Each entry: size of the data, size of the header, type, id, (aligned) 16 bytes about versions and language,
// the data, (aligned). Every script's part begins with an empty entry.
TResourceIndex::TResourceIndex(std::vector<std::uint8_t> compiled) : compiled_(std::move(compiled))
{
    for (TByteReader reader(compiled_); !reader.AtEnd(); reader.AlignTo4()) {
        const std::uint32_t dataSize = reader.DoubleWord();
        reader.DoubleWord();
        const TResourceKey type = ReadKey(reader);
        const TResourceKey id = ReadKey(reader);
        reader.AlignTo4();
        reader.Bytes(16);
        const auto data = reader.Bytes(dataSize);
        if (reader.Failed())
            return;
        if (type.number != 0 || !type.name.empty())
            types_[type].emplace(id, data);
    }
}

std::optional<std::span<const std::uint8_t>> TResourceIndex::Find(const TResourceKey& type,
                                                                  const TResourceKey& id) const
{
    const auto ids = types_.find(type);
    if (ids == types_.end())
        return {};
    const auto found = ids->second.find(id);
    if (found == ids->second.end())
        return {};
    return found->second;
}

std::vector<TResourceKey> TResourceIndex::IdsOf(const TResourceKey& type) const
{
    std::vector<TResourceKey> keys;
    if (const auto ids = types_.find(type); ids != types_.end()) {
        for (const auto& [id, data] : ids->second)
            keys.push_back(id);
    }
    return keys;
}

// A table holds 16 texts, each as its length and its characters.
string TResourceIndex::TextOf(int id) const
{
    if (id < 0 || id > 0xFFFF)
        return {};
    const auto table = Find(TResourceKey::Of(RT_STRING), TResourceKey::Of(id / 16 + 1));
    if (!table)
        return {};
    TByteReader reader(*table);
    for (int before = id % 16; before > 0; --before)
        reader.Bytes(2 * reader.Word());
    return reader.Utf16(reader.Word());
}
