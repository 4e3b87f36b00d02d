#include "plugins/shared/oscillations/oscillation_values.h"

#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/oscillations/linear_oscillator.h"

#include <cmath>

TOscValues::TOscValues(TObjWindow* panel, int id, const TLinearOscillator& oscillator,
                       std::initializer_list<TLine> lines)
    : TOutputBox(panel, id, RectOf(id)), oscillator_(oscillator)
{
    for (const TLine& line : lines)
        lines_.push_back(
            {line.quantity, line.at, TextOf(line.formatId),
             line.infiniteTextId ? TextOf(line.infiniteTextId) : string(),
             line.propertyId ? std::make_unique<TAutoObjBase>(this, line.propertyId, nullptr) : nullptr});
}

void TOscValues::DrawOutputText(TDC& dc) const
{
    for (const TShownLine& line : lines_) {
        if (line.property && !line.property->AreDataShown())
            continue;
        const double value = ValueOf(line.quantity);
        TMetaTextEngine(std::isinf(value) ? line.infiniteText : FormatValue(line.format, value))
            .Draw(dc, line.at);
    }
}

double TOscValues::ValueOf(TQuantity quantity) const
{
    switch (quantity) {
    case time:
        return oscillator_.time;
    case decayTime:
        return oscillator_.DecayTime();
    case period:
        return oscillator_.Period();
    case frequency:
        return oscillator_.DampedFrequency();
    case displacement:
        return oscillator_.ShownDisplacement();
    case velocity:
        break;
    }
    return oscillator_.State().velocity;
}
