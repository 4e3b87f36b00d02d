#include "gliv/functions/formula_library.h"
#include "gliv/functions/nodes.h"
#include "gliv/functions/tabulated.h"

#include <gtest/gtest.h>

#include <cmath>

namespace
{

TFuncRef<double, double> Compile(const string& text, const TFuncCompilerD::TLibrary& names)
{
    return TFuncCompilerD(text, names).Compile();
}

TFuncRef<double, double> Compile(const string& text)
{
    return Compile(text, TFuncCompilerD::TLibrary(true));
}

template <class T>
bool StandsFor(const TFuncBaseBase* reference)
{
    return dynamic_cast<const T*>(reference->GetFuncPtr(0));
}

// A function of a simulation: it depends on a setting, counts its living copies and can't be cloned.
struct TSettable : TFuncBase<double, double> {
    explicit TSettable(double& factor) : factor(factor) { ++living; }
    ~TSettable() override { --living; }
    bool IsParametrized() const override { return true; }
    double operator()(double x) const override { return factor * x; }

    double& factor;
    inline static int living = 0;
};

struct TBroken : TFuncBase<double, double> {
    double operator()(double) const override { throw std::runtime_error("broken"); }
};

} // namespace

TEST(Function, TheLastShareDeletesIt)
{
    double factor = 2;
    {
        TFuncRef<double, double> first(new TSettable(factor));
        TFuncRef<double, double> second = first;
        const std::unique_ptr<TFuncBase<double, double>> clone(second.Clone());
        first.Copy(first);
        first.MakeConst();
        EXPECT_EQ(first(1), 0);
        EXPECT_EQ((*clone)(3), 6);
        second.Unchain(); // it can't be copied, so it stays shared
        EXPECT_EQ(second(3), 6);
        EXPECT_EQ(TSettable::living, 1);

        TFuncRef<bool, double> condition(new TConstFunc<bool, double>(true));
        EXPECT_FALSE(condition.Copy(second));
        EXPECT_TRUE(condition(0));
    }
    EXPECT_EQ(TSettable::living, 0);

    // A reference may take over what its own target refers to.
    TFuncRef<double, double> function = Compile("sin(x + 1)");
    function.Copy(dynamic_cast<TFuncRefBase&>(*function.GetFuncPtr(0)->GetFuncPtr(1)));
    EXPECT_EQ(function(1), 2);
}

TEST(Function, OnlyItsOwnErrorsMeanUndefined)
{
    EXPECT_THROW(TBroken().IsDefinedAt(0), std::runtime_error);

    const TFuncRef<double, double> root = Compile("sqrt x");
    const TFuncRef<double, double> quotient = Compile("1/x");
    EXPECT_THROW(root(-1), TXDomain);
    try {
        quotient(0);
        ADD_FAILURE();
    } catch (const TXDomain&) {
        ADD_FAILURE();
    } catch (const TXFuncBase& error) {
        EXPECT_STREQ(error.MessageText(), "деление на ноль");
    }
}

TEST(Function, RewritingAfterUnchainLeavesOtherTreesAlone)
{
    const TFuncCompilerD::TLibrary names(true);
    TFuncRef<double, double> sum = Compile("sin x + sin(2*x)", names);
    const TFuncRef<double, double> other = Compile("sin x", names);
    sum.Unchain();
    const TFuncBaseBase* left = sum.GetFuncPtr(0)->GetFuncPtr(0)->GetFuncPtr(0)->GetFuncPtr(0);
    const TFuncBaseBase* right = sum.GetFuncPtr(0)->GetFuncPtr(1)->GetFuncPtr(0)->GetFuncPtr(0);
    EXPECT_NE(left->GetFuncPtr(0), right->GetFuncPtr(0));
    EXPECT_EQ(sum(1), std::sin(1) + std::sin(2));

    OptimizeComposedFuncImpl(sum);
    EXPECT_TRUE(StandsFor<TComposedFuncBase>(&other));
    EXPECT_EQ(sum(1), std::sin(1) + std::sin(2));
}

