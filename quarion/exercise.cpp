#include "quarion/exercise.h"

#include "problem/value_problem.h"
#include "quarion/content_records.h"
#include "quarion/record_reader.h"
#include "quarion/resources.h"

void OpenExercise(TMDIClient& client, const string& title, std::span<const std::uint8_t> entry)
{
    TExerciseRecord record;
    if (!ReadFileRecord(entry, record) || record.kind != TExerciseRecord::numericAnswer)
        return;
    auto* const exercise = new TValueProblem(
        client, title.c_str(), static_cast<int>(record.statementId), static_cast<int>(record.solutionId),
        static_cast<int>(record.answerRectId), record.answer, record.tolerance, record.maxAnswerLength);
    exercise->Create();
    exercise->SetIcon(&TModule::Program(), ICON_EXERCISE);
    exercise->SetIconSm(&TModule::Program(), ICON_EXERCISE);
}
