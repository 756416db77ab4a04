/*
 * Adds an effect to the renderer when it is enabled and removes it when disabled.
 */
#include "engine/render/effects/PostEffect.h"

#include "engine/render/Renderer.h"

namespace engine {

void PostEffect::onEnable() { renderer().add(*this); }
void PostEffect::onDisable() { renderer().remove(*this); }

} // namespace engine
