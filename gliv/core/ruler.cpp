#include "gliv/core/ruler.h"

#include "gliv/core/drawing.h"
#include "qlmislib/colours.h"
#include "qlmislib/fonts.h"
#include "winlib/values/numbers.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace
{

constexpr auto s = TScale::dsShort;
constexpr auto m = TScale::dsMedium;
constexpr auto l = TScale::dsLong;

// The height of a label and its distance from the dash.
constexpr int labelHeight = 8;

// A number that prints as zero has no sign.
string Label(double value, int accuracy)
{
    const string text = Format("%.*f", std::max(accuracy, 0), value);
    const bool isMinusZero = text.front() == '-' && text.find_first_not_of("-0.") == string::npos;
    return isMinusZero ? text.substr(1) : text;
}

double Radians(int degrees)
{
    return degrees * std::numbers::pi / 180;
}

} // namespace

const TScale::TBlock TScale::block10{l, s, s, s, s, m, s, s, s, s};
const TScale::TBlock TScale::block10_1{l, s, m, s, m, s, m, s, m, s};
const TScale::TBlock TScale::block8{l, s, m, s, m, s, m, s};
const TScale::TBlock TScale::block5{l, s, s, s, s};
const TScale::TBlock TScale::block4{l, s, s, s};
const TScale::TBlock TScale::block4_1{l, s, m, s};
const TScale::TBlock TScale::block3{l, s, s};
const TScale::TBlock TScale::block2{l, s};
const TScale::TBlock TScale::block1{m};
const TScale::TBlock TScale::block1_1{s};

TScale::TScale(double from, double to, double step)
    : origin(0), step(std::abs(step)), block(GetBestBlockFor(step))
{
    if (block == &block1)
        origin = from;
    SetRange(from, to);
}

TScale::TScale(double origin, double step, const TIntRange& range)
    : origin(origin), step(step), range(range), block(&block1)
{
}

int TScale::PosFromValue(double value) const
{
    return step == 0 ? 0 : RoundInt(std::clamp<double>((value - origin) / step, -farAway, farAway));
}

void TScale::SetRange(double first, double last)
{
    range = {PosFromValue(first), PosFromValue(last)};
}

const TScale::TBlock* TScale::GetBestBlockFor(double step)
{
    const double size = std::abs(step);
    const int threeDigits = RoundInt(size * std::pow(10, 2 - std::floor(std::log10(size))));
    switch (threeDigits) {
    case 100:
    case 1000:
        return &block10;
    case 200:
        return &block5;
    case 250:
        return &block4;
    case 500:
        return &block2;
    default:
        return &block1;
    }
}

TRuler::TRuler(double origin, double step, const TIntRange& range, const TFraction& ratio, uint flags)
    : TScale(origin, step, range), flags(flags), ratio(ratio)
{
    SetDefault();
}

TRuler::TRuler(double from, double to, double step, const TFraction& ratio, uint flags)
    : TScale(from, to, step), flags(flags), ratio(ratio)
{
    SetDefault();
}

TRuler::~TRuler() = default;

bool TRuler::ShouldDrawValue(int position) const
{
    const bool isWholeBlock = position % static_cast<int>(block->size()) == 0;
    return isWholeBlock && (!skipZero || std::abs(ValueFromPos(position)) > 0.0001);
}

void TRuler::SetDefault()
{
    SetDashLen(2, 4, 6);
    SetFactorOrder(0);
    SetColors(TColour::frg, TColour::bkGray);
    font = TTextSubsystem::scaleFont;
    SetBlock(block);
    const bool isZeroInside = ValueFromPos(range.first) * ValueFromPos(range.second) < 0;
    zeroPos = isZeroInside ? PosFromValue(0) : range.first;
}

void TRuler::SetBlock(const TBlock* pattern)
{
    block = pattern;
    if (flags & rfAutoGrays)
        SetAutoGrays();
    else
        SetGrays(range);
}

void TRuler::SetDashLen(int shortDash, int mediumDash, int longDash)
{
    dashLen_[dsShort] = shortDash;
    dashLen_[dsMedium] = mediumDash;
    dashLen_[dsLong] = longDash;
}

void TRuler::SetGrays(const TIntRange& grays)
{
    grays_ = {std::min(grays.first, range.first), std::max(grays.second, range.second)};
}

void TRuler::SetAutoGrays()
{
    const int blockSize = static_cast<int>(block->size());
    SetGrays({RoundDownToMultiple(range.first, blockSize), RoundUpToMultiple(range.second, blockSize)});
}

void TRuler::SetRange(const TIntRange& blacks)
{
    range = blacks;
    SetGrays(grays_);
}

void TRuler::SetRange(double first, double last)
{
    SetRange(TIntRange{PosFromValue(first), PosFromValue(last)});
}

void TRuler::SetFactorOrder(int order)
{
    factorOrder_ = order;
    factor_ = std::pow(10, order);
    accuracy = GetBestAccuracy();
}

int TRuler::GetBestAccuracy() const
{
    const double shownStep = std::abs(step * factor_);
    if (shownStep == 0)
        return 0;
    const int order = RoundInt(std::floor(std::log10(shownStep)));
    if (order == -1)
        return 1;
    return std::max(-order - 1, 0); // labels stand at whole blocks, which are rounder than a step
}

