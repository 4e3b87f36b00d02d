#include "gliv/core/object.h"

#include "gliv/core/host_window.h"
#include "gliv/core/region.h"
#include "qlmislib/message_box.h"
#include "qlmislib/resources.h"
#include "winlib/window/desktop.h"

TObj::TObj(TObj* parent, int id, TObjWindow* window, const TPoint& reference)
    : refPoint(reference), objHost_(parent ? parent->objHost_ : nullptr), objId_(id), objParent_(parent),
      objWindow_(window)
{
    if (objHost_)
        SetHint(id);
}

TObj::~TObj()
{
    DeleteChildRgns();
}

void TObj::DeleteChildRgns()
{
    while (!childRgns_.empty())
        delete childRgns_.front(); // leaves the list
}

TModule* TObj::GetHostModule() const
{
    return objHost_ ? objHost_->GetSimModule() : nullptr;
}

void TObj::RegisterChild(TRgn* child)
{
    childRgns_.push_back(child);
}

void TObj::ForgetChild(TRgn* child)
{
    std::erase(childRgns_, child);
}

// Handlers are heard from the set-up on.
void TObj::SetupObj()
{
    evHandlers_.clear();
    for (const auto& handler : objHost_->allEvHandlers_)
        if (handler->sourceId == objId_)
            evHandlers_.push_back(handler.get());
    if (objParent_)
        appearance_ = appearance_ & objParent_->appearance_;
    const int number = ++objHost_->setupCounter_;
    for (size_t i = 0; i < childRgns_.size(); ++i)
        childRgns_[i]->SetupObj();
    setupNumber_ = number;
}

// The record is often the shared default one, and a handler may raise a further event with it: every handler
// finds sender and event written anew, and whoever raised an event around this one finds its own again.
void TObj::RaiseEvent(TEvent event, const TEvInfoBase& info)
{
    if (event == evNothing || (objHost_ && objHost_->closing_))
        return;
    struct TRestored {
        const TEvInfoBase& info;
        TObj* const sender = info.sender;
        const TEvent event = info.event;
        ~TRestored()
        {
            info.sender = sender;
            info.event = event;
        }
    } restored{info};
    for (size_t i = 0; i < evHandlers_.size(); ++i) {
        if (!(evHandlers_[i]->mask & event))
            continue;
        info.sender = this;
        info.event = event;
        evHandlers_[i]->Handle(&info);
    }
}

bool TObj::IsVisible() const
{
    const bool inMode = !objHost_ || (objHost_->mode_ & appearance_) != 0;
    return inMode && workEnabled_ && parentsEnableWork_;
}

TObj& TObj::operator>>(TMode mode)
{
    if (appearance_ == modeAll)
        appearance_ = modeNothing;
    appearance_ = appearance_ | mode;
    return *this;
}

void TObj::EnableWork(bool on)
{
    SetWorkFlag(workEnabled_, on);
}

void TObj::Update_ParentsEnableWork(bool on)
{
    SetWorkFlag(parentsEnableWork_, on);
}

void TObj::SetWorkFlag(bool& flag, bool on)
{
    const bool wasVisible = IsVisible();
    flag = on;
    Update_ParentsEnableWork_ForChildren();
    if (IsVisible() == wasVisible)
        return;
    if (wasVisible)
        OnDisappearance();
    else
        OnAppearance();
}

void TObj::Update_ParentsEnableWork_ForChildren()
{
    for (size_t i = 0; i < childRgns_.size(); ++i)
        childRgns_[i]->Update_ParentsEnableWork(workEnabled_ && parentsEnableWork_);
}

// Whether the object was visible is asked of the old mode alone: one whose work is disabled may hear
// OnDisappearance a second time, but never OnAppearance.
void TObj::OnModeChange()
{
    const bool wasVisible = (objHost_->previousMode_ & appearance_) != 0;
    const bool isVisible = IsVisible();
    if (wasVisible && isVisible)
        ChangeAppearance();
    else if (isVisible)
        OnAppearance();
    else if (wasVisible)
        OnDisappearance();
    for (size_t i = 0; i < childRgns_.size(); ++i)
        childRgns_[i]->OnModeChange();
}

template <class F>
void TObj::ForVisibleRgns(TDC& dc, F action) const
{
    const TPoint origin = dc.GetViewportOrg();
    for (size_t i = 0; i < childRgns_.size(); ++i) {
        TRgn* const child = childRgns_[i];
        if (!child->IsVisible())
            continue;
        dc.SetViewportOrg(origin + child->refPoint);
        action(*child);
    }
    dc.SetViewportOrg(origin);
}

