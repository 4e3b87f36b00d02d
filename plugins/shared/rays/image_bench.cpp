#include "plugins/shared/rays/image_bench.h"

#include "gliv/controls/band.h"
#include "gliv/core/host_window.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/text/print_value.h"

TImageBench::TImageBench(TObjWindow* parent, int id, const TThinImager& optics)
    : TSchemeArea(parent, id, evValuesChanged), optics_(optics)
{
}

void TImageBench::RfSetObjectPoint(const TEvInfoBase* info)
{
    optics_.distance = -EvValue<TPoint>(info).x;
    Renew();
    RaiseEvent(evDistanceChanged, TEvInfo<double>(optics_.distance));
}

void TImageBench::RfSetDistance(const TEvInfoBase* info)
{
    optics_.distance = EvValue<double>(info);
    Renew();
}

TImageValues::TImageValues(TObjWindow* parent, int id, int firstText, const TThinImager& optics)
    : TOutputBox(parent, id, RectOf(id)), firstText_(firstText), optics_(optics)
{
}

void TImageValues::DrawOutputText(TDC& dc) const
{
    enum TText { image, magnification, noImage, noMagnification, focus, noFocus };
    const auto print = [&](int y, TText text, double value) {
        PrintValue(dc, {7, y}, firstText_ + text, value);
    };
    const bool isFar = optics_.IsImageAtInfinity();
    print(16, isFar ? noImage : image, optics_.ImageDistance());
    print(32, isFar ? noMagnification : magnification, optics_.Magnification());
    print(48, optics_.FocalLength() >= optics_.farLimit ? noFocus : focus, optics_.FocalLength());
}

void AddBenchControls(TImageBench* bench, const TBenchControls& controls)
{
    constexpr int boxWidth = 104, pixelsPerStep = 3, pixelsPerLabel = 30;
    THostWindow* const host = bench->GetHost();
    const auto &shape = controls.shape, &distance = controls.distance;

    auto* const values = new TImageValues(host, controls.valuesId, controls.firstValueText, bench->Optics());
    const TFraction shapePixels{pixelsPerLabel, static_cast<int>(controls.shapeDashes->size())};
    auto* const ruler = new THRuler(shape.min, shape.max, 0.001, shapePixels, rfAutoGrays);
    ruler->SetBlock(controls.shapeDashes);
    ruler->SetFactorOrder(3);
    new TFloatingBand(host, shape.id, RectOf(shape.id), shape.formatId, boxWidth, shape.value, ruler);
    auto* const distanceBand =
        new TFloatingBand(host, distance.id, RectOf(distance.id), distance.formatId, boxWidth, distance.value,
                          distance.min, distance.max, 1, pixelsPerStep);

    Bind(bench, controls.objectClickId, evDefault, &TImageBench::RfSetObjectPoint);
    Bind(bench, distance.id, evChoice | evSet, &TImageBench::RfSetDistance);
    Bind(values, bench->GetId(), TImageBench::evValuesChanged, &TImageValues::RfUpdate);
    Bind(distanceBand, bench->GetId(), TImageBench::evDistanceChanged, &TFloatingBand::RfSetPosition);
}
