#include "tools/content/formula.h"
#include "tools/content/line_breaks.h"

#include <gtest/gtest.h>

using namespace std::string_literals;

namespace
{

const std::string sample = "# Маятник\n"
                           "Модель: ph.pendulum\n"
                           "Раздел: Механика\n"
                           "\n"
                           "Груз качается.\n"
                           "## Задача: Период\n"
                           "Длина нити\n"
                           "равна 1.2 м.\n"
                           "\n"
                           "    l = 1.2 м\n"
                           "Ответ: T_0 = 2.20 ± 0.02 с\n"
                           "### Решение\n"
                           "Считаем.\n"
                           "Ответ: T_0 = 2.2 с\n";

TContent Checked(const std::string& sections, const std::string& simulations)
{
    TContent content{ReadSections(sections, "s"), {}, ReadSimulations(simulations, "t")};
    CheckContent(content);
    return content;
}

std::string Refusal(const std::string& sections, const std::string& simulations)
{
    try {
        Checked(sections, simulations);
        return "";
    } catch (const TContentError& error) {
        return error.what();
    }
}

std::string With(const std::string& old, const std::string& changed)
{
    std::string text = sample;
    return text.replace(text.find(old), old.size(), changed);
}

} // namespace

TEST(ContentText, ExercisesAndSections)
{
    const TContent content =
        Checked("3000 LUMIANT\n3100 Механика\n    3110 Кинематика\n# …\n3200 Оптика\n", sample);
    ASSERT_EQ(content.sections.size(), 4u);
    EXPECT_EQ(content.sections[2].parent, 3100);
    EXPECT_EQ(content.sections[3].parent, 0);

    const TExerciseText& exercise = content.simulations.at(0).exercises.at(0);
    ASSERT_EQ(exercise.statement.size(), 2u);
    EXPECT_EQ(exercise.statement[0].text, "Длина нити равна 1.2 м.");
    EXPECT_TRUE(exercise.statement[1].isFormula);
    EXPECT_EQ(exercise.answer.label, "T_0 =");
    EXPECT_EQ(exercise.answer.number, "2.20");
    EXPECT_EQ(exercise.answer.tolerance, "0.02");
    EXPECT_EQ(exercise.answer.unit, "с");
    EXPECT_EQ(exercise.solved.number, "2.2");
}

TEST(ContentText, SimulationsStandInTheOrderOfTheTree)
{
    const auto text = [](const std::string& id, const std::string& head) {
        return "# " + id + "\nМодель: " + id + "\n" + head + "\n\nТекст\n";
    };
    const TContent content = Checked("3100 Механика\n3200 Оптика",
                                     text("lens", "Раздел: Оптика") + text("boat", "Раздел: Механика") +
                                         text("spring", "Раздел: Механика\nМесто: 20"));
    std::string order;
    for (const TSimulationText& simulation : content.simulations)
        order += simulation.id + " ";
    EXPECT_EQ(order, "spring boat lens ");
}

TEST(ContentText, HeadMayNameASound)
{
    const auto sound = [](const std::string& text) {
        return Checked("3100 Механика", text).simulations[0].sound;
    };
    EXPECT_EQ(sound(sample), "");
    EXPECT_EQ(sound(With("Раздел", "Звук: tick_2.wav\nРаздел")), "tick_2.wav");
    for (const std::string& name :
         {""s, ".wav"s, "tick"s, "tick.mp3"s, "../tick.wav"s, std::string(120, 'x') + ".wav"})
        EXPECT_TRUE(Refusal("3100 Механика", With("Раздел", "Звук: " + name + "\nРаздел"))
                        .starts_with("t:3: \"Звук:\""))
            << name;
}

TEST(ContentText, FaultsAreRefusedWithTheirPlace)
{
    const std::string sections = "3100 Механика\n";
    EXPECT_EQ(Refusal(sections, sample), "");

    struct TCase {
        std::string sections;
        std::string simulations;
        const char* message; // its beginning
    };
    const TCase cases[] = {
        {"3100 Механика\n3100 Оптика", sample, "s:2: there is another section 3100"},
        {"1002 Механика", sample, "s:1: sections are numbered"},
        {sections, sample + sample, "t:15: ph.pendulum is described in t:1 too"},
        {sections, With("Механика", "Оптика"), "t:1: there is no section \"Оптика\""},
        {sections, With("ph.pendulum", std::string(66, 'x')), "t:1: the name \"xxx"},
        {sections, With("Период", std::string(27, 'x')), "t:6: the title \"xxx"},
        {sections, With("Груз качается.", ""), "t:1: the explanation is missing"},
        {sections, With("качается", "качается ☺"), "t:5: the fonts lack the character \"☺\""},
        {sections, With("2.20 ±", "2,01 ±"), "t:11: \"2,01\" cannot be typed"},
        {sections, With("2.20 ±", "−2.20 ±"), "t:11: \"−2.20\" cannot be typed"},
        {sections, With("2.20 ±", "2.2000000001 ±"), "t:11: the answer box takes no more"},
        {sections, With("2.20 ± 0.02", "0.0 ± 0.02"), "t:11: an answer may not be 0"},
        {sections, With(" ± 0.02", ""), "t:11: the answer needs a tolerance"},
        {sections, With("2.2 с", "2.24 с"), "t:14: the solution comes to 2.24 с, the answer is 2.20 с"},
        {sections, With("2.2 с", "2.2 м"), "t:14: the solution comes to 2.2 м"},
        {sections, With("### Решение", ""), "t:6: the exercise needs \"### Решение\""},
    };
    for (const TCase& c : cases)
        EXPECT_TRUE(Refusal(c.sections, c.simulations).starts_with(c.message))
            << c.message << "\n"
            << Refusal(c.sections, c.simulations);
}

TEST(ContentText, Formulas)
{
    const TTextPlace place{"t", 7};
    EXPECT_EQ(HelpNotation("a_n = v^2/R, T_{max}^2", place), "a~n~ = v^2^/R, T~max~^2^");
    EXPECT_THROW(HelpNotation("\\frac{1}{2}", place), TContentError);

    TMemoryDC dc;
    for (const char* damaged :
         {"\\frac{1}", "\\frac{1}{2", "\\sqrt 2", "a_", "a_{b_c}", "{a}", "\\cos", "\\"})
        EXPECT_THROW(FormulaBox(dc, damaged, place), TContentError) << damaged;
}

TEST(LineBreaks, FormulasAndUnitsOfAnExplanationStayOnTheirLines)
{
    for (const std::string wanted : // "~" is a hard blank
         {"сила N~=~mg~cos~α растёт", "от 3·10^8~м/с до 10^{−6}~с", "- в~сосуде~– газ", "1. по оси~x. Затем",
          "## Что можно менять", "    A~sin~2πf_1t~+~A~sin~2πf_2t~= 2A~cos~π(f_1~−~f_2)t", ""}) {
        std::string line, hard;
        for (const char c : wanted) {
            line += c == '~' ? ' ' : c;
            hard += c == '~' ? "\u00A0" : std::string(1, c);
        }
        EXPECT_EQ(WithHardBlanks(line), hard);
    }
}
