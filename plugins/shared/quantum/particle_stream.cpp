#include "plugins/shared/quantum/particle_stream.h"

#include "gliv/core/counters.h"
#include "gliv/core/decorations.h"
#include "gliv/core/host_window.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/drawing/circles.h"
#include "plugins/shared/quantum/hit_table.h"
#include "plugins/shared/text/print_value.h"
#include "winlib/values/numbers.h"

TParticleStreamWindow::TParticleStreamWindow(TObjWindow* parent, int id, const TRect& rect,
                                             const TStream& stream)
    : TBufWindow(parent, id, rect, {}), stream_(stream), counter_(new TStepCounter(this))
{
    SetBkColor(TColor::Black);
    new TExternalRelief(this);
    *counter_ >> stream.running;
}

void TParticleStreamWindow::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColor::White));
    const TPoint label((stream_.obstacleX + stream_.screen.left) / 2 + 3, Height() - 12);
    DrawArrow(dc, label.OffsetBy(-10, 0), {stream_.obstacleX + 3, label.y}, headSize);
    DrawArrow(dc, label.OffsetBy(10, 0), {stream_.screen.left, label.y}, headSize);
    PrintText(dc, label, stream_.distanceText, TA_CENTER | TA_MIDDLE);
    dc.FrameRect(stream_.screen, TBrush(TColor::White));
}

void TParticleStreamWindow::DoStep(TDC& dc)
{
    if (!IsRunning())
        return;
    if (Steps() >= stream_.stepsPerProcess) {
        CompleteProcess("");
        RestartCount();
    }
    DrawHits(dc, Advance(particles_));
    DrawParticles(dc);
}

bool TParticleStreamWindow::IsRunning() const
{
    return GetHost()->GetMode() == stream_.running;
}

int TParticleStreamWindow::Steps() const
{
    return counter_->count;
}

void TParticleStreamWindow::RestartCount()
{
    counter_->count = 0;
}

void TParticleStreamWindow::Clear()
{
    particles_.clear();
    RestartCount();
    ShowAll();
}

void TParticleStreamWindow::Blacken(TDC& dc, const TRect& rect) const
{
    dc.FillRect(rect, GetBkBrush());
    AddUpdatedRect(dc, rect);
}

void TParticleStreamWindow::DrawParticles(TDC& dc) const
{
    Blacken(dc, {0, 0, stream_.flightWidth, Height()});
    const TBrush brush(stream_.color);
    for (const TPoint& particle : particles_)
        dc.FillRect(SquareAround(particle, 1), brush);
}

void TParticleStreamWindow::DrawHits(TDC& dc, int count) const
{
    const TRect inside = stream_.screen.InflatedBy(-1, -1);
    for (int i = 0; i < count; ++i) {
        const int y = stream_.middleRow + Hits().RandomRow();
        dc.SetPixel({inside.left + Rand() % inside.Width(), y}, stream_.color);
    }
    AddUpdatedRect(dc, inside);
}
