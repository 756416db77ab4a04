/*
 * Puts a mood's surroundings into the shared renderer when it is enabled.
 */
#include "engine/render/Mood.h"

#include "engine/render/Renderer.h"

namespace engine {

COMPONENT(Mood)

void Mood::onEnable() { renderer().surroundings = surroundings; }

} // namespace engine
