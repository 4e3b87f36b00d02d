#pragma once

// A point source above a flat mirror that lies along the x axis. Whole millimetres; y points up.
struct TFlatMirror {
    static constexpr int length = 350;

    int sourceX = 100;
    int sourceY = 100;

    //   x′ = x      y′ = −y
    int ImageX() const { return sourceX; }
    int ImageY() const { return -sourceY; }
};
