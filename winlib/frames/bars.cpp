#include "winlib/frames/bars.h"

#include "winlib/frames/command_route.h"
#include "winlib/frames/frame_painter.h"
#include "winlib/window/desktop.h"
#include "winlib/window/window_data.h"

#include <utility>

namespace
{

constexpr int aroundGlyph = 4;
constexpr int barMargin = 2;
constexpr uint leaveTimer = 1; // the mouse leaves without a message
constexpr uint leavePeriod = 100;

// The glyph on a button's face, in its colours or all grey.
std::unique_ptr<TBitmap> GlyphOnFace(const TBitmap& glyph, bool grey)
{
    auto onFace = std::make_unique<TBitmap>(glyph.Size());
    std::uint32_t face = PixelOf(GetSysColor(COLOR_BTNFACE));
    std::uint32_t background = glyph.Surface()->Row(0)[0];
    for (int y = 0; y < glyph.Height(); ++y)
        for (int x = 0; x < glyph.Width(); ++x) {
            std::uint32_t pixel = glyph.Surface()->Row(y)[x];
            TColor c = ColorOf(pixel);
            int light = 128 + (c.Red() * 3 + c.Green() * 6 + c.Blue()) / 40; // 128 to 191
            onFace->Surface()->Row(y)[x] = pixel == background ? face
                                           : grey              ? PixelOf(TColor(light, light, light))
                                                               : pixel;
        }
    return onFace;
}

} // namespace

TGadget::~TGadget() = default;

void TGadget::Redraw()
{
    if (bar_)
        bar_->InvalidateRect(Bounds, false);
}

TButtonGadget::TButtonGadget(const TResId& bitmap, int command, bool enabled)
    : TGadget(command), bitmapId_(bitmap), enabled_(enabled)
{
}

TButtonGadget::~TButtonGadget() = default;

void TButtonGadget::Attach(TGadgetWindow& bar)
{
    TGadget::Attach(bar);
    TModule* own = bar.GetModule();
    const TModule& module = own && own->HasBitmap(bitmapId_) ? *own : TModule::Program();
    TBitmap glyph = module.HasBitmap(bitmapId_) ? TBitmap(module, bitmapId_) : TBitmap(TSize(16, 16));
    glyph_ = GlyphOnFace(glyph, false);
    greyGlyph_ = GlyphOnFace(glyph, true);
}

TSize TButtonGadget::DesiredSize() const
{
    TSize glyph = glyph_ ? glyph_->Size() : TSize(16, 16);
    return glyph + TSize(2 * aroundGlyph, 2 * aroundGlyph);
}

void TButtonGadget::Draw(TDC& dc, const TRect& r) const
{
    PaintButtonFace(dc, r, pressed_);
    TMemoryDC picture(dc);
    picture.SelectObject(enabled_ ? *glyph_ : *greyGlyph_);
    int shift = aroundGlyph + (pressed_ ? 1 : 0);
    dc.BitBlt(TRect(r.TopLeft().OffsetBy(shift, shift), glyph_->Size()), picture, {0, 0});
}

void TButtonGadget::Enable(bool on)
{
    if (on == enabled_)
        return;
    enabled_ = on;
    Redraw();
}

void TButtonGadget::Press(bool down)
{
    if (down == pressed_)
        return;
    pressed_ = down;
    Redraw();
}

TGadgetWindow::TGadgetWindow(TWindow* parent, TModule* module)
{
    Init(parent, nullptr, module);
}

TGadgetWindow::~TGadgetWindow() = default;

void TGadgetWindow::Insert(std::unique_ptr<TGadget> gadget)
{
    gadget->Attach(*this);
    gadgets_.push_back(std::move(gadget));
    LayoutGadgets();
}

TSize TGadgetWindow::GetDesiredSize() const
{
    TSize size;
    for (const auto& gadget : gadgets_) {
        TSize own = gadget->DesiredSize();
        size = {size.cx + own.cx, std::max(size.cy, own.cy)};
    }
    return size + TSize(2 * barMargin, 2 * barMargin);
}

TGadget* TGadgetWindow::GadgetWithId(int id) const
{
    for (const auto& gadget : gadgets_)
        if (gadget->Id == id)
            return gadget.get();
    return nullptr;
}

void TGadgetWindow::LayoutGadgets()
{
    int x = barMargin;
    for (const auto& gadget : gadgets_) {
        gadget->Bounds = TRect(TPoint(x, barMargin), gadget->DesiredSize());
        x = gadget->Bounds.right;
    }
    Invalidate();
}

