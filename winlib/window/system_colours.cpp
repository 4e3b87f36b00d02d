#include "winlib/window/desktop.h"

TColor GetSysColor(TSysColor color)
{
    switch (color) {
    case TSysColor::Window:
    case TSysColor::CaptionText:
    case TSysColor::InactiveCaptionText:
    case TSysColor::HighlightText:
    case TSysColor::BtnHighlight:
        return TColor::White;
    case TSysColor::WindowText:
    case TSysColor::WindowFrame:
    case TSysColor::BtnText:
        return TColor::Black;
    case TSysColor::BtnFace:
        return TColor::LtGray;
    case TSysColor::BtnShadow:
    case TSysColor::GrayText:
    case TSysColor::InactiveCaption:
    case TSysColor::AppWorkspace:
        return TColor::Gray;
    case TSysColor::ActiveCaption:
    case TSysColor::Highlight:
        return {0, 0, 128};
    }
    return TColor::Black;
}
