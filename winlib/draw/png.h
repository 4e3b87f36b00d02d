#pragma once

#include "winlib/draw/surface.h"
#include "winlib/values/text.h"

// Writes the picture as a PNG file; with transparency, the top byte is the opacity. False when the file
// cannot be written.
bool SavePng(const TSurface& picture, const string& path, bool transparency = false);
