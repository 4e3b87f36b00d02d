#include "plugins/waves/beats/beats_values.h"

#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugins/waves/beats/resources.h"
#include "plugins/waves/beats/two_tones.h"

static void Print(TDC& dc, const TPoint& corner, const string& text)
{
    TMetaTextEngine(text).Draw(dc, corner, TA_LEFT | TA_TOP);
}

// T = 1 / f, in milliseconds
static string PeriodText(int formatId, int hertz)
{
    return FormatValue(TextOf(formatId), 1 / Kilohertz(hertz));
}

TOutFloatVal::TOutFloatVal(TObjWindow* parent, const TSimData& model, int wave)
    : TOutputBox(parent, ID_PERIOD_1 + wave, RectOf(ID_PERIOD_1 + wave)), model_(model), wave_(wave)
{
}

void TOutFloatVal::DrawOutputText(TDC& dc) const
{
    Print(dc, {8, 7}, PeriodText(FORMAT_PERIOD_1 + wave_, model_.tones[wave_].frequency));
}

TOutBeatsVal::TOutBeatsVal(TObjWindow* parent, const TSimData& model)
    : TOutputBox(parent, ID_BEAT_BOX, RectOf(ID_BEAT_BOX)), model_(model)
{
}

void TOutBeatsVal::DrawOutputText(TDC& dc) const
{
    const int frequency = model_.BeatFrequency();
    Print(dc, {10, 5}, TextOf(TEXT_BEAT_FREQUENCY));
    Print(dc, {20, 17}, FormatValue(TextOf(FORMAT_BEAT_FREQUENCY), Kilohertz(frequency)));
    if (frequency == 0)
        return Print(dc, {35, 35}, TextOf(TEXT_NO_BEATS));
    Print(dc, {10, 30}, TextOf(TEXT_BEAT_PERIOD));
    Print(dc, {20, 43}, PeriodText(FORMAT_BEAT_PERIOD, frequency));
}
