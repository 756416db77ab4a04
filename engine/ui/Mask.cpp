/*
 * Holds the shape by which a Painter cuts; each real change, and turning it on or off, calls
 * stirred() on the transform.
 */
#include "engine/ui/Mask.h"

namespace engine {

COMPONENT(Mask)

void Mask::setRadius(float radius) {
    if (radius == radius_) return;
    radius_ = radius;
    transform().stirred();
}

void Mask::setFade(Vec2 fade) {
    if (fade == fade_) return;
    fade_ = fade;
    transform().stirred();
}

void Mask::onEnable() { transform().stirred(); }
void Mask::onDisable() { transform().stirred(); }

} // namespace engine
