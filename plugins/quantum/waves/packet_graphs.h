#pragma once

#include "gliv/core/region.h"

struct TWavePacket;

// Each of the two graphs puts its axes into the window, below itself.

// The spectral function A(λ) with its width.
class TWvAmpl : public TRectRgn
{
public:
    static void Add(TObjWindow* window, const TWavePacket& packet);
    void Show(TDC& dc) const override;

private:
    TWvAmpl(TObj* parent, const TWavePacket& packet);
    const TWavePacket& packet_;
};

// The packet ψ(x) with its envelope and its length.
class TWvPacket : public TRectRgn
{
public:
    static void Add(TObjWindow* window, const TWavePacket& packet);
    void Show(TDC& dc) const override;

private:
    TWvPacket(TObj* parent, const TWavePacket& packet);
    const TWavePacket& packet_;
};
