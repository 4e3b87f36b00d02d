#pragma once

#include "gliv/core/arrows.h"

// Marks the angle between the x axis and an arrow with an arc and a letter.
class TAngleDecoration : public TRgnDecoration
{
public:
    explicit TAngleDecoration(TArrowDecorationBase* arrow);
    void Show(TDC& dc) const override;

private:
    const TArrowDecorationBase& arrow_;
};
