#pragma once

#include "winlib/rc.h"
#include "winlib/values/color.h"
#include "winlib/values/geometry.h"
#include "winlib/values/text.h"
#include "winlib/values/types.h"

#include <memory>
#include <span>

class TDC;
class TIcon;
class TModule;
class TResId;
class TSurface;
class TPalette; // named by interfaces that no longer need one

// Pens, brushes and fonts are values: copies share what they describe, and a drawing context keeps what is
// selected in it alive. A wrapper made from the handle of an object that is gone draws nothing.

// Dashes and dots are bound to the logical coordinate along the line: a curve of short lines is dashed like
// one long line.
inline constexpr int PS_SOLID = 0;
inline constexpr int PS_DASH = 1; // 6 on, 3 off; only at width 1, like the next
inline constexpr int PS_DOT = 2;  // 1 on, 1 off
inline constexpr int PS_NULL = 5;
inline constexpr int PS_INSIDEFRAME = 6;

inline constexpr int NULL_BRUSH = 5;
inline constexpr int BLACK_PEN = 7;
inline constexpr int NULL_PEN = 8;

struct TPenData;
struct TBrushData;
struct TFontData;

class TPen
{
public:
    explicit TPen(TColor color, int width = 1, int style = PS_SOLID);
    explicit TPen(HPEN handle);
    explicit TPen(std::shared_ptr<TPenData> data) : data_(std::move(data)) {}
    static TPen Stock(int object); // BLACK_PEN, NULL_PEN

    HPEN GetHandle() const;
    const std::shared_ptr<TPenData>& Data() const { return data_; }

private:
    std::shared_ptr<TPenData> data_;
};

inline constexpr int HS_FDIAGONAL = 2; // lines falling to the right

class TBrush
{
public:
    explicit TBrush(TColor color);
    TBrush(TColor color, int hatch);
    explicit TBrush(HBRUSH handle);
    explicit TBrush(std::shared_ptr<TBrushData> data) : data_(std::move(data)) {}
    static TBrush Stock(int object); // NULL_BRUSH

    HBRUSH GetHandle() const;
    const std::shared_ptr<TBrushData>& Data() const { return data_; }

private:
    std::shared_ptr<TBrushData> data_;
};

// An 8 × 8 pattern in two colours, anchored to the surface.
class THatch8x8Brush : public TBrush
{
public:
    static const std::uint8_t Hatch11F1[8]; // a checkerboard
    THatch8x8Brush(const std::uint8_t pattern[8], TColor foreground, TColor background);
};

inline constexpr int FW_NORMAL = 400;
inline constexpr int FW_BOLD = 700;

class TFont
{
public:
    // A positive height is that of the character cell, a negative one that of the characters.
    TFont(const char* face, int height, int weight = FW_NORMAL);
    explicit TFont(HFONT handle);
    explicit TFont(std::shared_ptr<TFontData> data) : data_(std::move(data)) {}

    HFONT GetHandle() const;
    const std::shared_ptr<TFontData>& Data() const { return data_; }
    int CellHeight() const;
    int Ascent() const;
    int TextWidth(std::string_view text) const;
    string AsShown(std::string_view text) const; // a symbol face shows Greek for Latin letters

private:
    std::shared_ptr<TFontData> data_;
};

// A picture of 32 or 1 bit per pixel, black at first.
class TBitmap
{
public:
    TBitmap(const TSize& size, bool monochrome = false);
    TBitmap(const TBitmap& other); // a copy of the pixels
    TBitmap& operator=(const TBitmap&) = delete;
    // From a resource. Two-colour pictures loaded device-dependently stay of 1 bit, white being 1: masks. A
    // missing or damaged resource gives one black pixel; ask TModule::HasBitmap first.
    TBitmap(const TModule& module, const TResId& id, bool deviceDependent = false);
    ~TBitmap();

    int Width() const;
    int Height() const;
    TSize Size() const { return {Width(), Height()}; }
    bool IsMonochrome() const;
    const std::shared_ptr<TSurface>& Surface() const { return surface_; }

    bool SavePng(const string& path) const;

private:
    std::shared_ptr<TSurface> surface_;
};

// Pictures with transparent pixels. Copies share the pixels and outlive the module they came from.
class TIcon
{
public:
    TIcon(const TModule& module,
          const TResId& id); // the shape of the system's question mark when there is none
    TIcon(const TIcon&) = default;
    static TIcon System(int id); // IDI_HAND, IDI_QUESTION, IDI_EXCLAMATION, IDI_ASTERISK
    // From the bytes of one image of an icon resource; null when they are damaged.
    static std::unique_ptr<TIcon> FromImage(std::span<const std::uint8_t> bytes);

    TSize Size() const;
    const std::shared_ptr<const TSurface>& Surface() const { return surface_; } // the top byte is the opacity

private:
    TIcon() = default;
    std::shared_ptr<const TSurface> surface_;
};

// The picture of a pointer.
struct TCursorImage {
    std::shared_ptr<const TSurface> surface; // the top byte is the opacity
    TPoint hotSpot;
};
std::unique_ptr<TCursorImage> LoadCursorImage(const TModule& module, int id); // null when missing or damaged
