#include "plugins/atomic/nuclei/nucleus_picture.h"

#include "plugin_frame/own_resources.h"
#include "plugins/atomic/nuclei/nuclei_host.h"
#include "plugins/atomic/nuclei/resources.h"
#include "plugins/shared/drawing/circles.h"
#include "winlib/values/numbers.h"

static constexpr int nucleonRadius = 5;

static TPoint Middle()
{
    return {RectOf(ID_PICTURE).Width() / 2, RectOf(ID_PICTURE).Height() / 2};
}

TNuAtomIllus::TNuAtomIllus(TObj* parent, TNucleus& nucleus, TTextDecoration* name)
    : TRectRgn(parent, ID_PICTURE, Middle(), TRect(-Middle(), Middle())), nucleus_(nucleus), name_(name)
{
    Choose(1, 0);
}

void TNuAtomIllus::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    for (const TNucleon& nucleon : nucleus_.Nucleons()) {
        dc.SelectObject(TPen(nucleon.isProton ? TColor(128, 0, 0) : TColor(0, 0, 128)));
        dc.SelectObject(TBrush(nucleon.isProton ? TColor::LtRed : TColor::LtBlue));
        dc.Ellipse(SquareAround(nucleon.position, nucleonRadius));
    }
}

void TNuAtomIllus::DoStep(TDC&)
{
    if (GetHost()->GetMode() != modeRunning)
        return;
    if (!nucleus_.Step(*this)) {
        CompleteProcess("");
        GetHost()->SetMode(modeChoosing);
    }
    GetObjWindow()->ShowAll();
}

void TNuAtomIllus::Choose(int z, int n)
{
    chosen_ = FindNuclide(z, n);
    name_->SetText(FormatValue(TextOf(FORMAT_NUCLEUS), z, string(chosen_.symbol), chosen_.MassNumber()));
    if (name_->GetSetupNumber())
        name_->GetObjWindow()->ShowAll();
}

void TNuAtomIllus::RfChooseN(const TEvInfoBase* info)
{
    Choose(chosen_.z, RoundInt(EvValue<double>(info)));
}

void TNuAtomIllus::RfChooseZ(const TEvInfoBase* info)
{
    Choose(RoundInt(EvValue<double>(info)), chosen_.n);
}

void TNuAtomIllus::RfStart(const TEvInfoBase*)
{
    if (GetHost()->GetMode() != modePaused)
        nucleus_.Assemble(chosen_);
    GetHost()->SetMode(modeRunning);
}

void TNuAtomIllus::RfPause(const TEvInfoBase*)
{
    GetHost()->SetMode(modePaused);
}

void TNuAtomIllus::RfChoose(const TEvInfoBase*)
{
    GetHost()->SetMode(modeChoosing);
}
