#include "plugins/dynamics/pipeflow/tube.h"

#include "gliv/controls/band.h"
#include "gliv/core/drawing.h"
#include "gliv/core/mouse_regions.h"
#include "plugin_frame/own_resources.h"
#include "plugins/dynamics/pipeflow/pipe.h"
#include "plugins/dynamics/pipeflow/resources.h"
#include "plugins/shared/text/print_value.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr int wallWidth = 3;
constexpr int diameterLine = 70; // the column where the diameter is measured

// The walls of the pressure tube
constexpr int tubeLeft = 30;
constexpr int tubeRight = 40;
constexpr int tubeTop = 30;

TPoint GripOf(double diameter)
{
    return {diameterLine, pipeAxis - TruncInt(diameter / 2)};
}

// From the walls' middle lines to the liquid
int LiquidTop(int radius)
{
    return pipeAxis - radius + 2;
}

int LiquidBottom(int radius)
{
    return pipeAxis + radius - 1;
}

} // namespace

TTube::TTube(TObj* parent, TPipe& pipe, int section, TFloatingBand& band)
    : TRectRgn(parent, ID_TUBE_1 + section, RectOf(ID_TUBE_1 + section)), pipe_(pipe), section_(section),
      band_(band),
      handle_(new TRectPNC(this, ID_HANDLE_1 + section, GripOf(pipe.Diameter(section)), RectOf(RECT_HANDLE)))
{
}

void TTube::RfBand(const TEvInfoBase* info)
{
    if (info->event & evSet)
        SetDiameter(EvValue<double>(info));
    handle_->SetPosition(GripOf(EvValue<double>(info)), evNothing);
}

void TTube::RfHandle(const TEvInfoBase* info)
{
    const int diameter = 2 * (pipeAxis - EvValue<TPoint>(info).y);
    if (info->event & evSet)
        SetDiameter(diameter);
    band_.SetPosition(diameter, evNothing);
}

void TTube::SetDiameter(double diameter)
{
    pipe_.SetDiameter(section_, diameter);
    RaiseEvent(evSet);
}

void TTube::Show(TDC& dc) const
{
    const int radius = pipe_.Diameter(section_) / 2;
    const int height = pipe_.Height(section_);
    const int upper = pipeAxis - radius;
    const TPoint leftWall[] = {{0, upper}, {tubeLeft, upper}, {tubeLeft, tubeTop}};
    const TPoint rightWall[] = {{tubeRight, tubeTop}, {tubeRight, upper}, {Width(), upper}};

    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColour::frGray, wallWidth));
    dc.Polyline(leftWall, std::size(leftWall));
    dc.Polyline(rightWall, std::size(rightWall));
    DrawLine(dc, {Width(), pipeAxis + radius}, {0, pipeAxis + radius});

    const TBrush liquid(liquidColor);
    dc.FillRect({0, LiquidTop(radius), Width(), LiquidBottom(radius)}, liquid);
    dc.FillRect({tubeLeft + 2, pipeAxis - height, tubeRight - 1, LiquidTop(radius)}, liquid);

    dc.SelectObject(TPen(TColour::frg));
    DrawDimensions(dc, radius, height);
}

// The height counts from the axis; the diameter is shown from outside.
void TTube::DrawDimensions(TDC& dc, int radius, int height) const
{
    const int level = pipeAxis - height;
    const int halfway = pipeAxis - height / 2;
    DrawLine(dc, {heightLine - 5, level}, {tubeLeft - 2, level});
    DrawArrow(dc, {heightLine, halfway + 1}, {heightLine, level}, headSize);
    DrawArrow(dc, {heightLine, halfway - 1}, {heightLine, pipeAxis}, headSize);
    DrawArrow(dc, {diameterLine, pipeAxis - radius - 30}, {diameterLine, pipeAxis - radius}, headSize);
    DrawArrow(dc, {diameterLine, pipeAxis + radius + 21}, {diameterLine, pipeAxis + radius}, headSize);

    const int clearOfWall = pipeAxis - radius - 11;
    PrintValue(dc, {3, std::min(halfway - 10, clearOfWall)}, FORMAT_HEIGHT_LABEL, section_ + 1);
    PrintValue(dc, {diameterLine + 3, pipeAxis - radius - 15}, FORMAT_DIAMETER_LABEL, section_ + 1);
}

TTransistor::TTransistor(TObj* parent, const TPipe& pipe, int section)
    : TRectRgn(parent, ID_CONNECTOR_1 + section, RectOf(ID_CONNECTOR_1 + section)), pipe_(pipe),
      section_(section)
{
}

void TTransistor::Show(TDC& dc) const
{
    const int before = pipe_.Diameter(section_) / 2;
    const int after = pipe_.Diameter(section_ + 1) / 2;
    const TPoint liquid[] = {{0, pipeAxis - before},
                             {Width(), pipeAxis - after},
                             {Width(), pipeAxis + after},
                             {0, pipeAxis + before}};

    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen::Stock(NULL_PEN));
    dc.SelectObject(TBrush(liquidColor));
    dc.Polygon(liquid, std::size(liquid));
    dc.SelectObject(TPen(TColour::frGray, wallWidth));
    DrawLine(dc, liquid[0], liquid[1]);
    DrawLine(dc, liquid[3], liquid[2]);
}
