#pragma once

#include "gliv_ext/gliv_td/gas.h"
#include "winlib/values/color.h"

#include <span>

// Points of equal mass that fly straight and collide elastically. Two of them meet when one enters the cell
// of a grid where the other was seen last; a third one there is missed. Momentum is kept exactly, energy but
// for a few units.
class TIdealGas : public TGasBase
{
public:
    // Square cells, each with the index of one molecule at most.
    class TGrid
    {
    public:
        static constexpr int nobody = -1;

        TGrid(const TRect& rect, unsigned cellSize);
        void Reset();                     // nobody anywhere
        int* CellOf(const TPoint& pixel); // null outside the grid

        const int left, top;
        const unsigned cellSize, columns, rows;
        const THoldingArrayPtr<int> cells;
    };

    // Calls its own Reset, not that of a derived class.
    TIdealGas(TGasContainer* container, unsigned count, unsigned speed, unsigned cellSize);

    void Reset() override;
    void Draw(TDC& dc) const override; // a pixel for each molecule
    void CalcNext() override;

    std::span<TMolecule> All() const { return {molecules.get(), static_cast<size_t>(count)}; }

    const THoldingArrayPtr<TMolecule> molecules;
    TGrid grid;
    const int count;
    int speed; // root mean square of what the next Reset draws; fine units per step
    TColor color = TColor::White;

protected:
    void ForgetCollisions();          // what a Reset begins with
    TMolecule RandomlyMoving() const; // a molecule that has no place yet

private:
    void Collide(TMolecule& a, TMolecule& b);

    std::int64_t excess_ = 0; // of the sum of v², made by rounding
};
