/*
 * Keeps the enabled grounds in Navigation's marked_ list, and reads their bounds and triangles
 * from the MeshRenderer of the same object. Without a renderer there are no triangles and the
 * bounds are default ones.
 */
#include "engine/nav/WalkableGround.h"

#include "engine/nav/Navigation.h"
#include "engine/render/MeshRenderer.h"

namespace engine {

COMPONENT(WalkableGround)

void WalkableGround::onEnable() { navigation().marked_.push_back(this); }
void WalkableGround::onDisable() { std::erase(navigation().marked_, this); }

Bounds WalkableGround::bounds() const {
    Ref<MeshRenderer> shown = get<MeshRenderer>();
    return shown ? shown->bounds() : Bounds();
}

std::vector<Vec3> WalkableGround::triangles() const {
    Ref<MeshRenderer> shown = get<MeshRenderer>();
    if (!shown) return {}; // all its shapes are in parts that move
    const MeshData& data = shown->mesh()->data();
    const Mat4& pose = transform().matrix();
    std::vector<Vec3> corners;
    corners.reserve(data.indices.size());
    // Vertices that triangles share are repeated, so that each three corners in a row make one
    // triangle.
    for (uint32_t index : data.indices) corners.push_back(pose.point(data.vertices[index].position));
    return corners;
}

} // namespace engine
