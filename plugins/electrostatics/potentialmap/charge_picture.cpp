#include "plugins/electrostatics/potentialmap/charge_picture.h"

#include "gliv/core/films.h"
#include "plugin_frame/dimensions.h"
#include "plugin_frame/own_resources.h"
#include "plugins/electrostatics/potentialmap/resources.h"
#include "plugins/shared/text/halo_label.h"
#include "qlmislib/colours.h"

static constexpr TRect ball{-5, -5, 5, 5};

TAutoTransparentDoubleObj::TAutoTransparentDoubleObj(TObj* parent, const TChargeLook& look)
    : TRectRgn(parent, look.signId, TRect()), TAutoObjBase(this, look.signId, nullptr)
{
    *new TTransparentObj(this, look.minusId, ball, modeNothing) >> look.minusMode;
    *new TTransparentObj(this, look.plusId, ball, modeNothing) >> look.plusMode;
}

void TAutoTransparentDoubleObj::ChangeState()
{
    for (TRgn* sign : GetChildRgns())
        sign->EnableWork(AreDataShown());
    TAutoObjBase::ChangeState();
}

// The parts of a picture appear only in modes that the picture has too, so it has all.
TChargePicture::TChargePicture(TObj* parent, const TChargeLook& look)
    : TRectRgn(parent, parent->GetId(), TRect())
{
    *new TTransparentObj(this, look.ballId, ball, modeNothing) >> look.mode;
    *new THaloLabel(this, {7, ball.top}, TextOf(look.labelId), TColour::frg, TA_LEFT | TA_TOP) >> look.mode;
    new TAutoTransparentDoubleObj(this, look);
}

void TEleSizeDec::Show(TDC& dc) const
{
    constexpr int below = 30;
    DrawHaloText(dc, TextOf(TEXT_DISTANCE), {(from.x + to.x) / 2, from.y + below}, TColour::frg,
                 TA_CENTER | TA_BOTTOM);
    DrawDimensionH1(dc, "", from, to, TColour::frg, below, 0);
}
