#pragma once

#include "winlib/window/messages.h"

#include <cstddef>
#include <type_traits>

// Response tables. A class with handlers overrides Find:
//
//     bool TMyWindow::Find(TEventInfo& e)
//     {
//         using W = TMyWindow;
//         static constexpr TResponse<W> table[] = {
//             On<W, &W::EvMove>(WM_MOVE), OnCommand<W, &W::CmRun>(2002),
//             OnEnable<W, &W::CeRun>(2002), OnNotify<W, &W::EvClicked>(BN_CLICKED)};
//         return Lookup(e, this, table) || TFirstBase::Find(e) || TSecondBase::Find(e);
//     }
//
// A handler's arguments follow from its signature; TArguments below lists them. In a handler
// TWindow::DefaultProcessing() runs the window layer's own behaviour for the message.

class TCommandEnabler;

struct TMsg {
    HWND window = nullptr;
    uint message = 0;
    WPARAM wParam = 0;
    LPARAM lParam = 0;
};

enum class TEventKind : std::uint8_t { message, command, enabler, notification };

// What is sought in the tables, and what was found.
struct TEventInfo {
    TEventKind kind;
    uint id;
    void* object = nullptr;
    LRESULT (*handler)(void* object, const TMsg& msg) = nullptr;
};

template <class W>
struct TResponse {
    TEventKind kind;
    uint id;
    LRESULT (*handler)(void* object, const TMsg& msg);
};

template <class W, std::size_t N>
bool Lookup(TEventInfo& e, W* object, const TResponse<W> (&table)[N])
{
    for (const TResponse<W>& entry : table)
        if (entry.kind == e.kind && entry.id == e.id) {
            e.object = object;
            e.handler = entry.handler;
            return true;
        }
    return false;
}

template <class... Args>
struct TArguments; // a handler with other arguments than those below does not compile

