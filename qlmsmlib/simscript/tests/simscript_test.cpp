#include "qlmislib/simulation_window.h"
#include "qlmsmlib/simscript/simscript_reader.h"
#include "winlib/testing.h"

#include <gtest/gtest.h>

namespace
{

struct TSimulation : TSimulationWindow {
    TSimulation() : TSimulationWindow(0, nullptr)
    {
        const std::pair<TShowHideBase*, const char*> names[] = {{&panel, "panel"}, {&x, "x"}, {&y, "y"},
                                                                {&n, "n"},         {&p, "p"}, {&q, "q"},
                                                                {&b, "b"},         {&s, "s"}, {&t, "t"}};
        for (const auto& [property, name] : names)
            property->SetName(name);
        eventDevice = &device;
    }
    void DoStep(int ticks) override { steps += ticks; }
    TSize Size() const override { return {100, 80}; }
    int GetPossibilities() const override { return 0; }

    struct TBounded : TFloatingProperty {
        using TFloatingProperty::TFloatingProperty;
        bool IsCorrect(double value) const override { return value <= 1000; }
    };

    TShowHideBase panel{this, 0, nullptr, false};
    TBounded x{this, 0, nullptr, false, 3};
    TFloatingProperty y{this, 0, nullptr, false, 5};
    TIntegerProperty n{this, 0, nullptr, false, 7};
    TPointProperty p{this, 0, nullptr, false, {1, 2}};
    TPointProperty q{this, 0, nullptr, false, {10, 20}};
    TBoolProperty b{this, 0, nullptr, false, true};
    TStringProperty s{this, 0, nullptr, false, "ab"};
    TStringProperty t{this, 0, nullptr, false, "cd"};
    struct TDevice : TEventDeviceBase {
    } device;
    int steps = 0;
};

class SimScript : public testing::Test
{
protected:
    // Runs the statements once, from the head to the first wait.
    void Run(const string& statements)
    {
        reader = std::make_unique<TSimScriptReader>("\"test.sim\"\n{" + statements + "}");
        reader->SetSimulation(&simulation);
        reader->DoStep();
    }
    string LastBox() const { return desk.Boxes().empty() ? "" : desk.Boxes().back().text; }

    TTestDesk desk;
    TSimulation simulation;
    std::unique_ptr<TSimScriptReader> reader; // goes before the window
};

} // namespace

TEST_F(SimScript, ExpressionsHaveTheirValues)
{
    const struct {
        const char* expression; // of type float
        double value;
    } cases[] = {
        {"1 + 2*3 - 8/4", 5},
        {"-x + 4", 1},
        {"(1, 2)", 2},
        {"x > 2 ? 10 : 20", 10},
        {"x > 3 ? 10 : x == 3 ? 20 : 30", 20},
        {"float(b)*2", 2},
        {"float(-b)", 0},
        {"float(bool(x) == b)", 1},
        {"float(b*(x > 5) + (y == 5))", 1}, // and, or
        {"float(s + t == \"abcd\")", 1},
        {"float(\"Z\" < \"a\")", 1},
        {"float(p + q == point(11, 22.9))", 1},
        {"float(-p != p - q)", 1},
        {"float(0.1 + 0.2 == 0.3)", 0},
        {"y = 2.5e1", 25},
        {"n", 7},
        {".5 /* a /* b */ c */ + 1 // d", 1.5},
    };
    for (const auto& [expression, value] : cases) {
        TFloatingProperty result(&simulation, 0, nullptr, false, -1);
        result.SetName("result");
        Run(string("result = ") + expression + "\n;");
        EXPECT_EQ(result.Get(), value) << expression << ": " << LastBox();
        simulation.y.Set(5);
    }
}

