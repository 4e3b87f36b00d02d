#include "winlib/frames/mouse_grab.h"

#include "winlib/window/desktop.h"

THoldingChild::THoldingChild(TWindow& frame)
{
    Init(&frame, nullptr, nullptr);
    Attr.Style = WS_CHILD;
    Attr.X = Attr.Y = Attr.W = Attr.H = 0;
    DeleteOnClose();
}

namespace
{

class TMouseGrab : public THoldingChild
{
public:
    TMouseGrab(TWindow& frame, int pointer, TGrabMoved moved, TGrabEnd end)
        : THoldingChild(frame), moved_(std::move(moved)), end_(end)
    {
        SetCursor(nullptr, pointer);
        Create();
        SetCapture();
    }

    LRESULT DefWindowProc(const TMsg& msg) override
    {
        bool isPress = msg.message == WM_LBUTTONDOWN || msg.message == WM_LBUTTONDBLCLK;
        if (msg.message != WM_MOUSEMOVE && msg.message != WM_LBUTTONUP && !isPress)
            return TWindow::DefWindowProc(msg);
        bool released = end_ == TGrabEnd::NextPress ? isPress : !(msg.wParam & MK_LBUTTON);
        TGrabMoved moved = moved_; // what it does may end the frame, and this window with it
        TPoint screen = GetCursorPos();
        if (released)
            Destroy();
        moved(screen, released);
        return 0;
    }

private:
    TGrabMoved moved_;
    TGrabEnd end_;
};

} // namespace

void GrabMouse(TWindow& frame, int pointer, TGrabMoved moved, TGrabEnd end)
{
    new TMouseGrab(frame, pointer, std::move(moved), end); // deletes itself
}
