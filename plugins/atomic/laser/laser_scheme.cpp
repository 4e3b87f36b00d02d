#include "plugins/atomic/laser/laser_scheme.h"

#include "gliv/core/decorations.h"
#include "gliv/core/save_restore.h"
#include "plugin_frame/own_resources.h"
#include "plugins/atomic/laser/laser_host.h"
#include "plugins/atomic/laser/laser_levels.h"
#include "plugins/atomic/laser/resources.h"
#include "plugins/shared/atomic/wave_train.h"

TLsAtom::TLsAtom(TObj* parent, int id, const TActiveMedium::TAtom& atom)
    : TRgn(parent, id, atom.position), atom_(atom)
{
    SetHint(ID_FIRST_ATOM);
}

TRect TLsAtom::GetRoughRect() const
{
    return TRect().InflatedBy(TActiveMedium::atomRadius, TActiveMedium::atomRadius);
}

void TLsAtom::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen(ColorOfAtom(atom_.isExcited)));
    dc.SelectObject(TBrush(ColorOfAtom(atom_.isExcited)));
    dc.Ellipse(GetRoughRect());
}

TLsWafe::TLsWafe(TObj* parent, int id, const TActiveMedium::TWave& wave)
    : TRgnDecoration(parent, id, {}), wave_(wave)
{
}

TRect TLsWafe::GetRoughRect() const
{
    return WaveTrainRect(wave_.direction, wave_.photons).OffsetBy(wave_.head);
}

void TLsWafe::Show(TDC& dc) const
{
    if (wave_.photons == 0)
        return;
    const TRefPointSaver origin(dc);
    dc.SetViewportOrg(dc.GetViewportOrg() + wave_.head);
    DrawWaveTrain(dc, TColor::White, wave_.direction, wave_.photons);
}

TLsScemeWn::TLsScemeWn(TObjWindow* parent, TActiveMedium& medium)
    : TBufWindow(parent, ID_SCHEME, RectOf(ID_SCHEME), {}), medium_(medium)
{
    SetBkColor(TColor::Black);
    new TExternalRelief(this);
    for (int i = 0; i < TActiveMedium::atomCount; ++i)
        new TLsAtom(this, ID_FIRST_ATOM + i, medium.Atoms()[i]);
    for (int i = 0; i < TActiveMedium::waveCount; ++i)
        new TLsWafe(this, ID_FIRST_WAVE + i, medium.Waves()[i]);
}

// A button asks for a mode that only comes at the end of the step: the photons stop at once.
void TLsScemeWn::DoStep(TDC& dc)
{
    if (!(GetHost()->GetMode() & modeRunning) || !(GetHost()->GetRequestedMode() & modeRunning))
        return;
    const TActiveMedium::TCounts before = medium_.Counts();
    const bool wasComplete = medium_.HaveAllJumped();
    medium_.Step();

    const TActiveMedium::TCounts& now = medium_.Counts();
    if (now.jumps != before.jumps)
        RaiseEvent(evAtomChanged);
    if (now.photonsIn != before.photonsIn || now.photonsOut != before.photonsOut)
        RaiseEvent(evPhotonsCounted);
    ShowAll(dc);
    if (!wasComplete && medium_.HaveAllJumped())
        CompleteProcess("");
}
