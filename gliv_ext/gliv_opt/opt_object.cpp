#include "gliv_ext/gliv_opt/opt_object.h"

TOptObject::TOptObject(TObj* parent, int id, const TPoint& start, const TPoint& vector, TColor frameColor,
                       TColor fillColor, uint shaftWidth, uint headOverhang, uint headAngle)
    : TThickArrow(parent, start, vector, frameColor, fillColor, shaftWidth, headOverhang, headAngle),
      TAutoObjBase(this, id, nullptr)
{
}

void TOptObject::Show(TDC& dc) const
{
    if (AreDataShown())
        TThickArrow::Show(dc);
}
