#include "qlmsmlib/cache_file.h"

#include "winlib/values/files.h"
#include "winlib/window/desktop.h"

#include <algorithm>
#include <cerrno>
#include <cstdlib>

#include <fcntl.h>
#include <sys/file.h>

namespace
{

constexpr uint waitingStep = 1000; // milliseconds
constexpr int waitingSteps = 5;
constexpr int deepestKey = 16;                // the catalogue's tree has three levels
constexpr std::uint32_t unfinishedLength = 4; // until the whole tree stands in the file

using TFile = std::unique_ptr<std::FILE, TFileCloser>;

// The lock goes with the file.
TFile OpenLocked(const string& fileName, int flags, int lock, const char* mode)
{
    const string found = FindStoredFile(fileName);
    const int descriptor = open((found.empty() ? fileName : found).c_str(), flags | O_CLOEXEC, 0644);
    if (descriptor < 0)
        throw TXFileNotOpened();
    TFile file(fdopen(descriptor, mode));
    for (int step = 0; flock(descriptor, lock | LOCK_NB) != 0; ++step) {
        if (errno != EWOULDBLOCK || step == waitingSteps)
            throw TXFileNotOpened();
        Sleep(waitingStep);
    }
    return file;
}

std::uint32_t LengthOf(std::FILE* file)
{
    const long position = std::ftell(file);
    std::fseek(file, 0, SEEK_END);
    const long length = std::ftell(file);
    std::fseek(file, position, SEEK_SET);
    return static_cast<std::uint32_t>(length);
}

void WriteLength(std::FILE* file, std::uint32_t length)
{
    for (int shift = 0; shift < 32; shift += 8)
        std::fputc(static_cast<int>(length >> shift & 0xFF), file);
}

string Stored(const string& text)
{
    return ToCodePage1251(text).substr(0, UINT16_MAX);
}

} // namespace

TXFileNotOpened::TXFileNotOpened() : xmsg("can't open file") {}
TXFileNotOpened::TXFileNotOpened(const TXFileNotOpened&) = default;
TXFileNotOpened::~TXFileNotOpened() = default;

TNonSharedFileAsStreamIn::TNonSharedFileAsStreamIn(const string& fileName)
{
    const bool exists = !FindStoredFile(fileName).empty();
    file_ = OpenLocked(fileName, exists ? O_RDONLY : O_RDWR | O_CREAT, LOCK_SH, "rb");
    const std::uint32_t low = ReadNumber();
    const std::uint32_t length = low | static_cast<std::uint32_t>(ReadNumber()) << 16;
    if (length != 0 && length != LengthOf(file_.get()))
        throw xmsg("the file's header is corrupt");
}

void TNonSharedFileAsStreamIn::Read(char* data, std::uint16_t count)
{
    (void)!std::fread(data, 1, count, file_.get());
}

string TNonSharedFileAsStreamIn::Read(std::uint16_t count)
{
    string text(count, '\0');
    text.resize(std::fread(text.data(), 1, count, file_.get()));
    return text;
}

std::uint16_t TNonSharedFileAsStreamIn::ReadNumber()
{
    char bytes[2] = {};
    Read(bytes, 2);
    return static_cast<std::uint16_t>(static_cast<unsigned char>(bytes[0]) |
                                      static_cast<unsigned char>(bytes[1]) << 8);
}

bool TNonSharedFileAsStreamIn::IsAtEnd() const
{
    return std::feof(file_.get()) || std::ferror(file_.get());
}

void TNonSharedFileAsStreamIn::SkipRest()
{
    std::fseek(file_.get(), 0, SEEK_END);
    std::fgetc(file_.get());
}

TNonSharedFileAsStreamOut::TNonSharedFileAsStreamOut(const string& fileName)
    : file_(OpenLocked(fileName, O_RDWR, LOCK_EX, "r+b"))
{
    WriteLength(file_.get(), unfinishedLength);
}

// What could not be written whole keeps the wrong length, and is known as damaged by it.
TNonSharedFileAsStreamOut::~TNonSharedFileAsStreamOut()
{
    if (std::fflush(file_.get()) != 0 || std::ferror(file_.get()))
        return;
    const std::uint32_t length = LengthOf(file_.get());
    std::rewind(file_.get());
    WriteLength(file_.get(), length);
}

void TNonSharedFileAsStreamOut::Write(const char* data, std::uint16_t count)
{
    std::fwrite(data, 1, count, file_.get());
}

void TNonSharedFileAsStreamOut::WriteNumber(std::uint16_t number)
{
    const char bytes[2] = {static_cast<char>(number & 0xFF), static_cast<char>(number >> 8)};
    Write(bytes, 2);
}

TRegistryKey* TRegistryKey::GetKey(const string& childName)
{
    const auto found = std::lower_bound(children.begin(), children.end(), childName,
                                        [](const auto& child, const string& n) { return child->name < n; });
    if (found != children.end() && (*found)->name == childName)
        return found->get();
    return children.insert(found, std::make_unique<TRegistryKey>(childName))->get();
}

int TRegistryKey::GetNumber() const
{
    return static_cast<int>(std::strtol(value.c_str(), nullptr, 10));
}

// A tree that ends early, or is deeper than any of ours, is read as far as it is sound.
void TRegistryKey::ReadFromStream(TNonSharedFileAsStreamIn& in, int depth)
{
    if (depth > deepestKey)
        return in.SkipRest();
    name = FromCodePage1251(in.Read(in.ReadNumber()));
    value = FromCodePage1251(in.Read(in.ReadNumber()));
    const int count = in.ReadNumber();
    for (int i = 0; i < count && !in.IsAtEnd(); ++i) {
        children.push_back(std::make_unique<TRegistryKey>());
        children.back()->ReadFromStream(in, depth + 1);
    }
    std::stable_sort(children.begin(), children.end(),
                     [](const auto& a, const auto& b) { return a->name < b->name; });
}

void TRegistryKey::WriteToStream(TNonSharedFileAsStreamOut& out) const
{
    for (const string& text : {Stored(name), Stored(value)}) {
        out.WriteNumber(static_cast<std::uint16_t>(text.size()));
        out.Write(text.data(), static_cast<std::uint16_t>(text.size()));
    }
    const auto count = static_cast<std::uint16_t>(std::min<size_t>(children.size(), UINT16_MAX));
    out.WriteNumber(count);
    for (int i = count - 1; i >= 0; --i)
        children[i]->WriteToStream(out);
}

TFileRegistry::TFileRegistry(const string& fileName, bool readOnly) : fileName_(fileName), readOnly_(readOnly)
{
    try {
        TNonSharedFileAsStreamIn in(fileName);
        ReadFromStream(in);
    } catch (const TXFileNotOpened&) {
        readOnly_ = true;
    } catch (const xmsg&) {
        if (!readOnly)
            Save(); // the empty tree: the next reader finds a sound file
        throw;
    }
}

TFileRegistry::~TFileRegistry()
{
    if (!readOnly_)
        Save();
}

void TFileRegistry::Save() const
{
    try {
        TNonSharedFileAsStreamOut out(fileName_);
        WriteToStream(out);
    } catch (const std::exception&) { // what it would have remembered is learned anew
    }
}
