#include "gliv_mt/sketch/file_properties.h"
#include "gliv_mt/tests/drawing_board.h"
#include "qlmislib/simulation_frame_base.h"

#include <csignal>
#include <filesystem>

#include <sys/resource.h>

struct TSketchFiles : TDrawingBoard {
    static constexpr const char* start = "hjdfpopoiu3097ueh\n0\n1 0 0 (1, 2, 3)\n";
    static constexpr const char* usualLook = "0 (0, 0, 0) 2 0 0\n1 (0, 0)\n1\n";
};

TEST_F(TSketchFiles, AreWrittenInTheirCodePageWithoutTheMarkOfTheMouse)
{
    upper.AddNewFigure(TGePoint({1, 2}, "Я{_}1"));
    upper.AddNewFigure(TGeLine({0, 0}, {3, 0}, TGeLine::ltIntercept, TStyle::stSteady, false, true), false);
    MoveTo({1, 2});
    Save("two.skt");
    EXPECT_EQ(Contents("two.skt"),
              "hjdfpopoiu3097ueh\r\n0\r\n1.000000 0.000000 0.000000 (128, 128, 128)\r\n"
              "0 (0, 0, 0) 2 0 0\r\n3 (1, 2)\r\n1\r\npoint 1.00000000000 2.00000000000 \xDF{_}1\r\n"
              "1 (0, 128, 128) 2 0 0\r\n1 (0, 0)\r\n0\r\n"
              "intercept 0.00000000000 0.00000000000 3.00000000000 0.00000000000 1 0 \r\n");
    EXPECT_EQ(kit.Get("short_name") + " " + kit.Get("cp_info"), "two.skt Filename");
}

TEST_F(TSketchFiles, TheScriptFormIsOnlyWritten)
{
    Add({"point 1 2 A{_}1", "ray 0 0 1 0 a", "vector 0 0 1 1", "circle 0 0 2",
         "arc 0 0 1 0 3.14159265358979"});
    kit.Set("saving_mode", 1);
    Save("script.skt");
    string text = Contents("script.skt");
    for (size_t at = 0; (at = text.find(".00000000000")) != string::npos;)
        text.erase(at, 12);
    EXPECT_EQ(text,
              "hjdfpopoiu3097ueh\r\n1\r\n__________________________\r\n\r\n"
              "Point \"1\", \"2\", \"A\", \"1\" \r\nLine 1, \"0\", \"0\", \"1\", \"0\", \"a\", \"\" \r\n\r\n"
              "Circle \"0\", \"0\", \"0\", \"2\" \r\nArc \"0\", \"0\", \"0\",  \"1\",  \"1\",  \"0\" \r\n");
    Answer({IDOK, IDOK});
    Read(PathOf("script.skt"));
    EXPECT_TRUE(HasAsked("для сценариев"));
    Read(Write("other.skt", "Dear diary"));
    EXPECT_TRUE(HasAsked("Неверный формат"));
    EXPECT_EQ(upper.GetNumFigures(), 5);
}

TEST_F(TSketchFiles, AllComesBackInTheSketchThatReads)
{
    const string story = "point 0 0 " + string(500, 'x') + " и так далее";
    kit.Set("figure_green", 99);
    kit.Set("figure_width", 3);
    Add({story.c_str(), "line 0 1 1 1 прямая a", "intercept 0 2 1 2 0 1 b", "vector 1 1 2 2 v 1",
         "arc 1 1 1 2 4"});
    kit.Set("sketch_scale", 2);
    kit.Set("zero_y", -1.5);
    Save("first.skt");
    Read(PathOf("first.skt"), "2");
    EXPECT_EQ(FiguresOf(lower), Figures());
    EXPECT_EQ(kit.Get("save_sketch2"), PathOf("first.skt"));
    kit.Set("save_sketch2", PathOf("second.skt"));
    kit.Set("save2", "yes");
    EXPECT_EQ(Contents("second.skt"), Contents("first.skt"));
}

TEST_F(TSketchFiles, WrongNumbersAreClampedOrRefused)
{
    Read(Write("odd.skt", string(start) + "99 (1, 2, 3) 9999 77 0\n3 (-999, 999)\n1\npoint 1 1 A\n" +
                              usualLook + "circle 0 nan 1\n" + usualLook + "line 0 0 1e999 1\n" + usualLook +
                              "square 1 1\n" + usualLook + "circle 0 0\n0 (0, 0"));
    EXPECT_EQ(Figures(), (TLines{"point 1 1 A", "circle 0 0 0"}));
    EXPECT_EQ(upper.GetGePoint(0)->GetBehaviour(), TStyle::bhMovable);
    EXPECT_EQ(upper.GetGePoint(0)->GetTextPoint(), TPoint(-255, 255));
    EXPECT_EQ(upper.GetBlinkColor(), TColor(1, 2, 3));
}

