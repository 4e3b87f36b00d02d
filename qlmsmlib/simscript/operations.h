#pragma once

#include "qlmsmlib/simscript/program.h"

enum TSSType { ssFloat, ssPoint, ssBool, ssString, ssVoid };
extern const char* const ssTypeNames[]; // without void

// What scripts do with values on the stack. Operations on two values take the right one away and change the
// left one in place, so that a property there is set.
enum TSSOperation {
    ssPop,
    ssReplace, // a property by a copy of its value
    ssAssign,
    ssAdd,
    ssSub,
    ssMul,
    ssDiv,
    ssMinus,
    ssInc,
    ssDec,
    ssEquals,
    ssNotEquals,
    ssLess,
    ssLessOrEqual,
    ssGreater,
    ssGreaterOrEqual
};

struct TSSOperationRow {
    const char* mnemonic;
    const char* name;                     // in the message that it is not defined for a type
    void (*effects[ssVoid])(TSSStorage&); // for each type; null where it is not defined
};
extern const TSSOperationRow ssOperations[]; // by TSSOperation

// Conversions
void FloatFromBool(TSSStorage& storage);
void BoolFromFloat(TSSStorage& storage);
void PointFromFloats(TSSStorage& storage);
