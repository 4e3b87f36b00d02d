#include "plugins/quantum/hydrogen/orbital_picture.h"

#include "gliv/core/axes.h"
#include "gliv/core/decorations.h"
#include "plugin_frame/own_resources.h"
#include "plugins/quantum/hydrogen/hydrogen_host.h"
#include "plugins/quantum/hydrogen/resources.h"
#include "plugins/shared/text/halo_label.h"
#include "plugins/shared/text/print_value.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

#include <cmath>
#include <numbers>

namespace
{

constexpr int centreX = 143;
constexpr int graphHalfWidth = centreX - 20;
constexpr int baseline = 60;
constexpr int graphHeight = 40;
constexpr int graphBottom = 74; // below the labels of its scale

constexpr int cloudCentreY = 180;
constexpr int cloudRows = 105;   // above the centre, and as many below
constexpr int labelColumns = 50; // the z axis and its label are drawn when the cloud has passed them
constexpr int brightest = 63;
constexpr int headSize = 9;

} // namespace

TWaveFuncPictWindow::TWaveFuncPictWindow(TObjWindow* parent)
    : TDevelopingPicture(parent, ID_PICTURE, RectOf(ID_PICTURE), centreX),
      density_({n_, l_, m_}, TOrbitalDensity::inPoint),
      shades_(TColor::LtYellow, brightest + 1, [](int part, int level) { return part * level / brightest; })
{
    new TExternalRelief(this);
    auto* const axis = new THAxisDecoration(this, {centreX - graphHalfWidth, baseline}, TextOf(TEXT_AXIS_R),
                                            0.0, 2 * centreX - 50, 1, {1, 1}, rfNoDashes | rfNoLabels);
    axis->SetColors(TColor::White, TColour::bkGray);
    axis->EnableWork(false); // drawn together with the scale only
    axis_ = axis;
}

void TWaveFuncPictWindow::RfN(const TEvInfoBase* info)
{
    n_ = RoundInt(EvValue<double>(info));
    if (info->event & evSet)
        RaiseEvent(evLRange, TEvInfo<TSetRangeStruct>({0, n_ - 1.0}));
    FollowBand(info->event);
}

void TWaveFuncPictWindow::RfL(const TEvInfoBase* info)
{
    l_ = TruncInt(EvValue<double>(info));
    const double l = l_;
    if (info->event & evSet)
        RaiseEvent(evMRange, TEvInfo<TSetRangeStruct>({-l, l}));
    FollowBand(info->event);
}

void TWaveFuncPictWindow::RfM(const TEvInfoBase* info)
{
    m_ = TruncInt(EvValue<double>(info));
    FollowBand(info->event);
}

// A script moves a band and lets it go in one event. Without a move the new cloud develops over the old one.
void TWaveFuncPictWindow::FollowBand(TEvent event)
{
    density_ = {{n_, l_, m_}, density_.Kind()};
    const TObjDCPtr dc(this);
    if (event & evChoice) {
        isDeveloping_ = false;
        Show(*dc);
    } else {
        DrawGraph(*dc);
    }
    if (!(event & evSet))
        return;
    RaiseEvent(evRadialKind, TEvInfo<int>(Orbital().RadialIndex()));
    RaiseEvent(evAngularKind, TEvInfo<int>(Orbital().AngularIndex()));
    StartCloud();
}

void TWaveFuncPictWindow::RfPictureKind(const TEvInfoBase* info)
{
    density_ = {Orbital(), static_cast<TOrbitalDensity::TKind>(EvValue<int>(info))};
    ShowAll();
    StartCloud();
}

void TWaveFuncPictWindow::RfGraphShown(const TEvInfoBase* info)
{
    isGraphShown_ = EvValue<bool>(info);
    ShowAll();
    StartCloud();
}

void TWaveFuncPictWindow::RfPictureShown(const TEvInfoBase* info)
{
    isCloudShown_ = EvValue<bool>(info);
    ShowAll();
    StartCloud();
}

