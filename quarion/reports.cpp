#include "quarion/reports.h"

#include "quarion/resources.h"
#include "winlib/modules/module.h"
#include "winlib/window/desktop.h"

// The active window is below the box: otherwise a click on the main window would hide it.
void ReportError(int textId)
{
    const TModule& program = TModule::Program();
    MessageBox(GetActiveWindow(), program.LoadText(textId).c_str(), program.LoadText(TEXT_ERROR).c_str());
}
