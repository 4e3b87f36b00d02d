#pragma once

#include "gliv/functions/formula_compiler.h"

#include <vector>

// The names that formulas may use, sorted.
class TFuncCompilerD::TLibrary
{
public:
    struct TItem {
        string name;
        TFunc<double, double> function;
        unsigned kind; // 0: a value by itself, as x and pi; else a function, applied to what follows
    };

    explicit TLibrary(bool withStandardNames); // as C names them
    // The usual functions, x, e and pi: as teachers write them (tg, ln), or as C names them (tan, log).
    void AddStandardNames(bool asTeachersWrite);

    // A name that is there already gets the new function. Formulas compiled before keep theirs.
    void DefineName(const string& name, const TFunc<double, double>& function, unsigned kind);
    void Redefine(int index, const TFunc<double, double>& function,
                  unsigned kind); // TXDomain for a bad index
    void UndefineName(const string& name);
    void UndefineAllNames() { items_.clear(); }

    int Find(const string& name) const; // notFound when there is none
    const TItem& GetItem(int index) const { return items_.at(index); }

private:
    std::vector<TItem> items_;
};
