#include "winlib/draw/png.h"
#include "winlib/host/headless/headless_host.h"
#include "winlib/loop/application.h"
#include "winlib/loop/boxes.h"
#include "winlib/loop/input.h"
#include "winlib/loop/queue.h"
#include "winlib/loop/timers.h"
#include "winlib/testing.h"
#include "winlib/values/files.h"
#include "winlib/values/numbers.h"
#include "winlib/window/composing.h"
#include "winlib/window/state.h"

#include <cstdlib>
#include <cstring>
#include <deque>
#include <filesystem>
#include <utility>

using K = THostEvent::TKind;

struct TTestDesk::TDeskData : TAnswerDesk {
    explicit TDeskData(TTestDesk& owner) : desk(owner) {}

    int AnswerMessageBox(const string& text, const string& caption, uint flags) override;
    void WorkModalDialog(TDialog& dialog) override;
    string AnswerFile(const TFileQuestion&) override { return std::exchange(file, {}); }
    void NoteRequest(const string& line) override { desk.Asked.push_back(line); }

    THostEvent Event(K kind, const TPoint& screen);
    void Post(const THostEvent& event)
    {
        PostHostEvent(event);
        desk.Pump();
    }

    TTestDesk& desk;
    THeadlessHost host;
    std::deque<int> answers;
    std::vector<TBox> boxes;
    std::deque<std::function<void(TDialog&)>> works;
    int unprepared = 0;
    string file;

    uint keys = 0; // MK_… held now
    bool alt = false;
    std::uint32_t inputTime = 0; // apart from the clock: presses are double only where a test wants it
    TPoint pointer;

    string directory;
    string startDirectory;
    string profileBefore;
    bool hadProfile = false;
};

int TTestDesk::TDeskData::AnswerMessageBox(const string& text, const string& caption, uint flags)
{
    TBox box{text, caption, flags};
    uint buttons = flags & 0xF;
    box.answer = buttons == MB_YESNO || buttons == MB_YESNOCANCEL ? IDYES : IDOK;
    box.prepared = !answers.empty();
    if (box.prepared) {
        box.answer = answers.front();
        answers.pop_front();
    }
    boxes.push_back(box);
    return box.answer;
}

void TTestDesk::TDeskData::WorkModalDialog(TDialog& dialog)
{
    if (works.empty()) {
        ++unprepared;
        return;
    }
    std::function<void(TDialog&)> work = std::move(works.front());
    works.pop_front();
    work(dialog);
}

// The native window under the point, as the desktop would find it; with the pointer outside, the active one.
THostEvent TTestDesk::TDeskData::Event(K kind, const TPoint& screen)
{
    TWindow* native = NativeOf(HitTest(screen));
    if (!native)
        native = NativeOf(GetWindowPtr(Desktop().capture ? Desktop().capture : Desktop().active));
    THostEvent event;
    event.kind = kind;
    event.time = inputTime;
    event.screen = screen;
    event.keys = keys;
    event.alt = alt;
    if (native) {
        event.window = native->WindowData().native;
        event.position = screen - native->WindowData().place.TopLeft();
    }
    return event;
}

TTestDesk::TTestDesk() : data_(std::make_unique<TDeskData>(*this))
{
    char directory[] = "/tmp/winlib_desk_XXXXXX";
    if (!mkdtemp(directory))
        throw xmsg("No directory for the test desk");
    data_->directory = string(directory) + "/";
    data_->startDirectory = GetStartDirectory();
    if (const char* profile = std::getenv("WINLIB_PROFILE")) {
        data_->hadProfile = true;
        data_->profileBefore = profile;
    }
    setenv("WINLIB_PROFILE", (data_->directory + "profile.ini").c_str(), 1);

    SetHost(&data_->host);
    SetAnswerDesk(data_.get());
    SetManualClock(true);
    SeedRand(1);
    ClearQueue();
    ForgetInput();
}

TTestDesk::~TTestDesk()
{
    while (!Desktop().natives.empty()) {
        TWindow* window = Desktop().natives.back();
        HWND handle = window->GetHandle();
        try {
            window->Destroy();
        } catch (...) { // the test is over
        }
        if (GetWindowPtr(handle) == window)
            LeaveStack(*window); // it refused
    }
    StopAllTimers();
    TLoop::Instance().Reset();
    ClearQueue();
    ForgetInput();
    unsigned version = Desktop().treeVersion + 1;
    Desktop() = TDesktopState();
    Desktop().treeVersion = version;

    SetManualClock(false);
    SetAnswerDesk(nullptr);
    SetHost(nullptr);
    SetStartDirectory(data_->startDirectory);
    if (data_->hadProfile)
        setenv("WINLIB_PROFILE", data_->profileBefore.c_str(), 1);
    else
        unsetenv("WINLIB_PROFILE");
    std::error_code ignored;
    std::filesystem::remove_all(data_->directory, ignored);
}