void TRuler::SetColors(TColor black, TColor gray)
{
    blackColor_ = black;
    grayColor_ = gray;
    blackPen_ = TPen(black);
    grayPen_ = TPen(gray);
}

void TRuler::SetupBlack(TDC& dc) const
{
    dc.SelectObject(blackPen_);
    dc.SetTextColor(blackColor_);
}

void TRuler::SetupGray(TDC& dc) const
{
    dc.SelectObject(grayPen_);
    dc.SetTextColor(grayColor_);
}

int TRuler::CoordFromPos(int position) const
{
    if (ratio.denominator == 0)
        return 0;
    const double coord = (static_cast<double>(position) - zeroPos) * ratio.numerator / ratio.denominator;
    return TruncInt(std::clamp<double>(flags & rfReversed ? -coord : coord, -farAway, farAway));
}

int TRuler::PosFromCoord(int coord) const
{
    if (ratio.numerator == 0)
        return zeroPos;
    return RoundInt(static_cast<double>(ratio.denominator) * coord / ratio.numerator + zeroPos);
}

int TRuler::GetBlacksLen() const
{
    return std::abs(CoordFromPos(range.second) - CoordFromPos(range.first)) + 1;
}

int TRuler::GetGraysLen() const
{
    return std::abs(CoordFromPos(grays_.second) - CoordFromPos(grays_.first)) + 1;
}

void TRuler::Draw(TDC& dc, const TPoint& at) const
{
    const TPenSaver penSaver(dc);
    const TFontSaver fontSaver(dc);
    if (font)
        dc.SelectObject(*font);
    dc.SetBkMode(TRANSPARENT);
    dc.SetTextAlign(GetTextAlign());

    // A range that comes from a division by zero must not hold the program up.
    constexpr int mostPositions = 1 << 20;
    const int last = std::min(grays_.second, grays_.first + mostPositions);
    const int blockSize = static_cast<int>(block->size());
    int inBlock = grays_.first - RoundDownToMultiple(grays_.first, blockSize);
    bool isBlack = true;
    SetupBlack(dc);
    for (int position = grays_.first; position <= last; ++position) {
        const bool isInRange = range.first <= position && position <= range.second;
        if (isInRange && !isBlack)
            SetupBlack(dc);
        if (!isInRange && isBlack)
            SetupGray(dc);
        isBlack = isInRange;

        const int coord = CoordFromPos(position);
        const TPoint dash = at + PointFromCoord(coord);
        const TDashStyle style = (*block)[inBlock];
        if (!(flags & rfNoDashes))
            DrawDash(dc, dash, coord, style);
        if (!(flags & rfNoLabels) && ShouldDrawValue(position))
            dc.TextOut(dash + ValuePlace(coord, style), Label(ValueFromPos(position) * factor_, accuracy));
        inBlock = (inBlock + 1) % blockSize;
    }
}

TPoint THRuler::ValuePlace(int, TDashStyle style) const
{
    return {0, IsSameSide() ? DashLen(style) + labelHeight : -DashLen(style)};
}

TSize THRuler::GetSize() const
{
    return {GetGraysLen(), 14};
}

void THRuler::DrawDash(TDC& dc, const TPoint& at, int, TDashStyle style) const
{
    DrawLine(dc, at, at.OffsetBy(0, IsSameSide() ? DashLen(style) : -DashLen(style)));
}

TPoint TVRuler::ValuePlace(int, TDashStyle style) const
{
    const int distance = DashLen(style) + 1;
    return {IsSameSide() ? -distance : distance, 0};
}

TSize TVRuler::GetSize() const
{
    return {0, GetGraysLen()};
}

uint TVRuler::GetTextAlign() const
{
    return TA_BASELINE | (IsSameSide() ? TA_RIGHT : TA_LEFT);
}

void TVRuler::DrawDash(TDC& dc, const TPoint& at, int, TDashStyle style) const
{
    DrawLine(dc, at, at.OffsetBy(IsSameSide() ? -DashLen(style) : DashLen(style), 0));
}

bool TRRuler::ShouldDrawValue(int position) const
{
    const int turned = std::abs(CoordFromPos(position) - CoordFromPos(GetGrays().first));
    const bool isWholeTurn = turned != 0 && turned % 360 == 0;
    return !isWholeTurn && TRuler::ShouldDrawValue(position);
}

TPoint TRRuler::ValuePlace(int coord, TDashStyle style) const
{
    const int distance = DashLen(style) + labelHeight;
    return PointFrom(IsSameSide() ? distance : -distance, Radians(coord)).OffsetBy(0, 3);
}

TPoint TRRuler::PointFromCoord(int coord) const
{
    return PointFrom(radius, Radians(coord));
}

void TRRuler::DrawDash(TDC& dc, const TPoint& at, int coord, TDashStyle style) const
{
    const int length = IsSameSide() ? DashLen(style) : -DashLen(style);
    DrawLine(dc, at, at + PointFrom(length, Radians(coord)));
}
