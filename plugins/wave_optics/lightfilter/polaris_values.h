#pragma once

#include "gliv/controls/output_box.h"

struct TPolaroidPair;

// The angle between the axes, and Malus's law
class TPolarisValues : public TOutputBox
{
public:
    TPolarisValues(TObjWindow* parent, const TPolaroidPair& pair);
    void DrawOutputText(TDC& dc) const override;

private:
    const TPolaroidPair& pair_;
};
