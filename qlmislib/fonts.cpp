#include "qlmislib/fonts.h"

#include "qlmislib/environment.h"

TFont* TTextSubsystem::nbFont = nullptr;
TFont* TTextSubsystem::nnFont = nullptr;
TFont* TTextSubsystem::niFont = nullptr;
TFont* TTextSubsystem::sbFont = nullptr;
TFont* TTextSubsystem::snFont = nullptr;
TFont* TTextSubsystem::siFont = nullptr;
TFont* TTextSubsystem::scaleFont = nullptr;
TFont* TTextSubsystem::btnNativeFont = nullptr;
TFont* TTextSubsystem::btnSymbolFont = nullptr;
TFont* TTextSubsystem::btn2NativeFont = nullptr;
TFont* TTextSubsystem::btn2SymbolFont = nullptr;

TTextSubsystem::TTextSubsystem()
{
    nbFont = new TFont(nativeFontName, bigFontSize, FW_BOLD);
    nnFont = new TFont(nativeFontName, normalFontSize, FW_BOLD);
    niFont = new TFont(nativeFontName, indexFontSize);
    sbFont = new TFont(symbolFontName, bigFontSize, FW_BOLD);
    snFont = new TFont(symbolFontName, normalFontSize, FW_BOLD);
    siFont = new TFont(symbolFontName, indexFontSize);
    scaleFont = new TFont(scaleFontName, scaleFontSize);

    constexpr int boldButtons = 1;
    constexpr int smallButtons = 2;
    if (TButtonStyle::buttonFont == smallButtons) {
        btnNativeFont = new TFont(btnEmbNativeFontName, btnEmbFontSize);
        btn2NativeFont = new TFont(*btnNativeFont);
        btnSymbolFont = new TFont(btnEmbSymbolFontName, btnEmbFontSize);
        btn2SymbolFont = new TFont(*btnSymbolFont);
    } else {
        const int weight = TButtonStyle::buttonFont == boldButtons ? FW_BOLD : FW_NORMAL;
        btnNativeFont = new TFont(btnNativeFontName, btnFontSize, weight);
        btn2NativeFont = new TFont(btn2NativeFontName, btn2FontSize, weight);
        btnSymbolFont = new TFont(btnSymbolFontName, btnFontSize, weight);
        btn2SymbolFont = new TFont(btn2SymbolFontName, btn2FontSize, weight);
    }
}

TTextSubsystem::~TTextSubsystem()
{
    for (TFont** font : {&nbFont, &nnFont, &niFont, &sbFont, &snFont, &siFont, &scaleFont, &btnNativeFont,
                         &btnSymbolFont, &btn2NativeFont, &btn2SymbolFont}) {
        delete *font;
        *font = nullptr;
    }
}
