#pragma once

#include <cstdint>

// The virtual key of a native key event; 0: none. Letters and digits follow the key's place on the keyboard
// when the layout is not Latin: with a Russian one Ctrl+C stays Ctrl+C.
//   scanCode  the key's number on the X server
//   keySym    what the layout makes of it
int VirtualKey(std::uint32_t scanCode, std::uint32_t keySym);
