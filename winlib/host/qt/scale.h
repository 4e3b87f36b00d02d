#pragma once

#include "winlib/values/geometry.h"

#include <vector>

// How much the program is enlarged on a screen of so many pixels whose desktop is enlarged by `desktop`: by a
// whole number, which is crisp, but never so much that the program has less room than on a small laptop.
double ScaleFor(double desktop, const TSize& screen);

// Tells Qt that scale while it lives, unless the user has told one. Programs started later don't inherit it.
class TScaleRequest
{
public:
    TScaleRequest();
    ~TScaleRequest();
    TScaleRequest(const TScaleRequest&) = delete;

private:
    void Tell(const char* variable, double value);

    std::vector<const char*> told_;
};
