#include "winlib/controls/buttons.h"
#include "winlib/controls/dialog.h"
#include "winlib/controls/dialog_template.h"
#include "winlib/controls/simple_controls.h"
#include "winlib/loop/boxes.h"
#include "winlib/window/desktop.h"

namespace
{

constexpr int Margin = 12;
constexpr int ButtonWidth = 80;
constexpr int ButtonHeight = 25;
constexpr int ButtonGap = 8;
constexpr int WidestText = 420;
constexpr int CloseBox = 24; // beside the caption

struct TAnswer {
    int id;
    const char* text;
};

std::vector<TAnswer> AnswersOf(uint flags)
{
    const TAnswer ok{IDOK, "OK"}, cancel{IDCANCEL, "Отмена"}, yes{IDYES, "&Да"}, no{IDNO, "&Нет"};
    switch (flags & 0x0F) {
    case MB_OKCANCEL:
        return {ok, cancel};
    case MB_YESNOCANCEL:
        return {yes, no, cancel};
    case MB_YESNO:
        return {yes, no};
    default:
        return {ok};
    }
}

int IconOf(uint flags)
{
    switch (flags & 0xF0) {
    case MB_ICONSTOP:
        return IDI_HAND;
    case MB_ICONQUESTION:
        return IDI_QUESTION;
    case MB_ICONEXCLAMATION:
        return IDI_EXCLAMATION;
    case MB_ICONINFORMATION:
        return IDI_ASTERISK;
    default:
        return 0;
    }
}

// An icon, the text beside it, and below them the answers in the middle.
class TMessageBox : public TDialog
{
public:
    TMessageBox(TWindow* owner, const string& text, const string& caption, uint flags)
        : TMessageBox(owner, text, caption, AnswersOf(flags), IconOf(flags))
    {
    }

    bool Find(TEventInfo& e) override
    {
        using W = TMessageBox;
        static constexpr TResponse<W> table[] = {OnCommand<W, &W::CmYes>(IDYES), OnCommand<W, &W::CmNo>(IDNO),
                                                 OnCommand<W, &W::CmGiveUp>(IDCANCEL)};
        return Lookup(e, this, table) || TDialog::Find(e);
    }

private:
    TMessageBox(TWindow* owner, const string& text, const string& caption,
                const std::vector<TAnswer>& answers, int icon);

    void CmYes() { Destroy(IDYES); }
    void CmNo() { Destroy(IDNO); }
    void CmGiveUp() // with a single button that is the answer; between Yes and No there is no way out
    {
        if (ControlWithId(IDCANCEL))
            Destroy(IDCANCEL);
        else if (ControlWithId(IDOK))
            Destroy(IDOK);
    }
};

TSize MeasureText(const string& text, const TFont& font)
{
    TMemoryDC dc;
    dc.SelectObject(font);
    TRect box(0, 0, WidestText, 0);
    dc.DrawText(text, box, DT_WORDBREAK | DT_EXPANDTABS | DT_NOPREFIX | DT_CALCRECT);
    return box.Size();
}

TDialogTemplate Frame(const string& caption)
{
    TDialogTemplate frame;
    frame.style = WS_POPUP | WS_CAPTION | WS_SYSMENU;
    frame.caption = caption;
    return frame;
}

TMessageBox::TMessageBox(TWindow* owner, const string& text, const string& caption,
                         const std::vector<TAnswer>& answers, int icon)
    : TDialog(owner, Frame(caption))
{
    const TFont font("Sans", 16);
    const TSize textSize = MeasureText(text, font);
    const TSize iconSize = icon ? TIcon::System(icon).Size() : TSize();
    const int textLeft = Margin + (icon ? iconSize.cx + Margin : 0);
    const int count = static_cast<int>(answers.size());
    const int buttonsWidth = count * (ButtonWidth + ButtonGap) - ButtonGap;
    const int captionWidth = std::min(TFont("Sans", 16, FW_BOLD).TextWidth(caption) + CloseBox, WidestText);
    const int width = std::max({textLeft + textSize.cx, Margin + buttonsWidth, captionWidth}) + Margin;
    const int contentHeight = std::max(textSize.cy, iconSize.cy);
    const int buttonTop = Margin + contentHeight + Margin;

    if (icon)
        (new TStatic(this, IDC_STATIC, nullptr, Margin, Margin, 0, 0))->ShowIcon(TIcon::System(icon));
    auto* shown = new TStatic(this, IDC_STATIC, text.c_str(), textLeft,
                              Margin + (contentHeight - textSize.cy) / 2, textSize.cx, textSize.cy);
    shown->Attr.Style |= SS_NOPREFIX;
    shown->SetWindowFont(font);
    int x = (width - buttonsWidth) / 2;
    for (const TAnswer& answer : answers) {
        auto* button = new TButton(this, answer.id, answer.text, x, buttonTop, ButtonWidth, ButtonHeight,
                                   answer.id == answers.front().id);
        button->SetWindowFont(font);
        x += ButtonWidth + ButtonGap;
    }

    TRect outer(0, 0, width, buttonTop + ButtonHeight + Margin);
    AdjustWindowRect(outer, Attr.Style);
    Attr.W = outer.Width();
    Attr.H = outer.Height();
}

} // namespace

int MessageBox(HWND owner, const char* text, const char* caption, uint flags)
{
    const string shownText = text ? text : "";
    const string shownCaption = caption ? caption : "";
    NoteBoxShown();
    if (TAnswerDesk* desk = AnswerDesk())
        return desk->AnswerMessageBox(shownText, shownCaption, flags);
    TMessageBox box(GetWindowPtr(owner), shownText, shownCaption, flags);
    return box.Execute();
}
