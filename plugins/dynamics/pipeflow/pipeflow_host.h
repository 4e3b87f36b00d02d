#pragma once

#include "gliv/core/host_window.h"
#include "plugins/dynamics/pipeflow/pipe.h"

// "Flow of an ideal liquid": the pipe, and a panel with its diameters and heights. It has no modes: the
// liquid flows whenever the clock ticks.
class TPipeflowHost : public THostWindow
{
public:
    TPipeflowHost();

private:
    TPipe pipe_;
};
