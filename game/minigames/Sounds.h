#pragma once

#include "engine/object/Hold.h"
#include "game/Engine.h"

namespace MiniGameSounds {

void play(std::string_view sound); ///< by the name of its template
/// That track plays while this is held, and then the player's own again.
Hold music(int bgmId);

} // namespace MiniGameSounds
