#pragma once

#include "winlib/host/host.h"

class QWidget;

// Asks for a file. The answer comes as one FileChosen record.
void AskForFileName(TNativeId owner, QWidget* ownerWindow, const TFileQuestion& question);
