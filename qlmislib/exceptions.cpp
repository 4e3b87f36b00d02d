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

static constexpr std::uintptr_t stackAllowance = 39999; // bytes

static void ThrowStackOverflow()
{
    throw TStackOverflow();
}

static TStackOverflowHandler currentHandler = ThrowStackOverflow;

bool IsCloseToStackOverflow()
{
    static std::uintptr_t reference = 0;
    // Not the address of a local variable: that may lie elsewhere when memory is being checked.
    const auto here = reinterpret_cast<std::uintptr_t>(__builtin_frame_address(0));
    if (reference == 0)
        reference = here;
    return (here > reference ? here - reference : reference - here) > stackAllowance;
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
