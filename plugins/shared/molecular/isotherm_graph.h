#pragma once

#include "gliv/controls/output_box.h"
#include "gliv/core/axes.h"
#include "plugins/shared/molecular/substance.h"

class TStateMarker;

// The isotherm of a compression, with a marker at the present state. It raises an event after every change.
class TIsothermGraph : public TBufWindow
{
public:
    void ChangeAppearance() override {}
    void Show(TDC& dc) const override;

protected:
    struct TPlot {
        int bottomMargin;   // under the origin, pixels
        double xScale;      // pixels for a unit of volume
        double yScale;      // and of pressure
        double firstVolume; // the curve has a point for each pixel from here on
        int pointCount;
        int gridColumn; // pixels between the vertical lines
    };
    TIsothermGraph(TObjWindow* parent, const TSubstance& substance, const TPlot& plot);

    // Over the ranges that they show, which may be other units than the plot's. The marker comes over them.
    void AddAxes(double lastVolume, double volumeStep, int volumeStepPixels, double lastPressure,
                 int pressureStepPixels, const TScale::TBlock& pressureDashes);
    virtual void DrawUnderIsotherm(TDC&) const {}
    TPoint ToPixels(double volume, double pressure) const;

private:
    TPoint IsothermPoint(int index) const;
    TPoint PresentPoint() const;
    void DrawGrid(TDC& dc) const;
    void RfRedraw(const TEvInfoBase*);
    void RfMoveMarker(const TEvInfoBase*);

    const TSubstance& substance_;
    const TPlot plot_;
    TStateMarker* marker_ = nullptr;
};

// Pressure, volume and temperature of a compression, and the note that there are two phases.
class TCompressionValues : public TOutputBox
{
public:
    void DrawOutputText(TDC& dc) const override;

protected:
    struct TLayout {
        double pressureFactor; // from the substance's units to those of the formats
        double volumeFactor;
        int temperatureLeft;
        int noteLeft;
    };
    TCompressionValues(TObjWindow* parent, const TSubstance& substance, const TLayout& layout);

private:
    const TSubstance& substance_;
    const TLayout layout_;
};
