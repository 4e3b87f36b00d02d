#include "winlib/system/help_viewer.h"

#include "winlib/system/notes.h"
#include "winlib/system/programs.h"
#include "winlib/values/files.h"
#include "winlib/window/state.h"

#include <map>

namespace
{

constexpr int contentsId = 1;
constexpr TRect contentsButton(6, 4, 126, 28);
constexpr int pageTop = 32;
constexpr int barWidth = 16;
constexpr int mostHeight = 1000;

constexpr const char* helpOnHelp = R"(# 1 Как пользоваться справкой

Команда **Помощь – Содержание** в меню главного окна показывает названия всех разделов. Щёлкните по названию, чтобы открыть раздел.

- Подчёркнутые слова ведут к другим разделам.
- **Backspace** возвращает к предыдущему разделу.
- Колесо мыши, стрелки, **PgUp** и **PgDn** прокручивают текст.
- **Esc** закрывает справку.
)";

std::map<string, HWND>& Viewers()
{
    static std::map<string, HWND> viewers;
    return viewers;
}

std::vector<THelpTopic> ReadTopics(const string& path)
{
    if (path.empty())
        return ReadHelpText(helpOnHelp);
    const auto bytes = ReadWholeFile(path);
    return ReadHelpText({reinterpret_cast<const char*>(bytes.data()), bytes.size()});
}

THelpViewer* OpenViewer(TWindow* owner, const string& path)
{
    THelpViewer* viewer = FindHelpViewer(path);
    if (viewer && !IsBlocked(*viewer))
        return viewer;
    if (viewer) // a dialog asks for help above it
        viewer->Destroy();
    std::vector<THelpTopic> topics = ReadTopics(path);
    if (topics.empty())
        return nullptr;
    viewer = new THelpViewer(owner, std::move(topics)); // the loop deletes it when it is closed
    viewer->Create();
    Viewers()[path] = viewer->GetHandle();
    return viewer;
}

} // namespace

THelpDesk::THelpDesk(std::vector<THelpTopic> topics)
    : topics_(std::move(topics)),
      contents_(new TButton(this, contentsId, "Содержание", contentsButton.left, contentsButton.top,
                            contentsButton.Width(), contentsButton.Height())),
      page_(new THelpPage(this)), bar_(new TScrollBar(this, 0, 0, 0, 0, 0, false))
{
    SetBkgndColor(GetSysColor(COLOR_BTNFACE));
    page_->Follow = [this](int topic) { ShowTopic(topic); };
    page_->OtherKey = [this](uint key) { TakeKey(key); };
    page_->Scrolled = [this] {
        bar_->PageMagnitude = page_->GetClientRect().Height();
        bar_->SetRange(0, page_->GetLowestTop());
        bar_->SetScrollPosition(page_->GetTop());
    };
    bar_->LineMagnitude = 20;
}

void THelpDesk::SetupWindow()
{
    TWindow::SetupWindow();
    PlaceParts();
    Show(shown_);
}

void THelpDesk::ShowTopic(int number)
{
    const auto found = std::find_if(topics_.begin(), topics_.end(),
                                    [&](const THelpTopic& topic) { return topic.number == number; });
    Go(found == topics_.end() ? 0 : static_cast<int>(found - topics_.begin()));
}

void THelpDesk::Go(int place)
{
    if (place != shown_)
        before_.push_back({shown_, page_->GetTop()});
    Show(place);
}

void THelpDesk::Show(int place)
{
    shown_ = place;
    page_->ShowTopic(topics_[place]);
    contents_->EnableWindow(place != 0);
}

void THelpDesk::TakeKey(uint key)
{
    if (key == VK_BACK && !before_.empty()) {
        const TVisit last = before_.back();
        before_.pop_back();
        Show(last.place);
        page_->ScrollTo(last.top);
    } else if (key == VK_ESCAPE) {
        WindowParent()->PostMessage(WM_CLOSE);
    }
}

LRESULT THelpDesk::EvCommand(uint id, HWND control, uint notification)
{
    if (id != contentsId)
        return TWindow::EvCommand(id, control, notification);
    page_->SetFocus();
    Go(0);
    return 0;
}

void THelpDesk::PlaceParts()
{
    const TRect all = GetClientRect();
    const int right = all.right - barWidth;
    page_->MoveWindow({0, pageTop, std::max(0, right), all.bottom});
    bar_->MoveWindow({right, pageTop, all.right, all.bottom});
}

void THelpDesk::EvSize(uint, TSize&)
{
    DefaultProcessing();
    PlaceParts();
}

void THelpDesk::EvVScroll(uint, uint, HWND)
{
    DefaultProcessing(); // moves the thumb
    page_->ScrollTo(bar_->GetScrollPosition());
    page_->SetFocus(); // the bar would swallow Esc and Backspace
}

void THelpDesk::EvSetFocus(HWND)
{
    page_->SetFocus();
}

bool THelpDesk::Find(TEventInfo& e)
{
    using W = THelpDesk;
    static constexpr TResponse<W> table[] = {On<W, &W::EvSize>(WM_SIZE), On<W, &W::EvVScroll>(WM_VSCROLL),
                                             On<W, &W::EvSetFocus>(WM_SETFOCUS)};
    return Lookup(e, this, table) || TWindow::Find(e);
}

THelpViewer::THelpViewer(TWindow* owner, std::vector<THelpTopic> topics)
    : THelpViewer(owner, new THelpDesk(std::move(topics)))
{
}

THelpViewer::THelpViewer(TWindow* owner, THelpDesk* desk) : TFrameWindow(owner, "Справка", desk), desk_(desk)
{
    const TRect room = RoomForMainWindows();
    MoveWindow({room.right - width, room.top, room.right, std::min(room.bottom, room.top + mostHeight)});
    WindowData().wishedKind = TWindowKind::Main; // the desktop's title bar
    DeleteOnClose();
}

THelpViewer* FindHelpViewer(const string& path)
{
    const auto viewer = Viewers().find(path);
    return viewer == Viewers().end() ? nullptr : dynamic_cast<THelpViewer*>(GetWindowPtr(viewer->second));
}

bool WinHelp(HWND owner, const char* file, uint command, std::uintptr_t data)
{
    if (IsOnlyNoted(Format("help %s %u %ju", file, command, static_cast<std::uintmax_t>(data))))
        return true;
    const string path = command == HELP_HELPONHELP ? string() : FindStoredFile(file);
    if (path.empty() && command != HELP_HELPONHELP)
        return false;
    if (command == HELP_QUIT) {
        if (THelpViewer* viewer = FindHelpViewer(path))
            viewer->Destroy();
        return true;
    }
    TWindow* asking = GetWindowPtr(owner);
    THelpViewer* viewer = OpenViewer(asking ? NativeOf(asking) : nullptr, path);
    if (!viewer)
        return false;
    viewer->Desk().ShowTopic(command == HELP_CONTEXT ? static_cast<int>(data) : 0);
    viewer->ShowWindow(viewer->IsIconic() ? SW_RESTORE : SW_SHOW);
    return true;
}
