#pragma once

#include <complex>

// What openings let through of a plane wave.

using TAmplitude = std::complex<double>;

// The wave that reaches the screen when nothing is in its way, in the units of ZoneAmplitude.
inline constexpr TAmplitude freeWave{0, 0.5};

// What an open ring sends to a screen at the distance L. The ring's edges are counted in Fresnel zones,
// r²/(λL); `offAxis` is the distance of the screen's point from the axis, in units of √(λL).
TAmplitude ZoneAmplitude(double fromZones, double toZones, double offAxis);

// Far behind a slit, relative to the middle; `phase` is half the phase difference between the slit's edges.
double SlitIntensity(double phase);
