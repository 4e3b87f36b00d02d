#pragma once

#include "winlib/draw/objects.h"

// The shared fonts; null while no environment exists.
class TTextSubsystem
{
public:
    static TFont *nbFont, *nnFont, *niFont; // native: big, normal, index
    static TFont *sbFont, *snFont, *siFont; // symbol
    static TFont* scaleFont;
    static TFont *btnNativeFont, *btnSymbolFont, *btn2NativeFont, *btn2SymbolFont;

    static constexpr const char* nativeFontName = "QLMIS native";
    static constexpr const char* symbolFontName = "QLMIS symbol";
    static constexpr const char* scaleFontName = "QLMIS scale";
    static constexpr const char* btnEmbNativeFontName = "QLMIS button native";
    static constexpr const char* btnEmbSymbolFontName = "QLMIS button symbol";
    static constexpr const char* btnNativeFontName = "Arial";
    static constexpr const char* btn2NativeFontName = "Arial";
    static constexpr const char* btnSymbolFontName = "QLMIS symbol";
    static constexpr const char* btn2SymbolFontName = "QLMIS symbol";

    static constexpr int bigFontSize = 16;
    static constexpr int normalFontSize = 12;
    static constexpr int indexFontSize = 8;
    static constexpr int scaleFontSize = 11;
    static constexpr int btnEmbFontSize = 12;
    static constexpr int btnFontSize = 14;
    static constexpr int btn2FontSize = 14;

private:
    friend class TEnvironment;
    TTextSubsystem();
    ~TTextSubsystem();
};
