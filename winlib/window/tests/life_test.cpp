#include "winlib/loop/application.h"
#include "winlib/window/tests/probe.h"
#include "winlib/window/window_data.h"

#include <stdexcept>

namespace
{

class WindowLife : public testing::Test
{
protected:
    WindowLife() { TProbe::TakeLog(); }
    TTestDesk desk;
};

// Two branches over one window, as panels and simulation frames are joined.
class TLeft : public virtual TWindow
{
public:
    void SetupWindow() override { TWindow::SetupWindow(); }
    void CleanupWindow() override { TWindow::CleanupWindow(); }
};
class TRight : public virtual TWindow
{
public:
    void SetupWindow() override { TWindow::SetupWindow(); }
    void CleanupWindow() override { TWindow::CleanupWindow(); }
};
class TJoined : public TLeft, public TRight
{
public:
    TJoined(TWindow* parent)
    {
        Init(parent, "first", nullptr);
        Init(parent, "", nullptr);
        Init(nullptr, "second", nullptr);
    }
    void SetupWindow() override
    {
        TLeft::SetupWindow();
        TRight::SetupWindow();
    }
    void CleanupWindow() override
    {
        TLeft::CleanupWindow();
        TRight::CleanupWindow();
    }
};

} // namespace

TEST_F(WindowLife, ChildrenAreSetUpInTheirOrderAndCleanedUpAfterTheirParent)
{
    TProbe top("top", nullptr, {0, 0, 300, 200}, WS_VISIBLE);
    auto* a = new TProbe("a", &top, {0, 0, 50, 50});
    new TProbe("a1", a, {0, 0, 5, 5});
    new TProbe("b", &top, {50, 0, 100, 50});
    ASSERT_TRUE(top.Create());
    EXPECT_EQ(TProbe::TakeLog(), (TLog{"a1 set up", "a set up", "b set up", "top set up"}));

    HWND handle = a->GetHandle();
    top.Destroy();
    EXPECT_EQ(TProbe::TakeLog(), (TLog{"top clean up", "b clean up", "a clean up", "a1 clean up"}));
    EXPECT_FALSE(IsWindow(handle));
    EXPECT_FALSE(PostMessage(handle, WM_USER));
    EXPECT_EQ(a->GetHandle(), nullptr);

    ASSERT_TRUE(top.Create()); // the objects stay, with handles never used before
    EXPECT_GT(a->GetHandle(), handle);
}

TEST_F(WindowLife, JoinedClassesStandOnceInTheirParentAndCreateTheirChildrenOnce)
{
    TProbe top("top", nullptr, {0, 0, 300, 200}, WS_VISIBLE);
    auto* joined = new TJoined(&top);
    auto* child = new TProbe("child", joined, {0, 0, 5, 5});
    ASSERT_TRUE(top.Create());
    EXPECT_EQ(top.WindowChildren().size(), 1u);
    EXPECT_EQ(joined->GetCaption(), "second");
    EXPECT_EQ(TProbe::TakeLog(), (TLog{"child set up", "top set up"}));
    delete child;
    EXPECT_TRUE(joined->WindowChildren().empty());
}

TEST_F(WindowLife, AFailingSetUpLeavesNothingBehind)
{
    struct TFailing : TProbe {
        using TProbe::TProbe;
        void SetupWindow() override { throw std::runtime_error("no"); }
    };
    TProbe top("top", nullptr, {0, 0, 300, 200}, WS_VISIBLE);
    new TFailing("bad", &top, {0, 0, 5, 5});
    EXPECT_THROW(top.Create(), std::runtime_error);
    EXPECT_EQ(top.GetHandle(), nullptr);
    EXPECT_EQ(GetActiveWindow(), nullptr);

    struct TShy : TWindow { // fails when it appears
        LRESULT DefWindowProc(const TMsg& msg) override
        {
            if (msg.message == WM_SETFOCUS)
                throw std::runtime_error("no");
            return TWindow::DefWindowProc(msg);
        }
    } shy;
    shy.Attr.Style = WS_VISIBLE;
    EXPECT_THROW(shy.Create(), std::runtime_error);
    EXPECT_EQ(shy.GetHandle(), nullptr);
}