TEST_F(TSketchFiles, AFailedSaveIsToldAndKeepsTheChanges)
{
    Click({{1, 1}});
    Answer({IDOK});
    Save("no such folder/a.skt");
    EXPECT_TRUE(HasAsked("на запись"));
    EXPECT_EQ(kit.Get("mod_by_user"), "yes");

    Write("old.skt", "old");
    Answer({IDCANCEL, IDNO});
    Save("old.skt");
    desk.AnswerFile(PathOf("new.skt"));
    Save("old.skt");
    EXPECT_EQ(Contents("old.skt"), "old");
    EXPECT_EQ(kit.Get("short_name") + " " + kit.Get("mod_by_user"), "new.skt no");
}

TEST_F(TSketchFiles, AWriteThatBreaksOffLeavesTheOldFile)
{
    auto& controller = kit.Find<TGeSketchController>(ID_UPPER_WINDOW);
    Click({{1, 1}});
    std::filesystem::create_directory(PathOf("disk"));
    const string path = Write("disk/old.skt", "old");
    rlimit usual{};
    getrlimit(RLIMIT_FSIZE, &usual);
    const rlimit tight{40, usual.rlim_max};
    const auto handler = std::signal(SIGXFSZ, SIG_IGN);
    setrlimit(RLIMIT_FSIZE, &tight);
    const bool saved = controller.SaveTo(path);
    setrlimit(RLIMIT_FSIZE, &usual);
    std::signal(SIGXFSZ, handler);
    EXPECT_FALSE(saved);
    EXPECT_EQ(Contents("disk/old.skt"), "old");
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(PathOf("disk")), {}), 1);

    std::FILE* const full = std::fopen("/dev/full", "wb");
    ASSERT_TRUE(full);
    EXPECT_FALSE(controller.Save(full));
    std::fclose(full);
    EXPECT_TRUE(controller.IsModified());
    EXPECT_EQ(kit.Get("short_name"), "");
}

TEST_F(TSketchFiles, AReadThatBreaksOffLeavesTheSketch)
{
    Add({"point 1 1 A"});
    const auto firstLinesOnly = [](void* isOver, char* bytes, size_t room) -> ssize_t {
        return std::exchange(*static_cast<bool*>(isOver), true) ? -1 : string(start).copy(bytes, room);
    };
    bool isOver = false;
    std::FILE* const file = fopencookie(&isOver, "rb", {.read = firstLinesOnly});
    Answer({IDOK});
    kit.Find<TGeSketchController>(ID_UPPER_WINDOW).Read(file);
    std::fclose(file);
    EXPECT_TRUE(HasAsked("Невозможно открыть"));
    EXPECT_EQ(Figures(), TLines{"point 1 1 A"});
}

TEST_F(TSketchFiles, ChangesAreNotGivenUpWithoutAQuestion)
{
    Click({{1, 1}});
    kit.Set("zero_x", 3);
    Answer({IDCANCEL, IDYES, IDCANCEL});
    kit.Set("new", "yes");
    kit.Set("new", "yes"); // wants to save, but chooses no file
    Read(Write("empty.skt", start));
    EXPECT_EQ(upper.GetNumFigures(), 1);

    Answer({IDNO});
    kit.Set("new", "yes");
    EXPECT_EQ(kit.Get("figures_number") + kit.Get("zero_x") + kit.Get("mod_by_user"), "00no");

    Click({{1, 1}});
    Answer({IDNO});
    desk.AnswerFile(PathOf("empty.skt"));
    kit.Set("read_dialog", "yes");
    EXPECT_EQ(upper.GetNumFigures(), 0);
    EXPECT_EQ(desk.UnpreparedDialogs(), 0) << "one question, although it reads after the dialog";
}

TEST_F(TSketchFiles, ClosingAsksUntilAllIsSavedOrGivenUp)
{
    TWindow& frame = *kit.Host().frame;
    Click({{1, 1}});
    EXPECT_TRUE(frame.CanClose() && kit.Host().CanClose());
    kit.Set("_safe_closing", "yes");
    Answer({IDYES, IDNO});
    EXPECT_FALSE(frame.CanClose());
    desk.Pump();
    ASSERT_EQ(boxes.size(), 2u);
    EXPECT_TRUE(HasAsked("все еще не сохранены"));
    EXPECT_TRUE(frame.CanClose());
}
