#include "plugin_frame/value_boxes.h"

#include "gliv/core/host_window.h"
#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"

namespace
{

constexpr int frameWidth = 2;
constexpr int margin = 7; // from the box's edge to its text

// `y` is the middle of the line.
void DrawAligned(TDC& dc, const string& text, TColor color, char alignment, int width, int y)
{
    TMetaTextEngine engine(text);
    engine.SetMetaTextDefaultColor(color);
    switch (alignment) {
    case 'L':
    case 'l':
        return engine.Draw(dc, {margin, y}, TA_LEFT | TA_MIDDLE);
    case 'C':
    case 'c':
        return engine.Draw(dc, {width / 2, y}, TA_CENTER | TA_MIDDLE);
    case 'R':
    case 'r':
        return engine.Draw(dc, {width - margin, y}, TA_RIGHT | TA_MIDDLE);
    }
}

// Calls `text` for the text of each line.
template <class F>
void DrawLines(TDC& dc, const TSize& box, const string& alignments, TColor color, F text)
{
    if (alignments.empty())
        return;
    const int count = static_cast<int>(alignments.size());
    const int lineHeight = (box.cy - 2 * frameWidth) / count;
    for (int i = 0; i < count; ++i)
        DrawAligned(dc, text(i), color, alignments[i], box.cx, lineHeight / 2 + frameWidth + i * lineHeight);
}

bool IsShownNow(const TObj& box)
{
    return (box.GetHost()->GetMode() & box.GetAppearance()) != 0;
}

} // namespace

TSingleValueBox::TSingleValueBox(TObjWindow* parent, int id, const TRect& rect, char alignment,
                                 const string& format, double value, TColor color)
    : TOutputBox(parent, id, rect, PluginModule()), alignment_(alignment), format_(format), value_(value),
      color_(color)
{
}

void TSingleValueBox::DrawOutputText(TDC& dc) const
{
    DrawLines(dc, Size(), {alignment_}, color_, [this](int) { return FormatValue(format_, value_); });
}

void TSingleValueBox::SetValue(double value)
{
    value_ = value;
    ShowAll();
}

void TSingleValueBox::RfSetValue(const TEvInfoBase* info)
{
    if (IsShownNow(*this))
        SetValue(EvValue<double>(info));
}

TMultiValueBox::TMultiValueBox(TObjWindow* parent, int id, const TRect& rect, const string& alignments,
                               const std::vector<string>& formats, const std::vector<double>& values,
                               TColor color)
    : TOutputBox(parent, id, rect, PluginModule()), alignments_(alignments), formats_(formats),
      values_(values), color_(color)
{
    assert(formats.size() == alignments.size() && values.size() == alignments.size());
}

void TMultiValueBox::DrawOutputText(TDC& dc) const
{
    DrawLines(dc, Size(), alignments_, color_,
              [this](int i) { return FormatValue(formats_[i], values_[i]); });
}

void TMultiValueBox::SetValue(int index, double value)
{
    if (index < 0 || index >= std::ssize(values_))
        return;
    values_[index] = value;
    ShowAll();
}

void TMultiValueBox::RfSetValue(const TEvInfoBase* info)
{
    const auto& [index, value] = EvValue<TMultiState>(info);
    if (IsShownNow(*this))
        SetValue(index, value);
}

TMultiTextBox::TMultiTextBox(TObjWindow* parent, int id, const TRect& rect, const string& alignments,
                             const std::vector<string>& texts, TColor color)
    : TOutputBox(parent, id, rect, PluginModule()), alignments_(alignments), texts_(texts), color_(color)
{
    assert(texts.size() == alignments.size());
}

void TMultiTextBox::DrawOutputText(TDC& dc) const
{
    DrawLines(dc, Size(), alignments_, color_, [this](int i) { return texts_[i]; });
}

void TMultiTextBox::SetText(int index, const string& text)
{
    if (index < 0 || index >= std::ssize(texts_))
        return;
    texts_[index] = text;
    RfUpdate(nullptr);
}
