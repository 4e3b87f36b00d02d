#pragma once

#include "tools/content/content_text.h"

// Where the packed content goes.
struct TPackedPlaces {
    std::string program;   // the program's directory: the files that it reads
    std::string texts;     // content_texts.rc, which the program's resource script takes in
    std::string exercises; // exercises.rc with its pictures, which the exercise library's script takes in
};

// Throws TContentError for what only packing finds.
void PackContent(const TContent& content, const TPackedPlaces& places);
