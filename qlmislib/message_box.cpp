#include "qlmislib/message_box.h"

#include "qlmislib/bitmaps.h"
#include "qlmislib/fonts.h"
#include "qlmislib/resources.h"
#include "winlib/controls/buttons.h"
#include "winlib/controls/dialog.h"
#include "winlib/controls/simple_controls.h"
#include "winlib/window/desktop.h"

class TQLMMessageBox : public TDialog
{
public:
    TQLMMessageBox(TWindow* parent, const string& text, const string& caption, uint flags);

    void SetupWindow() override;
    bool Find(TEventInfo& e) override;

private:
    void PlaceButtons(const TSize& client);
    void PlaceText(const TSize& client);
    void CmYes() { Destroy(IDYES); }
    void CmNo() { Destroy(IDNO); }

    string text_;
    string caption_;
    uint flags_;
    TStatic textStatic_;
    TStatic iconStatic_;
    TButton okButton_;
    TButton cancelButton_;
    TButton yesButton_;
    TButton noButton_;
};

TQLMMessageBox::TQLMMessageBox(TWindow* parent, const string& text, const string& caption, uint flags)
    : TDialog(parent, 26300, GetCursorsModule()), text_(text.empty() ? "Error" : text), caption_(caption),
      flags_(flags), textStatic_(this, 101), iconStatic_(this, 102), okButton_(this, IDOK),
      cancelButton_(this, IDCANCEL), yesButton_(this, IDYES), noButton_(this, IDNO)
{
}

void TQLMMessageBox::SetupWindow()
{
    TDialog::SetupWindow();

    TButton* const buttons[] = {&okButton_, &cancelButton_, &yesButton_, &noButton_};
    int caption = 26300;
    for (TButton* button : buttons) {
        if (TTextSubsystem::btnNativeFont)
            button->SetWindowFont(*TTextSubsystem::btnNativeFont);
        button->SetCaption(LoadStringA(caption++, GetCursorsModule()));
    }
    if (TTextSubsystem::nnFont)
        textStatic_.SetWindowFont(*TTextSubsystem::nnFont);
    textStatic_.SetCaption(text_);

    const TSize client = GetClientRect().Size();
    PlaceButtons(client);
    PlaceText(client);

    SetCaption(caption_);
    const TSize size = GetWindowRect().Size();
    SetWindowPos(nullptr, GetSystemMetrics(TUIMetric::CxScreen) / 2 - size.cx / 2,
                 GetSystemMetrics(TUIMetric::CyScreen) / 2 - size.cy / 2, 0, 0,
                 SWP_NOSIZE | SWP_NOZORDER | SWP_NOACTIVATE);
}

// The buttons of the kind stand side by side in the middle; the others are hidden.
void TQLMMessageBox::PlaceButtons(const TSize& client)
{
    std::vector<TButton*> shown;
    switch (flags_ & 0x0F) {
    case MB_OKCANCEL:
        shown = {&okButton_, &cancelButton_};
        break;
    case MB_YESNOCANCEL:
        shown = {&yesButton_, &noButton_, &cancelButton_};
        break;
    case MB_YESNO:
        shown = {&yesButton_, &noButton_};
        break;
    default:
        shown = {&okButton_};
    }

    constexpr TSize buttonSize(64, 25);
    constexpr int gap = 10;
    const int count = static_cast<int>(shown.size());
    for (TButton* button : {&okButton_, &cancelButton_, &yesButton_, &noButton_})
        if (std::find(shown.begin(), shown.end(), button) == shown.end())
            button->ShowWindow(SW_HIDE);
    int x = client.cx / 2 - (count * buttonSize.cx + (count - 1) * gap) / 2;
    for (TButton* button : shown) {
        button->MoveWindow(TRect(TPoint(x, client.cy - 35), buttonSize));
        x += buttonSize.cx + gap;
    }
}

void TQLMMessageBox::PlaceText(const TSize& client)
{
    constexpr int margin = 10;
    int left = margin;
    if (const int icon = flags_ & 0xF0; icon >= MB_ICONSTOP && icon <= MB_ICONINFORMATION) {
        iconStatic_.ShowIcon(TIcon::System(IDI_HAND + icon / MB_ICONSTOP - 1));
        iconStatic_.SetWindowPos(nullptr, margin, margin, 0, 0, SWP_NOSIZE | SWP_NOZORDER | SWP_NOACTIVATE);
        left += iconStatic_.GetWindowRect().Width() + margin;
    } else {
        iconStatic_.ShowWindow(SW_HIDE);
    }
    textStatic_.MoveWindow(TRect(TPoint(left, margin), TSize(client.cx - left - margin, client.cy - 55)));
}

bool TQLMMessageBox::Find(TEventInfo& e)
{
    using W = TQLMMessageBox;
    static constexpr TResponse<W> table[] = {OnCommand<W, &W::CmYes>(IDYES), OnCommand<W, &W::CmNo>(IDNO)};
    return Lookup(e, this, table) || TDialog::Find(e);
}

int QLMMessageBox(HWND parent, const char* text, const char* caption, uint flags)
{
    return QLMMessageBox(GetWindowPtr(parent), string(text ? text : ""), string(caption ? caption : ""),
                         flags);
}

int QLMMessageBox(TWindow* parent, const string& text, const string& caption, uint flags)
{
    return TQLMMessageBox(parent, text, caption, flags).Execute();
}
