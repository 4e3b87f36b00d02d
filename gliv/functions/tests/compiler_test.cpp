#include "gliv/functions/formula_library.h"
#include "gliv/functions/nodes.h"
#include "winlib/values/numbers.h"

#include <gtest/gtest.h>

#include <cmath>
#include <numbers>

using std::numbers::e;
using std::numbers::pi;

namespace
{

TFuncCompilerD::TLibrary TeachersNames()
{
    TFuncCompilerD::TLibrary names(false);
    names.AddStandardNames(true);
    return names;
}

const TFuncCompilerD::TLibrary& Names()
{
    static const TFuncCompilerD::TLibrary names = TeachersNames();
    return names;
}

TFuncRef<double, double> Compile(const string& text, const TFuncCompilerD::TLibrary& names = Names())
{
    return TFuncCompilerD(text, names).Compile();
}

string Repeat(const string& text, int times)
{
    string result;
    while (times-- > 0)
        result += text;
    return result;
}

} // namespace

TEST(Formula, HasTheValueThatATeacherMeans)
{
    const struct {
        const char* text;
        double x, value;
    } cases[] = {
        {"2x^2 - sin x/2", 1, 2 - std::sin(1) / 2},
        {"x^2 - 2x + 1", 5, 16},
        {"1/2x", 3, 1.5},
        {"(x+1)(x-1)", 3, 8},
        {"2^3^2", 0, 512},
        {"-x^2", 3, -9},
        {"(-x)^2", 3, 9},
        {"2^-2", 0, 0.25},
        {"2 -x", 3, -1},
        {"7 % 4 - 5", 0, -2},
        {"sin x^2", 2, std::sin(4)},
        {"sin(x)^2", 1, std::sin(1)},
        {"sin 2x", 3, std::sin(2) * 3},
        {"2 sin x cos x", 1, std::sin(2)},
        {"sin -x", 1, std::sin(-1)},
        {"ln exp x", 2, 2},
        {"2pi x", 1, 2 * pi},
        {"[x]", -1.5, -2},
        {"{x}", -1.5, 0.5},
        {"|x - |3||", 1, 2},
        {"|x|*|x - 1|", -2, 6},
        {"[1, x] + |x, -2|", 3.5, 5},
        {"if x < 0 then -x else x", -4, 4},
        {"if x < 0 then -x else x + 1", 4, 5},
        {"(if x > 0 then 1 else 2) + 3", 1, 4},
        {"if (x + 1) > 0 then 1 else 0", 0, 1},
        {"if ((x)) > 0 then 1 else 0", -1, 0},
        {"if (x > 0 and x < 1) or x = 5 then 1 else 0", 5, 1},
        {"if not x > 0 and x < 1 then 1 else 0", 2, 0},
        {"if !(x != 2) then 1 else 0", 2, 1},
        {"if (if x > 1 then 1 else 0) >= 1 then 3 else 4", 2, 3},
        {"if 0 <= x and x <= 1 then x", 0.5, 0.5},
        {"sqrt(1 - x^2), x", 0.5, 0.5},
        {"if x < 1 then 1 else x*self(x - 1)", 5, 120},
        {"if x < 1 then 0 else x + self(x - 1)", 1000, 500500},
        // Numbers end where letters go on.
        {"2e-3", 0, 0.002},
        {"2e-x", 1, 2 * e - 1},
        {"2E+2", 0, 200},
        {"2e", 0, 2 * e},
        {"2exp x", 1, 2 * e},
        {"1.5.3", 0, 0.45},
        {".5 + 2.", 0, 2.5},
        {" \t2\r\n+ 2\v\f", 0, 4},
    };
    for (const auto& [text, x, value] : cases)
        EXPECT_NEAR(Compile(text)(x), value, 1e-12) << text << " at " << x;
}