// Whatever message it is handling, a window may be destroyed or deleted, and its parent with it.
TEST_F(WindowLife, EndsInsideAnyOfItsHandlers)
{
    const uint messages[] = {WM_SHOWWINDOW, WM_SETFOCUS,      WM_KILLFOCUS, WM_SIZE,      WM_MOVE,
                             WM_ENABLE,     WM_PAINT,         WM_NCPAINT,   WM_LBUTTONUP, WM_DESTROY,
                             WM_NCHITTEST,  WM_MOUSEACTIVATE, WM_SETTEXT,   WM_KEYDOWN,   WM_TIMER,
                             WM_CLOSE,      WM_NCCALCSIZE};
    enum { destroyItself, destroyParent, deleteItself, ways };
    for (uint message : messages)
        for (int way = 0; way < ways; ++way) {
            if (way == deleteItself && (message == WM_NCCALCSIZE || message == WM_DESTROY))
                continue; // the caller of Create and Destroy still stands on the object
            SCOPED_TRACE(Format("message %X way %d", message, way));
            TProbe top("top", nullptr, {0, 0, 300, 200}, WS_VISIBLE);
            auto* middle = new TProbe("middle", &top, {0, 0, 200, 200});
            auto* victim = new TProbe("victim", middle, {10, 10, 60, 60}, WS_CHILD | WS_VISIBLE | WS_BORDER);
            new TProbe("other", middle, {70, 10, 90, 60});
            top.Create();
            bool ended = false;
            victim->OnMessage = [&](const TMsg& msg) {
                if (msg.message != message || ended)
                    return;
                ended = true;
                if (way == destroyItself)
                    victim->Destroy();
                else if (way == destroyParent)
                    middle->Destroy();
                else
                    delete victim;
            };
            auto act = [&](auto&& action) {
                if (!ended)
                    action();
            };
            act([&] { victim->SetFocus(); });
            act([&] { top.SetFocus(); });
            act([&] { desk.Click(*victim, 5, 5); });
            act([&] { victim->SetFocus(); });
            act([&] { desk.Key('A'); });
            act([&] { victim->MoveWindow({20, 20, 90, 90}); });
            act([&] { victim->SetCaption("new"); });
            act([&] { victim->EnableWindow(false); });
            act([&] { victim->SetTimer(1, 10); });
            act([&] { desk.Advance(20); });
            act([&] { victim->ShowWindow(SW_HIDE); });
            act([&] { victim->SendMessage(WM_CLOSE); });
            act([&] { victim->Destroy(); });
            EXPECT_TRUE(ended);
            desk.Pump();
        }
}

TEST_F(WindowLife, LateDeletionWaitsForTheOutermostLoop)
{
    struct TCounted : TProbe {
        TCounted(TWindow* parent, int& gone) : TProbe("late", parent, {0, 0, 50, 50}), gone_(gone) {}
        ~TCounted() override { ++gone_; }
        int& gone_;
    };
    int gone = 0;
    TProbe top("top", nullptr, {0, 0, 300, 200}, WS_VISIBLE);
    auto* late = new TCounted(&top, gone);
    late->DeleteOnClose();
    top.Create();
    int goneInHandler = -1;
    top.OnMessage = [&](const TMsg& msg) {
        if (msg.message != WM_USER)
            return;
        late->CloseWindow();
        TLoop::Instance().Step(); // a modal loop inside the handler
        goneInHandler = gone;
    };
    top.PostMessage(WM_USER);
    desk.Pump();
    EXPECT_EQ(goneInHandler, 0);
    EXPECT_EQ(gone, 1);
    EXPECT_TRUE(top.WindowChildren().empty());
}
