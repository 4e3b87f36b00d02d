#include "gliv/controls/edits.h"

#include "gliv/core/geometry.h"
#include "gliv/core/host_window.h"
#include "qlmislib/fonts.h"

#include <cmath>
#include <cstdlib>

static constexpr int frameWidth = 2;
static constexpr int editHeight = 15;

// Seen while its box is.
class TEditImpl::TFrameRelief : public TReliefDecoration
{
public:
    TFrameRelief(const TEditImpl& edit, const TRect& rect)
        : TReliefDecoration(edit.GetParentObjWindow(), rect, rsField, false), edit_(edit)
    {
    }
    void Show(TDC& dc) const override
    {
        if (edit_.IsVisible())
            TReliefDecoration::Show(dc);
    }
    void Erase() const
    {
        const TObjDCPtr dc(this);
        dc->FillRect(GetRoughRect(), GetObjWindow()->GetBkBrush());
        GetObjWindow()->AddUpdatedRect(*dc, GetRoughRect());
    }

private:
    const TEditImpl& edit_;
};

TEditImpl::TEditImpl(TObjWindow* parent, int id, const TRect& rect, const string& text, uint textLimit,
                     TModule* module)
    : TEdit(parent, id, text.c_str(), rect.left + frameWidth, rect.top + frameWidth,
            rect.Width() - 2 * frameWidth, editHeight, textLimit + 1, module),
      TObjControl(parent, id),
      frameRelief_(std::make_unique<TFrameRelief>(
          *this, TRect(rect.TopLeft() - parent->refPoint, TSize(rect.Width(), editHeight + 2 * frameWidth))))
{
    Attr.Style = (Attr.Style & ~WS_BORDER) | WS_CLIPSIBLINGS;
}

TEditImpl::~TEditImpl() = default;

void TEditImpl::SetupWindow()
{
    TEdit::SetupWindow();
    SetupObj();
    if (IsGrayedNow())
        EnableWindow(false);
    SetWindowFont(*TTextSubsystem::btn2NativeFont, false);
}

void TEditImpl::CleanupWindow()
{
    cleaningUp_ = true;
    TEdit::CleanupWindow();
}

bool TEditImpl::Find(TEventInfo& e)
{
    using W = TEditImpl;
    static constexpr TResponse<W> table[] = {OnNotify<W, &W::EvChange>(EN_CHANGE),
                                             On<W, &W::EvKillFocus>(WM_KILLFOCUS)};
    return Lookup(e, this, table) || TObjControl::Find(e) || TEdit::Find(e);
}

void TEditImpl::EvChange()
{
    if (!cleaningUp_)
        OnChangeString(GetString(), false);
}

void TEditImpl::EvKillFocus(HWND)
{
    DefaultProcessing();
    EndTyping();
}

void TEditImpl::EndTyping()
{
    if (!cleaningUp_)
        OnChangeString(GetString(), true);
}

void TEditImpl::OnAppearance()
{
    if (GetSetupNumber())
        frameRelief_->ShowAll();
}

void TEditImpl::OnDisappearance()
{
    if (GetSetupNumber() && !cleaningUp_)
        frameRelief_->Erase();
}

TObjEdit::TObjEdit(TObjWindow* parent, int id, const TRect& rect, const string& text, uint textLimit,
                   TModule* module)
    : TEditImpl(parent, id, rect, text, textLimit, module),
      TStringPropertyBase(parent->GetHost(), id, parent->OrHostModule(module), false)
{
}

void TObjEdit::Set(const string& value)
{
    if (CanSet())
        SetString(value, evChoice | evSet);
}

void TObjEdit::SetString(string text, TEvent event)
{
    SetCaption(text);
    if (GetSetupNumber())
        RaiseEvent(event, TEvInfo<string>(text));
}

void TObjEdit::RfSetString(const TEvInfoBase* info)
{
    SetString(EvValue<string>(info), info->event);
}

void TObjEdit::OnChangeString(const string& text, bool final)
{
    GetHost()->SPChanged(GetId(), text, final);
    RaiseEvent(final ? evSet : evChoice, TEvInfo<string>(text));
}

TFloatingEdit::TFloatingEdit(TObjWindow* parent, int id, const TRect& rect, double value, double min,
                             double max, int precision, TModule* module)
    : TEditImpl(parent, id, rect, "", 0, module),
      TFloatingPropertyBase(parent->GetHost(), id, parent->OrHostModule(module), false), minimum_(min),
      maximum_(max), precision_(precision), value_(value)
{
}

void TFloatingEdit::SetupWindow()
{
    TEditImpl::SetupWindow();
    SetCaption(GetShownValue());
}

string TFloatingEdit::GetValueString(double value, int precision)
{
    return Format("%.*f", precision & 7, value);
}

double TFloatingEdit::Limited(double value) const
{
    return value > maximum_ ? maximum_ : value < minimum_ ? minimum_ : value;
}

// What was typed counts. A text left as it was keeps the value, of which it may show only some decimals.
void TFloatingEdit::OnChangeString(const string& text, bool final)
{
    if (!final)
        return;
    value_ = Limited(text == GetShownValue() ? value_ : TypedNumber(text) / factor_);
    SetCaption(GetShownValue());
    const double value = value_; // a handler may change it
    GetHost()->FPChanged(GetId(), value, true);
    RaiseEvent(evSet, TEvInfo<double>(value));
}

void TFloatingEdit::Set(double value)
{
    if (CanSet())
        SetPosition(value, evChoice | evSet);
}

void TFloatingEdit::SetFactorOrder(int order)
{
    factor_ = std::pow(10, order);
}

void TFloatingEdit::SetPosition(double value, TEvent event)
{
    value_ = value;
    SetCaption(GetShownValue());
    if (GetSetupNumber())
        RaiseEvent(event, TEvInfo<double>(value));
}

void TFloatingEdit::RfSetPosition(const TEvInfoBase* info)
{
    SetPosition(EvValue<double>(info), info->event);
}

void TFloatingEdit::SetRange(double low, double high, TEvent event)
{
    minimum_ = low;
    maximum_ = high;
    if (!IsCorrect(value_))
        SetPosition(Limited(value_), event);
}

void TFloatingEdit::RfSetRange(const TEvInfoBase* info)
{
    const TSetRangeStruct& range = EvValue<TSetRangeStruct>(info);
    SetRange(range.low, range.high, info->event);
}
