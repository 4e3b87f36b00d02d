#pragma once

#include "quarion/association_array.h"
#include "winlib/values/text.h"

#include <cstdint>
#include <optional>
#include <vector>

// The files of the content by number, as "quarion.dfl" lists them. Some are containers that pack several
// entries.
class TDataFilesList
{
public:
    using TDataFile = string;

    explicit TDataFilesList(const char* path); // a missing list is told in a box

    // Relative to the start directory. An unknown number means the first file; an empty list has no names.
    const char* GetFileName(long fileId) const { return files_[fileId].c_str(); }
    // Absolute; empty in an empty list.
    string GetFullName(long fileId) const;

    // One entry of a container. Nothing when there is no such entry or it can't be read whole; a missing
    // container is told in a box.
    std::optional<std::vector<std::uint8_t>> LoadResource(long fileId, long entryId) const;

private:
    TAssociationArray<TDataFile> files_;
};
