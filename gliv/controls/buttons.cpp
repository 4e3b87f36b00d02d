#include "gliv/controls/buttons.h"

#include "gliv/controls/edits.h"
#include "gliv/core/drawing.h"
#include "gliv/core/host_window.h"
#include "gliv/core/meta_text.h"
#include "gliv/gliv_module.h"
#include "qlmislib/colours.h"
#include "qlmislib/environment.h"
#include "qlmislib/resources.h"
#include "winlib/window/desktop.h"

TObjButton::TObjButton(TObjWindow* parent, int id, const TRect& rect, int textId, bool isDefault,
                       TModule* module)
    : TButton(parent, id, LoadStringA(textId, parent->OrHostModule(module)).c_str(), rect.left - 1,
              rect.top - 1, rect.Width() + 2, rect.Height() + 2, isDefault),
      TObjControl(parent, id), TBoolPropertyBase(parent->GetHost(), id, parent->OrHostModule(module), false)
{
    Attr.Style |= WS_CLIPSIBLINGS;
}

TObjButton::~TObjButton() = default;

void TObjButton::SetupWindow()
{
    TButton::SetupWindow();
    SetupObj();
}

bool TObjButton::Find(TEventInfo& e)
{
    using W = TObjButton;
    static constexpr TResponse<W> table[] = {OnNotify<W, &W::EvClicked>(BN_CLICKED)};
    return Lookup(e, this, table) || TObjControl::Find(e) || TButton::Find(e);
}

// Enter presses the default button and leaves the focus in the box where a value was typed. The value counts
// first, and may forbid the press.
void TObjButton::EvClicked()
{
    if (auto* const box = dynamic_cast<TEditImpl*>(GetWindowPtr(::GetFocus())))
        box->EndTyping();
    if (!IsWindowEnabled())
        return;
    GetHost()->BPChanged(GetId(), Get(), true);
    RaiseEvent(evDefault);
    DefaultProcessing();
}

void TObjButton::DrawButton(TDC& dc, uint state)
{
    DRAWITEMSTRUCT item;
    item.CtlType = ODT_BUTTON;
    item.CtlID = static_cast<uint>(Attr.Id);
    item.itemAction = ODA_DRAWENTIRE;
    // The focus mark must stand where the loss of the focus will take it away.
    item.itemState = state | (IsWindowEnabled() ? 0 : ODS_DISABLED) | (IsFocused() ? ODS_FOCUS : 0);
    item.hwndItem = GetHandle();
    item.hDC = dc.GetHDC();
    item.rcItem = GetClientRect();
    ODADrawEntire(item);
}

// The press is seen before anything follows from it.
void TObjButton::Set(bool value)
{
    constexpr uint pressTime = 250; // ms
    if (!value || !CanSet())
        return;
    if (IsWindow()) {
        TClientDC dc(*this);
        DrawButton(dc, ODS_SELECTED);
        ::Sleep(pressTime);
        DrawButton(dc, 0);
    }
    RaiseEvent(evDefault);
}

TCommandButton::TCommandButton(TObjWindow* parent, int id, const TRect& rect, int textId, int pressedBmpId,
                               bool isDefault, TModule* module)
    : TCommandButton(parent, id, rect, textId, nullptr, nullptr, nullptr, isDefault, module)
{
    const HINSTANCE instance = InstanceOf(parent->OrHostModule(module));
    ownNormalBmp_ = std::make_unique<TBmp>(textId, instance);
    ownPressedBmp_ = std::make_unique<TBmp>(pressedBmpId, instance);
    ownDisabledBmp_ = std::make_unique<TGrayBmp>(*ownNormalBmp_);
    normalBmp_ = ownNormalBmp_.get();
    pressedBmp_ = ownPressedBmp_.get();
    disabledBmp_ = ownDisabledBmp_.get();
}

TCommandButton::TCommandButton(TObjWindow* parent, int id, const TRect& rect, int textId, TBmp* normal,
                               TBmp* pressed, TGrayBmp* gray, bool isDefault, TModule* module)
    : TObjButton(parent, id, rect, textId, isDefault, module), normalBmp_(normal), pressedBmp_(pressed),
      disabledBmp_(gray), bmpOnly_(GetCaption().empty())
{
    Attr.Style |= BS_OWNERDRAW;
}

TCommandButton::~TCommandButton() = default;

