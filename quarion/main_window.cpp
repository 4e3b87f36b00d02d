#include "quarion/main_window.h"

#include "quarion/resources.h"
#include "winlib/frames/bars.h"

namespace
{

constexpr TSize contentsSize{400, 300};

// The client with the contents open in it.
class TMyWWM : public TMDIClient
{
public:
    TMyWWM() : TMDIClient(&TModule::Program()) {}

    void SetupWindow() override
    {
        TMDIClient::SetupWindow();
        const string title = GetModule()->LoadText(TEXT_CONTENTS);
        auto* contents = new TMDIChild(*this, title.c_str(), nullptr, false, GetModule());
        contents->Attr.W = contentsSize.cx;
        contents->Attr.H = contentsSize.cy;
        contents->SetIcon(GetModule(), ICON_CONTENTS);
        contents->SetIconSm(GetModule(), ICON_CONTENTS);
        contents->Create();
    }
};

} // namespace

TMyMainWindow::TMyMainWindow(const string& title)
    : TOleMDIFrame(title.c_str(), MENU_MAIN, *new TMyWWM, true, &TModule::Program())
{
    SetIcon(GetModule(), ICON_MAIN);
    SetIconSm(GetModule(), ICON_MAIN);
    Insert(*new TStatusBar(this, nullptr, GetModule()), TLocation::Bottom);
    InsertToolBar();
    SetHintMode(THintMode::Over);
}

void TMyMainWindow::InsertToolBar()
{
    auto* bar = new TControlBar(this, GetModule());
    bar->Insert(std::make_unique<TButtonGadget>(CM_EXIT, CM_EXIT, false));
    bar->Insert(std::make_unique<TSeparatorGadget>());
    Insert(*bar, TLocation::Top);
}
