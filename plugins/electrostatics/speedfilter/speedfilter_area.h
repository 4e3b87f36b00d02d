#pragma once

#include "gliv/core/object_window.h"
#include "plugins/electrostatics/speedfilter/crossed_fields.h"

class TFlyingParticle;
class TThickArrow;

// What the area tells when another kind of particle is chosen
inline constexpr TEvent evExponent = 4; // int: the speed band counts in this power of ten
inline constexpr TEvent evCharge = 8;
inline constexpr TEvent evMass = 16;

struct TSpeedfilterKind {
    explicit TSpeedfilterKind(int index);
    double mass;       // kg
    double charge;     // C
    double arrowScale; // pixels for 1 m/s
    double timeStep;   // seconds a tick
    int exponent;
    TColor color;
};

// The selector, and the particle that the clock moves through it. The origin is the particle's start. The
// trace exists only as pixels, and stays after the flight until anything is changed.
class TSpeedfilterArea : public TBufWindow
{
public:
    explicit TSpeedfilterArea(TObjWindow* parent);
    void DoStep(TDC& dc) override;
    void ChangeAppearance() override;

    const TSpeedfilterKind& Kind() const { return kind_; }
    void Start();
    void Stop();

    void RfSetE(const TEvInfoBase* info); // these three: double
    void RfSetB(const TEvInfoBase* info);
    void RfSetSpeed(const TEvInfoBase* info);
    void RfSetKind(const TEvInfoBase* info); // int

private:
    enum class TStage { beforeField, inField, passedExit };

    void AddFields();
    TCrossedFields Flight() const;
    TPoint ArrowVector() const;
    TPoint Advance();
    bool EndsFlight(const TPoint& place) const;
    TPoint CutAtWall(const TPoint& from, const TPoint& to) const;

    TSpeedfilterKind kind_;
    double field_;     // V/m
    double induction_; // T
    double speed_;     // in the band's unit

    TStage stage_ = TStage::beforeField;
    long steps_ = 0; // since the start, then since the fields were entered

    // Pixels
    const double pixelsPerMetre_;
    const int xLeft_, xRight_, halfGap_; // of the fields
    const int xEntrance_, xExit_;        // the inner faces of the collimators
    const int slit_;
    const int xLimit_;

    TThickArrow* speedArrow_;
    TFlyingParticle* particle_;
};
