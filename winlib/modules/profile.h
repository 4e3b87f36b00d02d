#pragma once

#include "winlib/values/text.h"

// One section of a settings file: numbers under names. Names are compared without letter case, ";" begins a
// comment. Writing keeps all other lines and replaces the file as a whole, so that a crash loses nothing.
class TProfile
{
public:
    // Without a file: the user's profile, in the configuration directory or where WINLIB_PROFILE points.
    explicit TProfile(const char* section, const char* file = nullptr);

    int GetInt(const char* key, int defaultValue = 0) const; // signed 32 bits
    bool WriteInt(const char* key, int value);

private:
    string section_;
    string file_;
};
