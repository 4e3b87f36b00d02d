#pragma once

// Plays the short closing sound. A new sound silences the one that is playing, so this also ends a sound from
// the content.
void KillSound();
