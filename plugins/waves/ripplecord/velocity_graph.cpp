#include "plugins/waves/ripplecord/velocity_graph.h"

#include "gliv/core/axes.h"
#include "gliv/core/object_window.h"
#include "plugin_frame/own_resources.h"
#include "plugins/waves/ripplecord/resources.h"
#include "plugins/waves/ripplecord/travelling_wave.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr int penWidth = 3;

struct TVelocityCurve : TLineDecoration {
    TVelocityCurve(TObj* graph, const TPoint& end) : TLineDecoration(graph, {}, end, TColour::green, penWidth)
    {
    }
};

struct TGraphCross : TRgnDecoration {
    using TRgnDecoration::TRgnDecoration;
    void Show(TDC& dc) const override
    {
        constexpr int arm = 4;
        const TPenSaver pen(dc);
        dc.SelectObject(TPen(TColor::LtRed, penWidth));
        DrawLine(dc, {-arm, 0}, {arm, 0});
        DrawLine(dc, {0, -arm}, {0, arm});
    }
};

} // namespace

TVelocityGraph::TVelocityGraph(TObjWindow* window, int id, const TAxes& axes, double numerator,
                               double denominator)
    : TRectRgn(window, id, PointOf(ID_GRAPH_WINDOW), window->GetRect().OffsetBy(-PointOf(ID_GRAPH_WINDOW))),
      axes_(axes), numerator_(numerator), denominator_(denominator)
{
    new TVelocityCurve(this, OnDiagonal(axes.maxSpeed));
    cross_ = new TGraphCross(this, OnDiagonal(Speed()));
    AddAxis<THAxisDecoration>(axes.rootCaptionId, 0);
    AddAxis<TVAxisDecoration>(axes.speedCaptionId, rfReversed | rfOtherSide);
}

// Where numbers of two digits would touch, every second unit has one.
template <class TAxis>
void TVelocityGraph::AddAxis(int captionId, uint flags)
{
    auto* const axis =
        new TAxis(this, {}, TextOf(captionId), 0.0, axes_.maxSpeed, 0.5, {axes_.scale, 2}, flags);
    axis->accuracy = 0;
    axis->SetArrow(3, 17); // the longest axis ends inside the frame
    if (axes_.maxSpeed > 10)
        axis->SetBlock(&TScale::block4_1);
}

double TVelocityGraph::Speed() const
{
    return WaveSpeed(numerator_, denominator_);
}

TPoint TVelocityGraph::OnDiagonal(double speed) const
{
    const int pixels = RoundInt(axes_.scale * speed);
    return {pixels, -pixels};
}

void TVelocityGraph::Change(double& quantity, const TEvInfoBase* info)
{
    quantity = EvValue<double>(info);
    cross_->refPoint = OnDiagonal(Speed());
    ShowAll();
    RaiseEvent(evDefault, TEvInfo<double>(Speed()));
}

void TVelocityGraph::Show(TDC& dc) const
{
    DrawRelief(dc, *this, rsField, true);
    GetObjWindow()->AddUpdatedRect(dc, *this);
}

TRopeGraph::TRopeGraph(TObjWindow* window, double tension, double linearDensity)
    : TVelocityGraph(window, ID_ROPE_GRAPH, {13, 12, TEXT_ROPE_ROOT, TEXT_ROPE_SPEED}, tension, linearDensity)
{
}

TSolidGraph::TSolidGraph(TObjWindow* window, double youngsModulus, double density)
    : TVelocityGraph(window, ID_SOLID_GRAPH, {10, 15, TEXT_SOLID_ROOT, TEXT_SOLID_SPEED}, youngsModulus,
                     density)
{
}

TGasGraph::TGasGraph(TObjWindow* window, double bulkModulus, double density)
    : TVelocityGraph(window, ID_GAS_GRAPH, {7, 22, TEXT_GAS_ROOT, TEXT_GAS_SPEED}, bulkModulus, density)
{
}
