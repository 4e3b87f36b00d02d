#include "gliv_mt/sketch/replica.h"

#include "gliv/core/object_window.h"
#include "gliv_mt/figures/figure_drawing.h"
#include "gliv_mt/resources.h"
#include "gliv_mt/sketch/markers.h"
#include "gliv_mt/sketch/sketch_pnc.h"

namespace
{

constexpr int centreReach = 5;

// Moves the replica by its centre. The turning handle tells where to.
class TCentreDND : public TDragAndDrop
{
public:
    TCentreDND(TGeSketchReplica* replica, TGeRotateReplicaDND* handle)
        : TDragAndDrop(replica, 0), handle_(handle)
    {
    }
    bool Contains(const TPoint& p) const override
    {
        return handle_->IsVisible() && TGeSketchReplica::IsNearCenter(p);
    }
    void SetPosition(const TPoint& p, TEvent event) override { handle_->SetPosition(p, event); }
    void UpActions(const TPoint& p) override { handle_->UpActions(p); }

private:
    TGeRotateReplicaDND* handle_;
};

} // namespace

TGeSketchReplica::TGeSketchReplica(TGeSketchContext* source, int id, const TPoint& origin, double angle)
    : TGeSketchContext(source, id, origin, source->GetFactoredScale(), source->GetZeroPoint(),
                       TUse::ForShowing),
      source_(source), angle_(angle), handle_(new TGeRotateReplicaDND(this, id))
{
    new TCentreDND(this, handle_);
    GetPNC()->EnableWork(false);
    GetPNC()->SetName(""); // the name of the id is the handle's
    TGeSketchReplica::EnableInput(false);
}

TGeSketchReplica::TGeSketchReplica(TGeSketchContext* source, int id, double angle)
    : TGeSketchReplica(source, id, source->refPoint, angle)
{
}

void TGeSketchReplica::MakeReplicaFrom(const TGeSketchContext* source, bool setAngle, double angle)
{
    SetScale(source->GetScale());
    SetZeroPoint(source->GetZeroPoint());
    if (setAngle)
        SetAngle(angle);
    DeleteAll();
    for (int i = 0; i < source->GetNumFigures(); ++i) {
        const std::unique_ptr<TGeGeomFigureBase> copy(source->GetGeFigure(i)->CreateCopy());
        copy->SetStyle(TGeGeomFigureStyle::stMovable);
        AddNewFigure(*copy);
    }
    EnableInput(true);
}

void TGeSketchReplica::ClearReplica()
{
    DeleteAll();
    EnableInput(false);
}

void TGeSketchReplica::SetAngle(double angle)
{
    angle_ = angle;
    RequestRedraw();
}

TPoint TGeSketchReplica::GetPoint(const TGraphPosition& p) const
{
    return TGeSketchContext::GetPoint(GetZeroPoint() + Rotated(TDAPoint(p) - GetZeroPoint(), angle_));
}

TGraphPosition TGeSketchReplica::GetPosition(const TPoint& p) const
{
    return GetZeroPoint() + Rotated({p.x / xScale, p.y / yScale}, -angle_);
}

bool TGeSketchReplica::IsNearCenter(const TPoint& p)
{
    return std::abs(p.x) < centreReach && std::abs(p.y) < centreReach;
}

TPoint TGeSketchReplica::GetNearestPoint(const TPoint& p) const
{
    if (!IsNearCenter(p))
        return p;
    const auto pushed = [](int coordinate) { return coordinate > 0 ? centreReach : -centreReach; };
    return std::abs(p.x) < std::abs(p.y) ? TPoint(pushed(p.x), p.y) : TPoint(p.x, pushed(p.y));
}

void TGeSketchReplica::EnableInput(bool on)
{
    SetLook(inputEnabled_, on);
    handle_->EnableWork(on);
}

bool TGeSketchReplica::Contains(const TPoint& p) const
{
    for (int i = 0; i < GetNumFigures(); ++i)
        if (GetGeFigure(i)->IsNear(p, false))
            return true;
    return false;
}

// The source's quick marker steps aside meanwhile: it would put back pixels without the replica.
void TGeSketchReplica::Show(TDC& dc) const
{
    if (!inputEnabled_)
        return;
    TGeMarker* const marker = source_->GetQuickMarker();
    if (marker)
        marker->OnGoingAway();
    ShowFigures(dc);
    DrawAsterisk(dc, {}, TColor::LtRed);
    NoteDrawn(dc, {-10, -10, 10, 10});
    if (marker)
        marker->OnComingIn();
}

void TGeSketchReplica::DoStep(TDC&)
{
    if (!redraw_)
        return;
    GetObjWindow()->ShowAll();
    redraw_ = false;
}

double TGeRotateReplicaDND::dDrag = 0;

TGeRotateReplicaDND::TGeRotateReplicaDND(TGeSketchReplica* replica, int id)
    : TMouseOperatingRgn(replica, id, *replica), replica_(replica)
{
}

void TGeRotateReplicaDND::SetupObj()
{
    MoveObjectTo(GetPosition());
    TMouseOperatingRgn::SetupObj();
}

bool TGeRotateReplicaDND::Contains(const TPoint& p) const
{
    return !TGeSketchReplica::IsNearCenter(p) && replica_->Contains(p);
}

int TGeRotateReplicaDND::GetReadyCursor() const
{
    return CURSOR_OPEN_HAND;
}

int TGeRotateReplicaDND::GetBusyCursor() const
{
    return CURSOR_CLOSED_HAND;
}

void TGeRotateReplicaDND::DownActions(const TPoint& p)
{
    dDrag = GeAngle(p) - replica_->GetTurnAngle();
}

void TGeRotateReplicaDND::MoveActions(const TPoint& p)
{
    RotateObjectTo(GeAngle(GetConvertor().GetNearestPoint(p)) - dDrag);
}

void TGeRotateReplicaDND::SetPosition(const TPoint& p, TEvent event)
{
    MoveObjectTo(p);
    RaiseEventPassPoint(event);
}

void TGeRotateReplicaDND::MoveObjectTo(const TPoint& p)
{
    const TGeInRectMover window({-replica_->GetParentObj()->GetAbsRefPoint(), GetObjWindow()->Size()});
    replica_->refPoint = window.GetNearestPoint(p);
    replica_->RequestRedraw();
}