TEST_F(SimScript, StatementsSetProperties)
{
    Run("x = y = 4; x += 1; y *= x; n = -2.5; s = s + t; t += \"!\"; p -= q; b = x < 5; ++x;");
    EXPECT_EQ(simulation.x.Get(), 6);
    EXPECT_EQ(simulation.y.Get(), 20);
    EXPECT_EQ(simulation.n.Get(), -3);
    EXPECT_EQ(simulation.s.Get(), "abcd");
    EXPECT_EQ(simulation.t.Get(), "cd!");
    EXPECT_EQ(simulation.p.Get(), TPoint(-9, -18));
    EXPECT_FALSE(simulation.b.Get());

    Run("if (x == 6) { x = 1; y = 1; } else x = 2; if (b) x = 3; panel.hide(); p.hide(); _windows.show();");
    EXPECT_EQ(simulation.x.Get(), 1);
    EXPECT_EQ(simulation.y.Get(), 1);
    EXPECT_FALSE(simulation.panel.AreDataShown());
    EXPECT_FALSE(simulation.p.AreDataShown());

    // Only what can be assigned to is changed.
    Run("x = 1; +x + 1; x++ + 1; float(x) + 1; (b ? x : 5) + 1; x + 1; -x; s + t; point(p) + q;");
    EXPECT_EQ(simulation.x.Get(), 2);
    EXPECT_EQ(simulation.s.Get(), "abcd");
    EXPECT_EQ(simulation.p.Get(), TPoint(-9, -18));
    EXPECT_TRUE(desk.Boxes().empty()) << LastBox();
}

TEST_F(SimScript, MistakesNameTheirLine)
{
    const struct {
        const char* statements;
        const char* message;
    } cases[] = {
        {"x = b;", "Syntax error at line 2:\ntype casting required."},
        {"// a\r\n x = \"\n\";", "Syntax error at line 3:\ntype casting required."},
        {"/* \n /* \n */ */ x = 1 1;", "Syntax error at line 4:\n';' expected."},
        {"x = 1;} x", "Syntax error at line 2:\nunexpected lines after end of script."},
        {"1++;", "Syntax error at line 2:\nl-value required."},
        {"x + 1 = 2;", "Syntax error at line 2:\nl-value required."},
        {"z = 1;", "Syntax error at line 2:\nundefined identifier."},
        {"x = ;", "Syntax error at line 2:\nincorrect syntax."},
        {"wait();", "Syntax error at line 2:\nincorrect syntax."},
        {"wait(1, 2);", "Syntax error at line 2:\n')' expected."},
        {"wait(1 2);", "Syntax error at line 2:\n',' or ')' expected."},
        {"x(1);", "Syntax error at line 2:\ntrying to call non-function."},
        {"x.move();", "Syntax error at line 2:\nunknown method is called for property."},
        {"wait.show();", "Syntax error at line 2:\npoint expression is not fully supported yet."},
        {"if (x) y = 1;", "Syntax error at line 2:\nbool expression required in 'if' statement."},
        {"x ? 1 : 2;", "Syntax error at line 2:\nonly bool expression may be used as condition."},
        {"b ? 1 : s;", "Syntax error at line 2:\ndifferent types in conditional expression."},
        {"p * p;", "Syntax error at line 2:\nproduct is not defined for point."},
        {"s - t;", "Syntax error at line 2:\nminus is not defined for string."},
        {"p < q;", "Syntax error at line 2:\ncomparison is not defined for point."},
        {"-s;", "Syntax error at line 2:\nunary minus is not defined for string."},
        {"s = string(x);", "Syntax error at line 2:\ncan't cast from float to string."},
        {"panel = panel;", "Syntax error at line 2:\nno operations defined for void."},
        {"do_step() + 1;", "Syntax error at line 2:\ntype casting required."},
        {"x = 5 % 2;", "Syntax error at line 2:\n';' expected."},
        {"s = \"ab;", "Syntax error at line 2:\nstring must be terminated by double-quote."},
        {"x = я;", "Syntax error at line 2:\nunknown token type."},
        {"y = 1;\nx = 1/0;", "Run-time error at line 3:\ndivide by zero."},
        {"x = 1001;", "Run-time error at line 2:\nthe assigned value is incorrect."},
        {"n = 40000;", "Run-time error at line 2:\nthe assigned value is incorrect."},
        {"n = 0/1 - 1e300*1e300;", "Run-time error at line 2:\nthe assigned value is incorrect."},
        {"_title = s;", "Run-time error at line 2:\nproperty can't be set."},
    };
    for (const auto& [statements, message] : cases) {
        Run(statements);
        EXPECT_EQ(LastBox(), string(message) + "\nScript will terminate.") << statements;
        EXPECT_EQ(desk.Boxes().back().caption, "SimScript Error (test.sim)");
        EXPECT_TRUE(simulation.IsUserControlEnabled());
        EXPECT_EQ(simulation.eventDevice, &simulation.device);
    }
    EXPECT_EQ(simulation.x.Get(), 3);
    EXPECT_EQ(simulation.n.Get(), 7);
}

