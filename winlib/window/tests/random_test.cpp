#include "winlib/values/numbers.h"
#include "winlib/window/state.h"
#include "winlib/window/tests/probe.h"

namespace
{

// A tree whose windows do anything at any time, inside their own and each other's handlers.
class TUnruly : public virtual TWindow
{
public:
    TUnruly(TWindow* parent, uint kind)
    {
        Init(parent, "&unruly", nullptr);
        TPoint corner(Rand() % 200, Rand() % 200);
        Attr = {kind | WS_VISIBLE, 0, corner.x, corner.y, Rand() % 200, Rand() % 200};
        if (Rand() % 2)
            Attr.Style |= WS_BORDER | WS_TABSTOP;
        SetBkgndColor(TColor(Rand() % 256, Rand() % 256, Rand() % 256));
        DeleteOnClose(parent != nullptr);
    }

    bool Find(TEventInfo& e) override
    {
        if (e.kind != TEventKind::message)
            return TWindow::Find(e);
        e.object = this;
        e.handler = [](void* object, const TMsg& msg) {
            TWindow* self = static_cast<TUnruly*>(object);
            if (Rand() % 25 == 0 && msg.message != WM_NCCALCSIZE)
                ActAtRandom();
            return GetWindowPtr(msg.window) == self ? self->DefaultProcessing() : 0;
        };
        return true;
    }

    static TWindow* Any() // handles are numbers in the order of creation
    {
        std::uintptr_t last = reinterpret_cast<std::uintptr_t>(newest);
        for (int i = 0; i < 200; ++i)
            if (TWindow* w = GetWindowPtr(reinterpret_cast<HWND>(last - static_cast<uint>(Rand()) % 60)))
                return w;
        return nullptr;
    }

    static void ActAtRandom()
    {
        static int depth = 0;
        TWindow* window = Any();
        if (!window || depth > 5)
            return;
        ++depth;
        Act(*window);
        --depth;
    }

    static inline HWND newest = nullptr;
    static inline int actions = 0;

private:
    static void Act(TWindow& window)
    {
        ++actions;
        TRect place(TPoint(Rand() % 300 - 50, Rand() % 300 - 50), TSize(Rand() % 300, Rand() % 300));
        switch (Rand() % 16) {
        case 0:
            if (window.WindowParent())
                window.Destroy();
            break;
        case 1:
        case 2:
        case 3: {
            TWindow* child = new TUnruly(&window, Rand() % 8 ? WS_CHILD : WS_POPUP);
            if (child->Create())
                newest = child->GetHandle();
            break;
        }
        case 4:
            window.ShowWindow(SW_HIDE);
            break;
        case 5:
        case 6:
            window.ShowWindow(Rand() % 2 ? SW_SHOW : SW_SHOWNOACTIVATE);
            break;
        case 7:
            window.EnableWindow(Rand() % 3);
            break;
        case 8:
            window.SetFocus();
            break;
        case 9:
            SetActiveWindow(window.GetHandle());
            break;
        case 10:
            window.SetCapture();
            break;
        case 11:
            ::ReleaseCapture();
            break;
        case 12:
            window.MoveWindow(place);
            break;
        case 13:
            window.BringWindowToTop();
            break;
        case 14:
            window.SetTimer(static_cast<uint>(Rand()) % 3, static_cast<uint>(Rand()) % 50);
            break;
        case 15:
            window.Invalidate();
            window.UpdateWindow();
            break;
        }
    }
};

// The composer copies only what changed. Every point must still show the topmost window there.
void ComparePicture(TTestDesk& desk, int points)
{
    for (int i = 0; i < points; ++i) {
        TPoint p(100 + Rand() % 600, 100 + Rand() % 500);
        TColor shown = desk.ScreenPixel(p);
        TWindow* window = HitTest(p);
        if (!window)
            continue; // the top-level window was moved or hidden
        TPoint at = p - window->GetWindowRect().TopLeft();
        ASSERT_EQ(shown.Value(), ColorOf(window->WindowData().surface->Row(at.y)[at.x]).Value())
            << p.x << ", " << p.y;
    }
}

} // namespace

TEST(WindowTree, SurvivesAnythingAtAnyTime)
{
    for (unsigned seed = 1; seed <= 40; ++seed) {
        SCOPED_TRACE(seed);
        TTestDesk desk;
        SeedRand(seed);
        TUnruly top(nullptr, 0);
        top.Attr = {WS_VISIBLE, 0, 100, 100, 600, 500};
        ASSERT_TRUE(top.Create());
        TUnruly::newest = top.GetHandle();
        for (int i = 0; i < 400; ++i) {
            top.EnableWindow(true);
            top.ShowWindow(SW_SHOW);
            TPoint p(100 + Rand() % 600, 100 + Rand() % 500);
            int button = 1 + Rand() % 2;
            switch (Rand() % 6) {
            case 0:
                desk.PressOnScreen(p, button);
                break;
            case 1:
                desk.ReleaseOnScreen(p, button);
                break;
            case 2:
                desk.MoveOnScreen(p);
                break;
            case 3:
                desk.Key(VK_TAB + Rand() % 60);
                break;
            case 4:
                desk.Advance(Rand() % 60);
                break;
            case 5:
                TUnruly::ActAtRandom();
            }
            if (i % 10 == 0)
                ComparePicture(desk, 20);
        }
        HWND focus = GetFocus();
        EXPECT_TRUE(!focus || IsWindow(focus));
        EXPECT_TRUE(top.IsWindow());
    }
    EXPECT_GT(TUnruly::actions, 3000);
}
