#pragma once

#include "gliv_mt/figures/figure.h"

#include <memory>

// Figures as lines of text, for sketch files and scripts:
//
//     point X Y NAME                        circle X Y RADIUS
//     line X1 Y1 X2 Y2 NAME, ray likewise   arc X Y RADIUS BEGIN END
//     vector X Y DX DY NAME                 intercept X1 Y1 X2 Y2 HAS_END1 HAS_END2 NAME

// What a line leaves unsaid: the looks of its figure, as the numbers that files and properties have.
struct TGeFigureLook {
    enum TPointStyle { psVisible = 1, psAdjusted = 2 };

    TColor color;
    int behaviour = 0;
    int width = 0; // 0: that of the figure's type
    int penStyle = 1;
    int blink = 0;
    int textX = 2; // this and the next are for points
    int textY = 2;
    int pointStyle = psVisible;

    static constexpr TIntRange colorRange{0, 255}, behaviourRange{0, 7}, widthRange{0, 255},
        penStyleRange{0, 6}, blinkRange{0, 1}, textRange{-255, 255}, pointStyleRange{0, 3};

    static TGeFigureLook Of(const TGeGeomFigureBase& figure);
    void Clamp();
    TGeGeomFigureStyle GetStyle() const;
};

string GetFigureKeyword(const TGeGeomFigureBase& figure); // the first word of its line
string WriteFigureLine(const TGeGeomFigureBase& figure);
string WriteScriptLine(const TGeGeomFigureBase& figure); // a command of a script, which isn't read back

// Null for an unknown keyword, or a number that is not finite. Missing numbers are 0.
std::unique_ptr<TGeGeomFigureBase> ReadFigureLine(const string& line, const TGeFigureLook& look);