TEST(Function, ConstantPartsAreEvaluatedOnce)
{
    TFuncRef<double, double> product = Compile("sin(pi/2)*x");
    OptimizeConstFuncImpl(product);
    EXPECT_TRUE((StandsFor<TConstFunc<double, double>>(product.GetFuncPtr(0)->GetFuncPtr(0))));
    EXPECT_TRUE(StandsFor<TTrivialFuncBase>(product.GetFuncPtr(0)->GetFuncPtr(1)));
    EXPECT_EQ(product(7), 7);

    TFuncRef<double, double> choice = Compile("if 1 > 0 then x else 1/0");
    OptimizeConstFuncImpl(choice);
    EXPECT_TRUE(StandsFor<TTrivialFuncBase>(&choice));

    TFuncRef<double, double> sine = Compile("sin x");
    OptimizeComposedFuncImpl(sine);
    EXPECT_TRUE((StandsFor<TDirectFunc<double, double>>(&sine)));

    TFuncRef<double, double> failing = Compile("x + 1/0");
    EXPECT_THROW(OptimizeConstFuncImpl(failing), TXDivFunc);
    EXPECT_THROW(failing(0), TXDivFunc);
}

TEST(Function, WhatASettingChangesIsNotConstant)
{
    double factor = 2;
    TFuncCompilerD::TLibrary names(true);
    names.DefineName("f", TFunc<double, double>(new TSettable(factor)), 1);
    TFuncRef<double, double> direct = Compile("f(1 + 2)", names);
    TFuncRef<double, double> throughSelf = Compile("if x < 1 then f(3) else self(0)", names);
    OptimizeConstFuncImpl(direct);
    OptimizeConstFuncImpl(throughSelf);
    factor = 5;
    EXPECT_EQ(direct(0), 15);
    EXPECT_EQ(throughSelf(2), 15);
}

TEST(TabulatedFunction, AnswersSamples)
{
    const TFastFunc sine(std::sin, 0, 1, 0.3); // a step of 0.25
    EXPECT_EQ(sine(0.6), static_cast<float>(std::sin(0.5)));
    EXPECT_EQ(sine(-0.1), 0);
    EXPECT_EQ(sine(1.2), static_cast<float>(std::sin(1)));
    for (const double outside : {-0.25, 1.25, 1e300, -1e300, std::nan("")})
        EXPECT_FALSE(sine.IsDefinedAt(outside)) << outside;

    // Each point answers its own sample, in a copy too.
    const TFastFunc steps([](double x) { return std::floor(x * 30 + 0.5); }, 0.1, 1.1, 1.0 / 30);
    const std::unique_ptr<TFuncBase<double, double>> copy(steps.Clone());
    for (int i = 0; i <= 30; ++i) {
        EXPECT_EQ(steps(0.1 + i / 30.0), i + 3);
        EXPECT_EQ((*copy)(0.1 + i / 30.0), i + 3);
    }

    for (const double step : {0.0, -1.0, std::nan("")})
        EXPECT_THROW(TFastFunc(std::sin, 0, 1, step), TXDomain);
    EXPECT_THROW(TFastFunc(std::sin, 1, 1, 0.1), TXDomain);
    EXPECT_THROW(TFastFunc(std::sin, 1, 0, 0.1), TXDomain);
}

TEST(TabulatedFunction, FollowsTheCurveBetweenSamples)
{
    TSquareFastFunc square([](double x) { return x * x; }, 0, 1, 0.1);
    for (double x = 0; x < 1; x += 0.013)
        EXPECT_NEAR(square(x), x * x, 0.01 * 0.1 * 0.1 + 1e-5) << x;
    for (const double outside : {-0.05, 1.1001, std::nan("")})
        EXPECT_FALSE(square.IsDefinedAt(outside)) << outside;

    square.TFastFunc::Init(TTrivialFunc<double, double>(), 0, 100, 0.1); // finer than the slopes reach
    EXPECT_FALSE(square.IsDefinedAt(50));
}
