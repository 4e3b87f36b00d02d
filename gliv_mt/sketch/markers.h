#pragma once

#include "gliv_mt/figures/plane_point.h"

#include <optional>

class TGeSketchContext;

// A sign that a sketch draws over its figures, at a point of the plane. Whoever makes it owns it; it is in
// its sketch until one of the two dies.
class TGeMarker
{
public:
    TGeMarker(TGeSketchContext* sketch, const TDAPoint& position);
    virtual ~TGeMarker() { Leave(); }
    TGeMarker(const TGeMarker&) = delete;

    TGeSketchContext* GetSketch() const { return sketch_; } // null while it is in none
    const TDAPoint& GetPosition() const { return position_; }
    void SetPosition(const TDAPoint& position);
    void Show(TDC& dc) const;

    virtual void DrawMarker(TDC& dc) const = 0; // round (0, 0)
    virtual void OnComingIn();
    virtual void OnGoingAway();
    virtual void BeginShow() const {}
    virtual bool IsQuick() const { return false; }

protected:
    void Leave();

private:
    friend class TGeSketchContext;
    TGeSketchContext* sketch_ = nullptr;
    TDAPoint position_;
};

// Keeps the pixels under itself, so that it moves without the sketch being drawn anew. A sketch takes only
// one of them. Unless a derived class draws something else, it is a dotted frame.
class TGeQuickMarker : public TGeMarker
{
public:
    TGeQuickMarker(TGeSketchContext* sketch, const TDAPoint& position, const TRect& rect);
    ~TGeQuickMarker() override { Leave(); }

    void SetRect(const TRect& rect) { rect_ = rect; }
    TRect GetOwnersRect() const; // in the sketch
    void Save() const;
    void Restore();

    void DrawMarker(TDC& dc) const override;
    void OnComingIn() override;
    void OnGoingAway() override { Restore(); }
    void BeginShow() const override { Save(); }
    bool IsQuick() const override { return true; }

private:
    TRect rect_;
    mutable std::optional<TRect> saved_; // the sketch may have moved since
};
