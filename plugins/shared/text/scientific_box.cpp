#include "plugins/shared/text/scientific_box.h"

#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "winlib/values/numbers.h"

#include <cmath>

TScientificForm::TScientificForm(double value)
{
    constexpr double least = 1e-40;   // far below the mass of an electron
    constexpr double rounding = 1e-9; // 5 · 2e-10 must not come out as 10 · 10^-10
    if (!(std::abs(value) >= least))
        return;
    exponent = RoundInt(std::floor(std::log10(std::abs(value)) + rounding));
    mantissa = value / std::pow(10, exponent);
}

TScientificBox::TScientificBox(TObjWindow* parent, int id, int leftMargin, std::initializer_list<int> lineIds)
    : TOutputBox(parent, id, RectOf(id)), leftMargin_(leftMargin)
{
    for (const int lineId : lineIds)
        lines_.emplace_back(this, lineId, nullptr);
}

void TScientificBox::DrawOutputText(TDC& dc) const
{
    const int count = static_cast<int>(lines_.size());
    for (int i = 0; i < count; ++i)
        if (lines_[i].AreDataShown())
            TMetaTextEngine(TextOfLine(lines_[i].GetPropertyId()))
                .Draw(dc, {leftMargin_, Height() * (i + 1) / (count + 1)}, TA_LEFT | TA_MIDDLE);
}

string TScientificBox::TextOfLine(int lineId) const
{
    const TScientificForm form(ValueOf(lineId));
    return FormatValue(TextOf(lineId), form.mantissa, form.exponent);
}