TEST(Formula, IsUndefinedOutsideItsDomain)
{
    const struct {
        const char* text;
        double x;
        bool defined;
    } cases[] = {
        {"if x > 0 then 1", -1, false},
        {"if x > 0 then 1", 1, true},
        {"sqrt(1 - x^2), x", 2, false},
        {"1/x", 0, false},
        {"1/x", -0.0, false},
        {"1/x", std::nan(""), false},
        {"x^(1/3)", -8, false},
        {"x^3", -8, true},
        {"x^0", 0, false},
        {"tg x", pi / 2, false},
        {"tg x", 1.57, true},
        {"ctg x", 0, false},
        {"arcsin x", 1, true},
        {"arcsin x", 1.0000001, false},
        {"ln x", 0, false},
        {"sqrt x", 0, true},
        {"self(x)", 1, false},
        {"if x<-60 then 1 else self(x-1)+self(x-2)", 1, false},
        {"if x<-60 then 1 else self(x-1)+self(x-2)", -45, true},
        {"1 + self(x + 1)", 1, false},
        {"if x < 1 then 0 else self(x - 1)", 1e6, false},
    };
    for (const auto& [text, x, defined] : cases)
        EXPECT_EQ(Compile(text).IsDefinedAt(x), defined) << text << " at " << x;
    EXPECT_THROW(Compile("self(x)")(1), TFuncCompilerD::TSelfFunc::TXSelfFunc);
}

TEST(Formula, MistakesAreToldAtTheirPlace)
{
    const struct {
        const char* text;
        const char* message;
        unsigned position;
    } cases[] = {
        {"", "некорректное выражение", 0},
        {"  ", "некорректное выражение", 2},
        {"2 + ", "неожиданный конец выражения", 4},
        {"2 * / 3", "некорректное выражение", 5},
        {"|x||x|", "некорректное выражение", 4},
        {"0 < x < 1", "некорректное выражение", 3},
        {"x) + 1", "некорректное выражение", 2},
        {"1 == 1", "некорректное выражение", 3},
        {"(2", "ожидается ')'", 2},
        {"[2)", "ожидается ']'", 3},
        {"{2", "ожидается '}'", 2},
        {"|2", "ожидается '|'", 2},
        {"if x > 0 1", "ожидается 'then'", 10},
        {"if 0 < x < 1 then 1", "ожидается 'then'", 10},
        {"if x then 1", "ожидается операция сравнения", 9},
        {"if (x) then 1", "ожидается операция сравнения", 11},
        {"if not x then 1", "некорректное выражение", 6},
        {"2 + синус x", "непонятное обозначение", 4},
        {"2 & 3", "непонятное обозначение", 2},
        {"2 * x1 + 3", "неизвестное имя функции или параметра 'x1'", 6},
        {"Sin x", "неизвестное имя функции или параметра 'Sin'", 3},
        {"0x1", "неизвестное имя функции или параметра 'x1'", 3},
        {"inf", "неизвестное имя функции или параметра 'inf'", 3},
        {"1 + .", "некорректная константа", 4},
        {"1e999", "некорректная константа", 0},
    };
    for (const auto& [text, message, position] : cases)
        try {
            Compile(text);
            ADD_FAILURE() << text << " was accepted";
        } catch (const TXFuncCompilerBase& error) {
            EXPECT_EQ(error.MessageText(), string("синтаксическая ошибка: ") + message) << text;
            EXPECT_EQ(error.GetPosition(), position) << text;
        }

    TFuncCompilerD compiler("x", Names());
    compiler.Compile();
    EXPECT_THROW(compiler.Compile(), TXFuncCompilerBase);
}

// Long and deep formulas work up to a limit, and end in an error beyond it.
TEST(Formula, SizeNeitherHangsNorOverflows)
{
    EXPECT_EQ(Compile("0" + Repeat("+x", 9999))(1), 9999);
    EXPECT_EQ(Compile(Repeat("(", 1900) + "x" + Repeat(")", 1900))(1), 1);
    EXPECT_NEAR(Compile(Repeat("{", 1000) + "x" + Repeat("}", 1000))(1.25), 0.25, 1e-12);
    EXPECT_EQ(Compile("if " + Repeat("(", 900) + "x" + Repeat(")", 900) + " > 0 then 1")(1), 1);
    EXPECT_EQ(Compile("if " + Repeat("(if ", 300) + "x > 0 then 1" + Repeat(") > 0 then 1", 300))(1), 1);

    // Each round of this recursion takes much of the stack.
    EXPECT_FALSE(Compile("self(x)" + Repeat("+x", 9999)).IsDefinedAt(1));
    EXPECT_FALSE(Compile(Repeat("(if x > 0 then -", 600) + "self(x)" + Repeat(")", 600)).IsDefinedAt(1));

    const string endless[] = {
        "0" + Repeat("+x", 10000),
        Repeat("(", 100000),
        Repeat("-", 100000) + "x",
        Repeat("sin ", 100000) + "x",
        "2" + Repeat("^2", 100000),
        "if " + Repeat("not ", 100000) + "x > 0 then 1",
        Repeat("if x > 0 then ", 100000),
        Repeat("if (", 100000) + "x",
        "if x > 0" + Repeat(" and x > 0", 10000) + " then 1",
    };
    for (const string& text : endless)
        EXPECT_THROW(Compile(text), TXFuncCompilerBase) << text.substr(0, 20);
}

