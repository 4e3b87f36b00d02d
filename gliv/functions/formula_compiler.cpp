#include "gliv/functions/formula_compiler.h"

#include "gliv/functions/nodes.h"
#include "gliv/gliv_module.h"
#include "qlmislib/resources.h"

#include <cmath>

TFuncCompilerD::TSelfFunc::TXSelfFunc::TXSelfFunc() : TXFuncBase(27601) {}
TFuncCompilerD::TSelfFunc::TXSelfFunc::~TXSelfFunc() = default;

namespace
{

// A recursion that branches may take years without ever being deep.
class TSelfCall
{
public:
    TSelfCall() { calls_ = depth_++ == 0 ? 1 : calls_ + 1; }
    ~TSelfCall() { --depth_; }
    bool IsOneTooMany() const { return calls_ > 1'000'000; }

private:
    static inline int depth_ = 0;
    static inline int calls_ = 0; // since the outermost one began
};

} // namespace

double TFuncCompilerD::TSelfFunc::operator()(double x) const
{
    const TSelfCall call;
    if (call.IsOneTooMany() || IsCloseToStackOverflow())
        throw TXSelfFunc();
    // Through a volatile, so that an optimising compiler keeps this a real call: an endless self(x) must use
    // up the stack that the guard measures.
    volatile double value = TFuncPtr::operator()(x);
    return value;
}

// Functions of the grammar that no name stands for.

static double Fraction(double x)
{
    return x - floor(x);
}

static double Zero(double)
{
    return 0;
}

static bool DefinedNowhere(double)
{
    return false;
}

static bool AnyPair(double, double)
{
    return true;
}

// A negative base needs a whole exponent, and 0 to the power 0 is nothing.
static bool HasPower(double base, double exponent)
{
    return (base >= 0 || floor(exponent) == exponent) && (base != 0 || exponent != 0);
}

using TReal = TFunc<double, double>;
using TCondition = TFuncRef<bool, double>;
using TDirect2 = TDirectFunc2<double, double, double>;
using TComposed = TComposedFunc<double, double, double>;

template <class TNode>
static TReal Real(const TReal& f, const TReal& g)
{
    return TReal(new TNode(f, g));
}

template <class TNode>
static TCondition Comparison(const TReal& f, const TReal& g)
{
    return TCondition(new TNode(f, g));
}

TFuncCompilerD::TFuncCompilerD(const string& text, const TLibrary& library)
    : text_(text), library_(&library), token_{tkEnd, TReal(new TTrivialFunc<double, double>)},
      self_(token_.value)
{
}

// What self refers to must outlive whatever the caller does to the answered tree. So the self function of
// that tree owns a second parse of the same text, which nobody reaches and whose own self function refers
// back to it.
TFuncRef<double, double> TFuncCompilerD::Compile()
{
    const unsigned start = position_;
    auto* inner = new TSelfFunc;
    self_ = TReal(inner);
    TReal whole = GetWhole();
    if (usesSelf_) {
        inner->SetTarget(whole.GetFuncPtr(0));
        self_ = TReal(new TSelfFunc(whole));
        position_ = start;
        whole = GetWhole();
    }
    self_ = token_.value = TReal(new TTrivialFunc<double, double>); // no share of the formula stays here
    return whole;
}

TReal TFuncCompilerD::GetWhole()
{
    levels_ = operands_ = readings_ = 0;
    GetToken();
    if (token_.kind == tkEnd)
        SyntaxError(27602);
    TReal whole = GetExpression();
    if (token_.kind != tkEnd)
        SyntaxError(27602);
    return whole;
}

TReal TFuncCompilerD::GetExpression()
{
    TReal result = GetAddExpression();
    while (Accept(tkComma))
        result = Real<TCommaFunc<double, double, double>>(result, GetAddExpression());
    return result;
}

TReal TFuncCompilerD::GetAddExpression()
{
    TReal sum = GetMulExpression();
    for (;;) {
        if (Accept(tkPlus))
            sum = Real<TAddFunc<double, double>>(sum, GetMulExpression());
        else if (Accept(tkMinus))
            sum = Real<TSubFunc<double, double>>(sum, GetMulExpression());
        else
            return sum;
    }
}

TReal TFuncCompilerD::GetMulExpression()
{
    TReal product = GetUnaryExpression();
    for (;;) {
        switch (token_.kind) {
        case tkTimes:
            GetToken();
            product = Real<TMulFunc<double, double>>(product, GetUnaryExpression());
            break;
        case tkDivide:
            GetToken();
            product = Real<TDivFunc<double, double>>(product, GetUnaryExpression());
            break;
        case tkRemainder:
            GetToken();
            product = TReal(new TDirect2(product, GetUnaryExpression(), fmod, AnyPair, "fmod"));
            break;
        case tkOpen: // side by side
        case tkOpenSquare:
        case tkOpenBrace:
        case tkSelf:
        case tkIf:
        case tkFunction:
        case tkParameter:
        case tkNumber:
            product = Real<TMulFunc<double, double>>(product, GetPowerExpression());
            break;
        default: // a bar too: it closes
            return product;
        }
    }
}

// Counts how deep the rules stand in each other. Every way back into a rule passes one that holds a level.
class TFuncCompilerD::TLevel
{
public:
    explicit TLevel(TFuncCompilerD& compiler) : levels_(compiler.levels_)
    {
        compiler.Limit(++levels_, maxLevels);
    }
    ~TLevel() { --levels_; }
    TLevel(const TLevel&) = delete;

private:
    int& levels_;
};

void TFuncCompilerD::Limit(int count, int most)
{
    tooComplex_ = count > most;
    if (tooComplex_)
        SyntaxError(27610);
}

