#pragma once

#include "gliv/controls/output_box.h"
#include "gliv/core/decorations.h"

// A chain from the middle of the field, with a white dot at each of its points.
class TBrownTrajectory : public TPolylineDecoration
{
public:
    TBrownTrajectory(TObj* parent, TColor color);
    void Show(TDC& dc) const override;
    void ShowNewPoints() const;
    void Restart();

private:
    void DrawDots(TDC& dc, size_t lastCount) const;
};

// The last chain of each colour, magnified. It raises an event when the user has cleared it.
class TBrownMicroscope : public TObjWindow
{
public:
    explicit TBrownMicroscope(TObjWindow* parent);

    void RfNewChain(const TEvInfoBase* info);   // int
    void RfChainPoint(const TEvInfoBase* info); // TNextChainInfo
    void RfClear(const TEvInfoBase*);           // asks first

private:
    void AddGrid();

    std::vector<TBrownTrajectory*> trajectories_;
    int currentChain_ = 0;
};

// The number of the chain's points, and the square of the last one's distance from the start
class TBrownOutput : public TOutputBox
{
public:
    explicit TBrownOutput(TObjWindow* parent);
    string GetOutputText() const override;

    void RfNewChain(const TEvInfoBase*);
    void RfChainPoint(const TEvInfoBase* info); // TNextChainInfo

private:
    int pointCount_ = 0;
    double radius2_ = 0; // µm²
};
