#include "quarion/exercise.h"

#include "quarion/content_records.h"
#include "quarion/record_reader.h"

void OpenExercise(TMDIClient&, const string&, std::span<const std::uint8_t> entry)
{
    TExerciseRecord record;
    if (!ReadFileRecord(entry, record) || record.kind != TExerciseRecord::numericAnswer)
        return;
}
