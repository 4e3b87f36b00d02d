#include "gliv_mt/sketch/sketch_properties.h"

short TGeSketchNumberProperty::Get() const
{
    return static_cast<short>(range_.Clamp(Sketch().GetNumFigures()));
}

short TGeSketchIndexProperty::Max() const
{
    return static_cast<short>(range_.Clamp(Sketch().GetNumFigures()) - 1);
}

TGeSketchIntegerProperty::TGeSketchIntegerProperty(TGeSketchController* controller, int id,
                                                   const TIntRange& range, TGeFigureGetter<int> get,
                                                   TGeIntegerSetter set)
    : TGeRangedIntegerProperty(controller, id, range), get_(std::move(get)), set_(std::move(set))
{
}

TGeSketchBlinkIntegerProperty::TGeSketchBlinkIntegerProperty(TGeSketchController* controller, int id,
                                                             TGetter get, TGeIntegerSetter set)
    : TGeRangedIntegerProperty(controller, id, TGeFigureLook::colorRange), get_(std::move(get)),
      set_(std::move(set))
{
}

TGeSketchFloatingProperty::TGeSketchFloatingProperty(TGeSketchController* controller, int id,
                                                     TGeFigureGetter<double> get)
    : TGeControllerProperty(controller, id), get_(std::move(get))
{
}

TGeSketchStringProperty::TGeSketchStringProperty(TGeSketchController* controller, int id,
                                                 TGeFigureGetter<string> get)
    : TGeControllerProperty(controller, id), get_(std::move(get))
{
}

string TGeSketchFigureProperty::Get() const
{
    const TGeFigureGetter<string> get(controller_->IsScriptForm() ? WriteScriptLine : WriteFigureLine);
    return get(controller_);
}

void TGeViewProperty::Set(double value)
{
    SetInSketch(value);
    controller_->ReturnActiveToolToDefaultState();
}
