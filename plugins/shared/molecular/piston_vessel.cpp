#include "plugins/shared/molecular/piston_vessel.h"

#include "gliv/core/counters.h"
#include "gliv/core/decorations.h"
#include "gliv/core/films.h"
#include "gliv/core/meta_text.h"
#include "gliv_ext/gliv_td/energy_chart.h"
#include "gliv_ext/gliv_td/ideal_gas.h"
#include "gliv_ext/gliv_td/pressure_arrow.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/molecular/compression_host.h"
#include "plugins/shared/molecular/compression_ids.h"

namespace
{

constexpr int pauseSteps = 60;
constexpr int moleculeCount = 150;
constexpr int moleculeSpeed = 32; // fine units per step
constexpr TColor substanceColor = TColor::LtCyan;

class TVapour : public TIdealGas
{
public:
    explicit TVapour(TGasContainer* vessel) : TIdealGas(vessel, moleculeCount, moleculeSpeed, collisionCell)
    {
        color = substanceColor;
    }
    void Draw(TDC& dc) const override
    {
        const TRect vessel = container->GetRoughRectGas();
        const TBrush brush(color);
        for (const TMolecule& molecule : All())
            dc.FillRect(SquareOf(molecule) & vessel, brush);
    }
};

class TPiston : public TRectRgn
{
public:
    using TRectRgn::TRectRgn;
    void Show(TDC& dc) const override
    {
        const TPenSaver pen(dc);
        dc.FillRect(*this, TBrush(TColor::LtGray));
        dc.SelectObject(TPen(TColor::White));
        dc.MoveTo(left + 1, bottom - 2);
        dc.LineTo(left + 1, top + 1);
        dc.LineTo(right - 1, top + 1);
        dc.SelectObject(TPen(TColor::Black));
        dc.LineTo(right - 1, bottom);
        dc.SelectObject(TPen(TColor::Gray));
        DrawLine(dc, {right - 2, bottom - 1}, {left, bottom - 1});
    }
};

} // namespace

TJacketWindow::TJacketWindow(TObjWindow* parent)
    : TBufWindow(parent, IdOfPart(parent, AT_GAS_WINDOW), RectOf(IdOfPart(parent, AT_GAS_WINDOW)), {})
{
    const int id = GetHost()->GetId();
    new TOpaqueObj(this, id + AT_JACKET, RectOf(id + AT_JACKET), modeNothing, 1);
    new TTextDecoration(this, PointOf(id + AT_CAPTION), TextOf(id + AT_CAPTION), true, TA_CENTER | TA_MIDDLE);
    for (const int arrow : {id + AT_HEAT_OUT_LEFT, id + AT_HEAT_OUT_RIGHT})
        *new TTransparentObj(this, arrow, RectOf(arrow), modeNothing, 1) >> modesCompress;
    for (const int arrow : {id + AT_HEAT_IN_LEFT, id + AT_HEAT_IN_RIGHT})
        *new TTransparentObj(this, arrow, RectOf(arrow), modeNothing, 1) >> modesExpand;
}

TPistonVessel::TPistonVessel(TJacketWindow* window, TSubstance& compressed, int wallInset)
    : TRectGasContainer(window, IdOfPart(window, AT_VESSEL), RectOf(IdOfPart(window, AT_VESSEL))),
      substance(compressed), wallInset_(wallInset), pauseCounter_(new TStepCounter(this)),
      piston_(new TPiston(this, IdOfPart(this, AT_PISTON), {0, 0, Width(), TPistonStroke::thickness})),
      arrow_(new TPressureArrow(this, IdOfPart(this, AT_PRESSURE_ARROW), {}))
{
    new TVapour(this);
    *arrow_ >> ~modeSetup;
    arrow_->SetUpdateMode(~modeSetup);
    piston_->SetUpdateMode(~modeSetup);
    Bind(this, GetHost()->GetId(), evSet, &TPistonVessel::RfReset);
}

