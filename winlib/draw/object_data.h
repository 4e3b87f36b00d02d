#pragma once

#include "winlib/draw/objects.h"

#include <array>
#include <cstdint>
#include <mutex>
#include <unordered_map>
#include <vector>

// Gives out numbers for objects whose handles are asked for, and finds the object while it lives.
template <class T>
class THandleBook
{
public:
    std::uintptr_t Enter(const std::shared_ptr<T>& object)
    {
        std::lock_guard lock(mutex_);
        objects_.emplace(++last_, object);
        return last_;
    }
    void Strike(std::uintptr_t handle)
    {
        std::lock_guard lock(mutex_);
        objects_.erase(handle);
    }
    std::shared_ptr<T> Find(std::uintptr_t handle)
    {
        std::lock_guard lock(mutex_);
        const auto found = objects_.find(handle);
        return found == objects_.end() ? nullptr : found->second.lock();
    }

    // Lives until the program ends: objects may be statics of any library.
    static THandleBook& The()
    {
        static auto* book = new THandleBook;
        return *book;
    }

private:
    std::mutex mutex_;
    std::unordered_map<std::uintptr_t, std::weak_ptr<T>> objects_;
    std::uintptr_t last_ = 0;
};

// The base of what has a handle: most objects are never asked for one.
template <class T>
class THasHandle
{
public:
    THasHandle() = default;
    THasHandle(const THasHandle&) = delete;
    THasHandle& operator=(const THasHandle&) = delete;
    ~THasHandle()
    {
        if (handle_)
            THandleBook<T>::The().Strike(handle_);
    }
    static std::uintptr_t HandleOf(const std::shared_ptr<T>& object)
    {
        if (!object->handle_)
            object->handle_ = THandleBook<T>::The().Enter(object);
        return object->handle_;
    }

private:
    std::uintptr_t handle_ = 0;
};

struct TPenData : THasHandle<TPenData> {
    TPenData(TColor penColor, int penWidth, int penStyle);

    bool IsNull() const { return style == PS_NULL; }
    bool HasGaps() const { return style == PS_DASH || style == PS_DOT; }

    TColor color;
    int width;
    int style; // PS_DASH and PS_DOT only where the width allows them
};

struct TBrushData : THasHandle<TBrushData> {
    enum class TKind { Null, Solid, Pattern };

    TKind kind = TKind::Null;
    TColor color; // of the set pixels of a pattern
    TColor background;
    bool hatch = false; // gaps show the context's background colour, or nothing
    std::array<std::uint8_t, 8> pattern{0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF}; // plain: all set

    bool IsSet(int x, int y) const { return pattern[y & 7] >> (7 - (x & 7)) & 1; }
};

struct TGlyphFace;
struct TFontData : THasHandle<TFontData> {
    const TGlyphFace* face = nullptr;
    bool symbols = false;
    int cell = 0;
    int ascent = 0;
};
