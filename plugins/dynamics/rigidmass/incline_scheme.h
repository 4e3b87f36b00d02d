#pragma once

#include "gliv/core/object_window.h"
#include "plugins/shared/graphs/world_mapping.h"

class TRigidmassVectors;
class TSldModel;
class TSldTheBody;

// The plane, the block and, until it slides, the forces on it.
class TRigidmassTable : public TBufWindow
{
public:
    TRigidmassTable(TObjWindow* parent, const TSldModel& model);
    void RfMotion(const TEvInfoBase*); // the block has slid on
    void RfParams(const TEvInfoBase*); // the tilt or a force has changed

private:
    TWCoorder mapping_;
    TSldTheBody* body_;
    TRigidmassVectors* vectors_;
};
