#pragma once

#include "winlib/values/text.h"

#include <vector>

class TWindow;

// Behind TSimulationDesk::Reads and Numbers.
string ReadWindow(TWindow& window);
std::vector<double> NumbersIn(const string& text);
