#include "quarion/movie_frame.h"
#include "quarion/node_tree.h"
#include "quarion/tests/shell_desk.h"

#include <sys/wait.h>

namespace
{

struct TMovieTest : TShellDesk {
    TMDIClient& workspace = *new TMDIClient;
    TMDIFrame main{"", 0, workspace};
    const std::shared_ptr<TNodeReference> link = std::make_shared<TNodeReference>();

    TMovieTest()
    {
        main.MoveWindow({0, 0, 600, 500});
        main.Create();
    }

    // One second of red and one of blue.
    string MakeClip(const string& name, const TSize& size)
    {
        const string second = Format(":s=%dx%d:d=1", size.cx, size.cy);
        const string graph = "color=red" + second + "[a];color=blue" + second + "[b];[a][b]concat";
        const string path = desk.Directory() + name;
        const pid_t maker =
            Launch({{"ffmpeg", "-filter_complex", graph, "-c:v", "png", "-f", "avi", "file:" + path}});
        EXPECT_TRUE(maker && WaitForExit(maker, 60000) == 0);
        return path;
    }
    TQTDecoratedFWW& Open(const string& path)
    {
        auto* const frame = new TQTDecoratedFWW(workspace, "Фильм", path, *link);
        frame->Create();
        desk.Pump();
        return *frame;
    }
    bool ShowsBlue(TWindow& movie) { return desk.Pixel(movie, 5, 5).Blue() > 200; }
    int MillisecondsToBlue(TWindow& movie)
    {
        int waited = 0;
        for (; !ShowsBlue(movie) && waited < 60000; waited += 10)
            desk.Advance(10);
        return waited;
    }
};

TEST_F(TMovieTest, RunsPausesStopsAndEndsItsDecoder)
{
    TQTDecoratedFWW& frame = Open(MakeClip("wide.avi", {160, 90}));
    TAMovieWnd& movie = frame.Movie();
    EXPECT_EQ(frame.GetClientRect().Size(), TSize(160, 160 + frame.GetToolHeight() + 1));
    EXPECT_EQ(movie.Attr.Y, frame.GetToolHeight() + 1);
    EXPECT_GT(desk.Pixel(movie, 5, 5).Red(), 200);
    EXPECT_EQ(desk.Pixel(movie, 5, 100), TColor::LtGray);
    desk.Show(main, "movie");

    movie.Start();
    desk.Advance(500);
    movie.Pause();
    desk.Advance(2000);
    EXPECT_FALSE(ShowsBlue(movie));
    movie.Start();
    EXPECT_GE(MillisecondsToBlue(movie), 480);
    EXPECT_TRUE(ShowsBlue(movie));
    movie.Stop();
    desk.Advance(2000);
    EXPECT_FALSE(ShowsBlue(movie));

    movie.SetName(MakeClip("-y concat:high%d.avi", {120, 200}));
    EXPECT_EQ(frame.GetClientRect().Size(), TSize(120, 200 + frame.GetToolHeight() + 1));
    EXPECT_GE(MillisecondsToBlue(movie), 1000);
    EXPECT_TRUE(ShowsBlue(movie));

    for (int waited = 0; ShowsBlue(movie) && waited < 60000; waited += 10) {
        desk.Advance(10);
        movie.Start(); // changes nothing until the movie has come to its end
        desk.Pump();
    }
    EXPECT_GT(desk.Pixel(movie, 5, 5).Red(), 200);

    frame.CloseWindow();
    desk.Pump();
    EXPECT_EQ(waitpid(-1, nullptr, WNOHANG), -1) << "a program is left";
    EXPECT_TRUE(desk.Boxes().empty());
}

TEST_F(TMovieTest, WhatCannotBePlayedIsTold)
{
    Write("text.avi", "no movie");
    const string clip = MakeClip("clip.avi", {32, 32});
    for (const string& name :
         {desk.Directory() + "missing.avi", desk.Directory() + "text.avi", "file:" + clip})
        Open(name).Movie().Start();
    const string programs = std::getenv("PATH");
    setenv("PATH", desk.Directory().c_str(), 1);
    Open(clip).Movie().Stop();
    setenv("PATH", programs.c_str(), 1);
    desk.Advance(100);

    const TTexts boxes = desk.BoxTexts();
    ASSERT_EQ(boxes.size(), 4u);
    for (int i = 0; i < 3; ++i)
        EXPECT_TRUE(boxes[i].starts_with("Ошибка: Невозможен доступ к нужному видеофайлу")) << boxes[i];
    EXPECT_NE(boxes[3].find("ffmpeg"), string::npos);
}

} // namespace
