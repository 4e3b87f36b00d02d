#pragma once

#include "qlmislib/colours.h"
#include "winlib/values/text.h"

// Draws the installed simulations, started and some way into their process, side by side into one picture.
// `subject` is a folder of plugins/; empty: all of them.
void SaveSheet(const string& path, const string& subject, TColour::TCustomColorsSet colors);
