#pragma once

#include "winlib/values/color.h"

// How a figure is drawn, and what part it plays in its sketch.
struct TGeGeomFigureStyle {
    enum TBehaviour {
        bhUsual,  // the user's own; the only one that keeps a colour of its own
        bhSteady, // given by the exercise
        bhHidden, // what the user has to construct: never drawn
        bhNonclarified,
        bhClarified,
        bhMarked,    // selected, or under the mouse
        bhTemporary, // a preview
        bhMovable
    };

    constexpr TGeGeomFigureStyle() = default; // not valid
    // Only usual and marked figures keep their own width and their pen style.
    TGeGeomFigureStyle(TBehaviour behaviour, bool ownWidth, int width, int penStyle, bool shouldBlink);
    TGeGeomFigureStyle(TBehaviour behaviour, TColor color, bool ownWidth, int width, int penStyle,
                       bool shouldBlink);

    // Looks don't count: only whether a figure is hidden, and whether it is a preview.
    bool operator==(const TGeGeomFigureStyle& other) const;
    TGeGeomFigureStyle Marked() const; // the same lines in the marked colour

    TColor color;
    bool ownWidth = false; // else that of the figure's type
    int width = 0;
    int penStyle = 0;
    TBehaviour behaviour = bhUsual;
    bool shouldBlink = false;
    bool valid = false;

    static int widthArray[5]; // by TGePlane::TFigureType
    static TColor behavColors[bhMovable + 1];
    static TGeGeomFigureStyle stUsual, stSteady, stHidden, stNonclarified, stClarified, stMarked, stTemporary,
        stMovable, defStyle;

    // Makes the colours and styles above from the laboratory's palette, which may have changed since the kit
    // was loaded.
    static void FollowPalette();
};
