#pragma once

#include <span>
#include <string>

namespace engine {

/// What a player should never see on the screens as they are now, a line for each; "" when there is nothing. These are
/// a text that holds one of `missingTexts` or an unfilled {0}, that leaves its box or is too small to read, an image
/// without its sprite, and a control that a finger hardly hits.
std::string flawsOnScreens(std::span<const std::string> missingTexts);

} // namespace engine
