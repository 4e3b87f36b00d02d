#include "gliv/core/save_restore.h"
#include "gliv/core/tests/test_simulation.h"

namespace
{

constexpr TRect ground(0, 0, 100, 80);

// Every pixel of its own colour.
struct TGround : TRectRgn {
    using TRectRgn::TRectRgn;
    void Show(TDC& dc) const override
    {
        for (int y = top; y < bottom; ++y)
            for (int x = left; x < right; ++x)
                dc.SetPixel({x, y}, ColorAt(x, y));
    }
    static TColor ColorAt(int x, int y) { return TColor(x * 2, y * 3, 200); }
};

struct TMarker : TSaveRestore {
    using TSaveRestore::TSaveRestore;
    void Show(TDC& dc) const override
    {
        TSaveRestore::Show(dc);
        dc.FillRect(*this, TBrush(TColor::Black));
        GetObjWindow()->AddUpdatedRoughRect(dc, this);
    }
};

template <class TWindowKind>
struct SaveRestore : TSimulationTest {
    TObjWindow* window = new TWindowKind(this->host, 1, {10, 10, 150, 120}, {3, 4});
    TGround* under = new TGround(window, 2, ground);
    TEmptyObj* carrier = new TEmptyObj(window, {20, 20});
    TMarker* marker = new TMarker(carrier, 3, {5, 5}, {-2, -2, 3, 3});

    int BlackPixels()
    {
        int count = 0;
        for (int y = 0; y < ground.bottom; ++y)
            for (int x = 0; x < ground.right; ++x)
                count += desk.Pixel(*window, x + 3, y + 4) != TGround::ColorAt(x, y);
        return count;
    }
};

using TWindowKinds = testing::Types<TObjWindow, TBufWindow>;
TYPED_TEST_SUITE(SaveRestore, TWindowKinds);

} // namespace

TYPED_TEST(SaveRestore, PutsBackWhereItWasTaken)
{
    this->marker->EnableWork(false);
    this->Open();
    EXPECT_EQ(this->BlackPixels(), 0);
    this->marker->RfSmartRestore(nullptr); // nothing was saved yet
    EXPECT_EQ(this->BlackPixels(), 0);

    this->marker->ShowAll();
    EXPECT_EQ(this->BlackPixels(), 25);
    this->carrier->refPoint = {50, 30};
    this->marker->refPoint = {0, 7};
    this->marker->RfSmartRestore(nullptr);
    EXPECT_EQ(this->BlackPixels(), 0);

    this->marker->ShowAll();
    this->marker->SetRect({0, 0, 5, 5}); // the same size keeps the picture
    this->marker->RfSmartRestore(nullptr);
    EXPECT_EQ(this->BlackPixels(), 0);
    this->marker->ShowAll();
    this->marker->SetRect({0, 0, 6, 5}); // another one loses it
    this->marker->RfSmartRestore(nullptr);
    EXPECT_EQ(this->BlackPixels(), 25);
}

TYPED_TEST(SaveRestore, ARepaintOfAPartDoesNotTakeTheMarkerForTheGround)
{
    this->Open();
    for (const TRect& part : {TRect(0, 0, 9, 9), TRect(0, 0, 28, 29)}) { // beside it, across it
        this->window->InvalidateRect(part);
        this->desk.Pump();
        EXPECT_EQ(this->BlackPixels(), 25);
    }
    this->marker->RfSmartRestore(nullptr);
    EXPECT_EQ(this->BlackPixels(), 0);
}

TYPED_TEST(SaveRestore, APartIsPutBackAtTheSamePlace)
{
    this->marker->EnableWork(false);
    this->Open();
    const TRect part(0, 0, 2, 3);
    const TEvInfo<TRect> info(part);
    this->marker->RfSavePart(&info);
    {
        TObj::TObjDC dc(this->marker);
        dc.FillRect(part, TBrush(TColor::Black));
        this->window->AddUpdatedRect(dc, part);
    }
    EXPECT_EQ(this->BlackPixels(), 6);
    this->marker->RfRestorePart(&info);
    EXPECT_EQ(this->BlackPixels(), 0);
}

TYPED_TEST(SaveRestore, ARoughRectangleIsPainted)
{
    this->marker->EnableWork(false);
    auto* rough = new TRoughRect(this->window, TColor::Black);
    this->Open();
    rough->ShowAll();
    EXPECT_EQ(this->BlackPixels(), 0);
    rough->SetTarget(this->marker);
    rough->ShowAll();
    EXPECT_EQ(this->BlackPixels(), 25);
}
