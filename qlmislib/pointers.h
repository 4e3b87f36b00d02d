#pragma once

#include <memory>

// Owning pointers: they delete what they hold when destroyed or given another.
template <class T>
using THoldingPtr = std::unique_ptr<T>;
template <class T>
using THoldingArrayPtr = std::unique_ptr<T[]>;

// A share in a counted object: the count is made by the second holder.
class TCountingPtrImpl
{
public:
    int* AddRef() const; // a second holder comes: answers the shared count
    bool Release();      // a holder goes: true when it was the last, who deletes the object
    bool IsShared() const { return count_ && *count_ > 1; }

    TCountingPtrImpl() = default;
    TCountingPtrImpl(const TCountingPtrImpl& other) : count_(other.AddRef()) {}
    TCountingPtrImpl& operator=(const TCountingPtrImpl&) = delete;
    void Swap(TCountingPtrImpl& other) { std::swap(count_, other.count_); }

private:
    mutable int* count_ = nullptr;
};

template <class T>
class TCountingPtr
{
public:
    explicit TCountingPtr(T* object = nullptr) : object_(object) {}
    TCountingPtr(const TCountingPtr&) = default;
    TCountingPtr& operator=(const TCountingPtr& other)
    {
        TCountingPtr share(other); // before the old one goes: it may own the other
        std::swap(object_, share.object_);
        count_.Swap(share.count_);
        return *this;
    }
    ~TCountingPtr()
    {
        if (count_.Release())
            delete object_;
    }

    T* Get() const { return object_; }
    T* operator->() const { return object_; }
    T& operator*() const { return *object_; }
    explicit operator bool() const { return object_ != nullptr; }
    bool IsShared() const { return count_.IsShared(); }

private:
    T* object_;
    TCountingPtrImpl count_;
};

// A count that its owners share, and how deep they have locked it. Nothing blocks: all of it runs on one
// thread.
class TSharedRefCounter
{
public:
    TSharedRefCounter() = default;
    ~TSharedRefCounter();
    TSharedRefCounter(const TSharedRefCounter&) = delete;

    void Lock() { ++depth_; }
    void Unlock() { --depth_; }
    int Depth() const { return depth_; }

    int Count = 0;

    class TLock
    {
    public:
        explicit TLock(TSharedRefCounter* counter) : counter_(counter) { counter_->Lock(); }
        ~TLock() { counter_->Unlock(); }
        TLock(const TLock&) = delete;

    private:
        TSharedRefCounter* counter_;
    };

private:
    int depth_ = 0;
};
