#include "plugins/dynamics/impactlab/momentum_diagram.h"

#include "gliv/core/drawing.h"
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
    arrows_[initial]->Place({{}, {setup.redMass * setup.speed, 0}, {2, -2}}, mapping_);
    PlaceAfterImpact(red, collision_.Red().Momentum());
    PlaceAfterImpact(blue, collision_.Blue().Momentum());

    // The long label of the first momentum gives way to the short ones.
    const std::array byRank{arrows_[red], arrows_[blue], arrows_[initial]};
    TVectApp::ArrangeLabels(byRank, GetRect().InflatedBy(-2, -2), DottedSides());
}

void TMomTbl::PlaceAfterImpact(int arrow, const TVector& momentum)
{
    const TVector labelOffset{momentum.x < 0 ? -6.0 : -3.0, momentum.y > 0 ? 4.0 : -10.0};
    arrows_[arrow]->Place({{}, momentum, labelOffset, collision_.HasCollided()}, mapping_);
}

std::vector<TStroke> TMomTbl::DottedSides() const
{
    if (!collision_.HasCollided())
        return {};
    const TPoint sum = arrows_[initial]->GetTip();
    return {{arrows_[red]->GetTip(), sum}, {sum, arrows_[blue]->GetTip()}};
}

void TMomTbl::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColor::LtGreen, 1, PS_DOT));
    for (const TStroke& side : DottedSides())
        DrawLine(dc, side.from, side.to);
}