void TCommandButton::ODAFocus(DRAWITEMSTRUCT& item)
{
    TDC(item.hDC).DrawFocusRect(focusRect_);
}

void TCommandButton::DrawAndSelect(DRAWITEMSTRUCT& item)
{
    const bool pressed = item.itemState & ODS_SELECTED;
    const bool disabled = item.itemState & ODS_DISABLED;
    TDC dc(item.hDC);
    DrawButtonRelief(dc, item.rcItem, pressed);

    const int shift = pressed ? 1 : 0;
    const TRect r = item.rcItem.InflatedBy(-4, -4).OffsetBy(shift, shift);
    const TSize size(normalBmp_->Width(), normalBmp_->Height());
    const bool hasBmp = bmpOnly_ || TButtonStyle::enableCBBitmaps;
    const TPoint bmpAt(bmpOnly_ ? r.left + (r.Width() - size.cx) / 2 : r.left,
                       r.top + (r.Height() - size.cy) / 2);
    if (hasBmp) {
        const TBmp* const bmp = disabled ? disabledBmp_ : pressed ? pressedBmp_ : normalBmp_;
        bmp->Draw(dc, bmpAt);
    }

    if (bmpOnly_) {
        focusRect_ = TRect(bmpAt, size);
    } else {
        const TPoint centre(r.left + (r.Width() + (hasBmp ? size.cx : 0)) / 2, r.top + r.Height() / 2 + 1);
        constexpr uint centred = TA_CENTER | TA_MIDDLE;
        TMetaTextEngine text(GetCaption());
        text.SetMetaTextFontsSet(TMetaTextEngine::fsButton);
        if (disabled)
            text.SetMetaTextUniformColor(TColour::disabledBtn);
        else
            text.SetMetaTextDefaultColor(TColour::enabledBtn);
        focusRect_ = text.GetBox(dc, centre, centred);
        dc.SetBkMode(TRANSPARENT);
        text.Draw(dc, centre, centred);
    }
    focusRect_ = focusRect_.InflatedBy(2, 2);
    if (item.itemState & ODS_FOCUS)
        dc.DrawFocusRect(focusRect_);
}

// The default button has a black ring around its frame.
void TCommandButton::DrawButtonRelief(TDC& dc, const TRect& r, bool pressed) const
{
    dc.FrameRect(r, TBrush(IsCurrentDefault() ? TColor::Black : TColour::host));
    DrawRelief(dc, r.InflatedBy(-1, -1), rsFrame, false);
    DrawRelief(dc, r.InflatedBy(-2, -2), pressed ? rsShade : rsRaised2, true);
}

static TStdCommandButton::TButtonBmps* Loaded(TStdCommandButton::TButtonBmps* bmps)
{
    if (!bmps->normal) {
        const HINSTANCE instance = GetGLIVModule()->GetInstance();
        bmps->normal = std::make_unique<TBmp>(bmps->firstId, instance);
        bmps->disabled = std::make_unique<TGrayBmp>(*bmps->normal);
        bmps->pressed = std::make_unique<TBmp>(bmps->secondId, instance);
    }
    return bmps;
}

TStdCommandButton::TStdCommandButton(TObjWindow* parent, int id, const TRect& rect, TButtonBmps* bmps,
                                     bool isDefault)
    : TCommandButton(parent, id, rect, bmps->firstId, Loaded(bmps)->normal.get(), Loaded(bmps)->pressed.get(),
                     Loaded(bmps)->disabled.get(), isDefault, GetGLIVModule())
{
    SetName(LoadName(bmps->firstId, GetGLIVModule()));
    if (LoadStringA(id, GetHostModule()).empty())
        SetHintText(LoadStringA(bmps->secondId, GetGLIVModule()));
}

template <int firstId>
TStdCommandButton::TButtonBmps TStdButtonOfKind<firstId>::bBmps{nullptr, nullptr, nullptr, firstId,
                                                                firstId + 1};

template class TStdButtonOfKind<27100>;
template class TStdButtonOfKind<27102>;
template class TStdButtonOfKind<27104>;
template class TStdButtonOfKind<27106>;
template class TStdButtonOfKind<27108>;
template class TStdButtonOfKind<27110>;
template class TStdButtonOfKind<27112>;
template class TStdButtonOfKind<27114>;
template class TStdButtonOfKind<27116>;
template class TStdButtonOfKind<27118>;
