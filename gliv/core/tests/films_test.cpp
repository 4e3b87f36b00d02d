#include "gliv/core/films.h"
#include "gliv/core/tests/test_simulation.h"
#include "qlmislib/resources.h"

namespace
{

constexpr int idFilm = 200, idTransparentFilm = 210;
constexpr TMode modeRun = 1, modePause = 2;
constexpr TRect place(20, 10, 60, 40); // of one frame
constexpr TPoint ballTop(12, 8);       // on the ball of the first frame

struct TEnd {
};

struct Films : TSimulationTest {
    Films()
    {
        EndAfterFaultyPicture = [] { throw TEnd(); };
    }

    // Which frame is seen, by the colour of its ball: the three balls share this place.
    int FrameAt(const TPoint& corner)
    {
        const TColor colors[] = {TColor::LtRed, TColor::LtGreen, TColor::LtBlue};
        const TColor seen = desk.Pixel(*host, corner.x + 16, corner.y + 8);
        return static_cast<int>(std::find(colors, colors + 3, seen) - colors) + 1;
    }
};

} // namespace

TEST_F(Films, AdvanceWithTheStepsOfTheirModes)
{
    auto* film = new TMovie(host, idFilm, place, modeRun);
    auto* slow = new TTranMovie(host, idTransparentFilm, place.OffsetBy(60, 0), modeRun);
    slow->delay = 2;
    host->SetMode(modeRun);
    Open();
    std::vector<int> frames = {FrameAt({20, 10})};
    std::vector<int> slowFrames = {FrameAt({80, 10})};
    for (int i = 0; i < 6; ++i) {
        host->DoStep(1);
        frames.push_back(FrameAt({20, 10}));
        slowFrames.push_back(slow->currentFrame);
    }
    EXPECT_EQ(frames, (std::vector<int>{1, 2, 3, 1, 2, 3, 1}));
    EXPECT_EQ(slowFrames, (std::vector<int>{1, 0, 0, 1, 1, 1, 2}));

    host->SetMode(modePause);
    host->DoStep(1); // still in the old mode
    host->DoStep(1);
    host->DoStep(1);
    EXPECT_EQ(film->currentFrame, 1);
    EXPECT_EQ(film->frameOffset, 30);
}

TEST_F(Films, TransparentPixelsShowAndAnswerWhatLiesBelow)
{
    host->SetBkColor(TColor::LtYellow);
    auto* film = new TTranMovie(host, idTransparentFilm, place, modeAll);
    Open();
    EXPECT_EQ(desk.Pixel(*host, place.left + 1, place.top + 1), TColor::LtYellow);
    EXPECT_EQ(desk.Pixel(*host, place.left + ballTop.x, place.top + ballTop.y), TColor::LtRed);
    EXPECT_TRUE(film->Contains({5, 15}));
    EXPECT_FALSE(film->Contains({1, 1}));
    EXPECT_FALSE(film->Contains({12, 38})) << "that is in the next frame";
    host->DoStep(1);
    host->DoStep(1);
    EXPECT_FALSE(film->Contains({5, 15})) << "the ball has rolled on";
    EXPECT_TRUE(film->Contains({28, 15}));
}

TEST_F(Films, StillPicturesAreStretchedOnDemand)
{
    new TOpaqueObj(host, 240, {10, 10, 90, 100}, modeNothing);
    new TOpaqueObj(host, 1, {100, 0, 140, 30}, modeNothing, TOAnimatBase::magicValue, nullptr, idFilm);
    Open();
    EXPECT_EQ(desk.Pixel(*host, 10 + 2 * ballTop.x, 10 + ballTop.y), TColor::LtRed);
    EXPECT_EQ(desk.Pixel(*host, 10 + 2 * 20, 10 + 68), TColor::LtBlue);
    EXPECT_EQ(FrameAt({100, 0}), 1);
    EXPECT_NE(desk.Pixel(*host, 110, 45), TColor::LtGreen) << "no more than the rectangle";
}

// Faults of a plug-in's resources are told, and the program ends.
TEST_F(Films, FaultyPicturesEndTheProgram)
{
    const struct {
        std::function<void()> make;
        string text;
    } cases[] = {
        {[&] { new TOpaqueObj(host, 240, place, modeNothing, 1); },
         "The size of bitmap and _r should be the same"},
        {[&] { new TTransparentObj(host, 210, place, modeNothing, 1); }, "Rgn & Bmp sizes are not equal"},
        {[&] { new TMovie(host, idTransparentFilm, place, modeAll); },
         "Specify AN_BACKGROUND for animation type"},
        {[&] { new TTranMovie(host, idFilm, place, modeAll); }, "Specify AN_TRANSPARENT for animation type"},
        {[&] {
             new TMovie(host, idFilm, {0, 0, 41, 30}, modeAll);
         },
         "Given width is not the same as bitmap's"},
        {[&] { new TMovie(host, 220, place, modeAll); },
         "These parameters do not match each other:\nRgn Height = 30 \nBitmap Height = 90\nFrames = 4"}};
    for (const auto& c : cases) {
        string text;
        desk.WorkDialog([&](TDialog& box) {
            text = box.ControlWithId(101)->GetCaption();
            EXPECT_EQ(box.GetCaption(), "EXCEPTION");
            box.Destroy(IDOK);
        });
        EXPECT_THROW(c.make(), TEnd);
        EXPECT_EQ(text, c.text);
    }
    EXPECT_THROW(new TMovie(host, 230, place, modeAll), TXInvalidStruct) << "a short record";
    EXPECT_THROW(new TMovie(host, 240, place, modeAll), TXInvalidStruct) << "none";
    Open(); // what could not be made left nothing behind
    host->DoStep(1);
}
