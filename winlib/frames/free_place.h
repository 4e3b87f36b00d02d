#pragma once

#include "winlib/values/geometry.h"

#include <vector>

// Finds for a shape of several rectangles the place in a room where it covers least.
class TFreePlace
{
public:
    explicit TFreePlace(const TRect& room) : room_(room) {}

    void Take(const std::vector<TRect>& shape, const TPoint& corner);
    void Avoid(const TRect& inFront); // what would hide the shape: worse than covering anything

    // Where the shape's (0, 0) goes. It lies inside the room as far as it fits, its upper left part in any
    // case.
    enum class TPrefer { Left, Top }; // among equally good places
    TPoint Find(const std::vector<TRect>& shape, TPrefer prefer = TPrefer::Left) const;

private:
    struct TTaken {
        TRect rect;
        double weight;
    };
    std::vector<int> Candidates(const std::vector<TRect>& shape, int TRect::*low, int TRect::*high) const;
    double Covered(const std::vector<TRect>& shape, const TPoint& corner, double enough) const;

    TRect room_;
    std::vector<TTaken> taken_;
};