LRESULT TGadgetWindow::DefWindowProc(const TMsg& msg)
{
    if (msg.message != WM_PAINT)
        return TWindow::DefWindowProc(msg);
    TPaintDC dc(*this);
    dc.FillRect(dc.Damaged, TBrush(GetSysColor(COLOR_BTNFACE)));
    for (const auto& gadget : gadgets_)
        if (gadget->Bounds.Touches(dc.Damaged))
            gadget->Draw(dc, gadget->Bounds);
    return 0;
}

TControlBar::TControlBar(TWindow* parent, TModule* module) : TGadgetWindow(parent, module)
{
    RememberCommandUser(*this);
}

TControlBar::~TControlBar()
{
    ForgetCommandUser(*this);
}

TButtonGadget* TControlBar::ButtonAt(const TPoint& p) const
{
    for (const auto& gadget : gadgets_)
        if (gadget->Bounds.Contains(p))
            return dynamic_cast<TButtonGadget*>(gadget.get());
    return nullptr;
}

void TControlBar::UpdateButtons()
{
    TFrameWindow* frame = FrameAround(this);
    if (!frame)
        return;
    for (const auto& gadget : gadgets_)
        if (auto* button = dynamic_cast<TButtonGadget*>(gadget.get()))
            button->Enable(IsCommandEnabled(*frame, button->Id));
}

void TControlBar::ShowHint(TButtonGadget* button, THintMode mode)
{
    const auto* pointedAt = dynamic_cast<TControlBar*>(GetWindowPtr(WindowFromPoint(GetCursorPos())));
    if (!button && pointedAt && pointedAt != this)
        return; // the hint is that bar's already
    for (TWindow* window = this; window; window = window->WindowParent())
        if (auto* frame = dynamic_cast<TDecoratedMDIFrame*>(window)) {
            if (frame->GetHintMode() == mode)
                frame->ShowCommandHint(button ? button->Id : 0);
            return;
        }
}

void TControlBar::PointAt(TButtonGadget* button)
{
    if (button == under_)
        return;
    under_ = button;
    ShowHint(button, THintMode::Over);
    if (button)
        SetTimer(leaveTimer, leavePeriod);
    else
        KillTimer(leaveTimer);
}

LRESULT TControlBar::DefWindowProc(const TMsg& msg)
{
    TPoint p = UnpackPoint(msg.lParam);
    switch (msg.message) {
    case WM_MOUSEMOVE:
        PointAt(ButtonAt(p));
        if (tracked_)
            tracked_->Press(under_ == tracked_);
        return 0;
    case WM_TIMER:
        if (!tracked_ && WindowFromPoint(GetCursorPos()) != GetHandle())
            PointAt(nullptr);
        return 0;
    case WM_LBUTTONDOWN:
    case WM_LBUTTONDBLCLK:
        tracked_ = ButtonAt(p);
        if (tracked_ && !tracked_->IsEnabled())
            tracked_ = nullptr;
        if (tracked_) {
            SetCapture();
            tracked_->Press(true);
            ShowHint(tracked_, THintMode::Selected);
        }
        return 0;
    case WM_LBUTTONUP: {
        TButtonGadget* button = std::exchange(tracked_, nullptr);
        if (!button)
            return 0;
        ReleaseCapture();
        button->Press(false);
        ShowHint(nullptr, THintMode::Selected);
        if (TFrameWindow* frame = FrameAround(this); frame && ButtonAt(p) == button)
            frame->SendMessage(WM_COMMAND, static_cast<WPARAM>(button->Id));
        return 0;
    }
    }
    return TGadgetWindow::DefWindowProc(msg);
}

TStatusBar::TStatusBar(TWindow* parent, const TFont* font, TModule* module)
    : font_(font ? std::make_unique<TFont>(*font) : std::make_unique<TFont>("", 14))
{
    Init(parent, nullptr, module);
    Attr.H = font_->CellHeight() + 8;
}

TStatusBar::~TStatusBar() = default;

void TStatusBar::SetText(const string& text)
{
    if (text == text_)
        return;
    text_ = text;
    Invalidate();
}

LRESULT TStatusBar::DefWindowProc(const TMsg& msg)
{
    if (msg.message != WM_PAINT)
        return TWindow::DefWindowProc(msg);
    TPaintDC dc(*this);
    TRect field = GetClientRect().InflatedBy(-2, -2);
    dc.FillRect(GetClientRect(), TBrush(GetSysColor(COLOR_BTNFACE)));
    PaintButtonFace(dc, field, true);
    dc.SelectObject(*font_);
    dc.SetBkMode(TRANSPARENT);
    dc.SetTextColor(GetSysColor(TSysColor::BtnText));
    TRect inside = field.InflatedBy(-4, -1);
    TPoint at(inside.left, inside.top + (inside.Height() - font_->CellHeight()) / 2);
    dc.ExtTextOut(at, ETO_CLIPPED, &inside, text_);
    return 0;
}
