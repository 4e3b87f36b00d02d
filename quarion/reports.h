#pragma once

// Tells the user in a box what went wrong: one of the program's texts. The program then goes on with what it
// has.
void ReportError(int textId);
