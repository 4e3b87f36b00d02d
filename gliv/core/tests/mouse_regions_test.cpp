#include "gliv/core/mouse_regions.h"
#include "gliv/core/tests/test_simulation.h"
#include "winlib/controls/buttons.h"
#include "winlib/window/desktop.h"
#include "winlib/window/window_data.h"

namespace
{

constexpr int idField = 110, idBody = 120, idDrag = 121;
constexpr int handOpen = 26000, handClosing = 26001, pen = 26002, penPressed = 26003;
constexpr TMode modeSet = 1, modeRun = 2;

struct TBody : TRectRgn {
    using TRectRgn::TRectRgn;
    void Show(TDC& dc) const override { dc.FillRect(*this, TBrush(TColor::LtRed)); }
};

struct MouseRegions : TSimulationTest {
    TObjWindow* field = new TObjWindow(host, idField, {50, 20, 250, 180}, {10, 10});

    // Writes down the events of the objects with this id.
    void Hear(int id) { Bind(new TListener(host, log), id, evDefault, &TListener::RfEvent); }

    static int CursorOf(const TWindow* window) { return window->WindowData().cursorId; }

    void SwitchTo(TMode mode)
    {
        host->SetMode(mode);
        host->DoStep(1);
    }

    struct TListener : TEmptyObj {
        TListener(TObj* parent, TLines& lines) : TEmptyObj(parent, TPoint()), log(lines) {}
        void RfEvent(const TEvInfoBase* info)
        {
            const TPoint& p = EvValue<TPoint>(info);
            const char* event = info->event == evSet ? "set" : info->event == evChoice ? "choice" : "both";
            log.push_back(Format("%s (%d, %d)", event, p.x, p.y));
        }
        TLines& log;
    };
};

} // namespace

TEST_F(MouseRegions, ABodyKeepsItsOffsetToTheGrip)
{
    auto* body = new TBody(field, idBody, {20, 30, 40, 50});
    new TInRectDND(body, idDrag, {0, 0, 100, 80});
    Hear(idDrag);
    Open();
    const TPoint grip = field->refPoint + body->refPoint + TPoint(5, 3);

    desk.Move(*field, grip.x, grip.y);
    EXPECT_EQ(CursorOf(field), handOpen);
    desk.Press(*field, grip.x, grip.y);
    EXPECT_EQ(CursorOf(field), handClosing);
    EXPECT_EQ(GetCapture(), field->GetHandle());
    EXPECT_EQ(Take(), TLines());
    desk.Move(*field, grip.x + 10, grip.y);
    EXPECT_EQ(body->refPoint, TPoint(30, 30));
    EXPECT_EQ(Take(), (TLines{"121 = (30, 30) …", "choice (30, 30)"}));

    // Beyond the limits it stands on the border, however far the mouse goes, and the offset is not lost.
    desk.Move(*field, 100000, -5000);
    EXPECT_EQ(body->refPoint, TPoint(99, 0));
    desk.Move(*field, grip.x, grip.y + 7);
    EXPECT_EQ(body->refPoint, TPoint(20, 37));
    Take();

    desk.Press(*field, grip.x, grip.y + 7, 2);
    desk.Release(*field, grip.x, grip.y + 7, 2);
    EXPECT_NE(TMouseOperatingRgn::active, nullptr) << "the left button is still down";
    desk.Release(*field, grip.x, grip.y + 7);
    EXPECT_EQ(Take(), (TLines{"more on 121", "121 = (20, 37)", "set (20, 37)"}));
    EXPECT_EQ(CursorOf(field), handOpen);
    EXPECT_EQ(GetCapture(), nullptr);
    desk.Move(*field, 180, 150);
    EXPECT_EQ(CursorOf(field), IDC_ARROW);
    EXPECT_EQ(Take(), TLines());
}

TEST_F(MouseRegions, AReleaseOutsideEndsWithTheArrow)
{
    auto* body = new TBody(field, idBody, {20, 30, 40, 50});
    new TInLineDND(body, idDrag, {0, 30}, {60, 30});
    Open();
    desk.Drag(*field, {35, 45}, {195, 155});
    EXPECT_EQ(body->refPoint, TPoint(60, 30));
    EXPECT_EQ(CursorOf(field), IDC_ARROW);
    EXPECT_EQ(TMouseOperatingRgn::active, nullptr);
    EXPECT_EQ(GetCapture(), nullptr);
    EXPECT_EQ(Take().back(), "121 = (60, 30)");

    desk.Drag(*field, {75, 45}, {75, 45}, 1); // the right button alone takes nothing
    Take();
    desk.Press(*field, 75, 45, 2);
    EXPECT_EQ(TMouseOperatingRgn::active, nullptr);
    desk.Release(*field, 75, 45, 2);
}

