#pragma once

#include "gliv/core/host_window.h"

struct TPotentialWell;

// "Particle in a potential well": wave functions, levels, formulas and controls.
class TBoxHostWindow : public THostWindow
{
public:
    TBoxHostWindow();

private:
    TObjWindow* AddWindow(int id);
    void AddWellPicture(const TPotentialWell& well);
    void AddLevelsPicture(const TPotentialWell& well);
};