TReal TFuncCompilerD::GetUnaryExpression()
{
    const TLevel level(*this);
    if (Accept(tkPlus))
        return GetUnaryExpression();
    if (Accept(tkMinus))
        return TReal(new TMinusFunc<double, double>(GetUnaryExpression()));
    return GetPowerExpression();
}

TReal TFuncCompilerD::GetPowerExpression()
{
    TReal base = GetPostfixExpression();
    if (!Accept(tkPower))
        return base;
    return TReal(new TDirect2(base, GetUnaryExpression(), pow, HasPower, "pow"));
}

TReal TFuncCompilerD::GetPostfixExpression()
{
    if (Accept(tkSelf)) {
        usesSelf_ = true;
        return Real<TComposed>(self_, GetUnaryExpression());
    }
    if (Accept(tkIf))
        return GetIfExpression();
    if (token_.kind != tkFunction)
        return GetPrimaryExpression();
    const TReal function = token_.value;
    GetToken();
    return Real<TComposed>(function, GetUnaryExpression());
}

TReal TFuncCompilerD::GetIfExpression()
{
    const TCondition condition = GetOrExpression();
    Expect(tkThen, "then");
    const TReal then = GetAddExpression();
    const TReal otherwise = Accept(tkElse) ? GetAddExpression() : TReal(Zero, DefinedNowhere, "Undefined");
    return TReal(new TIfFunc<double, double>(condition, then, otherwise));
}

TReal TFuncCompilerD::GetPrimaryExpression()
{
    static const struct {
        TTokenKind open, close;
        const char* closeText;
        double (*function)(double); // of what stands inside
        const char* name;
    } brackets[] = {
        {tkOpen, tkClose, ")", nullptr, ""},
        {tkOpenSquare, tkCloseSquare, "]", floor, "floor"},
        {tkOpenBrace, tkCloseBrace, "}", Fraction, "fraction"},
        {tkBar, tkBar, "|", fabs, "fabs"},
    };
    for (const auto& bracket : brackets)
        if (Accept(bracket.open)) {
            const TReal inside = GetExpression();
            Expect(bracket.close, bracket.closeText);
            return bracket.function ? Real<TComposed>(TReal(bracket.function, bracket.name), inside) : inside;
        }

    if (token_.kind != tkParameter && token_.kind != tkNumber)
        SyntaxError(token_.kind == tkEnd ? 27603 : 27602);
    Limit(++operands_, maxOperands);
    const TReal operand = token_.value;
    GetToken();
    return operand;
}

TCondition TFuncCompilerD::GetOrExpression()
{
    TCondition result = GetAndExpression();
    while (Accept(tkOr))
        result = TCondition(new TOrFunc<double>(result, GetAndExpression()));
    return result;
}

TCondition TFuncCompilerD::GetAndExpression()
{
    TCondition result = GetCompExpression();
    while (Accept(tkAnd))
        result = TCondition(new TAndFunc<double>(result, GetCompExpression()));
    return result;
}

// A parenthesis may open a condition or a number to compare. It is read as a condition first; where that
// failed once it is not tried again, else the work would double with every level.
TCondition TFuncCompilerD::GetCompExpression()
{
    const TLevel level(*this);
    const unsigned position = position_;
    const bool mayBeLogic = token_.kind == tkOpen || token_.kind == tkNot;
    if (mayBeLogic && !noConditions_.contains(position)) {
        const TToken token = token_;
        const int operands = operands_;
        try {
            return GetLogicUnaryExpression();
        } catch (const TXFuncCompilerBase&) {
            if (tooComplex_)
                throw;
        }
        noConditions_.insert(position);
        position_ = position;
        token_ = token;
        operands_ = operands;
    }

    static const struct {
        TTokenKind kind;
        TCondition (*build)(const TReal&, const TReal&);
    } comparisons[] = {
        {tkEqual, Comparison<TEqualFunc<double, double>>},
        {tkNotEqual, Comparison<TNotEqualFunc<double, double>>},
        {tkLess, Comparison<TLessFunc<double, double>>},
        {tkLessOrEqual, Comparison<TLessOrEqualFunc<double, double>>},
        {tkGreater, Comparison<TGreaterFunc<double, double>>},
        {tkGreaterOrEqual, Comparison<TGreaterOrEqualFunc<double, double>>},
    };
    const TReal left = GetAddExpression();
    for (const auto& comparison : comparisons)
        if (Accept(comparison.kind))
            return comparison.build(left, GetAddExpression());
    SyntaxError(27604);
}

TCondition TFuncCompilerD::GetLogicUnaryExpression()
{
    if (Accept(tkNot))
        return TCondition(new TNotFunc<double>(GetCompExpression()));
    Expect(tkOpen, "(");
    const TCondition inside = GetOrExpression();
    Expect(tkClose, ")");
    return inside;
}

bool TFuncCompilerD::Accept(TTokenKind kind)
{
    if (token_.kind != kind)
        return false;
    GetToken();
    return true;
}

void TFuncCompilerD::Expect(TTokenKind kind, const char* text)
{
    if (!Accept(kind))
        TokenExpectedError(text);
}

void TFuncCompilerD::SyntaxError(int textId) const
{
    throw TXFuncCompilerBase(position_, LoadStringA(textId, GetGLIVModule()));
}

void TFuncCompilerD::SyntaxError(int textId, const string& insertion) const
{
    throw TXFuncCompilerBase(position_, FormatValue(LoadStringA(textId, GetGLIVModule()), insertion));
}

void TFuncCompilerD::TokenExpectedError(const char* token) const
{
    SyntaxError(27605, token);
}
