#include "plugins/shared/electrostatics/charge_icon.h"

// Three charges at the corners of a triangle.
void DrawPictures()
{
    const TSpot first{15, 7};
    const TSpot second{7, 25};
    const TSpot third{25, 23};
    TCanvas icon(32, 32);
    icon.Lines({first, second, third, first}, TColor(235, 30, 220), 2);
    DrawChargeBall(icon, first, 6, TChargeSign::plus);
    DrawChargeBall(icon, second, 6, TChargeSign::plus);
    DrawChargeBall(icon, third, 6, TChargeSign::minus);
    icon.SaveIcon("charges.ico");
}
