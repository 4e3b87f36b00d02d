#include "gliv/functions/formula_library.h"

#include "gliv/functions/nodes.h"
#include "gliv/gliv_module.h"
#include "qlmislib/resources.h"

#include <algorithm>
#include <cmath>
#include <numbers>

using std::numbers::pi;

static double Cot(double x)
{
    return 1 / tan(x);
}

static double Log2(double x)
{
    return log(x) * std::numbers::log2e;
}

static double Round(double x)
{
    return floor(x + 0.5);
}

static bool UpToOne(double x)
{
    return -1 <= x && x <= 1;
}

static bool Positive(double x)
{
    return x > 0;
}

static bool NotNegative(double x)
{
    return x >= 0;
}

static bool HasTan(double x)
{
    return fmod(x - pi / 2, pi) != 0;
}

static bool HasCot(double x)
{
    return fmod(x, pi) != 0;
}

static const struct {
    double (*function)(double);
    bool (*defined)(double);
    const char* name;
    int nameId; // of the name that teachers write
} stdFunctions[] = {
    {acos, UpToOne, "acos", 27620},
    {asin, UpToOne, "asin", 27621},
    {atan, DefinedEverywhere, "atan", 27622},
    {ceil, DefinedEverywhere, "ceil", 27623},
    {cos, DefinedEverywhere, "cos", 27624},
    {cosh, DefinedEverywhere, "cosh", 27625},
    {Cot, HasCot, "cot", 27626},
    {exp, DefinedEverywhere, "exp", 27627},
    {fabs, DefinedEverywhere, "fabs", 27628},
    {floor, DefinedEverywhere, "floor", 27629},
    {log10, Positive, "log10", 27630},
    {Log2, Positive, "log2", 27631},
    {log, Positive, "log", 27632},
    {Round, DefinedEverywhere, "round", 27633},
    {sin, DefinedEverywhere, "sin", 27634},
    {sinh, DefinedEverywhere, "sinh", 27635},
    {sqrt, NotNegative, "sqrt", 27636},
    {tan, HasTan, "tan", 27637},
    {tanh, DefinedEverywhere, "tanh", 27638},
};

static const struct {
    double value;
    const char* name;
    int nameId;
} stdVariables[] = {
    {std::numbers::e, "e", 27641},
    {pi, "pi", 27642},
};

TFuncCompilerD::TLibrary::TLibrary(bool withStandardNames)
{
    if (withStandardNames)
        AddStandardNames(false);
}

void TFuncCompilerD::TLibrary::AddStandardNames(bool asTeachersWrite)
{
    const auto define = [&](const char* name, int nameId, const TReal& function, unsigned kind) {
        DefineName(asTeachersWrite ? LoadStringA(nameId, GetGLIVModule()) : name, function, kind);
    };
    for (const auto& [function, defined, name, nameId] : stdFunctions)
        define(name, nameId, TReal(function, defined, name), 1);
    define("x", 27640, TReal(new TTrivialFunc<double, double>), 0);
    for (const auto& [value, name, nameId] : stdVariables)
        define(name, nameId, TReal(new TConstFunc<double, double>(value)), 0);
}

void TFuncCompilerD::TLibrary::DefineName(const string& name, const TReal& function, unsigned kind)
{
    const int index = Find(name);
    if (index != notFound)
        Redefine(index, function, kind);
    else
        items_.insert(std::ranges::lower_bound(items_, name, {}, &TItem::name), {name, function, kind});
}

void TFuncCompilerD::TLibrary::Redefine(int index, const TReal& function, unsigned kind)
{
    if (index < 0 || index >= std::ssize(items_))
        throw TXDomain();
    items_[index].function = function;
    items_[index].kind = kind;
}

void TFuncCompilerD::TLibrary::UndefineName(const string& name)
{
    const int index = Find(name);
    if (index != notFound)
        items_.erase(items_.begin() + index);
}

int TFuncCompilerD::TLibrary::Find(const string& name) const
{
    const auto item = std::ranges::lower_bound(items_, name, {}, &TItem::name);
    return item != items_.end() && item->name == name ? static_cast<int>(item - items_.begin()) : notFound;
}
