#include "plugins/geometric_optics/refract/refract_values.h"

#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugins/geometric_optics/refract/refraction.h"
#include "plugins/geometric_optics/refract/resources.h"

TRefractOut::TRefractOut(TObjWindow* parent, const TRefraction& refraction)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), refraction_(refraction)
{
}

void TRefractOut::DrawOutputText(TDC& dc) const
{
    const auto print = [&](int line, const string& text) {
        TMetaTextEngine(text).Draw(dc, {Width() / 2, Height() / 8 + line * Height() / 4},
                                   TA_CENTER | TA_MIDDLE);
    };
    const std::optional<int> refracted = refraction_.RefractionAngle();
    const int limit = refraction_.LimitAngle();
    const bool hasLimit = limit < 90;
    if (refracted)
        print(0, TextOf(refraction_.IsFromBelow() ? TEXT_LAW_FROM_BELOW : TEXT_LAW_FROM_ABOVE));
    if (hasLimit)
        print(1, TextOf(TEXT_LIMIT_LAW));
    if (refracted)
        print(2, FormatValue(TextOf(FORMAT_REFRACTION), *refracted));
    if (hasLimit)
        print(3, FormatValue(TextOf(FORMAT_LIMIT), limit));
}
