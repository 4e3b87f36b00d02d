#include "qlmsmlib/simscript/operations.h"

#include "winlib/values/numbers.h"

const char* const ssTypeNames[] = {"float", "point", "bool", "string"};

template <class T>
static void Pop(TSSStorage& storage)
{
    storage.Pop<T>();
}

template <class T>
static void Replace(TSSStorage& storage)
{
    storage.Push<T>(storage.Pop<T>());
}

template <class T>
static void Assign(TSSStorage& storage)
{
    const T right = storage.Pop<T>();
    storage.Top<T>().Set(right);
}

template <class T, class TOperation>
static void Combine(TSSStorage& storage)
{
    const T right = storage.Pop<T>();
    TSSValue<T>& left = storage.Top<T>();
    left.Set(TOperation()(left.Get(), right));
}

template <class T, class TOperation>
static void Compare(TSSStorage& storage)
{
    const T right = storage.Pop<T>();
    const T left = storage.Pop<T>();
    storage.Push<bool>(TOperation()(left, right));
}

// Points are equal or not, but none is less.
template <class TOperation>
static constexpr TSSOperationRow Comparison(const char* mnemonic)
{
    return {mnemonic,
            "comparison",
            {Compare<double, TOperation>, nullptr, Compare<bool, TOperation>, Compare<string, TOperation>}};
}

template <class TOperation>
static constexpr TSSOperationRow Equality(const char* mnemonic)
{
    TSSOperationRow row = Comparison<TOperation>(mnemonic);
    row.effects[ssPoint] = Compare<TPoint, TOperation>;
    return row;
}

template <class T, class TOperation>
static void Change(TSSStorage& storage)
{
    storage.Push<T>(TOperation()(storage.Pop<T>()));
}

template <int step>
static void Increase(TSSStorage& storage)
{
    TSSValue<double>& value = storage.Top<double>();
    value.Set(value.Get() + step);
}

static void Divide(TSSStorage& storage)
{
    if (storage.Top<double>().Get() == 0)
        throw TXSSRunTime("divide by zero");
    Combine<double, std::divides<>>(storage);
}

// Coordinates are cut at the range of int.
template <class TOperation>
struct TByCoordinate {
    TPoint operator()(const TPoint& a, const TPoint& b) const
    {
        return {TruncInt(TOperation()(double(a.x), double(b.x))),
                TruncInt(TOperation()(double(a.y), double(b.y)))};
    }
    TPoint operator()(const TPoint& p) const { return (*this)({}, p); }
};

// clang-format off
using F = double;
using P = TPoint;
using B = bool;
using S = string;
const TSSOperationRow ssOperations[] = {
    {"pop",     "", {Pop<F>, Pop<P>, Pop<B>, Pop<S>}},
    {"replace", "", {Replace<F>, Replace<P>, Replace<B>, Replace<S>}},
    {"assign",  "", {Assign<F>, Assign<P>, Assign<B>, Assign<S>}},
    {"add", "",
     {Combine<F, std::plus<>>, Combine<P, TByCoordinate<std::plus<>>>, Combine<B, std::logical_or<>>,
      Combine<S, std::plus<>>}},
    {"sub", "minus",    {Combine<F, std::minus<>>, Combine<P, TByCoordinate<std::minus<>>>}},
    {"mul", "product",  {Combine<F, std::multiplies<>>, nullptr, Combine<B, std::logical_and<>>}},
    {"div", "division", {Divide}},
    {"minus", "unary minus",
     {Change<F, std::negate<>>, Change<P, TByCoordinate<std::minus<>>>, Change<B, std::logical_not<>>}},
    {"inc", "increment", {Increase<1>}},
    {"dec", "decrement", {Increase<-1>}},
    Equality<std::equal_to<>>("eq"),
    Equality<std::not_equal_to<>>("neq"),
    Comparison<std::less<>>("less"),
    Comparison<std::less_equal<>>("leq"),
    Comparison<std::greater<>>("gr"),
    Comparison<std::greater_equal<>>("greq"),
};
// clang-format on

void FloatFromBool(TSSStorage& storage)
{
    storage.Push<double>(storage.Pop<bool>());
}

void BoolFromFloat(TSSStorage& storage)
{
    storage.Push<bool>(storage.Pop<double>() != 0);
}

void PointFromFloats(TSSStorage& storage)
{
    const double y = storage.Pop<double>();
    const double x = storage.Pop<double>();
    storage.Push(TPoint(TruncInt(std::floor(x)), TruncInt(std::floor(y))));
}
