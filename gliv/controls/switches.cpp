#include "gliv/controls/switches.h"

#include "gliv/controls/button_sets.h"
#include "gliv/core/host_window.h"
#include "gliv/core/meta_text.h"
#include "gliv/gliv_module.h"
#include "qlmislib/colours.h"
#include "qlmislib/environment.h"
#include "qlmislib/fonts.h"
#include "qlmislib/resources.h"

namespace
{

constexpr int switchHeight = 20;

// The first control of a kind chooses the look.
std::shared_ptr<const TSwitchBmps> ShareBmps(std::weak_ptr<const TSwitchBmps>& shared, int flatId, int deepId)
{
    std::shared_ptr<const TSwitchBmps> bmps = shared.lock();
    if (!bmps) {
        const bool flat = TButtonStyle::style != 0;
        shared = bmps = std::make_shared<const TSwitchBmps>(flat ? flatId : deepId, flat);
    }
    return bmps;
}

std::weak_ptr<const TSwitchBmps> checkBoxBmps, radioButtonBmps;

} // namespace

TSwitchBmps::TSwitchBmps(int firstId, bool flat)
    : checked(firstId, GetGLIVModule()->GetInstance()),
      unchecked(firstId + 1, GetGLIVModule()->GetInstance()),
      checkedPressed(firstId + 2, GetGLIVModule()->GetInstance()),
      uncheckedPressed(firstId + 3, GetGLIVModule()->GetInstance()),
      checkedDisabled(flat ? TGrayBmp(checked) : checkedPressed),
      uncheckedDisabled(flat ? TGrayBmp(unchecked) : uncheckedPressed)
{
}

TObjSwitchBase::TObjSwitchBase(TObjWindow* parent, int id, const TRect& rect, int textId, bool checked,
                               TModule* module, TObjGroupBox* group)
    : TCheckBox(parent, id, LoadStringA(textId, parent->OrHostModule(module)).c_str(), rect.left, rect.top,
                rect.Width(), switchHeight, group),
      TObjControl(parent, id)
{
    Attr.Style = WS_CHILD | WS_VISIBLE | BS_CUSTOMDRAW;
    TCheckBox::DefWindowProc({nullptr, BM_SETCHECK, checked, 0}); // a set is not told
    const string ownHint = LoadStringA(id, parent->OrHostModule(module));
    if (!ownHint.empty() && LoadStringA(id, GetHostModule()).empty())
        SetHintText(ownHint);
}

TObjSwitchBase::~TObjSwitchBase() = default;

void TObjSwitchBase::SetupWindow()
{
    TCheckBox::SetupWindow();
    SetupObj();
}

bool TObjSwitchBase::Find(TEventInfo& e)
{
    using W = TObjSwitchBase;
    static constexpr TResponse<W> table[] = {OnNotify<W, &W::EvClicked>(BN_CLICKED)};
    return Lookup(e, this, table) || TObjControl::Find(e) || TCheckBox::Find(e);
}

void TObjSwitchBase::DrawItem(DRAWITEMSTRUCT& item)
{
    const bool checked = item.itemState & ODS_CHECKED;
    const bool disabled = item.itemState & ODS_DISABLED;
    const TRect& r = item.rcItem;
    TDC dc(item.hDC);
    dc.FillRect(r, TBrush(TColour::host));

    const TSwitchBmps& bmps = *switchBmps_;
    const TBmp& mark = disabled ? (checked ? bmps.checkedDisabled : bmps.uncheckedDisabled)
                       : item.itemState & ODS_SELECTED
                           ? (checked ? bmps.checkedPressed : bmps.uncheckedPressed)
                           : (checked ? bmps.checked : bmps.unchecked);
    mark.Draw(dc, {r.left, r.top + (r.Height() - mark.Height()) / 2});

    const TPoint start(r.left + mark.Width() + 4,
                       r.top + r.Height() / 2 + TTextSubsystem::btn2FontSize / 3); // on the baseline
    TMetaTextEngine text(GetCaption());
    text.SetMetaTextFontsSet(TMetaTextEngine::fsButton2);
    if (disabled)
        text.SetMetaTextUniformColor(TColour::disabledBtn);
    else
        text.SetMetaTextDefaultColor(TColour::enabledBtn);
    if (item.itemState & ODS_FOCUS)
        dc.DrawFocusRect(text.GetBox(dc, start).InflatedBy(1, 1) & r);
    dc.SetBkMode(TRANSPARENT);
    text.Draw(dc, start);
}

