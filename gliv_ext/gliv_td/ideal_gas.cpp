#include "gliv_ext/gliv_td/ideal_gas.h"

#include "winlib/draw/dc.h"
#include "winlib/values/numbers.h"

#include <array>
#include <cstdlib>
#include <limits>

using std::int64_t;

TIdealGas::TGrid::TGrid(const TRect& rect, unsigned cellSize)
    : left(rect.left), top(rect.top), cellSize(cellSize), columns((rect.Width() + 1) / cellSize + 1),
      rows((rect.Height() + 1) / cellSize + 1), cells(std::make_unique<int[]>(columns * rows))
{
}

void TIdealGas::TGrid::Reset()
{
    std::fill_n(cells.get(), columns * rows, nobody);
}

int* TIdealGas::TGrid::CellOf(const TPoint& pixel)
{
    if (pixel.x < left || pixel.y < top)
        return nullptr;
    const unsigned column = (pixel.x - left) / cellSize;
    const unsigned row = (pixel.y - top) / cellSize;
    return column < columns && row < rows ? &cells[row * columns + column] : nullptr;
}

TIdealGas::TIdealGas(TGasContainer* container, unsigned count, unsigned speed, unsigned cellSize)
    : TGasBase(container), molecules(std::make_unique<TMolecule[]>(count)),
      grid(container->GetRoughRectGas(), cellSize), count(static_cast<int>(count)),
      speed(static_cast<int>(speed))
{
    TIdealGas::Reset();
}

void TIdealGas::ForgetCollisions()
{
    grid.Reset();
    excess_ = 0;
}

// Each component is 0, ±speed/2 or ±speed: the mean of v² is speed².
TGasBase::TMolecule TIdealGas::RandomlyMoving() const
{
    TMolecule molecule;
    molecule.vx = (Rand() % 5 - 2) * speed / 2;
    molecule.vy = (Rand() % 5 - 2) * speed / 2;
    return molecule;
}

void TIdealGas::Reset()
{
    ForgetCollisions();
    const TRect rect = container->GetRoughRectGas();
    for (TMolecule& molecule : All()) {
        molecule = RandomlyMoving();
        do {
            molecule.x = (Rand() % rect.Width() + rect.left) * finePerPixel;
            molecule.y = (Rand() % rect.Height() + rect.top) * finePerPixel;
        } while (!container->ContainsGas(molecule.Pixel()));
    }
}

void TIdealGas::Draw(TDC& dc) const
{
    for (const TMolecule& molecule : All())
        dc.SetPixel(molecule.Pixel(), color);
}

void TIdealGas::CalcNext()
{
    for (int i = 0; i < count; ++i) {
        TMolecule& molecule = molecules[i];
        if (int* const left = grid.CellOf(molecule.Pixel()))
            *left = TGrid::nobody; // whoever was seen there
        molecule.x += molecule.vx;
        molecule.y += molecule.vy;
        container->InteractWithWalls(molecule);

        int* const entered = grid.CellOf(molecule.Pixel());
        if (!entered)
            continue;
        if (*entered != TGrid::nobody)
            Collide(molecule, molecules[*entered]);
        *entered = i;
    }
}

// The whole numbers on both sides of a quotient, twice the same if it is whole. The divisor is positive.
static std::array<int64_t, 2> WholeNeighbours(int64_t dividend, int64_t divisor)
{
    const int64_t rest = dividend % divisor;
    return {dividend / divisor, dividend / divisor + (rest > 0) - (rest < 0)};
}

// Equal masses exchange their velocities along the line of centres d:
//   t = d (Δv·d) / d²      va −= t, vb += t      Δv = va − vb
// A t in whole numbers changes the sum of v² by 2(t² − t·Δv). Rounded to the nearest, it would heat the gas;
// so it is rounded to the side that takes back most of what rounding has made so far.
void TIdealGas::Collide(TMolecule& a, TMolecule& b)
{
    const int64_t dx = b.x - a.x, dy = b.y - a.y;
    const int64_t dvx = a.vx - b.vx, dvy = a.vy - b.vy;
    const int64_t approach = dvx * dx + dvy * dy;
    if (approach <= 0)
        return;

    const int64_t distance2 = dx * dx + dy * dy;
    int64_t leastExcess = std::numeric_limits<int64_t>::max();
    TPoint exchange;
    for (const int64_t tx : WholeNeighbours(approach * dx, distance2)) {
        for (const int64_t ty : WholeNeighbours(approach * dy, distance2)) {
            const int64_t excess = excess_ + 2 * (tx * tx + ty * ty - tx * dvx - ty * dvy);
            if (std::abs(excess) < std::abs(leastExcess)) {
                leastExcess = excess;
                exchange = {static_cast<int>(tx), static_cast<int>(ty)};
            }
        }
    }
    excess_ = leastExcess;
    a.vx -= exchange.x;
    a.vy -= exchange.y;
    b.vx += exchange.x;
    b.vy += exchange.y;
}
