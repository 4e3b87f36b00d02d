#pragma once

#include "winlib/values/color.h"

#include <vector>

// Colours that take turns: after the last one comes the first again.
class TColorRing
{
public:
    TColorRing(std::initializer_list<TColor> colors) : colors_(colors) {}

    TColor Current() const { return colors_[index_]; }
    void Advance() { index_ = (index_ + 1) % colors_.size(); }
    void Restart() { index_ = 0; }

private:
    std::vector<TColor> colors_;
    std::size_t index_ = 0;
};
