#pragma once

#include "winlib/draw/objects.h"
#include "winlib/values/geometry.h"

#include <string_view>

class TWindow;
struct TDCState;

inline constexpr int TRANSPARENT = 1;
inline constexpr int OPAQUE = 2;

inline constexpr uint TA_LEFT = 0;
inline constexpr uint TA_UPDATECP = 1; // text starts at the current position and moves it
inline constexpr uint TA_RIGHT = 2;
inline constexpr uint TA_CENTER = 6;
inline constexpr uint TA_TOP = 0;
inline constexpr uint TA_BOTTOM = 8;
inline constexpr uint TA_BASELINE = 24;

inline constexpr int R2_XORPEN = 7;
inline constexpr int R2_COPYPEN = 13;

// The result is bit (4·pattern + 2·source + destination) of bits 16 to 23.
inline constexpr std::uint32_t SRCCOPY = 0x00CC0020;
inline constexpr std::uint32_t SRCPAINT = 0x00EE0086;
inline constexpr std::uint32_t SRCAND = 0x008800C6;
inline constexpr std::uint32_t SRCINVERT = 0x00660046;
inline constexpr std::uint32_t NOTSRCCOPY = 0x00330008;
inline constexpr std::uint32_t PATCOPY = 0x00F00021;
inline constexpr std::uint32_t PATINVERT = 0x005A0049;
inline constexpr std::uint32_t DSTINVERT = 0x00550009;

inline constexpr int ALTERNATE = 1;
inline constexpr int WINDING = 2;

inline constexpr uint DT_LEFT = 0x00;
inline constexpr uint DT_CENTER = 0x01;
inline constexpr uint DT_RIGHT = 0x02;
inline constexpr uint DT_VCENTER = 0x04;
inline constexpr uint DT_WORDBREAK = 0x10; // lines are broken at blanks and line ends
inline constexpr uint DT_SINGLELINE = 0x20;
inline constexpr uint DT_EXPANDTABS = 0x40;
inline constexpr uint DT_CALCRECT = 0x400; // measures: the rectangle takes the text's size, nothing is drawn
inline constexpr uint DT_NOPREFIX = 0x800; // otherwise "&" marks the access letter, which is underlined

inline constexpr uint ETO_OPAQUE = 2;
inline constexpr uint ETO_CLIPPED = 4;

// A drawing context: integer arithmetic, no antialiasing. Pixel = logical point − window origin + viewport
// origin. The state lives behind the handle; a TDC is a thin wrapper, and several may share one handle. At
// its end, or by RestorePen, RestoreBrush, RestoreFont, a wrapper selects back what was there before its own
// first selection. Start: black pen 1 wide, white brush, font of cell 16, black text on opaque white.
class TDC
{
public:
    explicit TDC(HDC handle); // shares the state of a living context
    virtual ~TDC();
    TDC(const TDC&) = delete;
    TDC& operator=(const TDC&) = delete;

    HDC GetHDC() const;

    void SelectObject(const TPen& pen);
    void SelectObject(const TBrush& brush);
    void SelectObject(const TFont& font);
    void RestorePen();
    void RestoreBrush();
    void RestoreFont();
    TPen CurrentPen() const;
    TBrush CurrentBrush() const;
    TFont CurrentFont() const;

    TColor SetTextColor(TColor color); // these answer what was set before
    TColor SetBkColor(TColor color);
    int SetBkMode(int mode);
    uint SetTextAlign(uint align);
    int SetROP2(int mode);
    int SetPolyFillMode(int mode);
    TColor GetTextColor() const;
    TColor GetBkColor() const;
    int GetBkMode() const;
    uint GetTextAlign() const;

    TPoint SetViewportOrg(const TPoint& origin); // absolute
    TPoint GetViewportOrg() const;
    TPoint SetWindowOrg(const TPoint& origin);
    TPoint GetWindowOrg() const;

