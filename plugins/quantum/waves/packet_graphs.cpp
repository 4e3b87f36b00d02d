#include "plugins/quantum/waves/packet_graphs.h"

#include "gliv/core/axes.h"
#include "gliv/core/decorations.h"
#include "gliv/core/object_window.h"
#include "plugin_frame/own_resources.h"
#include "plugins/quantum/waves/resources.h"
#include "plugins/quantum/waves/wave_packet.h"
#include "plugins/shared/text/print_value.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr double firstLambda = 0.003; // nm, at the origin of the spectrum
constexpr double lambdaPerPixel = 0.0001;
constexpr int spectrumHeight = 120;

constexpr double xPerPixel = 0.01 / 9.5; // nm
constexpr int packetHeight = 60;

constexpr int overhang = 5; // of a curve over its marked width

void AddVerticalAxis(TObj* parent, int id, double from, int height)
{
    constexpr int steps = 5; // from 0 to 1
    auto* const axis = new TVAxisDecoration(parent, PointOf(id), TextOf(id), from, 1.0, 1.0 / steps,
                                            {height, steps}, rfReversed | rfOtherSide | rfNoLabels);
    axis->SetArrow(3, 19);
}

// Its caption stands below the numbers, where no curve comes.
void AddHorizontalAxis(TObj* parent, int id, double from, double to, double step, const TFraction& pixels)
{
    auto* const axis = new THAxisDecoration(parent, PointOf(id), "", from, to, step, pixels, 0);
    axis->SetBlock(&TScale::block5);
    new TTextDecoration(axis, axis->GetEndPoint().OffsetBy(5, 29), TextOf(id), true, TA_RIGHT | TA_BOTTOM);
}

// `heightAt` takes a column and answers pixels above the axis.
template <class F>
void DrawCurve(TDC& dc, TColor color, int from, int to, F heightAt)
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(color));
    dc.MoveTo(from, RoundInt(-heightAt(from)));
    for (int x = from + 1; x <= to; ++x)
        dc.LineTo(x, RoundInt(-heightAt(x)));
}

void DrawWidth(TDC& dc, int left, int right, int labelId)
{
    constexpr int y = -50;
    constexpr int arrow = 20;
    constexpr int headSize = 9;
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColour::frGray));
    for (const int x : {left, right})
        DrawLine(dc, {x, 0}, {x, y - 5});
    DrawArrow(dc, {left - arrow, y}, {left, y}, headSize);
    DrawArrow(dc, {right + arrow, y}, {right, y}, headSize);
    PrintText(dc, {right + arrow, y - 2}, labelId, TA_RIGHT | TA_BOTTOM);
}

} // namespace

void TWvAmpl::Add(TObjWindow* window, const TWavePacket& packet)
{
    AddVerticalAxis(window, AXIS_A, 0, spectrumHeight);
    AddHorizontalAxis(window, AXIS_LAMBDA, 0.3, 1.2, 0.1, {10, 1});
    new TWvAmpl(window, packet);
}

TWvAmpl::TWvAmpl(TObj* parent, const TWavePacket& packet)
    : TRectRgn(parent, ID_SPECTRUM, PointOf(AXIS_LAMBDA),
               RectOf(ID_SPECTRUM).OffsetBy(-PointOf(AXIS_LAMBDA))),
      packet_(packet)
{
}

void TWvAmpl::Show(TDC& dc) const
{
    const auto column = [](double lambda) { return RoundInt((lambda - firstLambda) / lambdaPerPixel); };
    const int first = column(packet_.wavelength - packet_.spread / 2);
    const int last = column(packet_.wavelength + packet_.spread / 2);
    DrawCurve(dc, TColour::red, 0, last + overhang,
              [this](int x) { return spectrumHeight * packet_.Spectrum(firstLambda + x * lambdaPerPixel); });
    DrawWidth(dc, first, last, TEXT_DELTA_LAMBDA);
}

void TWvPacket::Add(TObjWindow* window, const TWavePacket& packet)
{
    AddVerticalAxis(window, AXIS_PSI, -1.4, packetHeight);
    AddHorizontalAxis(window, AXIS_X, -10, 9, 1, {19, 2});
    new TWvPacket(window, packet);
}

TWvPacket::TWvPacket(TObj* parent, const TWavePacket& packet)
    : TRectRgn(parent, ID_PACKET, PointOf(AXIS_X), RectOf(ID_PACKET).OffsetBy(-PointOf(AXIS_X))),
      packet_(packet)
{
}

void TWvPacket::Show(TDC& dc) const
{
    const int half = RoundInt(packet_.Length() / 2 / xPerPixel);
    const int end = half + overhang;
    DrawCurve(dc, TColour::green, -end, end,
              [this](int x) { return packetHeight * packet_.Psi(x * xPerPixel); });
    for (const int side : {1, -1})
        DrawCurve(dc, TColour::frGray, -end, end,
                  [this, side](int x) { return side * packetHeight * packet_.Envelope(x * xPerPixel); });
    DrawWidth(dc, -half, half, TEXT_DELTA_X);
}
