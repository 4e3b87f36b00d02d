#pragma once

#include "winlib/values/text.h"

#include <vector>

// A help file: UTF-8 Markdown. "# 101 Title" begins topic 101. Inside a topic stand headings (##), paragraphs
// and items (- or 1.), in them **strong** and *slanted* text, links to other topics: [text](#101), and
// indices: a~n~ = v^2^/R. A paragraph that is indented by four blanks is a formula.

struct THelpRun {
    string text;
    bool strong = false;
    bool slanted = false;
    int link = 0;  // a topic's number
    int index = 0; // 1: raised, −1: lowered
};

struct THelpBlock {
    enum class TKind { Title, Heading, Paragraph, Item, Formula };
    TKind kind = TKind::Paragraph;
    string mark; // before an item: a bullet or a number
    std::vector<THelpRun> runs;
};

struct THelpTopic {
    int number = 0;
    string title;
    std::vector<THelpBlock> blocks; // the title is the first
};

std::vector<THelpTopic> ReadHelpText(std::string_view text);
