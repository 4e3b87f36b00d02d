#include "gliv/controls/tests/laboratory.h"

TEST_F(TLaboratory, ACheckBoxTellsChangesOnce)
{
    Open();
    desk.DoubleClick(*air, 5, 5);
    EXPECT_EQ(Take(), (TLines{"230 = yes", "230 default yes"}));
    air->Set(false);
    EXPECT_EQ(Take(), (TLines{"230 = no", "230 set no"}));
    air->SetState(false, evChoice); // told all the same
    EXPECT_EQ(Take(), (TLines{"230 = no", "230 choice no"}));

    whenTold = [this] { // refuses
        whenTold = nullptr;
        air->SetState(false, evNothing);
    };
    desk.Click(*air, 5, 5);
    EXPECT_FALSE(air->Get());
    Take();
    desk.Click(*air, 5, 5);
    EXPECT_EQ(Take(), (TLines{"230 = yes", "230 default yes"}));

    air->Gray(true);
    air->Set(false);
    EXPECT_TRUE(air->Get());
    EXPECT_EQ(air->Attr.H, 20);
}

TEST_F(TLaboratory, ASetIsChosenFromInEveryWay)
{
    Open();
    desk.Click(*body->GetItem(1), 5, 5); // chosen already
    body->Set(1);
    body->Set(4);
    EXPECT_EQ(Take(), TLines());
    body->Set(3);
    EXPECT_EQ(Take(), (TLines{"240 = 3", "240 set 3"}));
    EXPECT_TRUE(body->GetItem(3)->GetCheck());
    EXPECT_FALSE(body->GetItem(1)->GetCheck());

    whenTold = [this] {
        whenTold = nullptr;
        body->SetState(3, evNothing);
    };
    desk.Click(*body->GetItem(0), 5, 5);
    EXPECT_EQ(body->Get(), 3);
    EXPECT_TRUE(body->GetItem(3)->GetCheck());
    EXPECT_FALSE(body->GetItem(0)->GetCheck());
    EXPECT_TRUE(tools->GetItem(0)->GetCheck()); // another set
}

TEST_F(TLaboratory, ASetMayBeginWithoutAChoice)
{
    auto* none = new TRadioBtnSet(host, 300, {0, 0, 100, 50}, 2, -1);
    auto* empty = new TToolBtnSet(host, 310, {0, 0, 100, 50}, 0);
    auto* twice = new TRadioBtnSet(host, 320, {0, 0, 100, 50}, 3, 0);
    new TObjRadioButton(twice, 325, true);
    Open();
    EXPECT_EQ(none->Get(), -1);
    none->Set(1);
    EXPECT_TRUE(none->GetItem(1)->GetCheck());
    EXPECT_EQ(empty->Max(), -1);
    empty->Set(0);
    EXPECT_EQ(empty->IdFromIndex(0), -1);
    EXPECT_EQ(twice->Get(), 3); // the one that came last
    EXPECT_FALSE(twice->GetItem(0)->GetCheck());
}

TEST_F(TLaboratory, ItemsStandInColumns)
{
    struct TCase {
        int count, columns;
        bool autoHeight;
        std::vector<TPoint> corners; // relative to the set
        int itemHeight, setHeight;
    };
    const TCase cases[] = {
        {3, 2, true, {{6, 2}, {6, 22}, {50, 2}}, 20, 44},
        {5, 2, true, {{6, 2}, {6, 22}, {6, 42}, {50, 2}, {50, 22}}, 20, 64},
        {2, 4, true, {{6, 2}, {28, 2}}, 20, 24},
        {4, 3, true, {{6, 2}, {6, 22}, {35, 2}, {35, 22}}, 20, 44},
        {3, 1, false, {{6, 2}, {6, 34}, {6, 66}}, 32, 100},
    };
    for (const TCase& c : cases) {
        TRadioBtnSet set(host, 300, {10, 20, 110, 120}, c.count, 0, c.columns);
        if (!c.autoHeight)
            set.DisableAutoHeight();
        std::vector<TPoint> corners;
        for (int i = 0; i < c.count; ++i) {
            const TWindowAttr& attr = set.GetItem(i)->Attr;
            corners.emplace_back(attr.X - 10, attr.Y - 20);
            EXPECT_EQ(attr.H, c.itemHeight);
        }
        EXPECT_EQ(corners, c.corners);
        EXPECT_EQ(set.Attr.H, c.setHeight);
        while (set.GetItemCount())
            delete set.GetItem(0);
    }
    EXPECT_EQ(tools->GetItem(0)->Attr.H, 24); // 16 for the picture
}

TEST_F(TLaboratory, ItemsShareTheStateOfTheirSet)
{
    host->SetMode(1);
    *body >> 2;
    tools->SetGrayMode(1);
    Open();
    const auto state = [](TGroupBoxWithItems* set) {
        string all;
        for (int i = 0; i < set->GetItemCount(); ++i)
            all += !set->GetItem(i)->IsWindowVisible()   ? 'h'
                   : !set->GetItem(i)->IsWindowEnabled() ? 'd'
                                                         : '+';
        return all;
    };
    EXPECT_EQ(state(body) + state(tools), "hhhhddd");
    host->SetMode(2);
    host->DoStep(1);
    EXPECT_EQ(state(body) + state(tools), "+++++++");
    body->EnableWork(false);
    tools->Gray(true);
    EXPECT_EQ(state(body) + state(tools), "hhhhddd");
    body->EnableWork(true);
    tools->Gray(false);
    EXPECT_EQ(state(body) + state(tools), "+++++++");
    host->SetMode(1);
    host->DoStep(1);
    EXPECT_EQ(state(body) + state(tools), "hhhhddd");
}
