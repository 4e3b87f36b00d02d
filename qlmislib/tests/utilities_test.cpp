#include "qlmislib/bitmaps.h"
#include "qlmislib/exceptions.h"
#include "qlmislib/pointers.h"

#include <gtest/gtest.h>

#include <alloca.h>

namespace
{

// Asks about the stack `bytes` further down.
__attribute__((noinline)) bool IsCloseBelow(size_t bytes)
{
    volatile char* room = static_cast<char*>(alloca(bytes));
    room[0] = 0;
    const bool close = IsCloseToStackOverflow();
    room[bytes - 1] = 0;
    return close;
}

struct TCounted {
    explicit TCounted(int& living) : living_(living) { ++living_; }
    ~TCounted() { --living_; }
    int& living_;
};

} // namespace

TEST(StackGuard, TellsDeepRecursion)
{
    EXPECT_FALSE(IsCloseBelow(900 << 10)); // the first question may come from anywhere
    EXPECT_FALSE(IsCloseToStackOverflow());
    EXPECT_FALSE(IsCloseBelow(900 << 10));
    EXPECT_TRUE(IsCloseBelow(1 << 20));

    static int calls = 0;
    const TStackOverflowHandler before = SetSOHandler([] { ++calls; });
    StackOverflow();
    EXPECT_EQ(calls, 1);
    SetSOHandler(nullptr);
    EXPECT_EQ(SetSOHandler(nullptr), before);
    try {
        StackOverflow();
        ADD_FAILURE();
    } catch (const TQLMException& e) {
        EXPECT_STREQ(e.MessageText(), "stack overflow");
    }
}

TEST(CountingPtr, TheLastShareDeletes)
{
    int living = 0;
    {
        TCountingPtr<TCounted> first(new TCounted(living));
        {
            const TCountingPtr<TCounted> second(first);
            EXPECT_EQ(second.Get(), first.Get());
        }
        EXPECT_EQ(living, 1);
        const TCountingPtr<TCounted> other(new TCounted(living));
        first = other;
        EXPECT_EQ(living, 1);
        const TCountingPtr<TCounted>& self = first;
        first = self;
        EXPECT_EQ(living, 1);
    }
    EXPECT_EQ(living, 0);

    TCountingPtrImpl holder;
    EXPECT_EQ(*holder.AddRef(), 2);
    EXPECT_FALSE(holder.Release());
    EXPECT_TRUE(holder.Release());
}

TEST(BitMask, LowestBit)
{
    EXPECT_EQ(TBitMask{8}.GetLeastNo(), 3);
    EXPECT_EQ(TBitMask{0x80000000u}.GetLeastNo(), 31);
    EXPECT_EQ(TBitMask{0}.GetLeastNo(), 32);
}
