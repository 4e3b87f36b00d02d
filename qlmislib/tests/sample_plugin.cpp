#include "qlmislib/exceptions.h"

extern "C" __attribute__((visibility("default"))) void ThrowError()
{
    throw TQLMException("thrown by a plug-in");
}