TEST_F(SimScript, DrivesTheSimulationAndGivesItBack)
{
    Run("x = 10; wait(50); x = 20; wait_event(); x = 30; do_step(); x = 40; user(true);");
    EXPECT_EQ(simulation.eventDevice, reader.get());
    EXPECT_FALSE(simulation.IsUserControlEnabled());
    EXPECT_FALSE(simulation.AreWindowsShown());
    EXPECT_EQ(simulation.steps, 1);

    const auto step = [&] {
        reader->DoStep();
        return simulation.x.Get();
    };
    EXPECT_EQ(step(), 10);
    desk.Advance(50);
    EXPECT_EQ(step(), 20);
    EXPECT_EQ(step(), 20);
    simulation.CompleteProcess("flight");
    EXPECT_EQ(step(), 30);
    EXPECT_EQ(step(), 40);
    EXPECT_TRUE(simulation.IsUserControlEnabled());
    EXPECT_TRUE(simulation.AreWindowsShown());
    EXPECT_EQ(simulation.eventDevice, &simulation.device);
    step();
    EXPECT_EQ(simulation.steps, 7);
}

TEST_F(SimScript, EndlessLoopsLetTheSimulationRun)
{
    Run("loop { x = x < 1000 ? x + 1 : 0; break; }");
    EXPECT_EQ(simulation.steps, 1);
    Run("loop {}");
    EXPECT_EQ(simulation.steps, 2);
    Run("loop { ++x; do_step(); }");
    const double before = simulation.x.Get();
    reader->DoStep();
    EXPECT_EQ(simulation.x.Get(), before + 1);

    reader.reset(); // its frame closes
    EXPECT_EQ(simulation.eventDevice, &simulation.device);
}

TEST_F(SimScript, PauseStopsTheSimulation)
{
    Run("pause(); x = 1;");
    ASSERT_EQ(desk.Boxes().size(), 1u);
    EXPECT_EQ(desk.Boxes()[0].caption, "Pause in SimScript");
    EXPECT_EQ(simulation.x.Get(), 1);

    reader->Suspend(true);
    reader->DoStep();
    EXPECT_EQ(simulation.steps, 1);
}

TEST_F(SimScript, AFaultyHeadLeavesTheWindowAlone)
{
    TSimScriptReader faulty("// nothing\n");
    EXPECT_EQ(LastBox(),
              "Syntax error at line 2:\nstring with SIMID must be specified.\nScript will terminate.");
    EXPECT_EQ(desk.Boxes().back().caption, "SimScript Error (unknown SIMID)");
    faulty.SetSimulation(&simulation);
    faulty.DoStep();
    EXPECT_TRUE(simulation.IsUserControlEnabled());
    EXPECT_EQ(simulation.eventDevice, &simulation.device);
    EXPECT_EQ(simulation.steps, 1);
}

TEST_F(SimScript, AnyTextIsSafe)
{
    for (const char* part :
         {"(", "-", "b ? ", "x = ", "{", "loop ", "if (b) ", "b ? 1 : ", "float(", "wait("}) {
        string text;
        for (int i = 0; i < 100000; ++i)
            text += part;
        Run(text);
        EXPECT_TRUE(LastBox().starts_with("Syntax error")) << part;
    }

    // Values of another type may lie under the ones that count.
    Run("s + (panel, t); s + (x.show, t); x = (t.show, 5); panel; wait; (panel, b) == b;");
    EXPECT_EQ(simulation.s.Get(), "ab");
}

TEST_F(SimScript, ListsWhatItCompiled)
{
    Run("s = s + t;");
    EXPECT_EQ(reader->GetMnemonicCode(), R"(function ::
    begin // line #2

            begin // line #2

        push simulation.s
        push simulation.s
        replace string
        push simulation.t
        add string
        assign string
        pop string
    end   // begin at #2


    end   // begin at #2

end of ::
)");
}
