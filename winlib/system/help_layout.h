#pragma once

#include "winlib/draw/objects.h"
#include "winlib/system/help_text.h"

// A piece of a line of a laid out topic.
struct THelpPiece {
    TRect place;
    string text;
    TFont font;
    TColor color;
    int link = 0; // a topic's number
};

struct THelpLayout {
    std::vector<THelpPiece> pieces; // from top to bottom
    int height = 0;
};

THelpLayout LayOutHelp(const THelpTopic& topic, int width);
