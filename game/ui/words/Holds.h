#pragma once

#include "engine/object/Hold.h"
#include "game/Engine.h"

// Each takes something from the player until the last who holds it has let go.

Hold blockTouches(); ///< of all screens, and so of the world
Hold blockBackKey();
Hold blockWorld();  ///< the camera stays, and nothing is tapped
Hold showWaiting(); ///< over all screens, while an answer is on its way
Hold hideLobby();   ///< with the notice of the quest
Hold coverLobby();  ///< only that notice: the lobby stays as it is behind a popup
Hold hideTopBar();
Hold showTopBar(); ///< over a screen that hides it
