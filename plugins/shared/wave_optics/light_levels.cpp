#include "plugins/shared/wave_optics/light_levels.h"

#include <algorithm>

TLightLevels::TLightLevels(TColor full, int count, TRule rule)
{
    colors_.reserve(count);
    for (int level = 0; level < count; ++level)
        colors_.emplace_back(rule(full.Red(), level), rule(full.Green(), level), rule(full.Blue(), level));
}

TColor TLightLevels::operator[](int level) const
{
    return colors_[std::clamp(level, 0, static_cast<int>(colors_.size()) - 1)];
}