void TTestDesk::AnswerBox(int answer)
{
    data_->answers.push_back(answer);
}

const std::vector<TTestDesk::TBox>& TTestDesk::Boxes() const
{
    return data_->boxes;
}

std::vector<string> TTestDesk::BoxTexts() const
{
    std::vector<string> texts;
    for (const TBox& box : Boxes())
        texts.push_back(box.caption + ": " + box.text);
    return texts;
}

void TTestDesk::WorkDialog(std::function<void(TDialog&)> work)
{
    data_->works.push_back(std::move(work));
}

int TTestDesk::UnpreparedDialogs() const
{
    return data_->unprepared;
}

void TTestDesk::AnswerFile(const string& path)
{
    data_->file = path;
}

void TTestDesk::Move(TWindow& window, int x, int y)
{
    MoveOnScreen(window.ClientToScreen({x, y}));
}

void TTestDesk::MoveOnScreen(const TPoint& screen)
{
    data_->pointer = screen;
    data_->Post(data_->Event(K::MouseMove, screen));
}

void TTestDesk::Press(TWindow& window, int x, int y, int button)
{
    PressOnScreen(window.ClientToScreen({x, y}), button);
}

void TTestDesk::Release(TWindow& window, int x, int y, int button)
{
    ReleaseOnScreen(window.ClientToScreen({x, y}), button);
}

static uint ButtonBit(int button)
{
    return button == 1 ? MK_LBUTTON : button == 2 ? MK_RBUTTON : MK_MBUTTON;
}

void TTestDesk::PressOnScreen(const TPoint& screen, int button)
{
    if (screen != data_->pointer)
        MoveOnScreen(screen);
    data_->keys |= ButtonBit(button);
    data_->inputTime += 1000;
    THostEvent event = data_->Event(K::MouseDown, screen);
    event.button = button;
    data_->Post(event);
}

void TTestDesk::ReleaseOnScreen(const TPoint& screen, int button)
{
    if (screen != data_->pointer)
        MoveOnScreen(screen);
    data_->keys &= ~ButtonBit(button);
    THostEvent event = data_->Event(K::MouseUp, screen);
    event.button = button;
    data_->Post(event);
}

void TTestDesk::Click(TWindow& window, int x, int y, int button)
{
    TPoint screen = window.ClientToScreen({x, y});
    PressOnScreen(screen, button);
    ReleaseOnScreen(screen, button);
}

void TTestDesk::DoubleClick(TWindow& window, int x, int y)
{
    TPoint screen = window.ClientToScreen({x, y});
    PressOnScreen(screen);
    ReleaseOnScreen(screen);
    data_->inputTime -= 900;
    PressOnScreen(screen);
    ReleaseOnScreen(screen);
}

void TTestDesk::Drag(TWindow& window, const TPoint& from, const TPoint& to, int steps)
{
    TPoint start = window.ClientToScreen(from);
    TPoint way = to - from;
    PressOnScreen(start);
    for (int i = 1; i <= steps; ++i)
        MoveOnScreen(start + TPoint(way.x * i / steps, way.y * i / steps));
    ReleaseOnScreen(start + way);
}

static char32_t CharacterOf(int key, uint keys)
{
    if (keys & MK_CONTROL)
        return 0;
    if (key >= 'A' && key <= 'Z')
        return static_cast<char32_t>(keys & MK_SHIFT ? key : key - 'A' + 'a');
    return key == VK_SPACE || (key >= '0' && key <= '9') ? static_cast<char32_t>(key) : 0;
}

void TTestDesk::KeyDown(int key, bool repeat)
{
    data_->keys |= key == VK_SHIFT ? MK_SHIFT : key == VK_CONTROL ? MK_CONTROL : 0;
    data_->alt |= key == VK_MENU;
    THostEvent event = data_->Event(K::KeyDown, data_->pointer);
    event.key = key;
    event.repeat = repeat;
    event.character = CharacterOf(key, data_->keys);
    data_->Post(event);
}

void TTestDesk::KeyUp(int key)
{
    data_->keys &= ~(key == VK_SHIFT ? MK_SHIFT : key == VK_CONTROL ? MK_CONTROL : 0);
    data_->alt &= key != VK_MENU;
    THostEvent event = data_->Event(K::KeyUp, data_->pointer);
    event.key = key;
    data_->Post(event);
}

