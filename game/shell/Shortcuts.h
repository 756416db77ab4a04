#pragma once

#include "game/framework/developer/HeadStart.h"

/// What played scripts can skip. Each lets the frames run that it takes.
namespace Shortcuts {

/// From the start of the program to the lobby of a player who has come that far.
void begin(HeadStart::Stage stage);
/// From the start of the program, or any later moment, through the title and past all popups.
void reachLobby();

} // namespace Shortcuts
