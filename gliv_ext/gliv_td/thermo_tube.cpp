#include "gliv_ext/gliv_td/thermo_tube.h"

#include "gliv/core/drawing.h"
#include "gliv_ext/gliv_td/gliv_td_module.h"
#include "qlmislib/colours.h"

namespace
{

constexpr int bmpThumb = 28100; // then focused, disabled and the mask
constexpr int bmpTubeTop = 28110;
constexpr int bmpBulb = 28111;
constexpr int bmpEmptyBulb = 28112;
constexpr int bmpColder = 28121;
constexpr int bmpWarmer = 28131;

constexpr TSize zeroFromCorner(25, 18); // the thumb at the lowest value, from the bottom right
constexpr int tubeTop = 10;
constexpr int tubeWidth = 5;

void DrawPicture(TDC& dc, int id, const TPoint& corner)
{
    TBmp(id, GetTDModule()->GetInstance()).Draw(dc, corner);
}

void DrawBulb(TDC& dc, int id, const TRect& tube)
{
    DrawPicture(dc, id, tube.BottomLeft().OffsetBy(-2, 0));
}

} // namespace

TThermoTube::TThermoTube(TWindow* parent, TExternalCtlsContainer* container, const TRect& rect, double value,
                         TVRuler* ruler)
    : TEqBase(parent, container, rect, bmpThumb, bmpThumb + 2, bmpThumb + 1, bmpThumb + 3,
              ruler->range.Clamp(ruler->PosFromValue(value)), ruler->range, GetTDModule()),
      ruler_(ruler)
{
    coordRange_ = {0, ruler->GetGraysLen() - 1};
    coord_ = CoordFromPos(position_);
    thumb_.hotSpot = {0, thumb_.Height() / 2};
    ruler->zeroPos = ruler->range.first;
}

TPoint TThermoTube::PointFromCoord(int coord) const
{
    return {Attr.W - zeroFromCorner.cx, Attr.H - zeroFromCorner.cy - coord};
}

int TThermoTube::CoordFromPoint(const TPoint& p) const
{
    return PointFromCoord(0).y - p.y;
}

TRect TThermoTube::Tube() const
{
    const TPoint foot = PointFromCoord(0).OffsetBy(thumb_.Width(), 0);
    return {foot.x, tubeTop, foot.x + tubeWidth, foot.y};
}

void TThermoTube::DrawBackground(TDC& dc) const
{
    const TRect client = GetClientRect();
    const TPoint zero = PointFromCoord(0);
    DrawRelief(dc, client, rsField, true);
    dc.FillRect({zero.x - 1, client.top + 2, client.right - 3, client.bottom - 3}, TBrush(TColour::host));
    ruler_->Draw(dc, zero.OffsetBy(-3, 0));
    DrawPicture(dc, bmpTubeTop, Tube().TopLeft().OffsetBy(0, -4));
    DrawBulb(dc, bmpBulb, Tube());
    DrawTube(dc, Tube());
}

void TThermoTube::DrawTube(TDC& dc, const TRect& r) const
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColor::Black));
    DrawLine(dc, r.TopLeft(), r.BottomLeft());
    DrawLine(dc, r.TopRight(), r.BottomRight());
    dc.SelectObject(TPen(TColor::White));
    DrawLine(dc, {r.left + 2, r.top}, {r.left + 2, r.bottom});
}

// The tube's white gleam stays between the column's lines.
void TThermoTube::DrawMercury(TDC& dc, int coord)
{
    const TRect tube = Tube();
    const int level = dataHidden_ ? tube.bottom : PointFromCoord(coord).y;
    if (dataHidden_)
        DrawBulb(dc, bmpEmptyBulb, tube);
    for (const auto& [x, color] : {std::pair(1, TColor::LtGray), {3, TColor::LtGray}, {4, TColor::Gray}})
        dc.FillRect({tube.left + x, level, tube.left + x + 1, tube.bottom}, TBrush(color));
    dc.FillRect({tube.left + 1, tube.top, tube.right, level}, TBrush(TColor::White));
}

void TThermoTube::Draw(TDC& dc, int coord)
{
    TEqBase::Draw(dc, coord);
    DrawMercury(dc, coord);
}

void TThermoTube::PaintBackground(TDC& dc)
{
    TEqBase::PaintBackground(dc);
    DrawMercury(dc, coord_);
}

TThermo2Btn::TThermo2Btn(TWindow* parent, TExternalCtlsContainer* container, const TRect& rect, double value,
                         TVRuler* ruler)
    : TComplexEq(parent, container, rect)
{
    decButton_ = new TDecButton(this, {}, bmpColder, GetTDModule());
    incButton_ = new TIncButton(this, {}, bmpWarmer, GetTDModule());
    const int tubeHeight = rect.Height() - decButton_->Attr.H;
    line_ = new TThermoTubeItem(this, {0, 0, rect.Width(), tubeHeight}, value, ruler);
    decButton_->Attr.Y = incButton_->Attr.Y = tubeHeight;
    incButton_->Attr.X = rect.Width() - incButton_->Attr.W;
}

TThermo2Btn::TThermoTubeItem::TThermoTubeItem(TThermo2Btn* owner, const TRect& rect, double value,
                                              TVRuler* ruler)
    : TThermoTube(owner, owner->GetContainer(), rect, value, ruler), owner_(owner)
{
}
