#include "quarion/data_files.h"

#include "qlmislib/environment.h"
#include "quarion/content_records.h"
#include "quarion/record_reader.h"
#include "quarion/reports.h"
#include "quarion/resources.h"
#include "winlib/values/files.h"

using TBytes = std::vector<std::uint8_t>;

static std::optional<TBytes> PartOf(std::span<const std::uint8_t> data, const TContainerEntry& entry)
{
    if (entry.offset < 0 || entry.length < 0)
        return {};
    const auto offset = static_cast<size_t>(entry.offset);
    const auto length = static_cast<size_t>(entry.length);
    if (offset > data.size() || length > data.size() - offset)
        return {};
    return TBytes(data.begin() + offset, data.begin() + offset + length);
}

TDataFilesList::TDataFilesList(const char* path)
{
    bool found = false;
    const TBytes file = ReadWholeFile(path, &found);
    if (!found)
        ReportError(TEXT_NODATAFILES);
    std::span<const std::uint8_t> rest(file);
    TDataFileRecord record;
    while (ReadFileRecord(rest, record))
        files_.Add(FromCodePage1251({record.name, strnlen(record.name, sizeof record.name)}), record.id);
}

string TDataFilesList::GetFullName(long fileId) const
{
    const TDataFile& name = files_[fileId];
    return name.empty() ? string() : TEnvironment::GetStartPath() + name;
}

std::optional<TBytes> TDataFilesList::LoadResource(long fileId, long entryId) const
{
    bool found = false;
    const TBytes file = ReadWholeFile(GetFullName(fileId), &found);
    if (!found) {
        ReportError(TEXT_NODATAFILE);
        return {};
    }
    std::span<const std::uint8_t> directory(file);
    std::int32_t count = 0;
    if (!ReadFileRecord(directory, count) || count < 1 ||
        static_cast<size_t>(count) > directory.size() / sizeof(TContainerEntry))
        return {};
    const std::span data = directory.subspan(count * sizeof(TContainerEntry));
    for (TContainerEntry entry; count > 0; --count) {
        ReadFileRecord(directory, entry);
        if (entry.id == entryId)
            return PartOf(data, entry);
    }
    return {};
}