void TWaveFuncPictWindow::StartCloud()
{
    isDeveloping_ = isCloudShown_;
    Develop();
    GetHost()->SetMode(modeDrawing);
}

// The process also ends when the cloud is switched off or given up.
void TWaveFuncPictWindow::DoStep(TDC& dc)
{
    if (GetHost()->GetMode() != modeDrawing)
        return;
    if (isDeveloping_)
        TDevelopingPicture::DoStep(dc);
    if (isDeveloping_)
        return;
    GetHost()->SetMode(modeDone);
    CompleteProcess("");
}

// The cloud needs the scale even without the graph.
void TWaveFuncPictWindow::Finish()
{
    isDeveloping_ = false;
    DrawScale(*TObjDCPtr(this));
}

int TWaveFuncPictWindow::PixelsPerRadius() const
{
    return graphHalfWidth / density_.Reach();
}

// The brightness follows the root of the density, or the outer layers could not be seen.
void TWaveFuncPictWindow::DrawColumn(TDC& dc, int column) const
{
    const auto shadeAt = [&](int row) {
        const double r = std::hypot(column, row) / PixelsPerRadius();
        const double theta = row == 0 ? std::numbers::pi / 2 : std::atan2(column, row);
        return shades_[TruncInt(brightest * std::sqrt(density_.Radial(r) * density_.Angular(theta)))];
    };
    PaintMirrored(dc, {{centreX, cloudCentreY - 1}, {centreX, cloudCentreY}}, column, cloudRows, shadeAt);
    if (column + 1 == labelColumns)
        DrawZAxis(dc);
}

void TWaveFuncPictWindow::DrawZAxis(TDC& dc) const
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColor::White));
    DrawArrow(dc, {centreX, Height() - 10}, {centreX, graphBottom + 6}, headSize);
    const int label = density_.Kind() == TOrbitalDensity::inPoint ? TEXT_CLOUD_DENSITY : TEXT_CLOUD_SHELL;
    const TPoint corner(centreX - 5, graphBottom + 16);
    DrawHaloText(dc, TextOf(label), corner, TColor::White, TA_RIGHT | TA_TOP, TColor::Black);
    AddUpdatedRect(dc, {centreX - labelColumns, graphBottom, centreX + headSize, Height()});
}

void TWaveFuncPictWindow::Show(TDC& dc) const
{
    TDevelopingPicture::Show(dc);
    DrawGraph(dc);
}

void TWaveFuncPictWindow::DrawGraph(TDC& dc) const
{
    Blacken(dc, {0, 0, Width(), graphBottom});
    if (!isGraphShown_)
        return;
    std::vector<TPoint> curve;
    for (int x = 1 - graphHalfWidth; x < graphHalfWidth; ++x) {
        const double r = std::abs(x) / static_cast<double>(PixelsPerRadius());
        curve.emplace_back(centreX + x, TruncInt(baseline - graphHeight * density_.Radial(r)));
    }
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColour::red, 2));
    dc.Polyline(curve.data(), static_cast<int>(curve.size()));

    dc.SelectObject(TPen(TColor::White));
    DrawArrow(dc, {centreX, baseline}, {centreX, 10}, headSize);
    const int label = density_.Kind() == TOrbitalDensity::inPoint ? TEXT_GRAPH_DENSITY : TEXT_GRAPH_SHELL;
    PrintText(dc, {centreX - 5, baseline - graphHeight - 2}, label, TA_RIGHT | TA_BOTTOM);
    PrintText(dc, {3 * Width() / 4, 15}, TEXT_FIRST_NAME + Orbital().RadialIndex());
    DrawScale(dc);
}

void TWaveFuncPictWindow::DrawScale(TDC& dc) const
{
    const double reach = density_.Reach();
    const int marksPerRadius = reach < 10 ? 2 : 1;
    THRuler scale(-reach, reach, 1.0 / marksPerRadius, {PixelsPerRadius(), marksPerRadius}, rfAutoGrays);
    scale.SetColors(TColor::White, TColour::bkGray);
    scale.Draw(dc, {centreX, baseline});
    axis_->ShowInPlace(dc);
}
