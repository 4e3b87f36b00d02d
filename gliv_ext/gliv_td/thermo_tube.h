#pragma once

#include "gliv/controls/sliders.h"
#include "gliv/core/ruler.h"

// The slider of a thermometer: scale, glass tube with its bulb, and the column that follows the thumb.
// Coordinates grow upwards from the lowest value.
class TThermoTube : public TEqBase
{
public:
    TThermoTube(TWindow* parent, TExternalCtlsContainer* container, const TRect& rect, double value,
                TVRuler* ruler);

    TPoint PointFromCoord(int coord) const override;
    int CoordFromPoint(const TPoint& p) const override;
    void DrawBackground(TDC& dc) const override;
    void Draw(TDC& dc, int coord) override;
    void PaintBackground(TDC& dc) override;

    void DrawTube(TDC& dc, const TRect& r) const;
    void DrawMercury(TDC& dc, int coord);

private:
    TRect Tube() const; // its walls stand at the left and at the right
    const TVRuler* ruler_;
};

// The tube over its two step buttons. Every change is its own EventMove, the end of each gesture its own
// EventStop.
class TThermo2Btn : public TComplexEq
{
public:
    TThermo2Btn(TWindow* parent, TExternalCtlsContainer* container, const TRect& rect, double value,
                TVRuler* ruler);

    class TThermoTubeItem : public TThermoTube
    {
    public:
        TThermoTubeItem(TThermo2Btn* owner, const TRect& rect, double value, TVRuler* ruler);
        void EventMove() override { owner_->EventMove(); }
        void EventStop() override { owner_->EventStop(); }

    private:
        TThermo2Btn* owner_;
    };
};
