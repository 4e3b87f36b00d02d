#pragma once

#include "gliv/core/decorations.h"

// The speed of a wave over the root of elasticity and density: the law is the diagonal, a cross marks the
// chosen medium. Raises the speed, a double in the unit of its axes, whenever one of the two is set.
class TVelocityGraph : public TRectRgn
{
public:
    void Show(TDC& dc) const override;
    double Speed() const;

    void RfSetNumerator(const TEvInfoBase* info) { Change(numerator_, info); }
    void RfSetDenominator(const TEvInfoBase* info) { Change(denominator_, info); }

protected:
    struct TAxes {
        int maxSpeed;
        int scale; // pixels for a unit
        int rootCaptionId;
        int speedCaptionId;
    };
    TVelocityGraph(TObjWindow* window, int id, const TAxes& axes, double numerator, double denominator);

private:
    template <class TAxis>
    void AddAxis(int captionId, uint flags);
    TPoint OnDiagonal(double speed) const;
    void Change(double& quantity, const TEvInfoBase* info);

    const TAxes axes_;
    double numerator_;
    double denominator_;
    TRgn* cross_;
};

struct TRopeGraph : TVelocityGraph {
    TRopeGraph(TObjWindow* window, double tension, double linearDensity); // m/s
};

struct TSolidGraph : TVelocityGraph {
    TSolidGraph(TObjWindow* window, double youngsModulus, double density); // km/s
};

struct TGasGraph : TVelocityGraph {
    TGasGraph(TObjWindow* window, double bulkModulus, double density); // 100 m/s
};
