#include "plugins/shared/quantum/hit_table.h"

#include "winlib/values/numbers.h"

#include <algorithm>

THitTable::THitTable(int lastRow, const std::function<double(int)>& weight)
{
    int sum = 0;
    for (int row = -lastRow; row <= lastRow; ++row)
        sums_.push_back(sum += TruncInt(weight(row)));
}

// The remainder of a single random number, which has 15 bits, would favour the first rows.
int THitTable::RandomRow() const
{
    const int high = Rand();
    const int lot = (high * 32768 + Rand()) % sums_.back();
    return static_cast<int>(std::ranges::upper_bound(sums_, lot) - sums_.begin() - std::ssize(sums_) / 2);
}
