#include "plugins/atomic/shellatom/level_diagram.h"

#include "gliv/core/object_window.h"
#include "plugin_frame/own_resources.h"
#include "plugins/atomic/shellatom/resources.h"

static constexpr int lineLength = 35;
static constexpr TPoint labelOffset{43, 4};

static int RowOf(int level)
{
    return IntOf(ID_FIRST_LEVEL + level);
}

TBrLevelDiagram::TBrLevelDiagram(TObj* parent) : TEmptyObj(parent, ID_LEVELS, PointOf(ID_LEVELS))
{
    for (int level = 0; level < std::ssize(lines_); ++level) {
        const TPoint left(0, RowOf(level));
        lines_[level] = new TLineDecoration(this, left, left.OffsetBy(lineLength, 0), TColor::LtRed);
        new TTextDecoration(this, left + labelOffset, TextOf(ID_FIRST_LEVEL + level));
    }
    for (int i = 0; i < std::ssize(arrows_); ++i)
        arrows_[i] = new TThickArrow(this, PointOf(ID_FIRST_LEVEL + i), {0, 1}, TColor::White, TColor::White,
                                     3, 2, 60);
    Update();
}

void TBrLevelDiagram::RfLevelChanged(const TEvInfoBase* info)
{
    if (visited_.size() > arrows_.size())
        visited_.erase(visited_.begin());
    visited_.push_back(EvValue<int>(info));
    Update();
}

void TBrLevelDiagram::RfClear(const TEvInfoBase*)
{
    visited_ = {0};
    Update();
}

void TBrLevelDiagram::Update()
{
    for (TLineDecoration* line : lines_)
        line->SetPen(TColor::LtRed);
    lines_[visited_.back()]->SetPen(TColor::LtYellow, 3);
    for (size_t i = 0; i < arrows_.size(); ++i) {
        const bool isUsed = i + 1 < visited_.size();
        arrows_[i]->EnableWork(isUsed);
        if (!isUsed)
            continue;
        arrows_[i]->refPoint.y = RowOf(visited_[i]);
        arrows_[i]->SetVector(TPoint(0, RowOf(visited_[i + 1]) - RowOf(visited_[i])));
    }
    if (GetSetupNumber())
        GetObjWindow()->ShowAll();
}