template <>
struct TArguments<> { // commands, notifications, WM_PAINT, WM_CLOSE, WM_GETDLGCODE …
    template <class F>
    static decltype(auto) Call(F f, const TMsg&)
    {
        return f();
    }
};
template <>
struct TArguments<uint,
                  TPoint&> { // mouse: keys, client point; WM_SYSCOMMAND; non-client mouse: hit, screen point
    template <class F>
    static decltype(auto) Call(F f, const TMsg& m)
    {
        TPoint p = UnpackPoint(m.lParam);
        return f(static_cast<uint>(m.wParam), p);
    }
};
template <>
struct TArguments<TPoint&> { // WM_MOVE
    template <class F>
    static decltype(auto) Call(F f, const TMsg& m)
    {
        TPoint p = UnpackPoint(m.lParam);
        return f(p);
    }
};
template <>
struct TArguments<uint, TSize&> { // WM_SIZE
    template <class F>
    static decltype(auto) Call(F f, const TMsg& m)
    {
        TPoint p = UnpackPoint(m.lParam);
        TSize s{p.x, p.y};
        return f(static_cast<uint>(m.wParam), s);
    }
};
template <>
struct TArguments<bool> { // WM_ENABLE, WM_NCACTIVATE
    template <class F>
    static decltype(auto) Call(F f, const TMsg& m)
    {
        return f(m.wParam != 0);
    }
};
template <>
struct TArguments<bool, uint> { // WM_SHOWWINDOW
    template <class F>
    static decltype(auto) Call(F f, const TMsg& m)
    {
        return f(m.wParam != 0, static_cast<uint>(m.lParam));
    }
};
template <>
struct TArguments<HWND> { // WM_SETFOCUS and WM_KILLFOCUS (the other window), WM_MDIDESTROY (the child)
    template <class F>
    static decltype(auto) Call(F f, const TMsg& m)
    {
        return f(reinterpret_cast<HWND>(m.wParam));
    }
};
template <>
struct TArguments<uint> { // WM_TIMER
    template <class F>
    static decltype(auto) Call(F f, const TMsg& m)
    {
        return f(static_cast<uint>(m.wParam));
    }
};
template <>
struct TArguments<uint, uint, uint> { // WM_KEYDOWN, WM_KEYUP: key, repeat, flags
    template <class F>
    static decltype(auto) Call(F f, const TMsg& m)
    {
        return f(static_cast<uint>(m.wParam), static_cast<uint>(m.lParam & 0xFFFF),
                 static_cast<uint>(m.lParam >> 16 & 0xFFFF));
    }
};
struct TScrollParams { // LPARAM of WM_HSCROLL and WM_VSCROLL; WPARAM is the code
    uint position;
    HWND from;
};
template <>
struct TArguments<uint, uint, HWND> { // WM_HSCROLL, WM_VSCROLL: code, position, the scroll bar or null
    template <class F>
    static decltype(auto) Call(F f, const TMsg& m)
    {
        const auto* scroll = reinterpret_cast<const TScrollParams*>(m.lParam);
        return f(static_cast<uint>(m.wParam), scroll->position, scroll->from);
    }
};
struct TCtlColorParams { // LPARAM of WM_CTLCOLOR; WPARAM is the kind
    HDC dc;
    HWND control;
};
template <>
struct TArguments<HDC, HWND, uint> { // WM_CTLCOLOR
    template <class F>
    static decltype(auto) Call(F f, const TMsg& m)
    {
        const auto* colour = reinterpret_cast<const TCtlColorParams*>(m.lParam);
        return f(colour->dc, colour->control, static_cast<uint>(m.wParam));
    }
};
template <>
struct TArguments<MINMAXINFO&> { // WM_GETMINMAXINFO
    template <class F>
    static decltype(auto) Call(F f, const TMsg& m)
    {
        return f(*reinterpret_cast<MINMAXINFO*>(m.lParam));
    }
};
template <>
struct TArguments<TCommandEnabler&> { // command enablers
    template <class F>
    static decltype(auto) Call(F f, const TMsg& m)
    {
        return f(*reinterpret_cast<TCommandEnabler*>(m.lParam));
    }
};
template <>
struct TArguments<uint, long> { // any other message, the clock's for one
    template <class F>
    static decltype(auto) Call(F f, const TMsg& m)
    {
        return f(static_cast<uint>(m.wParam), static_cast<long>(m.lParam));
    }
};

template <class R>
LRESULT ToResult(R result)
{
    if constexpr (std::is_pointer_v<R>)
        return reinterpret_cast<LRESULT>(result);
    else
        return static_cast<LRESULT>(result);
}

template <class W, auto Handler, class R, class C, class... Args>
LRESULT CallHandler(void* object, const TMsg& msg, R (C::*)(Args...))
{
    auto call = [object](Args... args) -> R {
        return (static_cast<W*>(object)->*Handler)(static_cast<Args>(args)...);
    };
    if constexpr (std::is_void_v<R>) {
        TArguments<Args...>::Call(call, msg);
        return 0;
    } else {
        return ToResult(TArguments<Args...>::Call(call, msg));
    }
}

template <class W, auto Handler>
LRESULT HandlerThunk(void* object, const TMsg& msg)
{
    return CallHandler<W, Handler>(object, msg, Handler);
}

template <class W, auto Handler>
constexpr TResponse<W> On(uint message)
{
    return {TEventKind::message, message, &HandlerThunk<W, Handler>};
}
template <class W, auto Handler>
constexpr TResponse<W> OnCommand(uint id)
{
    return {TEventKind::command, id, &HandlerThunk<W, Handler>};
}
template <class W, auto Handler>
constexpr TResponse<W> OnEnable(uint id)
{
    return {TEventKind::enabler, id, &HandlerThunk<W, Handler>};
}
template <class W, auto Handler>
constexpr TResponse<W> OnNotify(uint notification) // of the control itself
{
    return {TEventKind::notification, notification, &HandlerThunk<W, Handler>};
}
