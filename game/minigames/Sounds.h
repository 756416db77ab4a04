#pragma once

#include "engine/object/Hold.h"
#include "game/Engine.h"

namespace MiniGameSounds {

/// That track plays while this is held, and then the player's own again.
Hold music(int bgmId);

} // namespace MiniGameSounds