void TObj::ShowAll(TDC& dc) const
{
    Show(dc);
    ForVisibleRgns(dc, [&dc](const TRgn& child) { child.ShowAll(dc); });
}

void TObj::ShowAll() const
{
    if (!objWindow_)
        return;
    TObjDCPtr dc(this);
    ShowAll(*dc);
}

void TObj::DoStepAll(TDC& dc)
{
    DoStep(dc);
    ForVisibleRgns(dc, [&dc](TRgn& child) { child.DoStepAll(dc); });
}

void TObj::DoStep(TDC& dc)
{
    if (objHost_->mode_ & updateMode_)
        Show(dc);
}

TPoint TObj::GetAbsRefPoint() const
{
    TPoint origin = objWindow_ ? objWindow_->refPoint : TPoint();
    for (const TObj* object = this; object && object != objWindow_; object = object->objParent_)
        origin += object->refPoint;
    return origin;
}

void TObj::ConvertDC(TDC& dc) const
{
    dc.SetViewportOrg(GetAbsRefPoint());
}

TPoint TObj::GetMousePosition() const
{
    return objWindow_ ? objWindow_->ScreenToClient(GetCursorPos()) - GetAbsRefPoint() : TPoint();
}

// The walks of the mouse and of the hint go from the last registered region to the first: that one lies above
// the others. There is no hit test here; each region decides.
template <class F>
void TObj::ForVisibleRgnsFromTop(const TPoint& p, F action) const
{
    for (size_t i = childRgns_.size(); i-- > 0;) {
        if (i >= childRgns_.size())
            continue; // regions went meanwhile
        TRgn* const child = childRgns_[i];
        if (child->IsVisible())
            action(*child, p - child->refPoint);
    }
}

void TObj::MouseMove(const TPoint& p)
{
    ForVisibleRgnsFromTop(p, [](TRgn& child, const TPoint& q) { child.MouseMove(q); });
}

void TObj::MouseUp(const TPoint& p)
{
    ForVisibleRgnsFromTop(p, [](TRgn& child, const TPoint& q) { child.MouseUp(q); });
}

// The right button asks for more help on the first object that comes to its end here.
void TObj::MouseDown(const TPoint& p)
{
    ForVisibleRgnsFromTop(p, [](TRgn& child, const TPoint& q) { child.MouseDown(q); });
    if (!objHost_->extendedHintPending_ || !(TMouseKeys::mask & MK_RBUTTON))
        return;
    objHost_->extendedHintPending_ = false;
    objHost_->ActivateExtendedHint(objId_);
}

void TObj::Help(const TPoint& p) const
{
    ForVisibleRgnsFromTop(p, [this](const TRgn& child, const TPoint& q) {
        if (objHost_->hintWanted_)
            child.Help(q);
    });
}

void TObj::SetHint(int id)
{
    hint_ = LoadStringA(id, GetHostModule());
    if (hint_.empty() && objParent_)
        hint_ = objParent_->hint_;
}

void TObj::PrintHint(const string& text) const
{
    if (!objHost_)
        return;
    objHost_->PrintHint(text);
    objHost_->hintWanted_ = false;
}

int TObj::MessageBox(int textId, int captionId, uint flags) const
{
    return QLMMessageBox(objWindow_, LoadStringA(textId, GetHostModule()),
                         LoadStringA(captionId, GetHostModule()), flags);
}

void TObj::CompleteProcess(const string& name)
{
    if (objHost_)
        objHost_->CompleteProcess(name);
}

void TObj::CompleteProcess(int nameId)
{
    if (objHost_)
        objHost_->CompleteProcess(nameId);
}

TObj* TObj::GetObjWithId(int id)
{
    if (objId_ == id)
        return this;
    for (TRgn* child : childRgns_)
        if (child->GetId() == id)
            return child;
    return nullptr;
}

void TObj::RfShowAll(const TEvInfoBase*)
{
    ShowAll();
}

void TObj::RfSetRefPoint(const TEvInfoBase* info)
{
    refPoint = EvValue<TPoint>(info);
}

void TObj::RfEnableWork(const TEvInfoBase* info)
{
    EnableWork(EvValue<bool>(info));
}
