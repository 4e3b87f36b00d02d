#include "winlib/controls/dialog.h"

#include "winlib/controls/buttons.h"
#include "winlib/controls/dialog_template.h"
#include "winlib/controls/edit.h"
#include "winlib/controls/list_box.h"
#include "winlib/controls/simple_controls.h"
#include "winlib/host/host.h"
#include "winlib/loop/application.h"
#include "winlib/loop/boxes.h"
#include "winlib/window/desktop.h"
#include "winlib/window/window_data.h"

#include <algorithm>

namespace
{

constexpr uint FrameStyles = 0xFFFF0000; // the lower half belongs to each class

TDialogTemplate LoadTemplate(const TModule& module, const TResId& id)
{
    const TResource resource = module.FindResource(id, RT_DIALOG);
    auto content = TDialogTemplate::Read(resource.bytes);
    if (!content)
        throw xmsg(Format("%s has no dialog %s", module.GetFileName().c_str(),
                          id.IsName() ? id.Name().c_str() : std::to_string(id.Number()).c_str()));
    return *std::move(content);
}

TModule& ModuleFor(TWindow* parent, TModule* module)
{
    if (!module && parent)
        module = parent->GetModule();
    return module ? *module : TModule::Program();
}

const TFont& DialogFont()
{
    static const TFont font("Sans", 13);
    return font;
}

// Radio buttons belong to the last group box before them.
TWindow* MakeButton(TDialog& dialog, const TDialogTemplate::TItem& item, TGroupBox*& group)
{
    switch (item.style & BS_TYPEMASK) {
    case BS_GROUPBOX:
        return group = new TGroupBox(&dialog, item.id);
    case BS_CHECKBOX:
    case BS_AUTOCHECKBOX:
        return new TCheckBox(&dialog, item.id);
    case BS_RADIOBUTTON:
    case BS_AUTORADIOBUTTON:
        return new TRadioButton(&dialog, item.id, group);
    default:
        return new TButton(&dialog, item.id);
    }
}

TWindow* MakeControl(TDialog& dialog, const TDialogTemplate::TItem& item, TGroupBox*& group)
{
    switch (item.kind) {
    case TDialogTemplate::TKind::Button:
        return MakeButton(dialog, item, group);
    case TDialogTemplate::TKind::Edit:
        return new TEdit(&dialog, item.id);
    case TDialogTemplate::TKind::Static:
        return new TStatic(&dialog, item.id);
    case TDialogTemplate::TKind::ListBox:
        return new TListBox(&dialog, item.id);
    case TDialogTemplate::TKind::ScrollBar:
        return new TScrollBar(&dialog, item.id);
    default:
        return nullptr;
    }
}

std::unique_ptr<TIcon> FindIcon(const TModule& module, const TResId& id)
{
    if (auto icon = module.LoadIcon(id))
        return icon;
    const bool isSystems = id.Number() >= IDI_HAND && id.Number() <= IDI_ASTERISK;
    return isSystems ? std::make_unique<TIcon>(TIcon::System(id.Number())) : nullptr;
}

// An object that was given a place or a text of its own keeps them.
void TakeItem(TWindow& control, const TDialogTemplate::TItem& item, const TModule& module)
{
    TWindowAttr& attr = control.Attr;
    if (attr.X == CW_USEDEFAULT) {
        attr.X = item.place.left;
        attr.Y = item.place.top;
        attr.W = item.place.Width();
        attr.H = item.place.Height();
        attr.Style = item.style | WS_CHILD;
        attr.ExStyle = item.exStyle;
    }
    if (control.GetCaption().empty() && !item.text.empty())
        control.SetCaption(item.text);
    auto* box = dynamic_cast<TStatic*>(&control);
    if (box && (item.style & SS_TYPEMASK) == SS_ICON)
        if (const auto icon = FindIcon(module, item.picture ? item.picture : TResId(item.text)))
            box->ShowIcon(*icon);
}

} // namespace

TDialog::TDialog(TWindow* parent, const TResId& id, TModule* module)
{
    TModule& from = ModuleFor(parent, module);
    TakeTemplate(parent, &from, LoadTemplate(from, id));
}

TDialog::TDialog(TWindow* parent, TDialogTemplate content)
{
    TakeTemplate(parent, &ModuleFor(parent, nullptr), std::move(content));
}

TDialog::~TDialog() = default;