void TPistonVessel::SetupObj()
{
    PlacePiston();
    TRectGasContainer::SetupObj();
}

bool TPistonVessel::Contains(const TPoint& p) const
{
    return TRectGasContainer::Contains(p) && p.y > stroke_.Face();
}

void TPistonVessel::InteractWithWalls(TMolecule& molecule)
{
    const int wall = Fine(Width() - wallInset_);
    BounceBetween(molecule.x, molecule.vx, nearWall, {wall, wall});
    stroke_.Reflect(molecule, GetHost()->GetMode() & (modesCompress | modesExpand));
    const int floor = Fine(Height() - wallInset_);
    BounceBetween(molecule.y, molecule.vy, nearWall, {floor, floor});
}

void TPistonVessel::Show(TDC& dc) const
{
    if (GetHost()->GetMode() == modeSetup)
        return PaintGround(dc);
    TRectGasContainer::Show(dc);
    DrawLiquid(dc);
}

void TPistonVessel::DrawLiquid(TDC& dc) const
{
    dc.FillRect({left, bottom - LiquidHeight(), right, bottom}, TBrush(substanceColor));
}

// A button asks for a mode that only comes at the end of the step: the piston stops at once.
void TPistonVessel::DoStep(TDC& dc)
{
    const TMode nowOrNext = GetHost()->GetMode() | GetHost()->GetRequestedMode();
    if (nowOrNext & modeSetup)
        return;
    if (!(nowOrNext & modesStopped)) {
        if (GetHost()->GetMode() & modesPause)
            EndPause();
        else
            MovePiston();
    }
    TRectGasContainer::DoStep(dc);
    DrawLiquid(dc);
}

void TPistonVessel::EndPause()
{
    if (pauseCounter_->count >= pauseSteps)
        GetHost()->SetMode(LiquidHeight() > 0 ? modeExpandTwoPhase : modeExpand);
}

void TPistonVessel::MovePiston()
{
    THostWindow* const host = GetHost();
    switch (stroke_.Step()) {
    case TPistonStroke::backAtTop:
        ResetGas(); // the piston has left the molecules faster than it found them
        CompleteProcess("");
        host->SetMode(modeSetup);
        return;
    case TPistonStroke::turnedAtBottom:
        pauseCounter_->count = 0;
        host->SetMode(host->GetMode() == modeCompressTwoPhase ? modePauseTwoPhase : modePause);
        return;
    case TPistonStroke::onTheWay:
        substance.volume = stroke_.VolumeOf(substance.fullVolume);
        ChangePhase();
        PlacePiston();
        RaiseEvent(evStateChanged);
        if (!(host->GetMode() & modesTwoPhase))
            TellEnergy();
    }
}

void TPistonVessel::ChangePhase()
{
    THostWindow* const host = GetHost();
    if (host->GetMode() == modeCompress && substance.volume <= substance.VapourVolume())
        host->SetMode(modeCompressTwoPhase);
    else if (host->GetMode() == modeExpandTwoPhase && substance.volume >= substance.VapourVolume())
        host->SetMode(modeExpand);
}

void TPistonVessel::PlacePiston()
{
    piston_->refPoint = {0, stroke_.Top()};
    arrow_->refPoint = {Width() / 2, stroke_.Top()};
    arrow_->length = ArrowLength();
}

// The first law where the internal energy stays:
//   Q = A      ΔU = 0
void TPistonVessel::TellEnergy()
{
    RaiseEvent(evEnergyChanged, TEvInfo<TQUABarChart::TState>({.Q = WorkBar(), .U = 0, .A = WorkBar()}));
}

void TPistonVessel::RfReset(const TEvInfoBase*)
{
    stroke_ = {};
    substance.volume = substance.fullVolume;
    ResetGas();
    PlacePiston();
    RaiseEvent(evStateChanged);
    TellEnergy();
}
