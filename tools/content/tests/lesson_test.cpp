#include "tools/content/content_text.h"
#include "winlib/system/launch.h"
#include "winlib/values/geometry.h"

#include <gtest/gtest.h>

#include <csignal>
#include <filesystem>
#include <sstream>
#include <thread>

#include <X11/Xutil.h>

// The real program on a real X server, worked by its mouse and keyboard.

namespace
{

using namespace std::chrono_literals;

// Where things stand when the program starts for the first time on a screen of 1366 × 768.
constexpr TPoint exitButton(22, 76);
constexpr TPoint firstRow(200, 137);
constexpr int rowHeight = 34;
constexpr TPoint treeCaption(200, 108);
constexpr TPoint simulationCaption(700, 108);
constexpr TPoint exerciseButton(500, 136);
constexpr TRect simulationPicture(425, 165, 610, 315);
constexpr TPoint exerciseCaption(1150, 108);

template <class F>
bool Eventually(F holds)
{
    const auto end = std::chrono::steady_clock::now() + 40s;
    while (!holds()) {
        if (std::chrono::steady_clock::now() > end)
            return false;
        std::this_thread::sleep_for(20ms);
    }
    return true;
}

class TLesson : public testing::Test
{
protected:
    TLesson()
    {
        setenv("XDG_CONFIG_HOME", mkdtemp(settings_.data()), 1);
        program = Launch({{LAB_BIN "quarion"}});
    }
    ~TLesson() override
    {
        if (program)
            kill(program, SIGKILL);
        XCloseDisplay(display_);
        std::filesystem::remove_all(settings_);
    }

    // Answers what xdotool prints.
    static string Hand(std::vector<string> words)
    {
        words.insert(words.begin(), "xdotool");
        string answer;
        TPipedProgram(words).ReadUpTo(answer, 1000, 20000);
        return answer;
    }
    static void Click(const TPoint& at, int times = 1)
    {
        Hand({"mousemove", std::to_string(at.x), std::to_string(at.y), "click", "--repeat",
              std::to_string(times), "--delay", "40", "1"});
    }
    static string MainWindow()
    {
        return Hand({"search", "--onlyvisible", "--limit", "1", "--name", "^Lumiant 1.1$"});
    }
    string OtherWindow() const // a box or the splash; empty when there is none
    {
        std::istringstream all(Hand({"search", "--onlyvisible", "--pid", std::to_string(program)}));
        for (string window; all >> window;)
            if (!MainWindow().starts_with(window))
                return window;
        return {};
    }

    string Picture(const TRect& r) const
    {
        XImage* const image = XGetImage(display_, DefaultRootWindow(display_), r.left, r.top, r.Width(),
                                        r.Height(), AllPlanes, ZPixmap);
        const string bytes(image->data, static_cast<size_t>(image->bytes_per_line) * image->height);
        XDestroyImage(image);
        return bytes;
    }
    bool IsActiveCaption(const TPoint& at) const
    {
        return Picture({at, TSize(1, 1)}).starts_with(string("\x80\0\0", 3));
    }

    // Answers the width of the box with the verdict, and closes it. No window manager hands the keyboard on.
    int Answer(const string& number)
    {
        Hand({"windowfocus", "--sync", MainWindow()});
        Hand({"key", "Home", "shift+End"});
        Hand({"type", number});
        Hand({"key", "Return"});
        string box;
        EXPECT_TRUE(Eventually([&] { return !(box = OtherWindow()).empty(); }));
        const string place = Hand({"getwindowgeometry", "--shell", box});
        Hand({"windowfocus", "--sync", box, "key", "Return"});
        EXPECT_TRUE(Eventually([&] { return OtherWindow().empty(); }));
        return std::atoi(place.substr(place.find("WIDTH=") + 6).c_str());
    }

    pid_t program;

private:
    string settings_ = std::filesystem::temp_directory_path() / "lesson-XXXXXX";
    Display* const display_ = XOpenDisplay(nullptr);
};

TEST_F(TLesson, ASimulationMovesAndItsExerciseIsSolved)
{
    const TContent content = ReadContent(LAB_PLUGINS);
    const auto rotation = std::ranges::find(content.simulations, "ph.mh.rotate", &TSimulationText::id);
    const int row = 2 + static_cast<int>(rotation - content.simulations.begin()); // below two sections

    ASSERT_TRUE(Eventually([] { return !MainWindow().empty(); }));
    Hand({"windowfocus", "--sync", MainWindow()});
    ASSERT_TRUE(Eventually([&] { return IsActiveCaption(treeCaption); }));
    ASSERT_TRUE(Eventually([&] { return OtherWindow().empty(); }));
    Click(firstRow.OffsetBy(0, rowHeight), 2);
    Click(firstRow.OffsetBy(0, row * rowHeight), 2);
    ASSERT_TRUE(Eventually([&] { return IsActiveCaption(simulationCaption); }));
    for (int changes = 0; changes < 5; ++changes) {
        const string before = Picture(simulationPicture);
        ASSERT_TRUE(Eventually([&] { return Picture(simulationPicture) != before; }));
    }

    Click(exerciseButton);
    ASSERT_TRUE(Eventually([&] { return IsActiveCaption(exerciseCaption); }));
    string right = rotation->exercises.front().answer.number;
    std::ranges::replace(right, '.', ',');
    const int praise = Answer(right);
    EXPECT_LT(praise, Answer("77")) << "the box that asks to try again is the wider one";

    Click(exitButton);
    EXPECT_EQ(WaitForExit(program, 40000), 0);
    program = 0;
}

} // namespace
