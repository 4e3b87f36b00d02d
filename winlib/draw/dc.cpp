#include "winlib/draw/dc.h"

#include "winlib/draw/context.h"

#include <algorithm>
#include <utility>

// What was selected before this wrapper's first selection of each kind.
struct TDC::TSelections {
    std::shared_ptr<TPenData> pen;
    std::shared_ptr<TBrushData> brush;
    std::shared_ptr<TFontData> font;
};

namespace
{

std::shared_ptr<TDCState> StateOf(HDC handle)
{
    auto state = THandleBook<TDCState>::The().Find(reinterpret_cast<std::uintptr_t>(handle));
    return state ? state : std::make_shared<TDCState>();
}

template <class T>
void Select(std::shared_ptr<T>& selected, std::shared_ptr<T>& before, const std::shared_ptr<T>& object)
{
    if (!before)
        before = selected;
    selected = object;
}

template <class T>
void SelectBack(std::shared_ptr<T>& selected, std::shared_ptr<T>& before)
{
    if (before)
        selected = std::move(before);
    before = nullptr;
}

TPoint Sound(const TPoint& origin)
{
    return {std::clamp(origin.x, -farthest, farthest), std::clamp(origin.y, -farthest, farthest)};
}

} // namespace

TDC::TDC(HDC handle) : state_(StateOf(handle)) {}

TDC::TDC(std::shared_ptr<TDCState> state) : state_(std::move(state)) {}

TDC::~TDC()
{
    RestorePen();
    RestoreBrush();
    RestoreFont();
}

HDC TDC::GetHDC() const
{
    return reinterpret_cast<HDC>(TDCState::HandleOf(state_));
}

TDC::TSelections& TDC::Before()
{
    if (!before_)
        before_ = std::make_unique<TSelections>();
    return *before_;
}

void TDC::SelectObject(const TPen& pen)
{
    Select(state_->settings.pen, Before().pen, pen.Data());
    state_->InkChanged();
}

void TDC::SelectObject(const TBrush& brush)
{
    Select(state_->settings.brush, Before().brush, brush.Data());
    state_->InkChanged();
}

void TDC::SelectObject(const TFont& font)
{
    Select(state_->settings.font, Before().font, font.Data());
}

void TDC::RestorePen()
{
    if (!before_)
        return;
    SelectBack(state_->settings.pen, before_->pen);
    state_->InkChanged();
}

void TDC::RestoreBrush()
{
    if (!before_)
        return;
    SelectBack(state_->settings.brush, before_->brush);
    state_->InkChanged();
}

void TDC::RestoreFont()
{
    if (before_)
        SelectBack(state_->settings.font, before_->font);
}

TPen TDC::CurrentPen() const
{
    return TPen(state_->settings.pen);
}

TBrush TDC::CurrentBrush() const
{
    return TBrush(state_->settings.brush);
}

TFont TDC::CurrentFont() const
{
    return TFont(state_->settings.font);
}

TColor TDC::SetTextColor(TColor color)
{
    return std::exchange(state_->settings.textColor, color);
}

TColor TDC::SetBkColor(TColor color)
{
    return std::exchange(state_->settings.bkColor, color);
}

int TDC::SetBkMode(int mode)
{
    return std::exchange(state_->settings.bkMode, mode);
}

uint TDC::SetTextAlign(uint align)
{
    return std::exchange(state_->settings.textAlign, align);
}

int TDC::SetROP2(int mode)
{
    const int before = state_->settings.rop2;
    if (mode >= 1 && mode <= 16)
        state_->settings.rop2 = mode;
    state_->InkChanged();
    return before;
}

int TDC::SetPolyFillMode(int mode)
{
    return std::exchange(state_->settings.polyFillMode, mode);
}

TColor TDC::GetTextColor() const
{
    return state_->settings.textColor;
}

TColor TDC::GetBkColor() const
{
    return state_->settings.bkColor;
}

int TDC::GetBkMode() const
{
    return state_->settings.bkMode;
}

uint TDC::GetTextAlign() const
{
    return state_->settings.textAlign;
}

TPoint TDC::SetViewportOrg(const TPoint& origin)
{
    state_->InkChanged();
    return std::exchange(state_->settings.viewportOrg, Sound(origin));
}

TPoint TDC::GetViewportOrg() const
{
    return state_->settings.viewportOrg;
}

TPoint TDC::SetWindowOrg(const TPoint& origin)
{
    state_->InkChanged();
    return std::exchange(state_->settings.windowOrg, Sound(origin));
}

TPoint TDC::GetWindowOrg() const
{
    return state_->settings.windowOrg;
}

void TDC::SetClipRect(const TRect& pixels)
{
    state_->settings.clip = TRegion(pixels);
    state_->ClipChanged();
}

void TDC::IntersectClipRect(const TRect& logical)
{
    const TRect pixels = state_->ToSurface(logical).OffsetBy(-state_->corner);
    auto& clip = state_->settings.clip;
    if (clip)
        clip->Intersect(pixels);
    else
        clip = TRegion(pixels);
    state_->ClipChanged();
}

void TDC::ExcludeClipRect(const TRect& logical)
{
    const TRect pixels = state_->ToSurface(logical).OffsetBy(-state_->corner);
    auto& clip = state_->settings.clip;
    if (!clip)
        clip = TRegion({-farthest, -farthest, farthest, farthest});
    clip->Exclude(pixels);
    state_->ClipChanged();
}

void TDC::ClearClipRegion()
{
    state_->settings.clip.reset();
    state_->ClipChanged();
}

TRect TDC::GetClipBox() const
{
    const TRegion& visible = state_->Visible();
    return visible.IsEmpty() ? TRect() : visible.Box().OffsetBy(-state_->Offset());
}

int TDC::SaveDC()
{
    state_->saved.push_back(state_->settings);
    return static_cast<int>(state_->saved.size());
}

void TDC::RestoreDC(int saved)
{
    const int count = static_cast<int>(state_->saved.size());
    const int level = saved < 0 ? count + saved : saved - 1;
    if (level < 0 || level >= count)
        return;
    state_->settings = std::move(state_->saved[level]);
    state_->saved.erase(state_->saved.begin() + level, state_->saved.end());
    state_->ClipChanged();
}

TClientDC::TClientDC(HWND window) : TDC(std::make_shared<TDCState>(window, TWindowPart::Client)) {}

TWindowDC::TWindowDC(HWND window) : TDC(std::make_shared<TDCState>(window, TWindowPart::Whole)) {}

TMemoryDC::TMemoryDC() : TDC(std::make_shared<TDCState>()) {}

TMemoryDC::TMemoryDC(const TDC&) : TMemoryDC() {}

void TMemoryDC::SelectObject(const TBitmap& bitmap)
{
    State().Attach(bitmap.Surface());
}

void TMemoryDC::RestoreBitmap()
{
    State().Attach(nullptr);
}

TScreenDC::TScreenDC() : TDC(std::make_shared<TDCState>()) {}
