#pragma once

#include "winlib/values/text.h"
#include "winlib/values/types.h"

class TWindow;

// A message box with the shared fonts and Russian buttons. An empty text becomes "Error". Answers IDOK,
// IDCANCEL, IDYES or IDNO.
int QLMMessageBox(HWND parent, const char* text, const char* caption, uint flags);
int QLMMessageBox(TWindow* parent, const string& text, const string& caption, uint flags);
