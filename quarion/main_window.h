#pragma once

#include "winlib/frames/mdi.h"

class TMyWWM;

// The frame around everything: menu, tool bar, hint line and the windows in between. Returns to the place
// where it was closed.
class TMyMainWindow : public TOleMDIFrame
{
public:
    explicit TMyMainWindow(const string& title);
    void CleanupWindow() override;
    bool Find(TEventInfo& e) override;

    static bool WasMaximized(); // when it was closed last

private:
    TMyMainWindow(const string& title, TMyWWM* client);
    void RestorePlace();
    void InsertToolBar();
    void CmAbout();
    void CmAuthors();
    void CmKillSound();
};
