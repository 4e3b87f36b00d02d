#include "winlib/modules/version_block.h"

#include "winlib/modules/byte_reader.h"

#include <optional>

namespace
{

// A version block is a tree. Each node: its length, its value's length, 1 for a text, its name, (aligned) the
// value, (aligned) the nodes below it.
struct TNode {
    string name;
    std::span<const std::uint8_t> rest; // from the value on
    size_t valueBytes = 0;

    std::span<const std::uint8_t> Below() const
    {
        return rest.subspan(std::min(rest.size(), (valueBytes + 3) / 4 * 4));
    }
};

std::optional<TNode> ReadNode(TByteReader& reader)
{
    TByteReader ahead = reader;
    const size_t length = ahead.Word();
    const auto whole = reader.Bytes(length);
    if (reader.Failed() || length < 8)
        return {};
    TByteReader inside(whole);
    inside.Word();
    const size_t valueLength = inside.Word();
    const bool isText = inside.Word() == 1;
    TNode node;
    node.name = inside.ZeroTerminated();
    inside.AlignTo4();
    node.rest = whole.subspan(inside.Position());
    node.valueBytes = isText ? 2 * valueLength : valueLength;
    reader.AlignTo4();
    return node;
}

std::optional<TNode> FindNode(std::span<const std::uint8_t> nodes, std::string_view name)
{
    for (TByteReader reader(nodes); !reader.AtEnd();) {
        std::optional<TNode> node = ReadNode(reader);
        if (!node || name.empty() || EqualNoCase(node->name, name))
            return node;
    }
    return {};
}

} // namespace

string FindVersionText(std::span<const std::uint8_t> block, std::string_view name)
{
    constexpr std::string_view first; // the root, and the first language's table
    std::optional<TNode> node = FindNode(block, first);
    for (const std::string_view step : {std::string_view("StringFileInfo"), first, name}) {
        if (!node)
            return {};
        node = FindNode(node->Below(), step);
    }
    return node ? TByteReader(node->rest).ZeroTerminated() : string();
}
