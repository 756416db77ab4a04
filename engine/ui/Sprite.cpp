/*
 * Gives a null pointer for any path and reads nothing.
 */
#include "engine/ui/Sprite.h"

namespace engine {

std::shared_ptr<const Sprite> Sprite::load(const std::string&) { return nullptr; }

} // namespace engine
