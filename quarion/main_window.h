#pragma once

#include "winlib/frames/mdi.h"

// The frame around everything: menu, tool bar, hint line and the windows in between.
class TMyMainWindow : public TOleMDIFrame
{
public:
    explicit TMyMainWindow(const string& title);

private:
    void InsertToolBar();
};
