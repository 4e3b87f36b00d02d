#pragma once

#include "tools/content/formula.h"

// An exercise as the student sees it: the statement with a place for the answer box, and the solution.
struct TExercisePictures {
    std::unique_ptr<TBitmap> statement;
    TRect answerBox;
    std::unique_ptr<TBitmap> solution;
};

TExercisePictures DrawExercise(const TExerciseText& exercise);
