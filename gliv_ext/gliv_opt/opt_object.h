#pragma once

#include "gliv/core/arrows.h"
#include "gliv/core/property_objects.h"

// The arrow that stands for an object or its image.
class TOptObject : public TThickArrow, public TAutoObjBase
{
public:
    TOptObject(TObj* parent, int id, const TPoint& start, const TPoint& vector, TColor frameColor,
               TColor fillColor, uint shaftWidth, uint headOverhang, uint headAngle);
    void Show(TDC& dc) const override;
};
