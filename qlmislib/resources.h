#pragma once

#include "winlib/modules/module.h"
#include "winlib/values/color.h"
#include "winlib/values/geometry.h"

// Every number, point, rectangle, colour, name and text of a simulation lives in the resources of the module
// that uses it, under a number. A reader looks in exactly the module it is given; a null module holds
// nothing.

inline constexpr int rtSimId = 2000;
inline constexpr int rtCopyright = 2001;
inline constexpr int rtRect = 2002;
inline constexpr int rtPoint = 2003;
inline constexpr int rtSize = 2004;
inline constexpr int rtColor = 2005;
inline constexpr int rtInt = 2006;
inline constexpr int rtFloat = 2007;
inline constexpr int rtName = 2008;

// A missing or short resource.
class TXInvalidStruct : public xmsg
{
public:
    explicit TXInvalidStruct(const string& message);
    TXInvalidStruct(const TXInvalidStruct&);
    ~TXInvalidStruct() override;
    static string MakeWhy(const char* reason, int id, int type);
};

TRect LoadRect(int id, TModule* module);
TPoint LoadPoint(int id, TModule* module);
TSize LoadSize(int id, TModule* module);
TColor LoadColor(int id, TModule* module);
int LoadInt(int id, TModule* module);
double LoadFloat(int id, TModule* module); // 0 for a text that is no number

// The bytes of a resource of fixed layout; throws TXInvalidStruct when it is missing or shorter than `size`.
std::span<const std::uint8_t> LoadStruct(int id, int type, size_t size, TModule* module);

// These answer an empty text when there is none.
string LoadSimId(int id, TModule* module);
string LoadCopyright(int id, TModule* module);
string LoadName(int id, TModule* module);
string LoadStringA(int id, TModule* module); // of the string table, at most 255 characters

// The same text in one string that the next call overwrites.
string& TmpString(int id, TModule* module);
