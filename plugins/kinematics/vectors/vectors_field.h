#pragma once

#include "gliv/core/mouse_regions.h"
#include "gliv/core/object_window.h"
#include "plugins/kinematics/vectors/vector_operation.h"
#include "winlib/values/numbers.h"

class TArrowDecorationBase;

// What the field tells. None of it contains evChoice, to which the field listens: what it sets doesn't come
// back.
inline constexpr TEvent evSetC = 0x20;  // the result is another
inline constexpr TEvent evSetAx = 0x40; // the user has dragged: double, for the bands
inline constexpr TEvent evSetAy = 0x80;
inline constexpr TEvent evSetBx = 0x200;
inline constexpr TEvent evSetBy = 0x400;
inline constexpr TEvent evMoveA = 0x100; // a handle follows a band
inline constexpr TEvent evMoveB = 0x800;

// Keeps handles on the crossings of the net, inside a rectangle around the origin.
class TRectPointConvertor : public TMouseOperatingRgn::TPointConvertor
{
public:
    explicit TRectPointConvertor(const TRect& rect) : rect_(rect) {}
    TPoint GetNearestPoint(const TPoint& p) const override;

private:
    TPoint OnBorder(const TPoint& p) const;
    TRect rect_;
};

// Squared paper with the arrows A, B and C. The heads of A and B can be dragged.
class TVectArea : public TBufWindow
{
public:
    explicit TVectArea(TObjWindow* parent);
    const TVectorOperation& Vectors() const { return vectors_; }

    // From the bands: double
    void RfSetAx(const TEvInfoBase* info) { SetA({Units(info), vectors_.a.y}); }
    void RfSetAy(const TEvInfoBase* info) { SetA({vectors_.a.x, Units(info)}); }
    void RfSetBx(const TEvInfoBase* info) { SetB({Units(info), vectors_.b.y}); }
    void RfSetBy(const TEvInfoBase* info) { SetB({vectors_.b.x, Units(info)}); }

    // From the handles: TPoint
    void RfDragA(const TEvInfoBase* info);
    void RfDragB(const TEvInfoBase* info);

    void RfSetOperation(const TEvInfoBase* info); // int: 0 adds, 1 subtracts

private:
    TArrowDecorationBase* AddArrow(const TPoint& units, TColor color, int labelId);
    TDraggableHandle* AddHandle(TArrowDecorationBase* arrow, int id);
    static int Units(const TEvInfoBase* info) { return RoundInt(EvValue<double>(info)); }
    void SetA(const TPoint& units);
    void SetB(const TPoint& units);
    void UpdateResult();

    TVectorOperation vectors_;
    const TRectPointConvertor convertor_;
    TDraggableHandle* handleA_;
    TDraggableHandle* handleB_;
    TArrowDecorationBase* arrowC_;
};
