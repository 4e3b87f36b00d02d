#include "plugins/shared/rays/scheme_pieces.h"

#include "gliv/core/geometry.h"

#include <numbers>

namespace
{

constexpr int pointerSize = 9;
constexpr uint shaftWidth = 5, headOverhang = 2, headAngle = 60;

} // namespace

TOptRay* AddLightRay(TObj* parent, int id, int length, double pointerPos)
{
    return new TOptRay(parent, id, {}, {length, 0}, TColor::LtYellow, true, pointerPos, pointerSize);
}

TOptRay* AddGuideRay(TObj* parent, int id, int length)
{
    return new TOptRay(parent, id, {}, {length, 0}, TColor::LtGray, false, 0, pointerSize);
}

TOptLens* AddThinLens(TObj* parent, int id, int halfHeight)
{
    return new TOptLens(parent, id, {}, 0, 0, halfHeight, 1, TColor::LtCyan);
}

TCrossDecoration* AddFocusMark(TObj* parent)
{
    return new TCrossDecoration(parent, {}, TColor::LtCyan);
}

TOptObject* AddObjectArrow(TObj* parent, int id, int height)
{
    return new TOptObject(parent, id, {}, {0, -height}, TColor::White, TColor::LtRed, shaftWidth,
                          headOverhang, headAngle);
}

TOptObject* AddImageArrow(TObj* parent, int id)
{
    return new TOptObject(parent, id, {}, {}, TColor::White, TColor::Black, shaftWidth, headOverhang,
                          headAngle);
}

TPoint OnAxis(int x)
{
    return CutFarPoint({x, 0});
}

void SetLensCurvature(TOptLens* lens, double ofBothSurfaces)
{
    lens->leftCurv = lens->rightCurv = ofBothSurfaces / 2;
}

void StretchRay(TOptRay* ray, const TPoint& from, const TPoint& to)
{
    ray->refPoint = from;
    ray->SetVector(to - from);
}

void SendRay(TOptRay* ray, const TPoint& from, double angle)
{
    ray->refPoint = from;
    ray->SetVector(ray->GetLength(), static_cast<float>(angle));
}

void TurnRayBack(TOptRay* ray)
{
    SendRay(ray, ray->refPoint, ray->GetAngle() + std::numbers::pi);
}

TPoint EndOfRay(const TOptRay* ray)
{
    return ray->refPoint + ray->GetVector();
}
