#include "qlmislib/resources.h"

#include <cstdlib>

TXInvalidStruct::TXInvalidStruct(const string& message) : xmsg(message) {}
TXInvalidStruct::TXInvalidStruct(const TXInvalidStruct&) = default;
TXInvalidStruct::~TXInvalidStruct() = default;

string TXInvalidStruct::MakeWhy(const char* reason, int id, int type)
{
    return Format("Resource #%d of type %d: ", id, type) + reason;
}

static TResource FindIn(TModule* module, int id, int type)
{
    return module ? module->FindResource(id, type) : TResource();
}

std::span<const std::uint8_t> LoadStruct(int id, int type, size_t size, TModule* module)
{
    const TResource resource = FindIn(module, id, type);
    if (!resource)
        throw TXInvalidStruct(TXInvalidStruct::MakeWhy("Can't find.", id, type));
    if (resource.bytes.size() < size)
        throw TXInvalidStruct(TXInvalidStruct::MakeWhy("Has wrong size.", id, type));
    return resource.bytes;
}

// The signed 16-bit number at `index`, low byte first.
static int Field(std::span<const std::uint8_t> bytes, size_t index)
{
    return static_cast<std::int16_t>(bytes[2 * index] | bytes[2 * index + 1] << 8);
}

TRect LoadRect(int id, TModule* module)
{
    const auto bytes = LoadStruct(id, rtRect, 8, module);
    return {Field(bytes, 0), Field(bytes, 1), Field(bytes, 2), Field(bytes, 3)};
}

TPoint LoadPoint(int id, TModule* module)
{
    const auto bytes = LoadStruct(id, rtPoint, 4, module);
    return {Field(bytes, 0), Field(bytes, 1)};
}

TSize LoadSize(int id, TModule* module)
{
    const auto bytes = LoadStruct(id, rtSize, 4, module);
    return {Field(bytes, 0), Field(bytes, 1)};
}

TColor LoadColor(int id, TModule* module)
{
    const auto bytes = LoadStruct(id, rtColor, 6, module);
    return {Field(bytes, 0), Field(bytes, 1), Field(bytes, 2)};
}

int LoadInt(int id, TModule* module)
{
    return Field(LoadStruct(id, rtInt, 2, module), 0);
}

static string TextOf(std::span<const std::uint8_t> bytes)
{
    const string text(bytes.begin(), bytes.end());
    return text.substr(0, text.find('\0'));
}

double LoadFloat(int id, TModule* module)
{
    return std::strtod(TextOf(LoadStruct(id, rtFloat, 0, module)).c_str(), nullptr);
}

string LoadSimId(int id, TModule* module)
{
    return TextOf(FindIn(module, id, rtSimId).bytes);
}

string LoadCopyright(int id, TModule* module)
{
    return TextOf(FindIn(module, id, rtCopyright).bytes);
}

string LoadName(int id, TModule* module)
{
    return TextOf(FindIn(module, id, rtName).bytes);
}

string LoadStringA(int id, TModule* module)
{
    constexpr size_t longest = 255;
    return module ? FirstChars(module->LoadText(id), longest) : string();
}

string& TmpString(int id, TModule* module)
{
    static string text;
    text = LoadStringA(id, module);
    return text;
}
