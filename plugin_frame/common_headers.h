#pragma once

// What nearly every source of a plug-in includes. It is compiled once for all plug-ins; sources include what
// they need all the same.
#include "gliv/controls/band.h"
#include "gliv/controls/button_sets.h"
#include "gliv/controls/buttons.h"
#include "gliv/controls/floating_object.h"
#include "gliv/controls/output_box.h"
#include "gliv/core/arrows.h"
#include "gliv/core/axes.h"
#include "gliv/core/curves.h"
#include "gliv/core/decorations.h"
#include "gliv/core/drawing.h"
#include "gliv/core/host_window.h"
#include "gliv/core/meta_text.h"
#include "gliv/core/mouse_regions.h"
#include "plugin_frame/own_resources.h"
#include "qlmislib/colours.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
