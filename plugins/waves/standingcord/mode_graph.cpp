#include "plugins/waves/standingcord/mode_graph.h"

#include "gliv/core/curves.h"
#include "gliv/core/host_window.h"
#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugins/waves/standingcord/resources.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr int pixelsPerMode = 14;
constexpr int highestMode = 7;
constexpr double maxFrequency = TDrivenString::maxFrequency;
constexpr int axisLength = maxFrequency * TNSMFreqGraf::pixelsPerHertz;
constexpr int markerSize = 5;
constexpr int handleSize = 15;
constexpr double roundingError = 1e-6;

void DrawModeLine(TDC& dc, double fundamental)
{
    DrawLine(dc, {}, {axisLength, RoundInt(-pixelsPerMode * maxFrequency / fundamental)});
}

} // namespace

TNSMFreqGraf::TNSMFreqGraf(TObjWindow* parent)
    : TBufWindow(parent, ID_GRAPH, RectOf(ID_GRAPH), PointOf(ID_GRAPH)),
      TShowHideBase(parent->GetHost(), ID_GRAPH, PluginModule(), false)
{
    new THAxisDecoration(this, {}, TextOf(TEXT_AXIS_F), 0.0, maxFrequency, 1, {pixelsPerHertz, 1},
                         rfNoLabels);
    modeRuler_ = new TVAxisDecoration(this, {}, TextOf(TEXT_AXIS_N), 0.0, highestMode, 1, {pixelsPerMode, 1},
                                      rfReversed | rfOtherSide);
    modeRuler_->SetBlock(&TScale::block1);

    marker_ = new TStateMarker(this, ID_GRAPH, OnLine(frequency_), TColour::bkg, markerSize);
    handle_ = new TInLineDH(this, ID_HANDLE, OnLine(frequency_), OnLine(TDrivenString::minFrequency),
                            OnLine(maxFrequency), handleSize);
    Bind(marker_, ID_HANDLE, evDefault, &TObj::RfSetRefPoint);
    Bind(this, ID_HANDLE, evDefault, &TObj::RfShowAll);
}

TPoint TNSMFreqGraf::OnLine(double frequency) const
{
    return {TruncInt(pixelsPerHertz * frequency + roundingError),
            -TruncInt(pixelsPerMode * frequency / fundamental_ + roundingError)};
}

void TNSMFreqGraf::PlaceMarker()
{
    handle_->MoveSelfTo(OnLine(frequency_));
    marker_->refPoint = OnLine(frequency_);
}

void TNSMFreqGraf::Recalculate()
{
    const double fundamental = FundamentalFrequency(mass_, tension_);
    if (fundamental != fundamental_)
        history_.insert(fundamental_);
    fundamental_ = fundamental;
    handle_->SetFirstPoint(OnLine(TDrivenString::minFrequency));
    handle_->SetSecondPoint(OnLine(maxFrequency));
    PlaceMarker();
    RaiseEvent(evSet, TEvInfo<double>(fundamental_));
    ShowAll();
}

void TNSMFreqGraf::RfSetMass(const TEvInfoBase* info)
{
    mass_ = EvValue<double>(info);
    Recalculate();
}

void TNSMFreqGraf::RfSetTension(const TEvInfoBase* info)
{
    tension_ = EvValue<double>(info);
    Recalculate();
}

void TNSMFreqGraf::RfSetFrequency(const TEvInfoBase* info)
{
    frequency_ = EvValue<double>(info);
    PlaceMarker();
    ShowAll();
}

void TNSMFreqGraf::RfClear(const TEvInfoBase*)
{
    history_.clear();
    ShowAll();
}

void TNSMFreqGraf::ChangeState()
{
    constexpr uint bare = rfNoDashes | rfNoLabels;
    modeRuler_->flags = AreDataShown() ? modeRuler_->flags & ~bare : modeRuler_->flags | bare;
    marker_->EnableWork(AreDataShown());
    if (GetSetupNumber())
        ShowAll();
}

void TNSMFreqGraf::Show(TDC& dc) const
{
    TObjWindow::Show(dc);
    DrawRelief(dc, GetRect(), rsField, false);
    if (AreDataShown())
        DrawData(dc);
    SetWholeUpdatedRect(dc);
}

// f_n = n f₁
std::vector<int> TNSMFreqGraf::ResonanceColumns() const
{
    std::vector<int> columns;
    for (int n = 1; n <= highestMode && n * fundamental_ < maxFrequency - roundingError; ++n)
        columns.push_back(RoundInt(pixelsPerHertz * n * fundamental_));
    return columns;
}

void TNSMFreqGraf::DrawGrid(TDC& dc) const
{
    dc.SetBkMode(TRANSPARENT);
    dc.SelectObject(TPen(TColour::bkGray, 1, PS_DOT));
    for (const int x : ResonanceColumns())
        DrawLine(dc, {x, 0}, {x, -pixelsPerMode * highestMode});
    for (int n = 1; n <= highestMode; ++n)
        DrawLine(dc, {0, -pixelsPerMode * n}, {axisLength, -pixelsPerMode * n});
}

void TNSMFreqGraf::DrawData(TDC& dc) const
{
    const TPenSaver pen(dc);
    DrawGrid(dc);
    dc.SelectObject(TPen(TColour::bkGray));
    for (const double former : history_)
        DrawModeLine(dc, former);
    dc.SelectObject(TPen(TColour::frg));
    DrawModeLine(dc, fundamental_);
    int n = 0;
    for (const int x : ResonanceColumns())
        TMetaTextEngine(Format(TextOf(FORMAT_RESONANCE).c_str(), ++n)).Draw(dc, {x, 5}, TA_CENTER | TA_TOP);
}