// Texts of random tokens: each compiles or tells its mistake, and what compiles can be worked with.
TEST(Formula, AnyTextIsSafe)
{
    // clang-format off
    const char* const tokens[] = {
        "+", "-", "*", "/", "%", "^", ",", "(", ")", "(", ")", "[", "]", "{", "}", "|", "=", "!=", "<",
        "<=", ">", ">=", "self", "if", "then", "else", "or", "and", "not", "!", "sin ", "ln ", "x", "x",
        "x", "e", "pi", "2", "0", "1.5", "if x > 1 then ", "if (", "1e", ".", " ", "я",
    };
    // clang-format on
    SeedRand(1);
    int compiled = 0;
    for (int i = 0; i < 20000; ++i) {
        string text;
        for (int length = 1 + Rand() % 12; length > 0; --length)
            text += tokens[Rand() % std::size(tokens)];
        try {
            TFuncRef<double, double> function = Compile(text);
            ++compiled;
            function.IsDefinedAt(0.5);
            function.Unchain();
            OptimizeComposedFuncImpl(function);
            OptimizeConstFuncImpl(function);
            function.IsDefinedAt(0.5);
        } catch (const TXFuncBase&) {
        }
    }
    EXPECT_GT(compiled, 100);
}

TEST(Formula, SelfOutlivesChangesOfTheTree)
{
    TFuncRef<double, double> factorial = Compile("if x < 1 then 1 else x*self(x - 1)");
    const TFuncRef<double, double> whole = factorial;
    factorial.Unchain();
    OptimizeConstFuncImpl(factorial);
    EXPECT_EQ(factorial(5), 120);

    // Only the self function is left of the formula.
    TFuncBaseBase* product = whole.GetFuncPtr(0)->GetFuncPtr(2)->GetFuncPtr(0);
    TFuncBaseBase* call = product->GetFuncPtr(1)->GetFuncPtr(0);
    factorial.Copy(dynamic_cast<TFuncRefBase&>(*call->GetFuncPtr(0)));
    EXPECT_EQ(factorial(4), 24);
}

TEST(FormulaLibrary, KnowsTeachersNamesAndPlainOnes)
{
    const TFuncCompilerD::TLibrary plain(true);
    EXPECT_EQ(Compile("log x", plain)(e), 1);
    EXPECT_EQ(Compile("log10 x", plain)(1000), 3);
    EXPECT_THROW(Compile("ln x", plain), TXFuncCompilerBase);
    EXPECT_NEAR(Compile("log x")(8), 3, 1e-15);
    EXPECT_EQ(Compile("lg x")(1000), 3);
    EXPECT_EQ(Compile("round x")(-2.5), -2);
    EXPECT_THROW(Compile("x", TFuncCompilerD::TLibrary(false)), TXFuncCompilerBase);

    TFuncCompilerD::TLibrary both(true);
    both.AddStandardNames(true);
    EXPECT_NEAR(Compile("log x", both)(8), 3, 1e-15);
}

TEST(FormulaLibrary, NamesComeChangeAndGo)
{
    TFuncCompilerD::TLibrary names(true);
    const TFuncRef<double, double> before = Compile("sin x", names);
    names.DefineName("sin", TFunc<double, double>(new TConstFunc<double, double>(3)), 0);
    EXPECT_EQ(Compile("sin x", names)(2), 6); // a value now, times x
    EXPECT_EQ(before(2), std::sin(2));

    names.DefineName("cube", Compile("x^3", names), 1);
    EXPECT_EQ(Compile("2cube(x + 1)", names)(1), 16);

    names.UndefineName("sin");
    names.UndefineName("sin");
    EXPECT_EQ(names.Find("sin"), TFuncCompilerD::notFound);
    EXPECT_EQ(Compile("cos x", names)(0), 1);

    const TFunc<double, double> x(new TTrivialFunc<double, double>);
    EXPECT_THROW(names.Redefine(-1, x, 0), TXDomain);
    EXPECT_THROW(names.Redefine(100, x, 0), TXDomain);

    EXPECT_TRUE(TFuncCompilerD::IsNameLegal("_v0"));
    for (const char* name : {"", "0v", "if", "a b", "скорость"})
        EXPECT_FALSE(TFuncCompilerD::IsNameLegal(name)) << name;
}
