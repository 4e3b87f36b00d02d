#pragma once

#include "gliv/core/region.h"

struct TPointCharges;

// Lines that fill the whole picture, symmetric about the axis of the charges. They are traced anew for every
// drawing.
class TLinesRgn : public TRgn
{
public:
    TLinesRgn(TObjWindow* picture, int id, const TPointCharges& charges);
    bool Contains(const TPoint&) const override { return true; }
    TRect GetRoughRect() const override { return {}; }

protected:
    const TPointCharges& charges_;
};

class TElectricLines : public TLinesRgn
{
public:
    using TLinesRgn::TLinesRgn;
    void Show(TDC& dc) const override;

private:
    void DrawRays(TDC& dc) const;
};

class TPotentialLines : public TLinesRgn
{
public:
    using TLinesRgn::TLinesRgn;
    void Show(TDC& dc) const override;
};
