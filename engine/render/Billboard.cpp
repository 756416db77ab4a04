/*
 * Signs a billboard up with the renderer while it is enabled, and adds one copy of it, its height
 * scaled with the object.
 */
#include "engine/render/Billboard.h"

#include "engine/render/BillboardBatches.h"
#include "engine/render/Renderer.h"

namespace engine {

COMPONENT(Billboard)

void Billboard::onEnable() { renderer().add(*this); }
void Billboard::onDisable() { renderer().remove(*this); }

void Billboard::addTo(BillboardBatches& batches) const {
    float size = height * transform().scale().y;
    batches.add(*this, {.place = transform().position(), .height = size, .color = color});
}

} // namespace engine
