#include "problem/value_problem.h"

#include "qlmislib/environment.h"
#include "winlib/testing.h"

#include <gtest/gtest.h>

namespace
{

constexpr int firstExercise = 100; // of the content

class TProblemDesk : public testing::Test
{
protected:
    TTestDesk desk;
    const TEnvironment environment{(desk.Directory() + "program").c_str()};
    TMDIClient& client = *new TMDIClient;
    std::unique_ptr<TMDIFrame> main = std::make_unique<TMDIFrame>("Лаборатория", 0, client);
    TValueProblem* problem = nullptr;

    TProblemDesk()
    {
        main->Attr.W = 800;
        main->Attr.H = 700;
        main->Create();
        ::SetActiveWindow(main->GetHandle());
        Open(2.5, 0.1);
    }
    void Open(double answer, double tolerance)
    {
        problem = new TValueProblem(client, "Задача : Диффузия газа", firstExercise, firstExercise + 1,
                                    firstExercise, answer, tolerance, 40);
        problem->Create();
        desk.Pump();
    }
    TWindow& Control(int id)
    {
        for (TWindow* child : problem->WindowChildren())
            if (child->Attr.Id == id)
                return *child;
        throw xmsg("no such control");
    }
    void Press(int button) { desk.Click(Control(button), 5, 5); }
    string Verdict(const string& typed)
    {
        Control(13).SetCaption(typed);
        const size_t before = desk.Boxes().size();
        Press(10);
        return desk.Boxes().size() == before ? "" : desk.Boxes().back().text;
    }
};

constexpr const char* right = "Ваш ответ ВЕРЕН !";
constexpr const char* wrong = "Ваш ответ неверен. Попробуйте ещё раз.";

} // namespace

TEST_F(TProblemDesk, AnswersAreJudged)
{
    const std::pair<const char*, const char*> cases[] = {
        {"2.5", right},    {"2.4", right},   {"2.6", right}, {"2.39", wrong}, {"2.61", wrong}, {"2,5", right},
        {" 2.5 м", right}, {"2.5e0", right}, {"nan", wrong}, {"два", wrong},  {"", ""}};
    for (const auto& [typed, verdict] : cases)
        EXPECT_EQ(Verdict(typed), verdict) << typed;
    EXPECT_EQ(desk.Boxes().back().caption, "Проверка ответа");
    // Only the first 31 characters are read.
    EXPECT_EQ(Verdict(string(29, ' ') + "2.5"), wrong);

    Open(0.3, 0);
    EXPECT_EQ(Verdict("0.3"), right);
    EXPECT_EQ(Verdict("0.3000001"), wrong);
}

TEST_F(TProblemDesk, TheStudentTypesAtOnceAndEnterChecks)
{
    desk.Type("2.5");
    desk.Key(VK_RETURN);
    ASSERT_EQ(desk.Boxes().size(), 1u);
    EXPECT_EQ(desk.Boxes()[0].text, right);
}

TEST_F(TProblemDesk, TheSolutionMakesTheWindowTallerOnce)
{
    const TRect before = problem->GetWindowRect();
    problem->SetWindowPos(nullptr, 0, 0, 900, 50, SWP_NOMOVE | SWP_NOZORDER);
    EXPECT_EQ(problem->GetWindowRect(), before);

    Press(12);
    const TRect after = problem->GetWindowRect();
    EXPECT_EQ(after.TopLeft(), before.TopLeft());
    EXPECT_EQ(after.Width(), before.Width());
    EXPECT_GT(after.Height(), before.Height() + 50);
    EXPECT_FALSE(Control(12).IsWindowEnabled());
    EXPECT_EQ(::GetFocus(), Control(11).GetHandle());
    EXPECT_EQ(Verdict("2.5"), right);

    problem->EvCommand(12, nullptr, 0);
    EXPECT_EQ(problem->GetWindowRect(), after);

    desk.Show(*main, "exercise");
    Press(11);
    EXPECT_TRUE(client.MDIChildren().empty());
}
