#include "gliv/controls/band.h"
#include "gliv/core/decorations.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/waves/ripplecord/media.h"
#include "plugins/waves/ripplecord/resources.h"
#include "plugins/waves/ripplecord/velocity_graph.h"
#include "plugins/waves/ripplecord/wave_host.h"

namespace
{

// "Mechanical waves": a pulse and a harmonic wave on a rope, in a gas and on water.
class TRipplecord1Host : public TWaveHost
{
public:
    TRipplecord1Host();

private:
    void AddBand(int id, int formatId, double value, double min, double max);
    void AddMedium(int index, TWaveArea* pulse, TWaveArea* harmonic);
};

TRipplecord1Host::TRipplecord1Host() : TWaveHost(ID_WAVES)
{
    new TTextDecoration(this, RectOf(ID_PULSE_WINDOW).TopLeft(), TextOf(TEXT_PULSE), true, TA_BOTTOM);
    new TTextDecoration(this, RectOf(ID_HARMONIC_WINDOW).TopLeft(), TextOf(TEXT_HARMONIC), true, TA_BOTTOM);
    AddButtons(ID_WAVES_RUN, ID_WAVES_INIT);
    const TTravellingWave first;
    AddBand(ID_AMPLITUDE, FORMAT_AMPLITUDE, first.amplitude, 0.2, 0.4);
    AddBand(ID_FREQUENCY, FORMAT_FREQUENCY, first.frequency, 1, 2);
    AddChoice(ID_WAVES_MEDIUM, IntOf(WAVES_FIRST_MEDIUM));

    auto* const upper = new TBufWaveArea(this, ID_PULSE_WINDOW);
    auto* const lower = new TBufWaveArea(this, ID_HARMONIC_WINDOW);
    AddMedium(0, new TRopePulse(upper, ID_ROPE_PULSE), new TRopeHarmonic(lower, ID_ROPE_HARMONIC));
    AddMedium(1, new TGasPulse(upper, ID_GAS_PULSE), new TGasHarmonic(lower, ID_GAS_HARMONIC));
    AddMedium(2, new TWaterPulse(upper, ID_WATER_PULSE), new TWaterHarmonic(lower, ID_WATER_HARMONIC));
}

void TRipplecord1Host::AddBand(int id, int formatId, double value, double min, double max)
{
    auto* const band =
        new TFloatingBand(this, id, RectOf(id), formatId, IntOf(WAVES_BOX_WIDTH), value, min, max, 0.05, 10);
    band->SetGrayMode(modeRunning);
}

void TRipplecord1Host::AddMedium(int index, TWaveArea* pulse, TWaveArea* harmonic)
{
    for (TWaveArea* area : {pulse, harmonic}) {
        Bind(area, ID_AMPLITUDE, evDefault, &TWaveArea::RfSetAmplitude);
        Bind(area, ID_FREQUENCY, evDefault, &TWaveArea::RfSetFrequency);
        AddArea(area, MediumMode(index));
    }
}

struct TBandRange {
    int id;
    int formatId;
    double value, min, max, step;
    int pixelsPerStep;
    const TScale::TBlock* dashes = nullptr; // where the labels of the usual ones would touch
    int factorOrder = 0;                    // the band shows value · 10^factorOrder
};

const TBandRange tension{ID_TENSION, FORMAT_TENSION, 2, 0.9, 5, 0.01, 3};
const TBandRange ropeDensity{ID_ROPE_DENSITY, FORMAT_ROPE_DENSITY, 0.05, 0.03, 0.1, 0.001, 3};
const TBandRange youngsModulus{ID_YOUNG_MODULUS, FORMAT_YOUNG_MODULUS, 100, 50, 200, 2, 3, &TScale::block10};
const TBandRange solidDensity{ID_SOLID_DENSITY, FORMAT_SOLID_DENSITY, 5, 2, 10, 0.1, 3};
const TBandRange bulkModulus{ID_BULK_MODULUS, FORMAT_BULK_MODULUS, 0.9, 0.9, 2, 0.05, 10};
const TBandRange gasDensity{ID_GAS_DENSITY, FORMAT_GAS_DENSITY, 0.05, 0.05, 0.1, 0.005, 10, nullptr, 1};

// "Longitudinal and transverse waves": how the speed depends on a rope, a bar and a gas.
class TRipplecord2Host : public TWaveHost
{
public:
    TRipplecord2Host();

private:
    void AddBand(const TBandRange& range, int placeId, TMode medium);
    template <class TGraph>
    void AddMedium(int index, TWaveArea* area, const TBandRange& numerator, const TBandRange& denominator);

    TBufWindow* graphWindow_;
};

TRipplecord2Host::TRipplecord2Host() : TWaveHost(ID_SPEEDS)
{
    AddButtons(ID_SPEEDS_RUN, ID_SPEEDS_INIT);
    AddChoice(ID_SPEEDS_MEDIUM, IntOf(SPEEDS_FIRST_MEDIUM));
    auto* const window = new TBufWaveArea(this, ID_WAVE_WINDOW);
    graphWindow_ = new TBufWindow(this, ID_GRAPH_WINDOW, RectOf(ID_GRAPH_WINDOW), {});
    AddMedium<TRopeGraph>(0, new TRopeHarmonic(window, ID_ROPE), tension, ropeDensity);
    AddMedium<TSolidGraph>(1, new TSolidHarmonic(window, ID_SOLID), youngsModulus, solidDensity);
    AddMedium<TGasGraph>(2, new TGasHarmonic(window, ID_GAS), bulkModulus, gasDensity);
}

void TRipplecord2Host::AddBand(const TBandRange& range, int placeId, TMode medium)
{
    auto* const ruler = new THRuler(range.min, range.max, range.step, {range.pixelsPerStep, 1}, rfAutoGrays);
    if (range.dashes)
        ruler->SetBlock(range.dashes);
    ruler->SetFactorOrder(range.factorOrder);
    auto* const band = new TFloatingBand(this, range.id, RectOf(placeId), range.formatId,
                                         IntOf(SPEEDS_BOX_WIDTH), range.value, ruler);
    band->SetGrayMode(modeRunning);
    *band >> medium;
}

// The bands tell the graph, and the graph tells the wave its speed.
template <class TGraph>
void TRipplecord2Host::AddMedium(int index, TWaveArea* area, const TBandRange& numerator,
                                 const TBandRange& denominator)
{
    const TMode medium = MediumMode(index);
    AddBand(numerator, PLACE_NUMERATOR, medium);
    AddBand(denominator, PLACE_DENOMINATOR, medium);

    TVelocityGraph* const graph = new TGraph(graphWindow_, numerator.value, denominator.value);
    *graph >> medium;
    Bind(graph, numerator.id, evDefault, &TVelocityGraph::RfSetNumerator);
    Bind(graph, denominator.id, evDefault, &TVelocityGraph::RfSetDenominator);

    area->SetSpeed(graph->Speed());
    Bind(area, graph->GetId(), evDefault, &TWaveArea::RfSetSpeed);
    AddArea(area, medium);
}

const TSimulationRegistrator waves(CreateSimulation<TRipplecord1Host>, ID_WAVES);
const TSimulationRegistrator speeds(CreateSimulation<TRipplecord2Host>, ID_SPEEDS);

} // namespace
