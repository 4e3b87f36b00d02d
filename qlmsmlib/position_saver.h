#pragma once

#include "winlib/window/window.h"

// Joined to a window, it takes place, size and minimised state from a settings file and writes them back when
// the window is cleaned up. A joined class whose other bases clean up too calls DoCleanupWindow itself.
class TWinPositionSaver : public virtual TWindow
{
public:
    // The keys are the prefix with _x, _y, _w, _h and _minimize. Without a file: the user's profile.
    TWinPositionSaver(const string& section, const string& keyPrefix, const TRect& defaultPlace = defaultRect,
                      const string& iniFile = "");
    void CleanupWindow() override;

    static const TRect defaultRect; // the window layer chooses the place

protected:
    void DoCleanupWindow();

private:
    string section_;
    string keyPrefix_;
    string iniFile_;
};
