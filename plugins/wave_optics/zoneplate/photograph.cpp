#include "plugins/wave_optics/zoneplate/photograph.h"

#include "gliv/core/decorations.h"
#include "gliv_ext/gliv_opt/spectrum.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/wave_optics/light_levels.h"
#include "plugins/wave_optics/zoneplate/plate_model.h"
#include "plugins/wave_optics/zoneplate/resources.h"
#include "winlib/values/numbers.h"

#include <cmath>

namespace
{

constexpr int reach = 68; // columns and rows on each side
constexpr double pixelsPerSample = 1.96;
constexpr int topLevel = 63;
constexpr double saturation = 4.4; // from this intensity on the colour is full

} // namespace

TZoneplatePhotoWin::TZoneplatePhotoWin(TObjWindow* parent, const TPlateModel& plate)
    : TDevelopingPicture(parent, ID_PHOTOGRAPH, RectOf(ID_PHOTOGRAPH), reach), plate_(plate)
{
    new TReliefDecoration(this, rsField, false);
}

// The brightness follows the amplitude; the levels lie closer in the dark.
void TZoneplatePhotoWin::DrawColumn(TDC& dc, int column) const
{
    const TLightLevels levels(
        TSpectrum::ColorFromWave(plate_.Wavelength()), topLevel + 1,
        [](int part, int level) { return part * level * level / (topLevel * topLevel); });
    const TPoint middle(Width() / 2, Height() / 2);
    PaintMirrored(dc, {middle, middle.OffsetBy(-1, -1)}, column, reach, [&](int row) {
        const int sample = TruncInt(RoundInt(std::hypot(column, row)) / pixelsPerSample);
        return levels[RoundInt(topLevel * std::sqrt(std::sqrt(plate_.Intensity(sample) / saturation)))];
    });
}
