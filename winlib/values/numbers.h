#pragma once

// Rounds halves upwards: floor(v + 0.5). Both functions cut at the range of int; NaN gives 0.
int RoundInt(double value);
int TruncInt(double value);

// 0 to 32767, one sequence for the whole system. Only tests seed it.
int Rand();
void SeedRand(unsigned seed);
