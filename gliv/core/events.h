#pragma once

#include "winlib/values/geometry.h"
#include "winlib/values/text.h"

#include <cassert>
#include <typeinfo>

class TObj;
class THostWindow;

// The display modes of a simulation, one bit each. Every plug-in gives its bits their meaning.
class TMode
{
public:
    constexpr TMode(int bits = 0) : bits_(bits) {}
    constexpr operator int() const { return bits_; }
    constexpr TMode& operator|=(int bits) { return *this = bits_ | bits; }
    static const TMode modeNothing, modeAll;

private:
    int bits_;
};
inline constexpr TMode TMode::modeNothing{0};
inline constexpr TMode TMode::modeAll{-1};
inline constexpr TMode modeNothing = TMode::modeNothing;
inline constexpr TMode modeAll = TMode::modeAll;

// Kinds of events, one bit each.
class TEvent
{
public:
    constexpr TEvent(int bits = 0) : bits_(bits) {}
    constexpr operator int() const { return bits_; }
    constexpr TEvent& operator|=(int bits) { return *this = bits_ | bits; }
    static const TEvent evNothing, evSet, evChoice, evDefault;

private:
    int bits_;
};
inline constexpr TEvent TEvent::evNothing{0};
inline constexpr TEvent TEvent::evSet{1};
inline constexpr TEvent TEvent::evChoice{2};
inline constexpr TEvent TEvent::evDefault{-1};
inline constexpr TEvent evNothing = TEvent::evNothing;
inline constexpr TEvent evSet = TEvent::evSet;       // set for good: the mouse was released
inline constexpr TEvent evChoice = TEvent::evChoice; // being chosen: during a drag
inline constexpr TEvent evDefault = TEvent::evDefault;

// What a handler is told: who raised which event, and with TEvInfo the value.
class TEvInfoBase
{
public:
    TEvInfoBase() = default;
    virtual ~TEvInfoBase();

    // Written by RaiseEvent before each handler, also into a shared record.
    mutable TObj* sender = nullptr;
    mutable TEvent event = evDefault;

    static const TEvInfoBase defaultEvInfo;

protected:
    explicit TEvInfoBase(const std::type_info& type) : valueType(&type) {}

private:
    template <class T>
    friend const T& EvValue(const TEvInfoBase* info);
    const std::type_info* valueType = nullptr;
};

template <class T>
class TEvInfo : public TEvInfoBase
{
public:
    explicit TEvInfo(const T& v) : TEvInfoBase(typeid(T)), value(&v) {}
    const T* value; // lives in the raiser's frame during the call
};

// The value that an event carries. The binding guarantees its type; a wrong binding ends here.
template <class T>
const T& EvValue(const TEvInfoBase* info)
{
    assert(info->valueType && *info->valueType == typeid(T));
    return *static_cast<const TEvInfo<T>*>(info)->value;
}

// Hears the events of the objects with one id. The host window owns it. Make it before the source is set up:
// objects pick up their handlers then.
class TEvHandlerBase
{
public:
    TEvHandlerBase(THostWindow* host, int sourceId, TEvent mask);
    virtual ~TEvHandlerBase();
    TEvHandlerBase(const TEvHandlerBase&) = delete;
    virtual void Handle(const TEvInfoBase* info) = 0;

    const int sourceId;
    const TEvent mask;
};

// Calls a member function of its target, a reflector: RfSetX unpacks the value and calls SetX.
// C is the class that declares it: called as a member of T, one of a second base trips the sanitizer.
template <class T, class C = T>
class TEvHandler : public TEvHandlerBase
{
public:
    using TReflector = void (C::*)(const TEvInfoBase* info);
    TEvHandler(T* target, int sourceId, TEvent mask, TReflector reflector)
        : TEvHandlerBase(target->GetHost(), sourceId, mask), target_(target), reflector_(reflector)
    {
    }
    void Handle(const TEvInfoBase* info) override { (target_->*reflector_)(info); }

private:
    C* target_;
    TReflector reflector_;
};

// Binds a reflector of the target to the events of the objects with the id. One line per binding in a host
// window's constructor:
//     Bind(graph, idSpeedBand, evSet | evChoice, &TGraph::RfSetSpeed);
template <class T, class C>
void Bind(T* target, int sourceId, TEvent mask, void (C::*reflector)(const TEvInfoBase*))
{
    new TEvHandler<T, C>(target, sourceId, mask, reflector);
}
