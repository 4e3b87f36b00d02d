#include "plugins/geometric_optics/planereflector/flat_mirror_area.h"

#include "gliv/core/axes.h"
#include "plugin_frame/own_resources.h"
#include "plugins/geometric_optics/planereflector/resources.h"
#include "winlib/values/angles.h"
#include "winlib/values/numbers.h"

#include <cmath>

namespace
{

constexpr double slopes[] = {35 * degree, 45 * degree, 55 * degree}; // between the rays and the mirror
constexpr int reflectedLength = 250;

// A line with hatching on its back.
class TFlmSurface : public TLineDecoration
{
public:
    explicit TFlmSurface(TObj* parent) : TLineDecoration(parent, {}, {TFlatMirror::length, 0}, TColor::LtCyan)
    {
    }
    TRect GetRoughRect() const override { return {0, 0, endPoint.x, 10}; }
    void Show(TDC& dc) const override
    {
        constexpr int depth = 8, spacing = 10;
        TLineDecoration::Show(dc);
        const TPenSaver saver(dc);
        dc.SelectObject(GetPen());
        for (int x = depth; x <= endPoint.x; x += spacing)
            DrawLine(dc, {x, 0}, {x - depth, depth});
    }
};

} // namespace

TFlmArea::TFlmArea(TObjWindow* parent) : TSchemeArea(parent, ID_AREA, evImageChanged)
{
    refPoint = {30, Height() / 2 + 3};
    auto* const axis = new TVAxisDecoration(this, {}, TextOf(TEXT_AXIS), -100.0, 100.0, 25.0,
                                            TFraction{25, 1}, rfReversed | rfOtherSide);
    axis->SetArrow(10, 20);
    axis->SetColors(TColor::White, TColor::Gray); // the ground is black in every look
    new TFlmSurface(this);
    for (int i = 0; i < rayCount; ++i)
        falling_[i] = AddLightRay(this, ID_RAY1 + i);
    for (int i = 0; i < rayCount; ++i)
        reflected_[i] = AddLightRay(this, ID_RAY4 + i, reflectedLength);
    for (int i = 0; i < rayCount; ++i)
        continued_[i] = AddGuideRay(this, ID_RAY7 + i);
    object_ = new TThickArrow(this, {}, {0, -arrowLength}, TColor::White, TColor::LtRed, 5, 2, 60);
    image_ = new TThickArrow(this, {}, {0, arrowLength}, TColor::White, TColor::Black, 5, 2, 60);
    new TRectPNC(this, ID_SOURCE_CLICK, {mirror_.sourceX, -mirror_.sourceY},
                 {0, -Height() / 2, mirror_.length, 1 - arrowLength});
    UpdateScheme();
}

TSchemeGrid TFlmArea::Grid() const
{
    TSchemeGrid grid({0, -Height() / 2, mirror_.length, Height() / 2}, 0);
    grid.firstColumn = grid.cell;
    grid.hasAxis = false;
    return grid;
}

void TFlmArea::UpdateScheme()
{
    const TPoint source(mirror_.sourceX, -mirror_.sourceY), image(mirror_.ImageX(), -mirror_.ImageY());
    object_->refPoint = source - object_->GetVector();
    image_->refPoint = image - image_->GetVector();
    for (int i = 0; i < rayCount; ++i) {
        const TPoint hit(source.x + RoundInt(mirror_.sourceY / std::tan(slopes[i])), 0);
        StretchRay(falling_[i], source, hit);
        SendRay(reflected_[i], hit, slopes[i]);
        StretchRay(continued_[i], hit, image);
    }
}

void TFlmArea::RfSetObjectPoint(const TEvInfoBase* info)
{
    const TPoint point = EvValue<TPoint>(info);
    mirror_ = {point.x, -point.y};
    Renew();
    RaiseEvent(evXChanged, TEvInfo<double>(point.x));
    RaiseEvent(evYChanged, TEvInfo<double>(-point.y));
}

void TFlmArea::RfSetObjectX(const TEvInfoBase* info)
{
    mirror_.sourceX = RoundInt(EvValue<double>(info));
    Renew();
}

void TFlmArea::RfSetObjectY(const TEvInfoBase* info)
{
    mirror_.sourceY = RoundInt(EvValue<double>(info));
    Renew();
}
