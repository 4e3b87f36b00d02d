#include "gliv/core/property_objects.h"
#include "gliv_ext/gliv_mh/colours.h"
#include "gliv_ext/gliv_mh/recorder_host.h"
#include "gliv_ext/gliv_mh/tests/resources.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"

#include <cstring>

// A bouncing ball on the recorder. The setting "steps" tells how many steps its state has been computed for.

namespace
{

class TBallField : public TBufWindow
{
public:
    explicit TBallField(THostWindow* host)
        : TBufWindow(host, ID_FIELD, RectOf(ID_FIELD), {}),
          steps_(new TFloatingPropertyObj(host, ID_STEPS, 0))
    {
    }
    void Show(TDC& dc) const override
    {
        TBufWindow::Show(dc);
        dc.SelectObject(TBrush(TMColour::Velocity));
        dc.Ellipse(TRect(TPoint(state.steps * 2 % 280, 108 - state.height / 8), TSize(10, 10)));
    }
    void DoStep(TDC& dc) override
    {
        if (GetHost()->GetMode() & TProcessRecorderHost::modeRecord)
            Fly();
        steps_->Set(state.steps);
        ShowAll(dc);
    }

    struct TState {
        int steps = 0;
        int height = 0;
        int speed = 40;
    } state;

private:
    void Fly()
    {
        ++state.steps;
        state.height += state.speed;
        state.speed = state.height == 0 ? -state.speed : state.speed - 1;
    }
    TFloatingPropertyObj* steps_;
};

class TBallRecorder : public TRecorderInfoBase
{
public:
    explicit TBallRecorder(TBallField* ball) : TRecorderInfoBase(ball, sizeof ball->state), ball_(ball) {}
    void Restore(const char* record) override { std::memcpy(&ball_->state, record, size); }
    void Backup(char* record) override { std::memcpy(record, &ball_->state, size); }

private:
    TBallField* ball_;
};

template <int id, int maxFrames>
struct TThrowHost : TProcessRecorderHost {
    TThrowHost() : TProcessRecorderHost(id, {300, 157}, maxFrames, ID_RESET, ID_RUN, PluginModule())
    {
        new TBallRecorder(new TBallField(this));
    }
};

const TSimulationRegistrator endless(CreateSimulation<TThrowHost<ID_THROW, 0>>, ID_THROW);
const TSimulationRegistrator limited(CreateSimulation<TThrowHost<ID_SHORT_THROW, 5>>, ID_SHORT_THROW);

} // namespace
