#pragma once

// Two ideal polaroids in a beam of natural light. The angles of their axes are in radians, from the vertical.
struct TPolaroidPair {
    double polariser = 0;
    double analyser = 0;

    double Difference() const;        // from the polariser's axis on to the analyser's, within a full turn
    double AnalyserAmplitude() const; // behind the analyser, relative to that before it
};

// Behind both, relative to the natural light.
double TransmittedIntensity(double difference);
