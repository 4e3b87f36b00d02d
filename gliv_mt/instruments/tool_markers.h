#pragma once

#include "gliv_mt/sketch/markers.h"
#include "gliv_mt/sketch/sketch_context.h"

// What instruments show in a sketch while they wait for the next click.

// A dotted square round the place where a click would land. The figure there has the marked style meanwhile.
class TSnapFrameMarker : public TGeQuickMarker
{
public:
    static constexpr TRect frameRect{-5, -5, 5, 5};

    TSnapFrameMarker(TGeSketchContext* sketch, const TDAPoint& position, const TRect& rect = frameRect,
                     TGeGeomFigureBase* figure = nullptr);
    ~TSnapFrameMarker() override { SaveFigureItsStyleAndSetNewStyle(nullptr); }

    const TGeSketchContext* GetOwnerSketch() const { return ownerSketch_; } // also when it was refused there
    const TGeGeomFigureBase* GetFigure() const { return figure_; }
    const TGeGeomFigureStyle& GetSavedStyle() const { return savedStyle_; }
    void UpdatePosition(const TGeSnappedPoint& snapped);
    void SaveFigureItsStyleAndSetNewStyle(TGeGeomFigureBase* figure); // the last one gets its own back
    void ForgetFigure() { figure_ = nullptr; }

private:
    const TGeSketchContext* ownerSketch_;
    TGeGeomFigureBase* figure_ = nullptr;
    TGeGeomFigureStyle savedStyle_;
};

// A small wedge on the first of two points.
class TGeFirstFootMarker : public TGeMarker
{
public:
    using TGeMarker::TGeMarker;
    void DrawMarker(TDC& dc) const override;
};

// A figure that follows the mouse until a click makes it a real one. The sketch has a copy of it, temporary
// and not registered, which is found again by its value: it may be deleted at any time.
template <class TFigure>
class TGeGeomFigurePreview
{
public:
    virtual ~TGeGeomFigurePreview() = default;
    const TFigure* GetPreviewFigure() const { return figure_ ? &*figure_ : nullptr; }

    virtual void ShowPreview(const TFigure& figure, TGeSketchContext* sketch)
    {
        TFigure temporary = figure;
        temporary.SetStyle(TGeGeomFigureStyle::stTemporary);
        if (sketch == sketch_ && IsInSketch() && temporary == *figure_)
            return;
        HidePreview();
        sketch_ = sketch;
        figure_.emplace(temporary);
        sketch->AddNewFigure(temporary, false);
    }

    virtual void HidePreview()
    {
        if (sketch_)
            sketch_->DeleteFigure(*figure_);
        sketch_ = nullptr;
        figure_.reset();
    }

    // Answers the sketch's figure; null when the preview was not there.
    TFigure* MakeFigurePermanent()
    {
        if (!IsInSketch())
            return nullptr;
        TGeSketchContext* const sketch = sketch_;
        TFigure figure = *figure_;
        HidePreview();
        figure.SetStyle(TGeGeomFigureStyle::stUsual);
        sketch->AddNewFigure(figure);
        const int index = sketch->FindFigure(figure); // those who heard of it may have changed the sketch
        return index < 0 ? nullptr : static_cast<TFigure*>(sketch->GetGeFigure(index));
    }

private:
    bool IsInSketch() const { return sketch_ && sketch_->FindFigure(*figure_) >= 0; }

    TGeSketchContext* sketch_ = nullptr; // both are there while it is shown
    std::optional<TFigure> figure_;
};
