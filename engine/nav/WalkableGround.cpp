#include "engine/nav/WalkableGround.h"

#include "engine/render/MeshRenderer.h"

namespace engine {

COMPONENT(WalkableGround)

void WalkableGround::addTriangles(std::vector<Vec3>& corners) const {
    Ref<MeshRenderer> shown = get<MeshRenderer>();
    if (!shown || !shown->mesh()) return;
    const MeshData& data = shown->mesh()->data();
    const Mat4& pose = transform().matrix();
    for (uint32_t index : data.indices) corners.push_back(pose.point(data.vertices[index].position));
}

} // namespace engine
