#include "problem/value_problem.h"

#include "problem/judgement.h"
#include "problem/module.h"
#include "qlmislib/resources.h"

namespace
{

constexpr int answerBoxId = 13;
constexpr size_t readCharacters = 31;

} // namespace

TValueProblem::TValueProblem(TMDIClient& client, const char* title, int statementId, int solutionId,
                             int answerRectId, double answer, double tolerance, uint maxAnswerLength)
    : TProblemBase(client, title, statementId, solutionId), answer_(answer), tolerance_(tolerance)
{
    const TRect place = LoadRect(answerRectId, GetProblemModule());
    answerBox_ = new TEdit(this, answerBoxId, "", place.left, place.top, place.Width(), place.Height(),
                           maxAnswerLength + 1);
}

// The student may type at once.
void TValueProblem::SetupWindow()
{
    TProblemBase::SetupWindow();
    SetRememberedFocus(answerBox_->GetHandle());
}

string TValueProblem::TypedAnswer() const
{
    return FirstChars(answerBox_->GetCaption(), readCharacters);
}

bool TValueProblem::TestAnswer() const
{
    return !TypedAnswer().empty();
}

// What does not begin with a number counts as 0.
bool TValueProblem::IsCorrectAnswer() const
{
    return IsRightAnswer(TypedNumber(TypedAnswer()), answer_, tolerance_);
}
