#pragma once

#include "gliv/core/object_window.h"
#include "gliv/core/property_objects.h"

// Shows a computed value as text in a sunken frame. Derived boxes supply the text; the simulation's host can
// hide it.
class TOutputBox : public TBufWindow, public TAutoObjBase
{
public:
    TOutputBox(TObjWindow* parent, int id, const TRect& rect, TModule* module = nullptr);
    void Show(TDC& dc) const override;
    virtual void DrawOutputText(TDC& dc) const;
    virtual string GetOutputText() const { return {}; }
    void RfUpdate(const TEvInfoBase* info); // redraws
    bool Find(TEventInfo& e) override;

protected:
    void EvEnable(bool enable); // grayed text has another colour
};
