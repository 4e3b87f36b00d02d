#include "plugins/kinematics/vectors/vectors_values.h"

#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugins/kinematics/vectors/resources.h"
#include "plugins/kinematics/vectors/vector_operation.h"
#include "qlmislib/colours.h"

// The right column, then the left one
static constexpr int entryIds[] = {ID_OUTPUT_CX, ID_OUTPUT_CY, ID_OUTPUT_ANGLE,
                                   ID_OUTPUT_A,  ID_OUTPUT_B,  ID_OUTPUT_C};
static constexpr int rows = 3;

TVectValues::TVectValues(TObjWindow* parent, const TVectorOperation& vectors)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), vectors_(vectors)
{
    for (const int id : entryIds)
        switches_.push_back(std::make_unique<TAutoObjBase>(this, id, PluginModule()));
}

void TVectValues::DrawOutputText(TDC& dc) const
{
    const TPoint c = vectors_.Result();
    const double values[] = {double(c.x),          double(c.y),          double(DegreesOf(c)),
                             LengthOf(vectors_.a), LengthOf(vectors_.b), LengthOf(c)};
    for (int i = 0; i < std::ssize(entryIds); ++i)
        DrawEntry(dc, i, values[i]);
}

void TVectValues::DrawEntry(TDC& dc, int entry, double value) const
{
    constexpr int margin = 5;
    constexpr uint align = TA_LEFT | TA_MIDDLE;
    const bool isRight = entry < rows;
    const TPoint at(isRight ? Width() / 2 + margin : margin, Height() * (entry % rows + 1) / (rows + 1));
    TMetaTextEngine text(FormatValue(TextOf(entryIds[entry]), value));
    if (switches_[entry]->AreDataShown())
        return text.Draw(dc, at, align);
    TRect hidden = text.GetBox(dc, at, align);
    hidden.right = (isRight ? Width() : Width() / 2) - margin;
    dc.FillRect(hidden, TBrush(TColour::bkg));
}
