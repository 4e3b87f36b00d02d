#include "plugins/testing/reading.h"

#include "gliv/controls/output_box.h"
#include "gliv/controls/sliders.h"
#include "gliv/core/meta_text.h"

#include <cctype>
#include <cstdlib>

namespace
{

bool AreAlike(TDC& a, TDC& b, const TSize& size)
{
    for (int y = 0; y < size.cy; ++y)
        for (int x = 0; x < size.cx; ++x)
            if (a.GetPixel({x, y}) != b.GetPixel({x, y}))
                return false;
    return true;
}

// On a copy of its picture, so that tracks and curves stay as they are. False when that changes the picture.
bool DrawAgain(TObjWindow& window)
{
    const TObj::TObjDCPtr shown(&window);
    const TPoint origin = shown->SetViewportOrg({});
    const TBitmap copy(window.Size());
    TMemoryDC dc;
    dc.SelectObject(copy);
    dc.BitBlt(TRect(TPoint(), window.Size()), *shown, {});
    dc.SetBkMode(shown->GetBkMode());
    dc.SetViewportOrg(origin);
    window.ShowAll(dc);
    dc.SetViewportOrg({});
    return AreAlike(dc, *shown, window.Size());
}

void DrawValueBoxes(TWindow& window)
{
    if (const auto* const box = dynamic_cast<TInputBox*>(&window); box && !box->IsDataHidden()) {
        TMemoryDC nowhere;
        box->DrawValue(nowhere, box->GetValue());
    }
    for (TWindow* child : window.WindowChildren())
        DrawValueBoxes(*child);
}

string WithSingleBlanks(const string& text)
{
    string tidy;
    for (const char c : text) {
        const bool isGap = c == ' ' || c == '\n';
        if (isGap && tidy.ends_with(' '))
            tidy.pop_back();
        if (!isGap || !(tidy.empty() || tidy.ends_with('\n')))
            tidy += c;
    }
    if (tidy.ends_with('\n'))
        tidy.pop_back();
    return tidy;
}

bool IsDigit(char c)
{
    return c >= '0' && c <= '9';
}

bool IsInName(char before)
{
    return before == '_' || before == '^' || std::isalpha(static_cast<unsigned char>(before));
}

} // namespace

string ReadWindow(TWindow& window)
{
    TTextTranscript transcript;
    if (dynamic_cast<TCtlBase*>(&window))
        DrawValueBoxes(window);
    else if (auto* const picture = dynamic_cast<TObjWindow*>(&window); !picture)
        return window.GetCaption();
    else if (!DrawAgain(*picture) && dynamic_cast<TOutputBox*>(picture))
        throw xmsg("The box has not been redrawn and does not show \"" + transcript.text + "\"");
    return WithSingleBlanks(transcript.text);
}

std::vector<double> NumbersIn(const string& text)
{
    std::vector<double> numbers;
    for (const char* at = text.c_str(); *at;) {
        if (!IsDigit(at[*at == '-'])) {
            ++at;
            continue;
        }
        const bool counts = at == text.c_str() || !IsInName(at[-1]);
        char* end = nullptr;
        std::strtod(at, &end);
        string number(at, static_cast<const char*>(end));
        for (const std::string_view times : {"*10^", " *10^", "·10^", "×10^"})
            if (std::string_view(end).starts_with(times))
                number += "e" + std::to_string(std::strtol(end + times.size(), &end, 10));
        if (counts)
            numbers.push_back(std::strtod(number.c_str(), nullptr));
        at = end;
    }
    return numbers;
}
