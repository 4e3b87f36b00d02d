#include "winlib/window/composing.h"

#include "winlib/draw/region.h"
#include "winlib/host/host.h"
#include "winlib/window/panels.h"
#include "winlib/window/state.h"

#include <cstring>
#include <map>

namespace
{

using TRects = std::vector<TRect>;

// A window as it can be seen: its surface lies at `at` in the picture, uncovered in `visible`.
struct TPiece {
    std::shared_ptr<TSurface> surface;
    TPoint at;
    TRegion visible;
};

struct TPicture {
    TSurface surface{TSize()};
    std::vector<TPiece> pieces;
    unsigned version = 0; // of the tree that the pieces were made from
    TRects exposed;       // to be copied whatever was drawn
    TRects changed;       // to be shown
};

std::map<TNativeId, TPicture>& Pictures()
{
    static auto* pictures = new std::map<TNativeId, TPicture>;
    return *pictures;
}

constexpr std::size_t manyRects = 64; // beyond it, one rectangle around all is cheaper

void AddRect(TRects& rects, const TRect& r)
{
    if (r.IsEmpty())
        return;
    for (TRect& known : rects)
        if ((known | r) == known)
            return;
    if (rects.size() < manyRects) {
        rects.push_back(r);
        return;
    }
    TRect all = r;
    for (const TRect& known : rects)
        all |= known;
    rects.assign(1, all);
}

// Where the window stands in the picture of its native window, and the part that its ancestors leave of it.
struct TStand {
    TPoint at;
    TRect seen;
};

TStand StandOf(const TWindow& window, const TWindow& native)
{
    const TWindowData& data = window.WindowData();
    TRect whole(TPoint(), native.WindowData().place.Size());
    if (&window == &native)
        return {{}, whole};
    if (data.IsTopLevel()) {
        TRect place = data.place.OffsetBy(-native.WindowData().place.TopLeft());
        return {place.TopLeft(), place & whole};
    }
    if (!data.parent)
        return {};
    TStand parent = StandOf(*data.parent, native);
    TRect client = data.parent->WindowData().client.OffsetBy(parent.at);
    TRect place = data.place.OffsetBy(client.TopLeft());
    return {place.TopLeft(), place & client & parent.seen};
}

class TLayout
{
public:
    explicit TLayout(std::vector<TPiece>& pieces) : pieces_(pieces) {}

    // From the front to the back: panels, then the native window itself.
    void Lay(TWindow& native)
    {
        const TWindowData& data = native.WindowData();
        TRect whole(TPoint(), data.place.Size());
        const TPoint corner = data.place.TopLeft();
        for (const auto& [panel, uncovered] : PanelsWithin(native, data.place))
            for (const TRect& part : uncovered.Parts())
                LayTree(*panel, panel->WindowData().place.TopLeft() - corner, part.OffsetBy(-corner));
        LayTree(native, {}, whole);
    }

private:
    void LayTree(TWindow& window, const TPoint& at, const TRect& clip)
    {
        const TWindowData& data = window.WindowData();
        TRect seen = TRect(at, data.place.Size()) & clip;
        if (!data.shown || seen.IsEmpty())
            return;
        std::size_t before = covered_.size();
        TRect inside = data.client.OffsetBy(at);
        for (auto child = data.stack.rbegin(); child != data.stack.rend(); ++child)
            LayTree(**child, inside.TopLeft() + (*child)->WindowData().place.TopLeft(), inside & seen);

        TPiece piece{data.surface, at, TRegion(seen)};
        for (const TRect& above : covered_)
            piece.visible.Exclude(above);
        if (!piece.visible.IsEmpty())
            pieces_.push_back(std::move(piece));
        covered_.resize(before); // the children lie inside
        covered_.push_back(seen);
    }

    std::vector<TPiece>& pieces_;
    TRects covered_;
};

void Copy(TPicture& picture, const TPiece& piece, const TRect& wanted)
{
    TRect surface = piece.surface->Bounds().OffsetBy(piece.at) & picture.surface.Bounds();
    for (const TRect& visible : piece.visible.Parts()) {
        TRect r = visible & wanted & surface;
        if (r.IsEmpty())
            continue;
        std::size_t bytes = static_cast<std::size_t>(r.Width()) * sizeof(std::uint32_t);
        for (int y = r.top; y < r.bottom; ++y)
            std::memcpy(picture.surface.Row(y) + r.left,
                        piece.surface->Row(y - piece.at.y) + r.left - piece.at.x, bytes);
        AddRect(picture.changed, r);
    }
}

// The own bits of visibility are live: whoever writes a style as a whole shows and hides with it.
void FollowStyles(TWindow& window)
{
    TWindowData& data = window.WindowData();
    bool visible = HasStyle(window, WS_VISIBLE) && !data.isBeginning;
    if (visible != data.shown) {
        ExposeWindow(window);
        data.shown = visible;
        if (visible)
            QueuePaints(window);
    }
    for (TWindow* child : data.stack)
        FollowStyles(*child);
    for (TWindow* panel : data.panels)
        FollowStyles(*panel);
}

void Compose(TWindow& native, TPicture& picture)
{
    TSize size = native.WindowData().surface->Bounds().Size();
    if (picture.surface.Bounds().Size() != size) {
        picture.surface.Resize(size);
        picture.exposed.assign(1, picture.surface.Bounds());
    }
    if (picture.version != Desktop().treeVersion) {
        picture.pieces.clear();
        TLayout(picture.pieces).Lay(native);
        picture.version = Desktop().treeVersion;
    }
    for (const TPiece& piece : picture.pieces) {
        for (const TRect& drawn : piece.surface->Changed())
            Copy(picture, piece, drawn.OffsetBy(piece.at));
        for (const TRect& exposed : picture.exposed)
            Copy(picture, piece, exposed);
    }
    for (const TPiece& piece : picture.pieces) // a half covered panel is several pieces
        piece.surface->ClearChanged();
    picture.exposed.clear();
}

} // namespace

void ExposeWindow(TWindow& window)
{
    ++Desktop().treeVersion;
    TWindow* native = window.WindowData().handle ? NativeOf(&window) : nullptr;
    if (native && native->WindowData().native)
        AddRect(Pictures()[native->WindowData().native].exposed, StandOf(window, *native).seen);
}

void ShowPictures()
{
    std::vector<TWindow*> natives = Desktop().natives;
    for (TWindow* native : natives) {
        FollowStyles(*native);
        if (!native->WindowData().shown)
            continue;
        TNativeId id = native->WindowData().native;
        TPicture& picture = Pictures()[id];
        Compose(*native, picture);
        if (picture.changed.empty())
            continue;
        Host().ShowPicture(id, picture.surface, picture.changed);
        picture.changed.clear();
    }
}

const TSurface* PictureOf(TNativeId native)
{
    auto found = Pictures().find(native);
    return found == Pictures().end() ? nullptr : &found->second.surface;
}

void ForgetPicture(TNativeId native)
{
    Pictures().erase(native);
}
