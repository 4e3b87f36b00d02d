#pragma once

#include "winlib/values/types.h"

// Window timers and the clocks behind timeSetEvent.

void KillTimersOf(HWND window);
bool FireDueTimer();       // at most one; false: none was due
int TimeToNextTimer();     // milliseconds; −1: there is none
int Earlier(int a, int b); // of two such times

// A test desk runs the clock callbacks itself, on its own thread, when it moves the time.
void SetManualClock(bool manual);
int TimeToNextClock(); // −1: there is none
void RunDueClocks();
void StopAllTimers();
