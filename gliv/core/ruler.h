#pragma once

#include "gliv/core/geometry.h"
#include "winlib/draw/dc.h"

#include <vector>

// Maps integer positions to values: value = origin + position · step. Positions carry a repeating pattern of
// dashes.
class TScale
{
public:
    enum TDashStyle { dsShort, dsMedium, dsLong };
    using TBlock = std::vector<TDashStyle>;
    static const TBlock block10, block10_1, block8, block5, block4, block4_1, block3, block2, block1,
        block1_1;

    // A round step puts positions on whole multiples of it; any other counts from `from`.
    TScale(double from, double to, double step);
    TScale(double origin, double step, const TIntRange& range);

    double ValueFromPos(int position) const { return origin + position * step; }
    int PosFromValue(double value) const;
    void SetRange(double first, double last);
    static const TBlock* GetBestBlockFor(double step);

    double origin;
    double step;
    TIntRange range; // the allowed positions, drawn in black
    const TBlock* block;
};

inline constexpr uint rfReversed = 1;   // coordinates are negated
inline constexpr uint rfOtherSide = 2;  // dashes and labels on the other side of the line
inline constexpr uint rfAutoGrays = 16; // the gray range is the black one widened to whole blocks
inline constexpr uint rfNoDashes = 32;
inline constexpr uint rfNoLabels = 64;

// A scale that draws itself, along a line or a circle.
class TRuler : public TScale
{
public:
    TRuler(double origin, double step, const TIntRange& range, const TFraction& ratio, uint flags);
    TRuler(double from, double to, double step, const TFraction& ratio, uint flags);
    virtual ~TRuler();
    TRuler(const TRuler&) = delete;

    virtual TPoint ValuePlace(int coord, TDashStyle style) const = 0; // of the label, relative to the dash
    virtual TSize GetSize() const { return {}; }
    virtual TPoint PointFromCoord(int coord) const = 0;
    virtual bool ShouldDrawValue(int position) const;
    virtual uint GetTextAlign() const { return TA_CENTER | TA_BASELINE; }
    virtual void DrawDash(TDC& dc, const TPoint& at, int coord, TDashStyle style) const = 0;

    void SetDefault();
    void SetBlock(const TBlock* pattern);
    void SetDashLen(int shortDash, int mediumDash, int longDash);
    void SetGrays(const TIntRange& grays);
    void SetAutoGrays();
    void SetRange(const TIntRange& blacks);
    void SetRange(double first, double last);
    void SetFactorOrder(int order); // labels show value · 10^order
    int GetBestAccuracy() const;
    void SetColors(TColor black, TColor gray);
    void SetupBlack(TDC& dc) const;
    void SetupGray(TDC& dc) const;
    int CoordFromPos(int position) const;
    int PosFromCoord(int coord) const;
    int GetBlacksLen() const;
    int GetGraysLen() const;
    void Draw(TDC& dc, const TPoint& at) const;

    const TIntRange& GetGrays() const { return grays_; }
    int GetFactorOrder() const { return factorOrder_; }
    double GetFactor() const { return factor_; }
    TColor GetBlackColor() const { return blackColor_; }
    bool IsSameSide() const { return !(flags & rfReversed) == !(flags & rfOtherSide); }

    uint flags;
    TFraction ratio;  // coordinate units per position
    int zeroPos = 0;  // the position at coordinate 0
    int accuracy = 0; // digits after the decimal point
    bool skipZero = false;
    const TFont* font = nullptr;

protected:
    int DashLen(TDashStyle style) const { return dashLen_[style]; }

private:
    int dashLen_[3] = {2, 4, 6};
    TIntRange grays_;
    int factorOrder_ = 0;
    double factor_ = 1;
    TColor grayColor_, blackColor_;
    TPen grayPen_{grayColor_}, blackPen_{blackColor_};
};

class THRuler : public TRuler
{
public:
    using TRuler::TRuler;
    TPoint ValuePlace(int coord, TDashStyle style) const override;
    TSize GetSize() const override;
    TPoint PointFromCoord(int coord) const override { return {coord, 0}; }
    void DrawDash(TDC& dc, const TPoint& at, int coord, TDashStyle style) const override;
};

class TVRuler : public TRuler
{
public:
    using TRuler::TRuler;
    TPoint ValuePlace(int coord, TDashStyle style) const override;
    TSize GetSize() const override;
    TPoint PointFromCoord(int coord) const override { return {0, coord}; }
    uint GetTextAlign() const override;
    void DrawDash(TDC& dc, const TPoint& at, int coord, TDashStyle style) const override;
};

// Coordinates are degrees counter-clockwise from the right.
class TRRuler : public TRuler
{
public:
    using TRuler::TRuler;
    bool ShouldDrawValue(int position) const override; // on a full dial the last label would hide the first
    TPoint ValuePlace(int coord, TDashStyle style) const override;
    TPoint PointFromCoord(int coord) const override;
    void DrawDash(TDC& dc, const TPoint& at, int coord, TDashStyle style) const override;
    int radius = 0;
};
