#pragma once

#include "gliv/functions/function.h"

#include <optional>
#include <set>

// Turns the text of a formula in x into a function. From loosest to tightest:
//
//   f, g                    g, defined only where f is too
//   + -
//   * / %  and side by side: 2x, (x+1)(x-1)
//   -x
//   x^y                     groups to the right
//   sin x^2                 a function takes what follows, a power included; products end it
//   if x < 0 and not x = -1 then -x else x
//   self(x - 1)             the whole formula at another argument
//   (x)  [x]  {x}  |x|      as it is, its whole part, its fraction, its absolute value
//
// Names come from a library (formula_library.h).
class TFuncCompilerD
{
public:
    class TLibrary;
    class TSelfFunc;

    TFuncCompilerD(const string& text, const TLibrary& library); // refers to the library

    // Called once. The first mistake throws TXFuncCompilerBase.
    TFuncRef<double, double> Compile();

    static constexpr int notFound = 2147483647;
    static int FindKeyword(const string& name); // its index, or notFound
    static bool IsNameLegal(const string& name);

private:
    using TReal = TFunc<double, double>;
    using TCondition = TFuncRef<bool, double>;

    // clang-format off
    enum TTokenKind {
        tkPlus, tkMinus, tkTimes, tkDivide, tkRemainder, tkPower, tkComma, // ReadSign relies on this order
        tkOpen, tkClose, tkOpenSquare, tkCloseSquare, tkOpenBrace, tkCloseBrace, tkBar, tkEqual,
        tkNotEqual, tkLess, tkLessOrEqual, tkGreater, tkGreaterOrEqual,
        tkSelf, tkIf, tkThen, tkElse, tkOr, tkAnd, tkNot,
        tkFunction, tkParameter, tkNumber, tkEnd
    };
    // clang-format on
    struct TToken {
        TTokenKind kind;
        TReal value; // of a function, a parameter or a number
    };
    struct TKeyword {
        const char* name;
        TTokenKind kind;
    };
    static const TKeyword keywords[];

    // Tokens
    void GetToken();
    void ReadName();
    void ReadNumber();
    void ReadSign();
    bool Accept(TTokenKind kind); // reads on if this is the token
    void Expect(TTokenKind kind, const char* text);

    // Grammar: each rule reads from the current token on.
    TReal GetWhole();
    TReal GetExpression();
    TReal GetAddExpression();
    TReal GetMulExpression();
    TReal GetUnaryExpression();
    TReal GetPowerExpression();
    TReal GetPostfixExpression();
    TReal GetIfExpression();
    TReal GetPrimaryExpression();
    TCondition GetOrExpression();
    TCondition GetAndExpression();
    TCondition GetCompExpression();
    TCondition GetLogicUnaryExpression();

    [[noreturn]] void SyntaxError(int textId) const;
    [[noreturn]] void SyntaxError(int textId, const string& insertion) const;
    [[noreturn]] void TokenExpectedError(const char* token) const;

    string text_;
    unsigned position_ = 0;
    const TLibrary* library_;
    TToken token_;
    TReal self_;
    bool usesSelf_ = false;
    std::set<unsigned> noConditions_; // positions from which the reading as a condition failed

    // Parsing, evaluating and deleting go as deep as the formula is nested and as its sums are long. These
    // limits keep the stack whole.
    static constexpr int maxLevels = 2000;
    static constexpr int maxOperands = 10000;
    // Parentheses in conditions are read again for every level around them.
    static constexpr int maxReadings = 1000000;
    class TLevel;
    int levels_ = 0;
    int operands_ = 0;
    int readings_ = 0; // tokens read in all
    bool tooComplex_ = false;
    void Limit(int count, int most);
};

// The formula itself, inside the formula.
class TFuncCompilerD::TSelfFunc : public TFuncPtr<double, double>
{
public:
    // The recursion went too deep, or on for too long.
    class TXSelfFunc : public TXFuncBase
    {
    public:
        TXSelfFunc();
        ~TXSelfFunc() override;
    };

    TSelfFunc() : TFuncPtr(nullptr) {}
    // Owns the formula it stands for. That must not be the one it stands in.
    explicit TSelfFunc(const TFuncRef<double, double>& whole) : TFuncPtr(whole.GetFuncPtr(0)), whole_(whole)
    {
    }
    void SetTarget(TFuncBase<double, double>* target) { target_ = target; }

    bool IsParametrized() const override { return whole_ && whole_->IsParametrized(); }
    double operator()(double x) const override;
    TSelfFunc* Clone() const override { return new TSelfFunc(*this); }

private:
    std::optional<TFuncRef<double, double>> whole_;
};
