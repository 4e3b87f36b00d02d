#pragma once

#include "gliv/core/mouse_regions.h"
#include "gliv_mt/sketch/sketch_context.h"

class TGeRotateReplicaDND;

// A copy of a sketch's figures that lies over the sketch, like tracing paper. The user turns it by its
// figures and moves it by its centre; instruments don't work in it. Empty and unseen until it is made from a
// sketch.
class TGeSketchReplica : public TGeSketchContext, public TMouseOperatingRgn::TPointConvertor
{
public:
    TGeSketchReplica(TGeSketchContext* source, int id, const TPoint& origin, double angle);
    TGeSketchReplica(TGeSketchContext* source, int id, double angle); // at the source's reference point

    void MakeReplicaFrom(const TGeSketchContext* source, bool setAngle, double angle);
    void ClearReplica();
    void SetAngle(double angle);
    double GetTurnAngle() const override { return angle_; }

    TPoint GetPoint(const TGraphPosition& p) const override;
    TGraphPosition GetPosition(const TPoint& p) const override;
    static bool IsNearCenter(const TPoint& p);
    TPoint GetNearestPoint(const TPoint& p) const override; // that is not near the centre

    void EnableInput(bool on) override;
    bool Contains(const TPoint& p) const override;
    TRect GetRoughRect() const override { return GetWindowRect(); }
    void Show(TDC& dc) const override;
    void DoStep(TDC& dc) override;

private:
    TGeSketchContext* source_;
    double angle_;
    TGeRotateReplicaDND* handle_;
};

// Turns a replica with the mouse. Its position is the place of the replica's centre in the source.
class TGeRotateReplicaDND : public TMouseOperatingRgn
{
public:
    TGeRotateReplicaDND(TGeSketchReplica* replica, int id);

    void SetupObj() override;
    bool Contains(const TPoint& p) const override;
    TRect GetRoughRect() const override { return replica_->GetRoughRect(); }
    int GetReadyCursor() const override;
    int GetBusyCursor() const override;
    void DownActions(const TPoint& p) override;
    void MoveActions(const TPoint& p) override;
    void UpActions(const TPoint&) override { RaiseEventPassPoint(evSet); }
    TPoint GetPosition() const override { return replica_->refPoint; }
    void SetPosition(const TPoint& p, TEvent event) override;
    bool IsCorrect(const TPoint&) const override { return true; }
    virtual void MoveObjectTo(const TPoint& p); // inside the window
    virtual void RotateObjectTo(double angle) { replica_->SetAngle(angle); }

    static double dDrag; // the grip: the mouse's direction less the replica's angle

private:
    TGeSketchReplica* replica_;
};
