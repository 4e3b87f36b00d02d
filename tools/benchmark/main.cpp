#include "plugins/testing/simulation_desk.h"
#include "qlmsmlib/manager.h"
#include "qlmsmlib/simulation_frame.h"
#include "winlib/modules/module.h"

#include <cstdio>
#include <ctime>

#include <malloc.h>

// lab_benchmark [--hour] [PLUGIN …]: the processor time that each simulation takes to open and for a running
// step, and then a step of all of them at once. Without names it takes all plug-ins. With --hour they run at
// once for an hour's worth of steps, and it tells how the memory has grown since the first minutes.

namespace
{

constexpr int stepsTimed = 800;
constexpr int stepsInAnHour = 20 * 3600;

template <class F>
double MillisecondsOf(F action)
{
    const std::clock_t start = std::clock();
    action();
    return 1000.0 * (std::clock() - start) / CLOCKS_PER_SEC;
}

class TBench
{
public:
    TBench()
    {
        main_.Attr.W = 1280;
        main_.Attr.H = 900;
        main_.Create();
        desk_.Pump();
    }
    void Open(const string& plugin, int index)
    {
        frames_.push_back(new TMDISimulationFrame(manager_, PluginPath(plugin + ".sim"), index, nullptr));
        frames_.back()->Create();
        desk_.Pump();
    }
    void PrintSteps(int steps = stepsTimed)
    {
        double sum = 0;
        double worst = 0;
        for (int step = 0; step < steps; ++step) {
            if (step % 100 == 0)
                for (TSimulationFrame* frame : frames_)
                    StartProcess(*frame->GetSimulationWindow());
            desk_.Pump();
            const double time = MillisecondsOf([this] { Step(); });
            sum += time;
            worst = std::max(worst, time);
        }
        std::printf("%10.3f%10.2f\n", sum / steps, worst);
    }

private:
    void Step()
    {
        for (TSimulationFrame* frame : frames_)
            frame->DoStep(1);
        desk_.Pump();
    }

    TTestDesk desk_;
    const TEnvironment environment_{TModule::Program().GetFileName().c_str()};
    TMDISimulationManager* const manager_ = new TMDISimulationManager;
    TMDIFrameSM main_{"", 0, manager_};
    std::vector<TSimulationFrame*> frames_;
};

void PrintGrowth(TBench& bench)
{
    const auto kilobytes = [] {
        return static_cast<long>((mallinfo2().uordblks + mallinfo2().hblkhd) / 1024);
    };
    std::printf("%-30s", "five minutes");
    bench.PrintSteps(stepsInAnHour / 12);
    const long before = kilobytes();
    std::printf("%-30s", "an hour");
    bench.PrintSteps(stepsInAnHour);
    std::printf("%ld KB were in use before the hour, %ld KB after it\n", before, kilobytes());
}

void Run(std::vector<string> plugins)
{
    const bool forAnHour = std::erase(plugins, "--hour") > 0;
    if (plugins.empty())
        plugins = InstalledPlugins();
    std::vector<std::pair<string, int>> simulations;
    for (const string& plugin : plugins)
        for (int i = 0; i < SimulationsIn(plugin + ".sim"); ++i)
            simulations.emplace_back(plugin, i);

    std::printf("%-20s%10s%10s%10s\n", "milliseconds", "opening", "mean step", "worst");
    for (const auto& one : simulations) {
        TBench bench;
        const double opening = MillisecondsOf([&] { bench.Open(one.first, one.second); });
        std::printf("%-18s%2d%10.1f", one.first.c_str(), one.second, opening);
        bench.PrintSteps();
    }

    TBench bench;
    const double opening = MillisecondsOf([&] {
        for (const auto& [plugin, index] : simulations)
            bench.Open(plugin, index);
    });
    std::printf("%-18s%2zu%10.1f", "all at once", simulations.size(), opening);
    bench.PrintSteps();
    if (forAnHour)
        PrintGrowth(bench);
}

} // namespace

int main(int count, char* words[])
{
    try {
        Run({words + 1, words + count});
    } catch (const std::exception& failure) {
        std::fprintf(stderr, "%s\n", failure.what());
        return 1;
    }
}
