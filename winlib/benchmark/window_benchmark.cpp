// A busy classroom: 30 simulation windows whose ten pictures each are drawn anew 20 times a second. Prints
// what that takes of one processor core, showing included, and how soon the main window stood.
//
//     window_benchmark [seconds]

#include "winlib/draw/dc.h"
#include "winlib/frames/mdi.h"
#include "winlib/host/host.h"
#include "winlib/loop/application.h"
#include "winlib/values/numbers.h"
#include "winlib/window/desktop.h"

#include <array>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <fstream>
#include <iterator>
#include <numbers>
#include <sstream>

#include <unistd.h>

namespace
{

constexpr int simulations = 30;
constexpr TSize simulationSize{400, 380};
constexpr int framesInRow = 10;
constexpr TSize frameStep{85, 180};
constexpr int picturesInRow = 2;
constexpr int pictureRows = 5;
constexpr int primitives = 200;      // each picture, each tick
constexpr uint tick = 50;            // milliseconds
constexpr double mostOfOneCore = 15; // per cent
constexpr uint tickTimer = 1;
constexpr int firstMeasured = 10; // tick

double SecondsOf(clockid_t clock)
{
    timespec time{};
    clock_gettime(clock, &time);
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) * 1e-9;
}

// Since the system started this process, loading of the libraries included. The system counts in hundredths.
double SecondsSinceStart()
{
    std::ifstream file("/proc/self/stat");
    const string line(std::istreambuf_iterator<char>(file), {});
    std::istringstream fields(line.substr(line.rfind(')') + 2));
    string field;
    for (int i = 3; i <= 22; ++i)
        fields >> field;
    return SecondsOf(CLOCK_BOOTTIME) - std::stod(field) / static_cast<double>(sysconf(_SC_CLK_TCK));
}

// One picture of a simulation: moving lines, balls, bars and a curve, with a read-out.
class TPicture : public virtual TWindow
{
public:
    TPicture(TWindow* parent, const TRect& place)
    {
        TWindow::Init(parent, nullptr, nullptr);
        Attr.X = place.left;
        Attr.Y = place.top;
        Attr.W = place.Width();
        Attr.H = place.Height();
        for (std::size_t i = 0; i < heights_.size(); ++i)
            heights_[i] =
                RoundInt(place.Height() / 3.0 * std::sin(i * 2 * std::numbers::pi / heights_.size()));
    }

    // As simulations do: what was there is drawn over, then drawn anew.
    void Draw(int step)
    {
        TClientDC dc(*this);
        if (step > 0)
            DrawWave(dc, step - 1, emptyPen_, emptyBrush_);
        DrawWave(dc, step, pen_, brush_);
        dc.TextOut(4, 4, Format("t = %.2f с", step * tick / 1000.0));
    }

private:
    void DrawWave(TDC& dc, int step, const TPen& pen, const TBrush& brush)
    {
        dc.SelectObject(pen);
        dc.SelectObject(brush);
        const int middle = GetClientRect().bottom / 2;
        std::size_t at = static_cast<std::size_t>(step) % heights_.size();
        for (int i = 0; i < primitives / 2; ++i) {
            const int x = 2 * i;
            const int y = middle + heights_[at];
            at = at + 1 < heights_.size() ? at + 1 : 0;
            switch (i % 4) {
            case 0:
                dc.MoveTo(x, middle);
                dc.LineTo(x + 12, y);
                break;
            case 1:
                dc.Ellipse(x - 4, y - 4, x + 5, y + 5);
                break;
            case 2:
                dc.Rectangle(x, y, x + 8, y + 5);
                break;
            default:
                dc.SetPixel({x, middle}, step % 2 ? TColor::LtRed : TColor::LtBlue);
            }
        }
    }

    TPen pen_{TColor(0, 0, 128)};
    TBrush brush_{TColor::LtYellow};
    TPen emptyPen_{TColor::White};
    TBrush emptyBrush_{TColor::White};
    std::array<int, 60> heights_; // of one wave
};