TEST_F(MouseRegions, TheLastOfOverlappingRegionsIsTaken)
{
    auto* below = new TBody(field, 130, {0, 0, 40, 40});
    new TDragAndDrop(below, 131);
    new TPointAndClick(below, 132, {0, 0}); // registered later: anywhere, and above the body
    auto* above = new TBody(field, 140, {20, 20, 60, 60});
    new TDragAndDrop(above, 141);
    Open();
    desk.Move(*field, 15, 15);
    EXPECT_EQ(CursorOf(field), pen);
    desk.Move(*field, 40, 40);
    EXPECT_EQ(CursorOf(field), handOpen);
    desk.Press(*field, 40, 40);
    desk.Move(*field, 41, 41);
    desk.Release(*field, 41, 41);
    EXPECT_EQ(above->refPoint, TPoint(21, 21));
    EXPECT_EQ(below->refPoint, TPoint(0, 0));
    desk.Move(*field, 15, 15);
    EXPECT_EQ(CursorOf(field), pen);
    desk.Press(*field, 15, 15);
    EXPECT_EQ(CursorOf(field), penPressed);
    desk.Release(*field, 15, 15);
}

TEST_F(MouseRegions, ARegionThatDisappearsEndsItsDrag)
{
    auto* body = new TBody(field, idBody, {20, 30, 40, 50});
    *body >> modeSet;
    new TDragAndDrop(body, idDrag);
    Hear(idDrag);
    host->SetMode(modeSet);
    Open();
    desk.Press(*field, 35, 45);
    desk.Move(*field, 45, 45);
    Take();
    SwitchTo(modeRun);
    EXPECT_EQ(Take(), (TLines{"121 = (30, 30)", "set (30, 30)"}));
    EXPECT_EQ(GetCapture(), nullptr);
    EXPECT_EQ(CursorOf(field), IDC_ARROW);
    desk.Release(*field, 50, 50);
    EXPECT_EQ(Take(), TLines());

    // It appears again under the resting mouse.
    SwitchTo(modeSet);
    EXPECT_EQ(CursorOf(field), handOpen);
    body->refPoint = {100, 100};
    host->DoStep(1);
    EXPECT_EQ(CursorOf(field), IDC_ARROW);
}

TEST_F(MouseRegions, ADeletedRegionLetsTheMouseGo)
{
    auto* body = new TBody(field, idBody, {20, 30, 40, 50});
    new TDragAndDrop(body, idDrag);
    Open();
    desk.Press(*field, 35, 45);
    delete body;
    EXPECT_EQ(GetCapture(), nullptr);
    EXPECT_EQ(CursorOf(field), IDC_ARROW);
    desk.Move(*field, 36, 45);
    desk.Release(*field, 36, 45);
}

TEST_F(MouseRegions, ALostReleaseEndsTheDrag)
{
    auto* body = new TBody(field, idBody, {20, 30, 40, 50});
    new TDragAndDrop(body, idDrag);
    Open();
    desk.Press(*field, 35, 45);
    field->ShowWindow(SW_HIDE); // takes the capture away
    desk.ReleaseOnScreen({5, 5});
    field->ShowWindow(SW_SHOW);
    desk.Move(*field, 60, 60);
    EXPECT_EQ(body->refPoint, TPoint(20, 30));
    desk.Drag(*field, {35, 45}, {36, 46});
    EXPECT_EQ(body->refPoint, TPoint(21, 31));
}

// The arrow comes back to the window that was left, and what stands above a region keeps its own cursor.
TEST_F(MouseRegions, EveryWindowHasItsCursor)
{
    auto* body = new TBody(field, idBody, {0, 0, 100, 100});
    new TDragAndDrop(body, idDrag);
    auto* other = new TObjWindow(host, 111, {0, 20, 40, 60}, {});
    new TPointAndClick(other, 112, {});
    TButton button(field, 113, "", 50, 50, 20, 20);
    Open();
    desk.Move(*field, 20, 20);
    EXPECT_EQ(CursorOf(field), handOpen);
    desk.Move(*other, 5, 5);
    EXPECT_EQ(CursorOf(field), IDC_ARROW);
    EXPECT_EQ(CursorOf(other), pen);
    desk.Move(*field, 20, 20);
    desk.Move(button, 5, 5);
    host->DoStep(1);
    EXPECT_EQ(CursorOf(field), IDC_ARROW);

    desk.Press(*field, 20, 20);
    TMouseOperatingRgn::UpdateCursor();
    EXPECT_EQ(CursorOf(field), handClosing);
    desk.Release(*field, 20, 20);
    EXPECT_EQ(GetCapture(), nullptr) << "the drag outlives a new cursor";
}

