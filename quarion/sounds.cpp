#include "quarion/sounds.h"

#include "qlmislib/environment.h"
#include "quarion/resources.h"
#include "winlib/modules/module.h"
#include "winlib/system/programs.h"

void KillSound()
{
    const string path = TEnvironment::GetStartPath() + TModule::Program().LoadText(TEXT_CLOSINGSOUND);
    sndPlaySound(path.c_str(), SND_ASYNC);
}
