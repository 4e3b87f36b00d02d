#pragma once

#include "problem/problem_window.h"
#include "winlib/controls/edit.h"

// An exercise whose answer is a number, typed into a box on the statement.
class TValueProblem : public TProblemBase
{
public:
    // `answerRectId` is a rectangle of this library, in pixels of the statement.
    TValueProblem(TMDIClient& client, const char* title, int statementId, int solutionId, int answerRectId,
                  double answer, double tolerance, uint maxAnswerLength);

    void SetupWindow() override;
    bool TestAnswer() const override;
    bool IsCorrectAnswer() const override;

private:
    string TypedAnswer() const;

    TEdit* answerBox_;
    const double answer_;
    const double tolerance_;
};
