#pragma once

#include <functional>
#include <vector>

// Where chance sends a particle on a screen. Rows count from the middle of the screen, to either side.
class THitTable
{
public:
    // A row is hit as often as the whole part of its weight says. At least one weight must reach 1.
    THitTable(int lastRow, const std::function<double(int row)>& weight);
    int RandomRow() const;

private:
    std::vector<int> sums_; // of the weights up to each row
};
