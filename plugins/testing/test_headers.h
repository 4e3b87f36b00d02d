#pragma once

// What every test of a plug-in includes. It is compiled once for all of them.
#include "plugins/testing/simulation_desk.h"

#include <cmath>
#include <gtest/gtest.h>
#include <numbers>
