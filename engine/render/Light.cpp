/*
 * Makes the light known to the renderer while it is enabled.
 */
#include "engine/render/Light.h"

#include "engine/render/Renderer.h"

namespace engine {

COMPONENT(Light)

void Light::onEnable() { renderer().add(*this); }
void Light::onDisable() { renderer().remove(*this); }

} // namespace engine
