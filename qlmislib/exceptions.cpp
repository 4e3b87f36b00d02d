#include "qlmislib/exceptions.h"

#include <cstdint>

TQLMException::TQLMException(const string& message) : xmsg(message) {}
TQLMException::TQLMException(const TQLMException&) = default;
TQLMException::~TQLMException() = default;

const char* TQLMException::MessageText() const
{
    return why().c_str();
}

TStackOverflow::TStackOverflow() : TQLMException("stack overflow") {}
TStackOverflow::TStackOverflow(const TStackOverflow&) = default;
TStackOverflow::~TStackOverflow() = default;

// Not the address of a local variable: that may lie elsewhere when memory is being checked.
static std::intptr_t PlaceInStack()
{
    return reinterpret_cast<std::intptr_t>(__builtin_frame_address(0));
}

// This library is loaded when the program starts, at the top of the stack that the user interface runs on.
static const std::intptr_t stackTop = PlaceInStack();
// Thousands of levels of a usual recursion; the last round of a deeply nested one may take some MB more.
static constexpr std::intptr_t stackAllowance = 1 << 20; // bytes

static void ThrowStackOverflow()
{
    throw TStackOverflow();
}

static TStackOverflowHandler currentHandler = ThrowStackOverflow;

bool IsCloseToStackOverflow()
{
    return stackTop - PlaceInStack() > stackAllowance;
}

void CheckStackOverflow()
{
    if (IsCloseToStackOverflow())
        StackOverflow();
}

void StackOverflow()
{
    currentHandler();
}

TStackOverflowHandler SetSOHandler(TStackOverflowHandler handler)
{
    const TStackOverflowHandler before = currentHandler;
    currentHandler = handler ? handler : ThrowStackOverflow;
    return before;
}
