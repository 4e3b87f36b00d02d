#include "winlib/loop/queue.h"

#include "winlib/window/desktop.h"
#include "winlib/window/state.h"

#include <array>
#include <deque>
#include <mutex>
#include <utility>

namespace
{

constexpr int keyCount = 256;

struct TQueue {
    std::mutex mutex;
    std::deque<TRecord> records;
    std::array<bool, keyCount> down{};
    std::array<bool, keyCount> pressed{};
};

// Never destroyed: threads may post while the program ends.
TQueue& Queue()
{
    static auto* queue = new TQueue;
    return *queue;
}

void NoteKey(TQueue& queue, const THostEvent& event)
{
    using K = THostEvent::TKind;
    bool mouse = event.kind == K::MouseDown || event.kind == K::MouseUp;
    if (event.kind == K::Active && event.window == 0)
        queue.down.fill(false); // releases go to the other program
    if (event.kind == K::PopupClosed)
        queue.down[1] = queue.down[2] = queue.down[4] = false;
    if (!mouse && event.kind != K::KeyDown && event.kind != K::KeyUp)
        return;
    int key = mouse ? ButtonKey(event.button) : event.key;
    if (key <= 0 || key >= keyCount)
        return;
    bool down = event.kind == K::MouseDown || event.kind == K::KeyDown;
    auto place = static_cast<std::size_t>(key);
    if (down && !queue.down[place])
        queue.pressed[place] = true;
    queue.down[place] = down;
}

// Only the last of several moves counts, and one repetition of a key.
bool ReplaceLast(TQueue& queue, const THostEvent& event)
{
    if (queue.records.empty())
        return false;
    auto* last = std::get_if<THostEvent>(&queue.records.back());
    if (!last || last->kind != event.kind || last->window != event.window)
        return false;
    using K = THostEvent::TKind;
    bool same = (event.kind == K::MouseMove && last->keys == event.keys) || event.kind == K::Placed ||
                (event.kind == K::KeyDown && event.repeat && last->repeat && last->key == event.key);
    if (same)
        *last = event;
    return same;
}

} // namespace

int ButtonKey(int button)
{
    constexpr int keys[] = {0, 1, 2, 4}; // left, right, middle
    return button >= 1 && button <= 3 ? keys[button] : 0;
}

bool PostMessage(HWND window, uint message, WPARAM wParam, LPARAM lParam)
{
    if (!IsWindowFromAnyThread(window))
        return false;
    TQueue& queue = Queue();
    bool wake;
    {
        std::lock_guard lock(queue.mutex);
        wake = queue.records.empty();
        queue.records.push_back(TMsg{window, message, wParam, lParam});
    }
    if (wake)
        Host().WakeUp();
    return true;
}

void PostHostEvent(const THostEvent& event)
{
    TQueue& queue = Queue();
    std::lock_guard lock(queue.mutex);
    NoteKey(queue, event);
    if (!ReplaceLast(queue, event))
        queue.records.push_back(event);
}

std::optional<TRecord> TakeRecord()
{
    TQueue& queue = Queue();
    std::lock_guard lock(queue.mutex);
    if (queue.records.empty())
        return {};
    TRecord record = std::move(queue.records.front());
    queue.records.pop_front();
    return record;
}

bool IsQueueEmpty()
{
    TQueue& queue = Queue();
    std::lock_guard lock(queue.mutex);
    return queue.records.empty();
}

void ClearQueue()
{
    TQueue& queue = Queue();
    std::lock_guard lock(queue.mutex);
    queue.records.clear();
    queue.down.fill(false);
    queue.pressed.fill(false);
}

bool PeekMessage(HWND window, uint first, uint last, uint)
{
    TQueue& queue = Queue();
    std::lock_guard lock(queue.mutex);
    for (const TRecord& record : queue.records)
        if (const TMsg* msg = std::get_if<TMsg>(&record))
            if ((!window || msg->window == window) && msg->message >= first && msg->message <= last)
                return true;
    return false;
}

bool IsKeyDownNow(int key)
{
    TQueue& queue = Queue();
    std::lock_guard lock(queue.mutex);
    return key > 0 && key < keyCount && queue.down[static_cast<std::size_t>(key)];
}

bool TakeKeyPressed(int key)
{
    TQueue& queue = Queue();
    std::lock_guard lock(queue.mutex);
    return key > 0 && key < keyCount && std::exchange(queue.pressed[static_cast<std::size_t>(key)], false);
}