void TDialog::TakeTemplate(TWindow* parent, TModule* module, TDialogTemplate content)
{
    TFrameWindow::Init(parent, content.caption.c_str(), module);
    Attr.Style = (content.style & FrameStyles & ~WS_CHILD) | WS_POPUP | WS_VISIBLE;
    Attr.ExStyle = content.exStyle;
    TRect outer(TPoint(), content.size);
    AdjustWindowRect(outer, Attr.Style);
    Attr.W = outer.Width();
    Attr.H = outer.Height();

    const bool isSplash = !parent && (Attr.Style & WS_CAPTION) != WS_CAPTION;
    WindowData().wishedKind = isSplash ? TWindowKind::Splash : TWindowKind::Dialog;
    WindowData().createdWithParent = false;
    SetBkgndColor(GetSysColor(TSysColor::BtnFace));
    EnableKeyboardHandling();
    template_ = std::make_unique<TDialogTemplate>(std::move(content));
}

TWindow* TDialog::ControlWithId(int id) const
{
    const auto& children = WindowChildren();
    const auto found = std::ranges::find_if(children, [id](TWindow* w) { return w->Attr.Id == id; });
    return found == children.end() ? nullptr : *found;
}

// The children stand in the template's order afterwards, whoever made them: that is the order of Tab.
void TDialog::MakeControls()
{
    const auto content = std::move(template_);
    std::vector<TWindow*> ordered;
    TGroupBox* group = nullptr;
    for (const TDialogTemplate::TItem& item : content->items) {
        TWindow* control = item.id == IDC_STATIC ? nullptr : ControlWithId(item.id);
        if (auto* box = dynamic_cast<TGroupBox*>(control))
            group = box;
        if (!control)
            control = MakeControl(*this, item, group);
        if (!control)
            continue;
        TakeItem(*control, item, *GetModule());
        if (auto* own = dynamic_cast<TControl*>(control); own && !own->HasOwnFont())
            own->SetWindowFont(DialogFont());
        ordered.push_back(control);
    }
    std::ranges::stable_sort(WindowData().children, {}, [&ordered](TWindow* child) {
        return std::ranges::find(ordered, child) - ordered.begin();
    });
}

void TDialog::SetupWindow()
{
    if (template_)
        MakeControls();
    TFrameWindow::SetupWindow();
}

bool TDialog::Find(TEventInfo& e)
{
    using W = TDialog;
    static constexpr TResponse<W> table[] = {OnCommand<W, &W::CmOk>(IDOK),
                                             OnCommand<W, &W::CmCancel>(IDCANCEL)};
    return Lookup(e, this, table) || TFrameWindow::Find(e);
}

void TDialog::CmOk()
{
    if (CanClose())
        Destroy(IDOK);
}

void TDialog::CmCancel()
{
    Destroy(IDCANCEL);
}

// On one screen as a whole, wherever the owner hangs over an edge.
void TDialog::PlaceInMiddle()
{
    const std::vector<TRect> screens = Host().Screens();
    TRect around = screens.front();
    if (TWindow* owner = NativeOf(WindowParent()); owner && owner->IsWindowVisible() && !owner->IsIconic())
        around = owner->GetWindowRect();
    const TPoint middle(around.left + around.Width() / 2, around.top + around.Height() / 2);
    const auto under = std::ranges::find_if(screens, [&](const TRect& s) { return s.Contains(middle); });
    const TRect& screen = under == screens.end() ? screens.front() : *under;
    Attr.X = std::clamp(middle.x - Attr.W / 2, screen.left, std::max(screen.left, screen.right - Attr.W));
    Attr.Y = std::clamp(middle.y - Attr.H / 2, screen.top, std::max(screen.top, screen.bottom - Attr.H));
}

LRESULT TDialog::DefWindowProc(const TMsg& msg)
{
    if (msg.message == WM_NCCREATE && Attr.X == CW_USEDEFAULT)
        PlaceInMiddle();
    if (msg.message == WM_CLOSE) // the same way out as Esc
        return EvCommand(IDCANCEL, nullptr, 0);
    return TFrameWindow::DefWindowProc(msg);
}

int TDialog::Execute()
{
    if (!Create()) // its set-up has closed it
        return WindowData().result;
    const HWND dialog = GetHandle();
    const TModalLevel level(*this);
    if (TAnswerDesk* desk = AnswerDesk()) {
        desk->WorkModalDialog(*this);
        if (::IsWindow(dialog))
            Destroy(IDCANCEL);
    }
    TLoop& loop = TLoop::Instance();
    while (::IsWindow(dialog) && !loop.Quits())
        loop.Step();
    if (::IsWindow(dialog))
        Destroy(IDCANCEL);
    return WindowData().result;
}
