#include "gliv/core/property_objects.h"

#include "gliv/core/host_window.h"

template <class TProperty, class TValue, class TArgument>
TPropertyObj<TProperty, TValue, TArgument>::TPropertyObj(TObj* parent, int id, TArgument value,
                                                         TModule* module)
    : TEmptyObj(parent, id, TPoint()),
      TProperty(parent->GetHost(), id, parent->OrHostModule(module), false, value)
{
}

// Before the set-up nobody hears events.
template <class TProperty, class TValue, class TArgument>
void TPropertyObj<TProperty, TValue, TArgument>::Set(TArgument value, TEvent event)
{
    TProperty::Set(value);
    if (GetSetupNumber() == 0)
        return;
    const TValue now = this->Get();
    RaiseEvent(event, TEvInfo<TValue>(now));
}

template class TPropertyObj<TFloatingProperty, double, double>;
template class TPropertyObj<TIntegerProperty, short, short>;
template class TPropertyObj<TPointProperty, TPoint, const TPoint&>;
template class TPropertyObj<TBoolProperty, bool, bool>;
template class TPropertyObj<TStringProperty, string, const string&>;

TAutoObjBase::TAutoObjBase(TObj* target, int id, TModule* module)
    : TShowHideBase(target->GetHost(), id ? id : target->GetId(), target->OrHostModule(module), false),
      autoTarget_(target)
{
}

void TAutoObjBase::ChangeState()
{
    const TObjWindow* const window = autoTarget_->GetObjWindow();
    if (window && window->GetSetupNumber())
        window->ShowAll();
}

TAutoHider::TAutoHider(TObj* parent, int id, TObj* controlled, TModule* module)
    : TEmptyObj(parent, TPoint()), TAutoObjBase(this, id, module),
      controlled_(controlled ? controlled : parent)
{
}

void TAutoHider::ChangeState()
{
    controlled_->EnableWork(AreDataShown());
    const TObjWindow* const window = controlled_->GetObjWindow();
    if (window && window != controlled_ && window->IsVisible() && window->GetSetupNumber())
        window->ShowAll();
}

TAutoGrayer::TAutoGrayer(TObj* parent, int id, TObjWindowBase* grayed, TModule* module)
    : TEmptyObj(parent, TPoint()),
      TBoolPropertyBase(parent->GetHost(), id, parent->OrHostModule(module), false),
      grayedWindow_(grayed ? grayed : dynamic_cast<TObjWindowBase*>(parent))
{
    assert(grayedWindow_);
}

void TAutoGrayer::Set(bool value)
{
    grayedWindow_->Gray(value);
}

bool TAutoGrayer::Get() const
{
    return grayedWindow_->IsGrayed();
}
