#include "engine/shape/Part.h"

#include "engine/render/MeshRenderer.h"
#include "engine/shape/Solid.h"

namespace engine {

COMPONENT(Part)

Part& Part::around(Object& object) {
    for (Object* at = &object;; at = at->parentOrScene()) {
        if (Ref<Part> part = at->get<Part>()) return *part;
        if (!at->parentOrScene()) return at->add<Part>();
    }
}

Mat4 Part::poseOf(const Object& object) const {
    Mat4 pose;
    for (const Object* at = &object; at != &this->object(); at = at->parentOrScene()) {
        const Transform& transform = at->transform();
        pose = Mat4::pose(transform.localPosition(), transform.localRotation(), transform.localScale()) * pose;
    }
    return pose;
}

/// One for each corner of each triangle, in their order. Edges of less than 50 degrees are smoothed.
static std::vector<Vec3> smoothNormals(const Solid& solid) {
    size_t count = solid.triangles.size();
    std::vector<Vec3> faces(count / 3), normals(count);
    std::vector<std::vector<size_t>> around(solid.points.size()); // the triangles at each point
    for (size_t i = 0; i < count; i += 3) {
        Vec3 a = solid.points[solid.triangles[i]], b = solid.points[solid.triangles[i + 1]];
        faces[i / 3] = cross(b - a, solid.points[solid.triangles[i + 2]] - a); // large ones weigh more
        for (size_t k = 0; k < 3; k++) around[solid.triangles[i + k]].push_back(i / 3);
    }
    const float crease = std::cos(50 * degrees);
    for (size_t i = 0; i < count; i++) {
        Vec3 own = faces[i / 3], sum;
        for (size_t other : around[solid.triangles[i]])
            if (dot(own, faces[other]) >= crease * length(own) * length(faces[other])) sum += faces[other];
        normals[i] = sum / std::max(length(sum), 1e-20f);
    }
    return normals;
}

void Part::melt(const Solid& solid, bool flat, const std::function<Look(size_t)>& lookAt) {
    std::vector<Vec3> normals = flat ? std::vector<Vec3>(solid.triangles.size()) : smoothNormals(solid);
    std::vector<std::vector<uint32_t>> made(solid.points.size()); // the vertices of a point, one for each normal
    for (size_t i = 0; i < solid.triangles.size(); i++) {
        auto& vertices = made[solid.triangles[i]];
        auto vertex = std::find_if(vertices.begin(), vertices.end(), [&](uint32_t other) {
            return distance(melted_.vertices[other].normal, normals[i]) < 0.01f;
        });
        if (vertex == vertices.end()) {
            Look look = lookAt(solid.triangles[i]);
            vertex = vertices.insert(vertex, uint32_t(melted_.vertices.size()));
            melted_.vertices.push_back(
                {solid.points[solid.triangles[i]], normals[i], look.color, look.uv, look.glow, look.sway});
        }
        melted_.indices.push_back(*vertex);
    }
}

void Part::onFieldsSet() {
    if (melted_.indices.empty()) return; // a copy: its renderer came along
    Ref<MeshRenderer> renderer = get<MeshRenderer>();
    if (!renderer) renderer = &object().add<MeshRenderer>();
    renderer->setMesh(std::make_shared<Mesh>(std::exchange(melted_, {})));
}

} // namespace engine
