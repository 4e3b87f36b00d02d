#include "plugins/atomic/shellatom/line_spectrum.h"

#include "gliv/core/object_window.h"
#include "plugin_frame/own_resources.h"
#include "plugins/atomic/shellatom/planetary_atom.h"
#include "plugins/atomic/shellatom/resources.h"
#include "winlib/window/desktop.h"

static constexpr int lineCount = TPlanetaryAtom::levelCount * (TPlanetaryAtom::levelCount - 1) / 2;
static constexpr int greenLine = 7;             // 486 nm; shorter waves are drawn blue, longer ones red
static constexpr std::uint32_t blinkTime = 100; // milliseconds

TBrSpectrum::TBrSpectrum(TObj* parent) : TRectRgn(parent, ID_SPECTRUM, RectOf(ID_SPECTRUM))
{
    for (int line = 0; line < lineCount; ++line) {
        const int x = IntOf(ID_FIRST_LINE + line);
        const TColor color = line < greenLine    ? TColor::LtBlue
                             : line == greenLine ? TColor::LtGreen
                                                 : TColor::LtRed;
        lines_.push_back(new TLineDecoration(this, {x, 0}, {x, Height()}, color));
    }
    label_ = new TTextDecoration(this, PointOf(ID_LINE_LABEL), "");
}

void TBrSpectrum::DoStep(TDC&)
{
    if (!blinking_ || GetTickCount() - lastRedraw_ <= blinkTime)
        return;
    blinking_->EnableWork(!blinking_->IsWorkEnabled());
    Redraw();
}

void TBrSpectrum::RfSetLevel(const TEvInfoBase* info)
{
    const int level = EvValue<int>(info);
    const int line = TPlanetaryAtom::LineOf(lastLevel_, level);
    lastLevel_ = level;
    Select(lines_.at(line), TextOf(ID_FIRST_LINE + line));
}

void TBrSpectrum::RfClear(const TEvInfoBase*)
{
    lastLevel_ = 0;
    Select(nullptr, "");
}

void TBrSpectrum::Select(TLineDecoration* line, const string& label)
{
    if (blinking_)
        blinking_->EnableWork(true);
    blinking_ = line;
    label_->SetText(label);
    Redraw();
}

void TBrSpectrum::Redraw()
{
    GetObjWindow()->ShowAll();
    lastRedraw_ = GetTickCount();
}
