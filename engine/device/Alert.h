#pragma once

#include <string>

namespace engine {

/// Tells the player in a box of the system, and waits until that is closed. For what the game's own screens can't say.
void alert(const std::string& title, std::string text);

} // namespace engine
