#include "gliv/core/object_window.h"
#include "gliv/core/region.h"
#include "qlmislib/bitmaps.h"
#include "qlmislib/colours.h"

TBufWindow::TBufWindow(TObjWindow* parent, int id, const TRect& rect, const TPoint& reference)
    : TObjWindow(parent, id, rect, reference)
{
}

TBufWindow::~TBufWindow() = default;

void TBufWindow::SetupWindow()
{
    buffer_.reset(MakeBitmap(Size(), false));
    TObjWindow::SetupWindow();
    TObjDCPtr dc(this);
    dc->FillRect(GetRect(), TBrush(TColour::frg));
    if (IsVisible())
        ShowAll(*dc);
    dirtyCount_ = 0; // the first repaint shows it all
}

bool TBufWindow::Find(TEventInfo& e)
{
    using W = TBufWindow;
    static constexpr TResponse<W> table[] = {On<W, &W::EvSize>(WM_SIZE)};
    return Lookup(e, this, table) || TObjWindow::Find(e);
}

void TBufWindow::EvSize(uint, TSize&)
{
    DefaultProcessing();
    if (!buffer_ || buffer_->Size() == Size())
        return;
    buffer_.reset(MakeBitmap(Size(), false));
    if (auto* drawing = dynamic_cast<TMemoryDC*>(openDC_.get()))
        drawing->SelectObject(*buffer_);
    ShowAll();
}

void TBufWindow::OnAppearance()
{
    ShowAll();
}

void TBufWindow::Paint(TDC& dc, bool, TRect& rect)
{
    TObjDCPtr buffer(this);
    buffer->SetViewportOrg(TPoint());
    dc.BitBlt(rect, *buffer, rect.TopLeft());
}

void TBufWindow::OpenDC()
{
    openDC_ = std::make_unique<TMemoryDCx>(buffer_.get(), TPoint());
    dirtyCount_ = 0;
    wholeDirty_ = false;
}

void TBufWindow::CloseDC()
{
    openDC_->SetViewportOrg(TPoint());
    if (dirtyCount_ > 0) {
        TClientDC screen(*this);
        for (int i = 0; i < dirtyCount_; ++i)
            screen.BitBlt(dirtyRects_[i], *openDC_, dirtyRects_[i].TopLeft());
    }
    openDC_.reset();
}

static std::int64_t Area(const TRect& r)
{
    return std::int64_t(r.Width()) * r.Height();
}

// Keeps few rectangles: two become one where that copies hardly more.
void TBufWindow::AddUpdatedRect(TDC& dc, const TRect& rect) const
{
    constexpr int costOfCopy = 100; // in pixels
    if (wholeDirty_ || rect.IsEmpty())
        return;
    const TRect added = rect.OffsetBy(dc.GetViewportOrg());
    int nearest = 0;
    for (int i = 0; i < dirtyCount_; ++i) {
        const TRect both = dirtyRects_[i] | added;
        if (Area(both) < Area(dirtyRects_[i]) + Area(added) + costOfCopy) {
            dirtyRects_[i] = both;
            return;
        }
        if (Area(both) < Area(dirtyRects_[nearest] | added))
            nearest = i;
    }
    if (dirtyCount_ < maxDirtyRects)
        dirtyRects_[dirtyCount_++] = added;
    else
        dirtyRects_[nearest] |= added;
}

void TBufWindow::AddUpdatedRoughRect(TDC& dc, const TRgn* region) const
{
    if (!wholeDirty_)
        AddUpdatedRect(dc, region->GetRoughRect());
}

void TBufWindow::SetWholeUpdatedRect(TDC&) const
{
    if (wholeDirty_)
        return;
    wholeDirty_ = true;
    dirtyCount_ = 1;
    dirtyRects_[0] = TRect(TPoint(), Size());
}
