#pragma once

#include "gliv/core/decorations.h"

// The lines of hydrogen. That of the last transition blinks, and its wavelength is printed.
class TBrSpectrum : public TRectRgn
{
public:
    explicit TBrSpectrum(TObj* parent);
    void Show(TDC&) const override {}
    void DoStep(TDC& dc) override;

    void RfSetLevel(const TEvInfoBase* info); // int
    void RfClear(const TEvInfoBase*);

private:
    void Select(TLineDecoration* line, const string& label);
    void Redraw();

    std::vector<TLineDecoration*> lines_;
    TTextDecoration* label_;
    TLineDecoration* blinking_ = nullptr;
    int lastLevel_ = 0;
    std::uint32_t lastRedraw_ = 0; // milliseconds
};