class TSimulation : public virtual TWindow
{
public:
    TSimulation()
    {
        TWindow::Init(nullptr, nullptr, nullptr);
        Attr.W = simulationSize.cx;
        Attr.H = simulationSize.cy;
        const int width = simulationSize.cx / picturesInRow;
        const int height = simulationSize.cy / pictureRows;
        for (int row = 0; row < pictureRows; ++row)
            for (int column = 0; column < picturesInRow; ++column)
                pictures_.push_back(new TPicture(
                    this, TRect(TPoint(column * width, row * height), TSize(width - 2, height - 2))));
    }

    void Draw(int step)
    {
        for (TPicture* picture : pictures_)
            picture->Draw(step);
    }

private:
    std::vector<TPicture*> pictures_;
};

class TBench : public TMDIFrame
{
public:
    explicit TBench(double seconds) : TMDIFrame("Benchmark", 0, *new TMDIClient), seconds_(seconds)
    {
        TWindow::Attr.X = 20;
        TWindow::Attr.Y = 60;
        TWindow::Attr.W = 1200;
        TWindow::Attr.H = 800;
    }

    void SetupWindow() override
    {
        TMDIFrame::SetupWindow();
        SetTimer(tickTimer, 1);
    }

    bool Find(TEventInfo& e) override
    {
        static constexpr TResponse<TBench> table[] = {On<TBench, &TBench::EvTimer>(WM_TIMER)};
        return Lookup(e, this, table) || TMDIFrame::Find(e);
    }

private:
    void EvTimer(uint)
    {
        if (open_.empty()) {
            UpdateWindow(); // the picture is on the screen before this returns
            std::printf("main window after %.0f ms\n", SecondsSinceStart() * 1000);
            OpenSimulations();
        }
        if (step_ == firstMeasured) { // by now the new windows are painted
            startTime_ = SecondsOf(CLOCK_MONOTONIC);
            startWork_ = SecondsOf(CLOCK_PROCESS_CPUTIME_ID);
            drawing_ = 0;
        }
        const double before = SecondsOf(CLOCK_THREAD_CPUTIME_ID);
        for (TSimulation* simulation : open_)
            simulation->Draw(step_);
        drawing_ += SecondsOf(CLOCK_THREAD_CPUTIME_ID) - before;
        ++step_;
        if (step_ > firstMeasured && SecondsOf(CLOCK_MONOTONIC) - startTime_ >= seconds_)
            End();
    }

    void OpenSimulations()
    {
        SetTimer(tickTimer, tick);
        for (int i = 0; i < simulations; ++i) {
            open_.push_back(new TSimulation);
            auto* frame =
                new TMDIChild(*GetMDIClient(), Format("Simulation %d", i + 1).c_str(), open_.back(), true);
            frame->TWindow::Attr.X = i % framesInRow * frameStep.cx;
            frame->TWindow::Attr.Y = i / framesInRow * frameStep.cy;
            frame->Create();
        }
    }

    void End()
    {
        const double time = SecondsOf(CLOCK_MONOTONIC) - startTime_;
        const double work = SecondsOf(CLOCK_PROCESS_CPUTIME_ID) - startWork_;
        const double share = 100 * work / time;
        const int ticks = step_ - firstMeasured;
        std::printf("%.1f ticks a second, %.2f ms each, %.2f of it drawing\n", ticks / time,
                    1000 * work / ticks, 1000 * drawing_ / ticks);
        std::printf("%.1f %% of one core (at most %.0f)\n", share, mostOfOneCore);
        KillTimer(tickTimer);
        TLoop::Instance().Quit(share <= mostOfOneCore ? EXIT_SUCCESS : EXIT_FAILURE);
    }

    double seconds_;
    int step_ = 0;
    double startTime_ = 0;
    double startWork_ = 0;
    double drawing_ = 0;
    std::vector<TSimulation*> open_;
};

class TBenchmark : public TApplication
{
public:
    explicit TBenchmark(double seconds) : seconds_(seconds) {}

protected:
    void InitMainWindow() override { SetMainWindow(new TBench(seconds_)); }

private:
    double seconds_;
};

} // namespace

int OwlMain(int argc, char* argv[])
{
    return TBenchmark(argc > 1 ? std::atof(argv[1]) : 10).Run();
}
