#pragma once

#include "gliv/core/region.h"

class TFloatingBand;
class TPipe;
class TRectPNC;

// The pipe is drawn with one pixel for a millimetre, around this row.
inline constexpr int pipeAxis = 230;
inline constexpr int heightLine = 20; // the column in a section where its height is measured
inline constexpr int headSize = 9;
inline constexpr TColor liquidColor = TColor::LtBlue;

// A straight section with its pressure tube and its dimensions. Its band and the handle at its upper wall
// follow each other while one of them is dragged; the section changes at the release, and then raises evSet.
class TTube : public TRectRgn
{
public:
    TTube(TObj* parent, TPipe& pipe, int section, TFloatingBand& band);
    void Show(TDC& dc) const override;

    void RfBand(const TEvInfoBase* info);   // double
    void RfHandle(const TEvInfoBase* info); // TPoint

private:
    void SetDiameter(double diameter);
    void DrawDimensions(TDC& dc, int radius, int height) const;

    TPipe& pipe_;
    int section_;
    TFloatingBand& band_;
    TRectPNC* handle_;
};

// The cone that follows a section
class TTransistor : public TRectRgn
{
public:
    TTransistor(TObj* parent, const TPipe& pipe, int section);
    void Show(TDC& dc) const override;

private:
    const TPipe& pipe_;
    int section_;
};
