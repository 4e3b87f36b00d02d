#include "plugins/electrostatics/speedfilter/speedfilter_values.h"

#include "plugin_frame/own_resources.h"
#include "plugins/electrostatics/speedfilter/resources.h"
#include "plugins/electrostatics/speedfilter/speedfilter_area.h"
#include "winlib/values/numbers.h"

TSpeedfilterBand::TSpeedfilterBand(TObjWindow* parent, int exponent)
    : TFloatingBand(parent, ID_SPEED, RectOf(ID_SPEED), FORMAT_SPEED, IntOf(BAND_BOX_WIDTH),
                    FloatOf(SPEED_START), FloatOf(SPEED_MIN), FloatOf(SPEED_MAX), FloatOf(SPEED_STEP), 3),
      exponent_(exponent)
{
}

string TSpeedfilterBand::GetValueString(double value) const
{
    return FormatValue(TextOf(FORMAT_SPEED), value, exponent_);
}

void TSpeedfilterBand::RfSetExponent(const TEvInfoBase* info)
{
    exponent_ = EvValue<int>(info);
    valueBox_->SetValue(Get());
}

TSpeedfilterValues::TSpeedfilterValues(TObjWindow* parent, const TSpeedfilterKind& kind)
    : TScientificBox(parent, ID_PARTICLE_BOX, 10, {LINE_Q, LINE_M}), kind_(kind)
{
}

double TSpeedfilterValues::ValueOf(int lineId) const
{
    return lineId == LINE_Q ? kind_.charge : kind_.mass;
}

// The charge is also counted in electrons: that of a proton is −1.
string TSpeedfilterValues::TextOfLine(int lineId) const
{
    if (lineId != LINE_Q)
        return TScientificBox::TextOfLine(lineId);
    constexpr double electronCharge = -1.6e-19;
    const TScientificForm form(kind_.charge);
    return FormatValue(TextOf(LINE_Q), RoundInt(kind_.charge / electronCharge), form.mantissa, form.exponent);
}
