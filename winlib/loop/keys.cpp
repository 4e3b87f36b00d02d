#include "winlib/frames/frame_events.h"
#include "winlib/loop/input.h"
#include "winlib/loop/queue.h"
#include "winlib/modules/byte_reader.h"
#include "winlib/window/state.h"

#include <array>

// The way of a key: shortcut tables, keyboard handling of frames, the window with the focus, the menu.

namespace
{

std::array<bool, 256> keysDown; // as the message being handled sees them
bool altAlone = false;          // Alt went down and nothing else since

// One entry of a shortcut table, as the resource compiler writes it.
struct TAccelerator {
    static constexpr uint virtualKey = 1, shift = 4, control = 8, alt = 16;
    uint flags, key, command;

    explicit TAccelerator(TByteReader& reader)
        : flags(reader.Word()), key(reader.Word()), command(reader.Word())
    {
        reader.AlignTo4();
    }

    bool Means(const THostEvent& event) const
    {
        if (event.alt != ((flags & alt) != 0))
            return false;
        if (!(flags & virtualKey))
            return event.character != 0 && event.character == key;
        bool withShift = event.keys & MK_SHIFT, withControl = event.keys & MK_CONTROL;
        return static_cast<uint>(event.key) == key && withShift == ((flags & shift) != 0) &&
               withControl == ((flags & control) != 0);
    }
};

bool Accelerate(TWindow& window, const THostEvent& event)
{
    TModule* module = window.Attr.AccelTable ? window.GetModule() : nullptr;
    if (!module)
        return false;
    TByteReader reader(module->FindResource(window.Attr.AccelTable, RT_ACCELERATOR).bytes);
    while (!reader.AtEnd()) {
        TAccelerator entry(reader);
        if (reader.Failed())
            return false;
        if (entry.Means(event)) {
            window.SendMessage(WM_COMMAND, entry.command);
            return true;
        }
    }
    return false;
}

// From the window up to its top-level one; from a panel on through its owner.
bool AccelerateFrom(TWindow* window, const THostEvent& event)
{
    while (window) {
        if (Accelerate(*window, event))
            return true;
        TWindowKind kind = window->WindowData().kind;
        window = kind == TWindowKind::Child || kind == TWindowKind::Panel ? window->WindowParent() : nullptr;
    }
    return false;
}

// A panel has no menu bar: it uses that of the window it stands in. Without a character no menu is chosen
// yet.
void OpenMenu(HWND from, int key = 0, char32_t character = 0)
{
    if (TWindow* native = NativeOf(GetWindowPtr(from)))
        native->SendMessage(WM_SYSCOMMAND, SC_KEYMENU, character ? MenuLetter(*native, key, character) : 0);
}

} // namespace

void NoteKeyState(int key, bool down)
{
    if (key > 0 && key < static_cast<int>(keysDown.size()))
        keysDown[static_cast<std::size_t>(key)] = down;
    constexpr int lastMouseButton = 4;
    if (down && key <= lastMouseButton)
        altAlone = false;
}

void ReleaseKeys()
{
    keysDown.fill(false);
    altAlone = false;
}

void HandleKey(const THostEvent& event, TWindow* native)
{
    bool down = event.kind == THostEvent::TKind::KeyDown;
    NoteKeyState(event.key, down);

    bool wasAlone = altAlone;
    altAlone = down && event.key == VK_MENU && (altAlone || !event.repeat);

    TWindow* window = GetWindowPtr(Desktop().focus);
    if (!window)
        window = GetWindowPtr(Desktop().active);
    if (!window)
        window = native;
    if (!window || IsBlocked(*TopLevelOf(window)))
        return;
    window = InputReceiver(window);
    if (!window)
        return;
    HWND target = window->GetHandle();

    if (!down) {
        window->SendMessage(WM_KEYUP, static_cast<WPARAM>(event.key), 1 | 0xC000 << 16);
        if (event.key == VK_MENU && wasAlone && !event.lost)
            OpenMenu(target);
        return;
    }
    if (AccelerateFrom(window, event) || !IsWindow(target) || HandleWorkspaceKey(target, event.key) ||
        HandleFrameKey(target, event.key, event.character, event.alt) || !IsWindow(target))
        return;
    SendMessage(target, WM_KEYDOWN, static_cast<WPARAM>(event.key), 1 | (event.repeat ? 0x4000 << 16 : 0));

    bool withControl = event.keys & MK_CONTROL;
    if (event.alt && !withControl) {
        if (event.character)
            OpenMenu(target, event.key, event.character);
    } else if (event.key == VK_F10) {
        OpenMenu(target);
    } else if (event.character) {
        SendMessage(target, WM_CHAR, event.character);
    }
}

int GetKeyState(int key)
{
    bool down = key > 0 && key < static_cast<int>(keysDown.size()) && keysDown[static_cast<std::size_t>(key)];
    return down ? -128 : 0;
}

int GetAsyncKeyState(int key)
{
    Host().TakeEvents();
    return (IsKeyDownNow(key) ? -32768 : 0) | (TakeKeyPressed(key) ? 1 : 0);
}
