#include "winlib/controls/edit.h"

#include "winlib/controls/relief.h"
#include "winlib/host/host.h"
#include "winlib/window/desktop.h"

#include <algorithm>

namespace
{

constexpr uint CaretTimer = 0x5C02;
constexpr int BorderGap = 2;

bool IsDown(int key)
{
    return GetKeyState(key) < 0;
}

// What of a pasted text fits into one line.
string FirstLine(const string& text)
{
    string line = text.substr(0, text.find_first_of("\r\n"));
    std::ranges::replace_if(
        line, [](char c) { return static_cast<unsigned char>(c) < ' '; }, ' ');
    return line;
}

} // namespace

TEdit::TEdit(TWindow* parent, int id, const char* text, int x, int y, int w, int h, uint textLimit,
             TModule* module)
    : TControl(parent, id, text, x, y, w, h, module), limit_(textLimit ? static_cast<int>(textLimit) - 1 : 0)
{
    Attr.Style |= WS_TABSTOP | WS_BORDER | ES_AUTOHSCROLL;
    SetCursor(nullptr, IDC_IBEAM);
}

TEdit::TEdit(TWindow* dialog, int id, uint textLimit, TModule* module)
    : TControl(dialog, id, module), limit_(textLimit ? static_cast<int>(textLimit) - 1 : 0)
{
    Attr.Style |= WS_TABSTOP | WS_BORDER | ES_AUTOHSCROLL;
    SetCursor(nullptr, IDC_IBEAM);
}

TEdit::~TEdit() = default;

int TEdit::Length() const
{
    return static_cast<int>(CharCount(GetCaption()));
}

string TEdit::Part(int from, int to) const
{
    const string upTo = FirstChars(GetCaption(), static_cast<size_t>(to));
    return upTo.substr(FirstChars(upTo, static_cast<size_t>(from)).size());
}

int TEdit::XOf(int character) const
{
    return GetWindowFont().TextWidth(Part(0, character));
}

int TEdit::CharacterAt(int clientX) const
{
    const std::string_view text = GetCaption();
    int character = 0;
    int left = -scroll_;
    for (size_t at = 0; at < text.size(); character++) {
        const size_t begin = at;
        NextChar(text, at);
        const int width = GetWindowFont().TextWidth(text.substr(begin, at - begin));
        if (clientX < left + width / 2)
            break;
        left += width;
    }
    return character;
}

// The next edge of a word in this direction.
int TEdit::WordEdge(int from, int step) const
{
    std::vector<bool> isBlank;
    for (size_t at = 0; at < GetCaption().size();)
        isBlank.push_back(NextChar(GetCaption(), at) == ' ');
    const int length = static_cast<int>(isBlank.size());
    const auto next = [&](int i) { return step < 0 ? i - 1 : i; };
    const auto inside = [&](int i) { return next(i) >= 0 && next(i) < length; };
    while (step < 0 && inside(from) && isBlank[next(from)])
        from += step;
    while (inside(from) && !isBlank[next(from)])
        from += step;
    while (step > 0 && inside(from) && isBlank[next(from)])
        from += step;
    return from;
}

void TEdit::SelectText(int from, int to)
{
    const int length = Length();
    selection_.anchor = std::clamp(from, 0, length);
    selection_.caret = to < 0 ? length : std::min(to, length);
    ShowCaret();
}

void TEdit::GetSelectedText(int& from, int& to) const
{
    from = selection_.From();
    to = selection_.To();
}

bool TEdit::CanType() const
{
    return IsWindowEnabled() && !(Attr.Style & ES_READONLY);
}

void TEdit::MoveCaret(int character, bool extend)
{
    selection_.caret = std::clamp(character, 0, Length());
    if (!extend)
        selection_.anchor = selection_.caret;
    ShowCaret();
}

