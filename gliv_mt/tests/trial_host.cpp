#include "gliv/controls/switches.h"
#include "gliv_mt/instruments/tool_library.h"
#include "gliv_mt/instruments/tool_manager.h"
#include "gliv_mt/sketch/ge_host_window.h"
#include "gliv_mt/sketch/host_properties.h"
#include "gliv_mt/sketch/replica.h"
#include "gliv_mt/sketch/sketch_controller.h"
#include "gliv_mt/sketch/sketch_pnc.h"
#include "gliv_mt/tests/trial_resources.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"

// All that the kit has: every instrument, two sketches with their controllers, and a replica of the upper
// one.
template <int id>
class TTrialHost : public TGeHostWindow
{
public:
    TTrialHost() : TGeHostWindow(id, SizeOf(id), ToolFlags(), id == ID_TYPING_TRIAL, PluginModule())
    {
        AddSketch(ID_LOWER_WINDOW, "2", 0.5)->ShowAxes(true);
        upper_ = AddSketch(ID_UPPER_WINDOW, "", 1);
        replica_ = new TGeSketchReplica(upper_, ID_REPLICA, {}, 0);
        new TGeSketchPNCController(upper_, ID_POINTER);

        new TObjCheckBox(this, ID_TRACE, RectOf(ID_TRACE), TEXT_TRACE, false);
        Bind(this, ID_TRACE, evDefault, &TTrialHost::RfTrace);
        Bind(new TGeEscPropertyObj(this, ID_ESC), GetToolManager()->GetId(), TGeToolManager::evEsc,
             &TGeEscPropertyObj::RfSet);
        GetToolManager()->CompleteToolsConstructing();
    }

private:
    static uint ToolFlags()
    {
        using enum TToolLibrary::TToolFlag;
        return tfPen | tfRuler | tfCompass | tfEraser | tfZoom | tfText | tfTSquare |
               (id == ID_TYPING_TRIAL ? tfMarker2 : tfMarker);
    }

    TGeSketchContext* AddSketch(int first, const string& suffix, double scale)
    {
        const TRect rect = RectOf(first);
        auto* const window = new TGeWindow(this, first, rect, {});
        auto* const sketch =
            new TGeSketchContext(window, first + OF_SKETCH, {rect.Width() / 2, rect.Height() / 2}, scale, {});
        sketch->ShowGrid(true);
        sketch->ShowRelief(true);
        new TGeSketchController(sketch, suffix, first + OF_ERASE_LAST, first + OF_ERASE_ALL,
                                first + OF_SAFE_CLOSING);
        return sketch;
    }

    void RfTrace(const TEvInfoBase* info)
    {
        if (EvValue<bool>(info))
            replica_->MakeReplicaFrom(upper_, true, 0);
        else
            replica_->ClearReplica();
    }

    TGeSketchContext* upper_;
    TGeSketchReplica* replica_;
};

// As little as can be: no instruments, and a sketch in the host itself that leaves its axes no room.
class TBareHost : public TGeHostWindow
{
public:
    TBareHost() : TGeHostWindow(ID_BARE_TRIAL, SizeOf(ID_BARE_TRIAL), 0, false, PluginModule())
    {
        auto* const sketch = new TGeSketchContext(this, ID_UPPER_WINDOW + OF_SKETCH, {35, 25}, 1, {});
        sketch->ShowAxes(true);
        sketch->ShowGrid(true);
        GetToolManager()->CompleteToolsConstructing();
    }
};

static const TSimulationRegistrator typing(CreateSimulation<TTrialHost<ID_TYPING_TRIAL>>, ID_TYPING_TRIAL);
static const TSimulationRegistrator plain(CreateSimulation<TTrialHost<ID_PLAIN_TRIAL>>, ID_PLAIN_TRIAL);
static const TSimulationRegistrator bare(CreateSimulation<TBareHost>, ID_BARE_TRIAL);
