#pragma once

#include "gliv/controls/button_sets.h"
#include "gliv/controls/buttons.h"
#include "gliv/controls/spin_box.h"
#include "gliv_mt/figures/plane_point.h"

// The controls of instruments. Their names, hints, captions and pictures are the kit's resources under the
// id.

inline constexpr double geLongest = 10000; // of what is typed, and of a radius
inline constexpr double geTypedStep = 0.1; // of the arrows beside a box

TTextDecoration* NewToolLabel(TObjWindow* panel, int textId, const TPoint& leftMiddle);
TObjEdit* NewToolEdit(TObjWindow* panel, int id, const TRect& rect, uint textLimit);
TObjSpinBox* NewToolSpinBox(TObjWindow* panel, int id, const TRect& rect, double value = 0,
                            const TSetRangeStruct& range = {-geLongest, geLongest},
                            double step = geTypedStep);
TCommandButton* NewToolButton(TObjWindow* panel, int id, const TRect& rect, int faceId, int pressedFaceId);
// The buttons share the rectangle; the first one is chosen.
TToolBtnSet* NewModeButtons(TObjWindow* panel, int id, const TRect& rect, int count, int columns,
                            bool framed);

// Two boxes for the coordinates of a point.
struct TGePointBoxes {
    TObjSpinBox* x = nullptr;
    TObjSpinBox* y = nullptr;

    TDAPoint Get() const { return {x->Get(), y->Get()}; }
    void Set(const TDAPoint& p) const;
};
// Side by side across the panel, under their labels.
TGePointBoxes NewPointBoxes(TObjWindow* panel, int top, int xId, int xLabelId, int yId, int yLabelId);