TObjCheckBox::TObjCheckBox(TObjWindow* parent, int id, const TRect& rect, int textId, bool checked,
                           TModule* module)
    : TObjSwitchBase(parent, id, rect, textId, checked, module, nullptr),
      TBoolPropertyBase(parent->GetHost(), id, parent->OrHostModule(module), false), value_(checked)
{
    Attr.Style |= WS_GROUP | WS_TABSTOP | BS_AUTOCHECKBOX;
    switchBmps_ = ShareBmps(checkBoxBmps, 27301, 27311);
}

void TObjCheckBox::Set(bool value)
{
    if (CanSet())
        SetState(value, evSet);
}

void TObjCheckBox::SetState(bool value, TEvent event)
{
    SetCheck(value);
    value_ = value;
    Tell(event);
}

void TObjCheckBox::RfSetState(const TEvInfoBase* info)
{
    SetState(EvValue<bool>(info), info->event);
}

void TObjCheckBox::EvClicked()
{
    if (value_ == GetCheck())
        return;
    value_ = GetCheck();
    Tell(evDefault);
}

void TObjCheckBox::Tell(TEvent event)
{
    const bool value = value_; // a handler may change it
    GetHost()->BPChanged(GetId(), value, true);
    RaiseEvent(event, TEvInfo<bool>(value));
}

TRBImplBase::TRBImplBase(TGroupBoxWithItems* set, int id, bool checked, TModule* module)
    : TObjSwitchBase(set->GetParentObjWindow(), id, TRect(), id, checked, module, set)
{
    Attr.Style |= BS_AUTORADIOBUTTON;
}

TRBImplBase::~TRBImplBase()
{
    if (GetGroup()) // null once the set is gone
        static_cast<TGroupBoxWithItems*>(GetGroup())->ForgetItem(this);
}

TObjRadioButton::TObjRadioButton(TRadioBtnSet* set, int id, bool checked, TModule* module)
    : TRBImplBase(set, id, checked, module)
{
    switchBmps_ = ShareBmps(radioButtonBmps, 27401, 27411);
    SetHintText(set->GetHint()); // the STRING with its id is its caption
    set->AddItem(this, true);
}

TObjToolButton::TObjToolButton(TToolBtnSet* set, int id, bool checked, TModule* module)
    : TRBImplBase(set, id, checked, module), picture_(id, InstanceOf(set->OrHostModule(module))),
      disabledPicture_(picture_)
{
    constexpr int aroundPicture = 8;
    Attr.H = picture_.Height() + aroundPicture;
    set->AddItem(this, true);
}

TObjToolButton::TObjToolButton(TToolBtnSet* set, int id, const TRect& rect, bool checked, TModule* module)
    : TRBImplBase(set, id, checked, module), picture_(id, InstanceOf(set->OrHostModule(module))),
      disabledPicture_(picture_)
{
    MoveWindow(rect.OffsetBy(set->Attr.X, set->Attr.Y));
    set->AddItem(this, false);
}

void TObjToolButton::DrawItem(DRAWITEMSTRUCT& item)
{
    const TRect& r = item.rcItem;
    const bool down = GetCheck() || item.itemState & ODS_SELECTED;
    TDC dc(item.hDC);
    dc.FillRect(r, TBrush(TColour::host));

    const int shift = down ? 1 : 0;
    const TSize size(picture_.Width(), picture_.Height());
    const TPoint at(r.left + (r.Width() - size.cx) / 2 + shift, r.top + (r.Height() - size.cy) / 2 + shift);
    const TBmp& picture = item.itemState & ODS_DISABLED ? disabledPicture_ : picture_;
    picture.Draw(dc, at);

    const TPenSaver saver(dc);
    const auto draw = [&dc](TColor color, const TPoint& from, const TPoint& corner, const TPoint& to) {
        const TPoint line[] = {from, corner, to};
        dc.SelectObject(TPen(color));
        dc.Polyline(line, 3);
    };
    const TRect outer(r.left, r.top, r.right - 1, r.bottom - 1); // its corners are pixels
    const TRect inner = outer.InflatedBy(-1, -1);
    if (down)
        draw(TColor::Gray, inner.BottomLeft(), inner.TopLeft(), inner.TopRight());
    draw(down ? TColor::Black : TColor::White, outer.BottomLeft(), outer.TopLeft(), outer.TopRight());
    draw(down ? TColor::White : TColor::Black, outer.BottomLeft(), outer.BottomRight(), outer.TopRight());
    if (!down)
        draw(TColor::Gray, inner.BottomLeft(), inner.BottomRight(), inner.TopRight());
    if (item.itemState & ODS_FOCUS)
        dc.DrawFocusRect(TRect(at, size).InflatedBy(1, 1));
}
