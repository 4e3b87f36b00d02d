#include "plugins/dynamics/impactlab/momentum_diagram.h"

#include "plugin_frame/own_resources.h"
#include "plugins/dynamics/impactlab/ball_collision.h"
#include "plugins/dynamics/impactlab/resources.h"
#include "plugins/shared/arrows/vector_arrow.h"

// From −25 to 65 kg·m/s, with the x axis at half height.
static TWCoorder MappingOf(const TRect& window)
{
    const double scale = window.Width() / 90.0;
    return {window, scale, {-25, window.Height() / 2.0 / scale}};
}

TMomTbl::TMomTbl(TObjWindow* parent, const TBallCollision& collision)
    : TBufWindow(parent, ID_DIAGRAM, RectOf(ID_DIAGRAM).InflatedBy(-2, -2), {}), collision_(collision),
      mapping_(MappingOf(GetRect())), arrows_{new TVectApp(this, TextOf(TEXT_P0), TColor::LtGreen),
                                              new TVectApp(this, TextOf(TEXT_P1), TColor::LtRed),
                                              new TVectApp(this, TextOf(TEXT_P2), TColor::LtBlue)}
{
    new TExternalRelief(this);
    PlaceArrows();
}

void TMomTbl::RfUpdate(const TEvInfoBase*)
{
    PlaceArrows();
    ShowAll();
}

void TMomTbl::PlaceArrows()
{
    const TBallCollision::TSetup& setup = collision_.Setup();
    arrows_[initial]->Place({{}, {setup.redMass * setup.speed, 0}, {1, 4}}, mapping_);
    arrows_[initial]->KeepLabelClear(GetRect().InflatedBy(-2, -2));
    PlaceAfterImpact(red, collision_.Red().Momentum());
    PlaceAfterImpact(blue, collision_.Blue().Momentum());
}

void TMomTbl::PlaceAfterImpact(int arrow, const TVector& momentum)
{
    const TVector labelOffset = momentum.y > 0 ? TVector{1, 4} : TVector{1, -8};
    arrows_[arrow]->Place({{}, momentum, labelOffset, collision_.HasCollided()}, mapping_);
    arrows_[arrow]->KeepLabelClear(GetRect(), std::span(arrows_).first(arrow));
}

void TMomTbl::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    if (!collision_.HasCollided())
        return;
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColor::LtGreen, 1, PS_DOT));
    const TPoint tips[] = {arrows_[red]->GetTip(), arrows_[initial]->GetTip(), arrows_[blue]->GetTip()};
    dc.Polyline(tips, std::size(tips));
}
