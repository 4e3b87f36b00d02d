#include "winlib/draw/context.h"

#include "winlib/window/painting.h"
#include "winlib/window/window.h"

TClientDC::TClientDC(const TWindow& window) : TClientDC(window.GetHandle()) {}

TWindowDC::TWindowDC(const TWindow& window) : TWindowDC(window.GetHandle()) {}

TPaintDC::TPaintDC(TWindow& window)
    : TDC(std::make_shared<TDCState>(window.GetHandle(), TWindowPart::Client)), Damaged(BeginPaint(window))
{
    SetClipRect(Damaged);
}
