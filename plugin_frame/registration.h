#pragma once

class TSimulationWindow;

// Offers one simulation of the plug-in. The program asks for simulations by index, which is the order of
// these objects: a plug-in has them all in one source file.
//
//     static const TSimulationRegistrator spring(CreateSimulation<TSpringHost>, ID_SPRING);
//     static const TSimulationRegistrator pendulum(CreateSimulation<TPendulumHost>, ID_PENDULUM);
class TSimulationRegistrator
{
public:
    using TFactory = TSimulationWindow*();

    // Title, icon, module id and the like stand in the resources under `resId`.
    TSimulationRegistrator(TFactory* factory, int resId);
    ~TSimulationRegistrator();
    TSimulationRegistrator(const TSimulationRegistrator&) = delete;

    TFactory* const factory;
    const int resId;
};

template <class THost>
TSimulationWindow* CreateSimulation()
{
    return new THost;
}