TEST_F(MouseRegions, PointAndClickJumpsAndFollows)
{
    auto* anywhere = new TPointAndClick(field, idDrag, {-5, -5});
    auto* strip = new TRectPNC(host, 130, {500, 500}, {0, 0, 40, 10});
    Hear(idDrag);
    Open();
    EXPECT_EQ(strip->GetPosition(), TPoint(39, 9));
    desk.Press(*field, 60, 70);
    desk.Move(*field, 61, 75);
    desk.Release(*field, 61, 75);
    EXPECT_EQ(anywhere->GetPosition(), TPoint(51, 65));
    EXPECT_EQ(Take(), (TLines{"121 = (50, 60) …", "choice (50, 60)", "121 = (51, 65) …", "choice (51, 65)",
                              "121 = (51, 65)", "set (51, 65)"}));
    desk.Press(*host, 40, 5);
    EXPECT_EQ(TMouseOperatingRgn::active, nullptr) << "the right border is outside";
    desk.Release(*host, 40, 5);
    desk.Drag(*host, {10, 5}, {30, 25});
    EXPECT_EQ(strip->GetPosition(), TPoint(30, 9));
}

TEST_F(MouseRegions, HandlesDragThemselves)
{
    struct TSeen : TInLineDH {
        using TInLineDH::TInLineDH;
        void MoveSelfTo(const TPoint& p) override
        {
            ++moves;
            TInLineDH::MoveSelfTo(p);
        }
        int moves = 0;
    };
    auto* handle = new TSeen(field, idDrag, {50, 20}, {0, 0}, {100, 0}, 5);
    auto* square = new TInRectDH(handle, 130, {0, 50}, {-10, 0, 10, 60}, 15);
    Hear(idDrag);
    Open();
    EXPECT_EQ(handle->refPoint, TPoint(50, 0));
    EXPECT_TRUE(handle->Contains({-2, 1}));
    EXPECT_FALSE(handle->Contains({2, 0}));
    handle->moves = 0;
    desk.Drag(*field, {60, 10}, {70, 30}, 1);
    EXPECT_EQ(handle->refPoint, TPoint(60, 0));
    EXPECT_GT(handle->moves, 0);
    EXPECT_EQ(Take().back(), "set (60, 0)");

    desk.Drag(*field, {70, 60}, {75, 200}); // the square stands at the handle
    EXPECT_EQ(square->refPoint, TPoint(5, 59));
    square->SetRect({-10, 0, 10, 60});
    EXPECT_EQ(square->refPoint, TPoint(5, 59));
    square->SetRect({0, 0, 3, 3});
    EXPECT_EQ(square->refPoint, TPoint(2, 2));

    Take();
    handle->SetFirstPoint({0, 10});
    handle->SetSecondPoint({100, 10});
    EXPECT_EQ(handle->refPoint.y, 10);
    handle->SetPosition({30, 3}, evNothing);
    EXPECT_EQ(Take(), TLines{"121 = (30, 10) …"}) << "no event";
}

// The simulation's point property, as the host of the simulation sets it.
TEST_F(MouseRegions, SetAsAProperty)
{
    auto* body = new TBody(field, idBody, {20, 30, 40, 50});
    *body >> modeSet;
    new TInRectDND(body, idDrag, {0, 0, 100, 80});
    Hear(idDrag);
    host->SetMode(modeSet);
    Open();
    TPointPropertyBase* property = host->pointProperties[host->pointProperties.Find("place")];
    ASSERT_TRUE(property);
    property->Set({500, 10});
    EXPECT_EQ(property->Get(), TPoint(99, 10));
    EXPECT_EQ(Take(), (TLines{"121 = (99, 10) …", "both (99, 10)"}));
    SwitchTo(modeRun);
    EXPECT_FALSE(property->CanSet());
    property->Set({1, 1});
    EXPECT_EQ(property->Get(), TPoint(99, 10));
}
