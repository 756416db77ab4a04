#include "engine/ui/Mask.h"

#include "engine/ui/Graphic.h"

namespace engine {

COMPONENT(Mask)

void Mask::setRadius(float radius) {
    if (radius == radius_) return;
    radius_ = radius;
    Graphic::changed();
}

void Mask::setFade(Vec2 fade) {
    if (fade == fade_) return;
    fade_ = fade;
    Graphic::changed();
}

void Mask::onEnable() { Graphic::changed(); }
void Mask::onDisable() { Graphic::changed(); }

} // namespace engine
