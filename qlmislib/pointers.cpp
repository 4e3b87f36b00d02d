#include "qlmislib/pointers.h"

int* TCountingPtrImpl::AddRef() const
{
    if (count_)
        ++*count_;
    else
        count_ = new int(2); // the holder so far and the new one
    return count_;
}

bool TCountingPtrImpl::Release()
{
    if (!count_)
        return true;
    if (--*count_ > 0)
        return false;
    delete count_;
    count_ = nullptr;
    return true;
}

TSharedRefCounter::~TSharedRefCounter()
{
    while (depth_ > 0)
        Unlock();
}
