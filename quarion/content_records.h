#pragma once

#include <bit>
#include <cstdint>
#include <type_traits>

// The records of the content files, byte for byte: little-endian, one after the other, without headers.

static_assert(std::endian::native == std::endian::little);

// "quarion.dfl": the files of the content by number.
struct TDataFileRecord {
    std::int32_t id;
    char name[128]; // relative to the start directory, code page 1251, with a closing zero
};

// A data container begins with the number of its entries (32 bits, at least 1) and their directory. The data
// follow.
struct TContainerEntry {
    std::int32_t id;
    std::int32_t offset; // from the end of the directory
    std::int32_t length;
};

// "quarion.hrh": the tree. A record names only records before it.
struct TNodeRecord {
    enum TType : std::int32_t { Section, Simulation, Movie, Sound, Exercise, Explanation, Link };
    enum TViewing : std::int32_t { Listed, Hidden, NeverExpanded };

    std::int32_t type;
    std::int32_t key;
    std::int32_t parentKey; // 0: the root
    std::int32_t viewing;
    std::int32_t iconId;  // an ICON of the program; 0: that of the type
    std::int32_t titleId; // a STRING of the program; 0: the type's own title
    // Movie, sound: the file's number. Exercise: the container's number and the entry in it. Explanation: the
    // help file's number and the topic. Simulation: param2 is the STRING with its SIMID. Link: param2 is the
    // key of an earlier record.
    std::int32_t param1;
    std::int32_t param2;
};

// An exercise, as an entry of a data container. Pictures and place are resources of the exercise library.
#pragma pack(push, 4)
struct TExerciseRecord {
    static constexpr std::uint32_t numericAnswer = 0; // the only kind there is

    std::uint32_t kind;
    std::uint32_t statementId; // BITMAP
    std::uint32_t solutionId;  // BITMAP
    std::uint32_t answerRectId;
    double answer;
    double tolerance; // the largest accepted distance from the answer
    std::uint32_t maxAnswerLength;
};
#pragma pack(pop)

static_assert(sizeof(TDataFileRecord) == 132);
static_assert(sizeof(TContainerEntry) == 12);
static_assert(sizeof(TNodeRecord) == 32);
static_assert(sizeof(TExerciseRecord) == 36);
static_assert(std::is_trivially_copyable_v<TExerciseRecord>);