    // Clip regions are in pixels and do not move with the origin.
    void SetClipRect(const TRect& pixels); // replaces the region
    void IntersectClipRect(const TRect& logical);
    void ExcludeClipRect(const TRect& logical);
    void ClearClipRegion();
    TRect GetClipBox() const; // logical

    int SaveDC();
    void RestoreDC(int saved = -1);

    void MoveTo(const TPoint& p);
    void MoveTo(int x, int y) { MoveTo({x, y}); }
    TPoint GetCurrentPosition() const;
    void LineTo(const TPoint& p); // the last pixel is left out
    void LineTo(int x, int y) { LineTo({x, y}); }
    void Polyline(const TPoint* points, int count);
    void Polygon(const TPoint* points, int count);
    void Rectangle(const TRect& r);
    void Rectangle(int l, int t, int r, int b) { Rectangle({l, t, r, b}); }
    void Ellipse(const TRect& box);
    void Ellipse(int l, int t, int r, int b) { Ellipse({l, t, r, b}); }
    // Counter-clockwise as seen, between the rays from the centre through the two points: the pixels on the
    // first ray are in, those on the second out, so that pieces join. Equal rays: all of it.
    void Arc(const TRect& box, const TPoint& from, const TPoint& to);
    void Pie(const TRect& box, const TPoint& from, const TPoint& to);
    void FillRect(const TRect& r, const TBrush& brush);
    void FrameRect(const TRect& r, const TBrush& brush);
    void InvertRect(const TRect& r);
    void DrawFocusRect(const TRect& r); // twice leaves nothing
    void SetPixel(const TPoint& p, TColor color);
    TColor GetPixel(const TPoint& p) const; // 0xFFFFFFFF outside

    void BitBlt(const TRect& to, const TDC& source, const TPoint& from, std::uint32_t operation = SRCCOPY);
    void BitBlt(int x, int y, int w, int h, const TDC& source, int sx, int sy,
                std::uint32_t operation = SRCCOPY)
    {
        BitBlt(TRect(TPoint(x, y), TSize(w, h)), source, {sx, sy}, operation);
    }
    void StretchBlt(const TRect& to, const TDC& source, const TRect& from, std::uint32_t operation = SRCCOPY);
    void PatBlt(const TRect& r, std::uint32_t operation = PATCOPY);
    void DrawIcon(const TPoint& at, const TIcon& icon);
    void DrawIcon(const TRect& to, const TIcon& icon); // scaled, for captions and lists

    void TextOut(const TPoint& p, std::string_view text);
    void TextOut(int x, int y, std::string_view text) { TextOut({x, y}, text); }
    void ExtTextOut(const TPoint& p, uint options, const TRect* clip, std::string_view text);
    int DrawText(std::string_view text, TRect& r, uint format); // answers the height
    TSize GetTextExtent(std::string_view text) const;
    int GetTextAscent() const;

protected:
    explicit TDC(std::shared_ptr<TDCState> state);
    TDCState& State() const { return *state_; }

private:
    struct TSelections;
    TSelections& Before();

    std::shared_ptr<TDCState> state_;
    std::unique_ptr<TSelections> before_; // made by the first selection
};

class TClientDC : public TDC
{
public:
    explicit TClientDC(HWND window);
    explicit TClientDC(const TWindow& window);
};

// The whole window with its frame.
class TWindowDC : public TDC
{
public:
    explicit TWindowDC(HWND window);
    explicit TWindowDC(const TWindow& window);
};

// For a WM_PAINT handler: erases with the window's colour, clips to what is to be painted and counts it as
// done.
class TPaintDC : public TDC
{
public:
    explicit TPaintDC(TWindow& window);
    TRect Damaged; // in client pixels
};

// Draws on a bitmap; without one it measures text and drops the rest.
class TMemoryDC : public TDC
{
public:
    TMemoryDC();
    explicit TMemoryDC(const TDC& compatible);
    using TDC::SelectObject;
    void SelectObject(const TBitmap& bitmap); // shares its pixels
    void RestoreBitmap();
};

class TScreenDC : public TDC
{
public:
    TScreenDC();
};