void TTestDesk::Key(int key, uint modifiers)
{
    if (modifiers & MK_SHIFT)
        KeyDown(VK_SHIFT);
    if (modifiers & MK_CONTROL)
        KeyDown(VK_CONTROL);
    KeyDown(key);
    KeyUp(key);
    if (modifiers & MK_CONTROL)
        KeyUp(VK_CONTROL);
    if (modifiers & MK_SHIFT)
        KeyUp(VK_SHIFT);
}

static int KeyOf(char32_t character)
{
    if (character >= 'a' && character <= 'z')
        return static_cast<int>(character - 'a' + 'A');
    bool same =
        character == ' ' || (character >= '0' && character <= '9') || (character >= 'A' && character <= 'Z');
    return same ? static_cast<int>(character) : 0;
}

void TTestDesk::AltKey(char32_t character)
{
    KeyDown(VK_MENU);
    THostEvent event = data_->Event(K::KeyDown, data_->pointer);
    event.key = KeyOf(character);
    event.character = character;
    data_->Post(event);
    event.kind = K::KeyUp;
    data_->Post(event);
    KeyUp(VK_MENU);
}

void TTestDesk::Type(const string& text)
{
    for (std::size_t at = 0; at < text.size();) {
        THostEvent event = data_->Event(K::KeyDown, data_->pointer);
        event.character = NextChar(text, at);
        event.key = KeyOf(event.character);
        data_->Post(event);
        event.kind = K::KeyUp;
        data_->Post(event);
    }
}

void TTestDesk::Pump()
{
    const THandling* before = std::exchange(data_->host.TurnedFrom, InnermostHandling());
    do
        TLoop::Instance().Step();
    while (TLoop::Instance().HasWork());
    data_->host.TurnedFrom = before;
}

void TTestDesk::Advance(int ms)
{
    Pump();
    std::uint32_t end = GetTickCount() + static_cast<std::uint32_t>(ms);
    while (GetTickCount() != end) {
        int left = static_cast<int>(end - GetTickCount());
        if (left < 0)
            return; // a handler slept beyond
        for (int due : {TimeToNextTimer(), TimeToNextClock()})
            left = due < 0 ? left : std::min(left, std::max(due, 1));
        data_->host.SetTicks(GetTickCount() + static_cast<std::uint32_t>(left));
        RunDueClocks();
        Pump();
    }
}

void TTestDesk::SetTicks(std::uint32_t ticks)
{
    data_->host.SetTicks(ticks);
}

TColor TTestDesk::Pixel(TWindow& window, int x, int y)
{
    const TWindowData& data = window.WindowData();
    TPoint p = TPoint(x, y) + data.client.TopLeft();
    if (!data.surface || !data.surface->Bounds().Contains(p))
        return TColor(0xFFFFFFFF);
    return ColorOf(data.surface->Row(p.y)[p.x]);
}

TColor TTestDesk::ScreenPixel(const TPoint& screen)
{
    ShowPictures();
    TWindow* native = NativeOf(HitTest(screen));
    const TSurface* picture = native ? PictureOf(native->WindowData().native) : nullptr;
    if (!picture)
        return TColor(0xFFFFFFFF);
    TPoint p = screen - native->WindowData().place.TopLeft();
    return picture->Bounds().Contains(p) ? ColorOf(picture->Row(p.y)[p.x]) : TColor(0xFFFFFFFF);
}

bool TTestDesk::SavePng(TWindow& window, const string& path)
{
    return SavePng(window, window.GetWindowRect(), path);
}

bool TTestDesk::SavePng(TWindow& window, const TRect& screen, const string& path)
{
    ShowPictures();
    TWindow* native = NativeOf(&window);
    const TSurface* picture = native ? PictureOf(native->WindowData().native) : nullptr;
    if (!picture)
        return false;
    const TRect r = screen.OffsetBy(-native->WindowData().place.TopLeft()) & picture->Bounds();
    TSurface part(r.Size());
    for (int y = 0; y < r.Height(); ++y)
        std::memcpy(part.Row(y), picture->Row(r.top + y) + r.left,
                    static_cast<std::size_t>(r.Width()) * sizeof(std::uint32_t));
    return ::SavePng(part, path);
}

void TTestDesk::Show(TWindow& window, const string& name)
{
    const char* const directory = std::getenv("TEST_PICTURES");
    if (!directory)
        return;
    window.UpdateWindow();
    SavePng(window, string(directory) + "/" + name + ".png");
}

const string& TTestDesk::Directory() const
{
    return data_->directory;
}
