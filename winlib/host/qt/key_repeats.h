#pragma once

// Asks the X server to repeat a held key by presses alone. Otherwise it sends a release before every repeat,
// which cannot always be told from a real one. Without an X server it does nothing.
void KeepReleasesReal();
