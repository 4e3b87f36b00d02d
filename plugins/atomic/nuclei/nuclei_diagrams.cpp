#include "plugins/atomic/nuclei/nuclei_diagrams.h"

#include "gliv/core/drawing.h"
#include "plugin_frame/own_resources.h"
#include "plugins/atomic/nuclei/nuclei_host.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

TNuclideDiagram::TNuclideDiagram(TObj* parent, int id, const TNucleus& nucleus)
    : TRectRgn(parent, id, RectOf(id)), nucleus_(nucleus)
{
}

void TNuclideDiagram::Show(TDC& dc) const
{
    for (const TNuclide& nuclide : KnownNuclides())
        if (nuclide.stable)
            dc.SetPixel(PlaceOf(nuclide), TColour::blue);
    if (!nucleus_.Nuclide().stable || GetHost()->GetMode() == modeChoosing)
        return;

    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen(TColor::LtRed));
    dc.SelectObject(TBrush(TColor::LtRed));
    dc.Ellipse(TRect(-2, -2, 3, 3).OffsetBy(PlaceOf(nucleus_.Nuclide())));
}

TPoint TNuEnergyDiag::PlaceOf(const TNuclide& nuclide) const
{
    const double height = nuclide.EnergyPerNucleon() * pixelsPerMeV.numerator / pixelsPerMeV.denominator;
    return {nuclide.MassNumber(), Height() - RoundInt(height)};
}
