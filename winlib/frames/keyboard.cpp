#include "winlib/controls/buttons.h"
#include "winlib/controls/dialog.h"
#include "winlib/controls/simple_controls.h"
#include "winlib/frames/command_route.h"
#include "winlib/frames/frame_events.h"
#include "winlib/frames/mdi.h"
#include "winlib/window/desktop.h"
#include "winlib/window/panels.h"
#include "winlib/window/window_data.h"

#include <algorithm>

// The keys that a frame with keyboard handling takes before its windows.

namespace
{

// The windows below the frame that the keyboard can reach, depth first. Frames below keep their own.
void Collect(const TWindow& parent, std::vector<TWindow*>& all)
{
    for (TWindow* child : parent.WindowChildren()) {
        const TWindowData& data = child->WindowData();
        if (!data.handle || data.IsTopLevel() || data.frame || !(child->Attr.Style & WS_VISIBLE) ||
            (child->Attr.Style & WS_DISABLED))
            continue;
        all.push_back(child);
        Collect(*child, all);
    }
}

bool IsTabStop(const TWindow* window)
{
    return window->Attr.Style & WS_TABSTOP;
}

// The windows after the one with the focus, in a ring.
std::vector<TWindow*> RingFrom(const TFrameWindow& frame, HWND focus)
{
    std::vector<TWindow*> all;
    Collect(frame, all);
    auto here = std::find_if(all.begin(), all.end(), [focus](TWindow* w) { return w->GetHandle() == focus; });
    if (here != all.end())
        std::rotate(all.begin(), here + 1, all.end());
    return all;
}

bool MoveByTab(const TFrameWindow& frame, HWND focus, bool back)
{
    std::vector<TWindow*> ring = RingFrom(frame, focus);
    std::erase_if(ring, [](TWindow* w) { return !IsTabStop(w); });
    if (ring.empty())
        return false;
    TWindow* next = ring.front();
    if (back) {
        bool lastIsFocus = ring.back()->GetHandle() == focus;
        next = lastIsFocus && ring.size() > 1 ? ring[ring.size() - 2] : ring.back();
    }
    next->SetFocus();
    return true;
}

void PressDefault(TFrameWindow& frame, HWND focus)
{
    for (TWindow* window : RingFrom(frame, focus))
        if (auto* button = dynamic_cast<TButton*>(window); button && button->IsCurrentDefault()) {
            button->SendMessage(BM_CLICK);
            return;
        }
    frame.SendMessage(WM_COMMAND, IDOK);
}

// The character after "&", in lower case; "&&" stands for itself.
char32_t AccessLetter(const string& title)
{
    for (size_t at = title.find('&'); at != string::npos; at = title.find('&', at)) {
        char32_t letter = NextChar(title, ++at);
        if (letter != '&')
            return LowerChar(letter);
    }
    return 0;
}

bool PressAccessLetter(const TFrameWindow& frame, HWND focus, char32_t letter)
{
    std::vector<TWindow*> ring = RingFrom(frame, focus);
    for (auto at = ring.begin(); at != ring.end(); ++at) {
        bool isLabel = dynamic_cast<TStatic*>(*at) || dynamic_cast<TGroupBox*>(*at);
        if (!isLabel && !dynamic_cast<TButton*>(*at))
            continue; // the text of an edit box is no title
        if (AccessLetter((*at)->GetCaption()) != letter)
            continue;
        if (isLabel) { // names what follows it
            auto named = std::find_if(at, ring.end(), IsTabStop);
            if (named == ring.end())
                continue;
            (*named)->SetFocus();
            return true;
        }
        (*at)->SetFocus();
        (*at)->SendMessage(BM_CLICK);
        return true;
    }
    return false;
}

} // namespace

bool HandleFrameKey(HWND target, int key, char32_t character, bool alt)
{
    TFrameWindow* frame = FrameAround(GetWindowPtr(target));
    bool isDialog = dynamic_cast<TDialog*>(frame);
    if (!frame || !(isDialog || frame->HandlesKeyboard()))
        return false;
    if (!alt && key == VK_TAB && GetKeyState(VK_CONTROL) >= 0)
        return MoveByTab(*frame, target, GetKeyState(VK_SHIFT) < 0);
    if (!alt && key == VK_RETURN) {
        PressDefault(*frame, target);
        return true;
    }
    if (!alt && key == VK_ESCAPE && isDialog) {
        frame->SendMessage(WM_COMMAND, IDCANCEL);
        return true;
    }
    uint wishes = static_cast<uint>(SendMessage(target, WM_GETDLGCODE));
    if (character <= ' ' || (!alt && (wishes & DLGC_WANTCHARS)))
        return false;
    return PressAccessLetter(*frame, target, LowerChar(character)) ||
           (RussianLetterOf(key) && PressAccessLetter(*frame, target, RussianLetterOf(key)));
}

bool HandleWorkspaceKey(HWND target, int key)
{
    if ((key != VK_F4 && key != VK_F6) || GetKeyState(VK_CONTROL) >= 0)
        return false;
    TWindow* const top = TopLevelOf(GetWindowPtr(target));
    const auto* const main = dynamic_cast<TMDIFrame*>(NativeOf(top));
    TMDIClient* const workspace = main ? main->GetMDIClient() : nullptr;
    if (!workspace)
        return false;
    TMDIChild* const child =
        top == main ? workspace->GetActiveMDIChild() : dynamic_cast<TMDIChild*>(FrameOfPanel(*top));
    if (child && key == VK_F4)
        child->PostMessage(WM_SYSCOMMAND, SC_CLOSE);
    else if (child)
        workspace->ActivateNextChild(*child, GetKeyState(VK_SHIFT) < 0);
    return true;
}

char32_t RussianLetterOf(int key)
{
    constexpr std::u32string_view keys = U"QWERTYUIOP\xDB\xDD"
                                         U"ASDFGHJKL\xBA\xDE"
                                         U"ZXCVBNM\xBC\xBE\xC0";
    constexpr std::u32string_view letters = U"йцукенгшщзхъфывапролджэячсмитьбюё";
    static_assert(keys.size() == letters.size());
    const size_t place = keys.find(static_cast<char32_t>(key));
    return place == keys.npos ? 0 : letters[place];
}

char32_t MenuLetter(const TWindow& window, int key, char32_t character)
{
    const TMenu* const menu = window.WindowData().frame ? window.WindowData().frame->GetMenuBar() : nullptr;
    const auto hasIt = [&](const TMenu::TItem& item) {
        return AccessLetter(item.text) == LowerChar(character);
    };
    return !menu || !RussianLetterOf(key) || std::ranges::any_of(menu->Items(), hasIt) ? character
                                                                                       : RussianLetterOf(key);
}
