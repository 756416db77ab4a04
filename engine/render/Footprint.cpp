/*
 * Makes the footprint enabled last the renderer's one, and gives the matrix into its space without
 * the object's scale.
 */
#include "engine/render/Footprint.h"

#include "engine/render/Renderer.h"

namespace engine {

COMPONENT(Footprint)

void Footprint::onEnable() { renderer().footprint = this; }

void Footprint::onDisable() {
    // One enabled later keeps its place.
    if (renderer().footprint == this) renderer().footprint = nullptr;
}

Mat4 Footprint::fromWorld() const {
    return Mat4::pose(transform().position(), transform().rotation(), {1, 1, 1}).inverse();
}

} // namespace engine
