#include "gliv_ext/gliv_opt/opt_ray.h"
#include "gliv_ext/gliv_opt/wavelength_band.h"

extern "C" void AddOptics(TObjWindow* parent)
{
    new TWavelengthBand(parent, 120, {10, 10, 290, 42}, 90, 550);
    new TOptRay(parent, 121, {10, 60}, {100, 0}, TColor::LtYellow, true, 0.5, 9);
}
