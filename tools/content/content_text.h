#pragma once

#include <stdexcept>
#include <string>
#include <vector>

// What authors write, read from their files and checked: the sections of the tree, the guide, and beside each
// plug-in the explanations and exercises of its simulations. README.md tells how these files are written.

struct TTextPlace {
    std::string file;
    int line = 0;
};

class TContentError : public std::runtime_error
{
public:
    TContentError(const TTextPlace& place, const std::string& message);
};

struct TParagraph {
    std::string text;
    bool isFormula = false; // on a line of its own
    TTextPlace place;
};

constexpr int longestTypedNumber = 10; // characters that the answer box takes

// "Ответ: a_n = 0.36 ± 0.01 м/с²". Numbers stay as they are written: so they are typed.
struct TStatedAnswer {
    std::string label; // "a_n ="
    std::string number;
    std::string tolerance; // empty where none stands
    std::string unit;
    TTextPlace place;
};

struct TExerciseText {
    std::string title;
    std::vector<TParagraph> statement;
    TStatedAnswer answer;
    std::vector<TParagraph> solution;
    TStatedAnswer solved; // the answer that the solution comes to
    TTextPlace place;
};

struct TSimulationText {
    std::string title; // of the explanation
    std::string id;    // the simulation's SIMID
    std::string section;
    int rank = 100;    // smaller ones stand first in the section
    std::string sound; // a file among the sounds of the build; empty: none
    std::vector<TParagraph> explanation;
    std::vector<TExerciseText> exercises;
    TTextPlace place;
};

struct TSectionTitle {
    int number = 0;
    int parent = 0; // 0: none
    std::string title;
    TTextPlace place;
};

struct TGuidePage {
    std::string title;
    std::vector<TParagraph> text;
    TTextPlace place;
};

struct TContent {
    std::vector<TSectionTitle> sections;
    std::vector<TGuidePage> guide;            // stands in the first section
    std::vector<TSimulationText> simulations; // in the order of the tree
};

// All of these throw TContentError.
std::vector<TSectionTitle> ReadSections(const std::string& text, const std::string& file);
std::vector<TGuidePage> ReadGuide(const std::string& text, const std::string& file);
std::vector<TSimulationText> ReadSimulations(const std::string& text, const std::string& file);

// Brings the simulations into the order of the tree.
void CheckContent(TContent& content);

// Everything in the directory of the plug-ins: sections.txt, guide.md and each */*/content.md.
TContent ReadContent(const std::string& plugins);