// Scrolls so that the caret is seen, and shows no more empty space at the right than needed.
void TEdit::ShowCaret()
{
    caretOn_ = true;
    if (IsFocused() && GetCaretBlinkTime())
        SetTimer(CaretTimer, GetCaretBlinkTime());
    const int width = std::max(1, GetClientRect().Width());
    const int caret = XOf(selection_.caret);
    scroll_ = std::min(scroll_, std::max(0, XOf(Length()) + 1 - width));
    scroll_ = std::clamp(scroll_, std::max(0, caret + 1 - width), caret);
    Redraw();
}

void TEdit::Replace(string text)
{
    if (!CanType() || !TakesText(text))
        return;
    const int length = Length();
    const int from = selection_.From();
    if (limit_) {
        const int space = limit_ - (length - (selection_.To() - from));
        text = FirstChars(text, static_cast<size_t>(std::max(0, space)));
    }
    if (text.empty() && selection_.IsEmpty())
        return;
    const int caret = from + static_cast<int>(CharCount(text));
    afterChange_ = TSelection{caret, caret};
    SetCaption(Part(0, from) + text + Part(selection_.To(), length));
    afterChange_.reset();
}

void TEdit::Erase(int to)
{
    if (!CanType())
        return;
    if (selection_.IsEmpty())
        selection_.anchor = std::clamp(to, 0, Length());
    Replace("");
}

void TEdit::Copy() const
{
    if (!selection_.IsEmpty())
        Host().SetClipboardText(Part(selection_.From(), selection_.To()));
}

void TEdit::TextChanged()
{
    selection_ = afterChange_.value_or(TSelection());
    afterChange_.reset(); // a text set by the notification is another one
    ShowCaret();
    Notify(EN_CHANGE);
}

bool TEdit::HandleControlKey(uint key)
{
    switch (key) {
    case 'A':
        SelectText(0, -1);
        return true;
    case 'C':
    case VK_INSERT:
        Copy();
        return true;
    case 'X':
        Copy();
        if (!selection_.IsEmpty())
            Replace("");
        return true;
    case 'V':
        Replace(FirstLine(Host().ClipboardText()));
        return true;
    default:
        return false;
    }
}

bool TEdit::HandleKey(uint key)
{
    const bool shift = IsDown(VK_SHIFT);
    const bool control = IsDown(VK_CONTROL);
    const int caret = selection_.caret;
    if (control && HandleControlKey(key))
        return true;
    if (shift && key == VK_INSERT)
        return HandleControlKey('V');
    if (shift && key == VK_DELETE)
        return HandleControlKey('X');
    switch (key) {
    case VK_LEFT:
    case VK_UP:
        if (!shift && !control && !selection_.IsEmpty())
            MoveCaret(selection_.From(), false);
        else
            MoveCaret(control ? WordEdge(caret, -1) : caret - 1, shift);
        return true;
    case VK_RIGHT:
    case VK_DOWN:
        if (!shift && !control && !selection_.IsEmpty())
            MoveCaret(selection_.To(), false);
        else
            MoveCaret(control ? WordEdge(caret, 1) : caret + 1, shift);
        return true;
    case VK_HOME:
        MoveCaret(0, shift);
        return true;
    case VK_END:
        MoveCaret(Length(), shift);
        return true;
    case VK_BACK:
        Erase(control ? WordEdge(caret, -1) : caret - 1);
        return true;
    case VK_DELETE:
        Erase(control ? WordEdge(caret, 1) : caret + 1);
        return true;
    default:
        return false;
    }
}

void TEdit::FocusMoved()
{
    if (!IsFocused()) {
        KillTimer(CaretTimer);
        selecting_ = false;
        Redraw();
    } else if (IsDown(VK_TAB)) {
        SelectText(0, -1); // ready to be typed over
    } else {
        ShowCaret();
    }
}

LRESULT TEdit::DefWindowProc(const TMsg& msg)
{
    const int x = UnpackPoint(msg.lParam).x; // of mouse messages
    switch (msg.message) {
    case WM_NCCALCSIZE:
        TControl::DefWindowProc(msg);
        if (Attr.Style & WS_BORDER) {
            auto& rect = *reinterpret_cast<TRect*>(msg.lParam);
            rect = rect.InflatedBy(-BorderGap, 0);
        }
        return 0;
    case WM_NCPAINT:
        if (Attr.Style & WS_BORDER)
            PaintGaps();
        break;
    case WM_SETTEXT: {
        const LRESULT result = TControl::DefWindowProc(msg);
        TextChanged();
        return result;
    }
    case WM_CHAR:
        if (msg.wParam >= ' ' && msg.wParam != 0x7F) {
            string typed;
            AppendChar(typed, static_cast<char32_t>(msg.wParam));
            Replace(typed);
        }
        return 0;
    case WM_KEYDOWN:
        if (HandleKey(static_cast<uint>(msg.wParam)))
            return 0;
        break;
    case WM_GETDLGCODE:
        return DLGC_WANTARROWS | DLGC_WANTCHARS;
    case WM_TIMER:
        if (msg.wParam != CaretTimer)
            break;
        caretOn_ = !caretOn_;
        Redraw();
        return 0;
    case WM_LBUTTONDOWN:
        SetFocus();
        if (!IsWindow() || !IsWindowEnabled())
            return 0;
        MoveCaret(CharacterAt(x), (msg.wParam & MK_SHIFT) != 0);
        selecting_ = true;
        SetCapture();
        return 0;
    case WM_LBUTTONDBLCLK: {
        const int character = CharacterAt(x);
        SelectText(WordEdge(std::min(character + 1, Length()), -1), WordEdge(character, 1));
        return 0;
    }
    case WM_MOUSEMOVE:
        if (selecting_ && (msg.wParam & MK_LBUTTON))
            MoveCaret(CharacterAt(x), true);
        break;
    case WM_LBUTTONUP:
        if (selecting_) {
            selecting_ = false;
            ReleaseCapture();
        }
        return 0;
    default:
        break;
    }
    return TControl::DefWindowProc(msg);
}

TBrush TEdit::AskGround(TDC& dc)
{
    return AskColors(dc, Attr.Style & ES_READONLY ? CTLCOLOR_STATIC : CTLCOLOR_EDIT);
}

// Between the border and the text; without a border the text begins at the edge.
void TEdit::PaintGaps()
{
    TWindowDC dc(*this);
    const TSize size = GetWindowRect().Size();
    const TBrush ground = AskGround(dc);
    const int edge = EdgeWidth;
    dc.FillRect({edge, edge, edge + BorderGap, size.cy - edge}, ground);
    dc.FillRect({size.cx - edge - BorderGap, edge, size.cx - edge, size.cy - edge}, ground);
}

void TEdit::PaintControl(TDC& dc)
{
    const TRect r = GetClientRect();
    dc.FillRect(r, AskGround(dc));
    if (!IsWindowEnabled())
        dc.SetTextColor(GetSysColor(TSysColor::GrayText));
    dc.SetBkMode(TRANSPARENT);

    const int cell = GetWindowFont().CellHeight();
    const int top = (r.Height() - cell) / 2;
    dc.TextOut(-scroll_, top, GetCaption());
    if (!IsFocused())
        return;
    const int from = XOf(selection_.From()) - scroll_;
    if (!selection_.IsEmpty()) {
        const TRect marked(from, top, XOf(selection_.To()) - scroll_, top + cell);
        dc.FillRect(marked, TBrush(GetSysColor(TSysColor::Highlight)));
        const int saved = dc.SaveDC();
        dc.IntersectClipRect(marked);
        dc.SetTextColor(GetSysColor(TSysColor::HighlightText));
        dc.TextOut(-scroll_, top, GetCaption());
        dc.RestoreDC(saved);
    } else if (caretOn_ && CanType()) {
        dc.InvertRect({from, top, from + 1, top + cell});
    }
}
