#include "engine/render/MeshData.h"

namespace engine {

static int8_t signedByte(float value) { return int8_t(clamp(value, -1.f, 1.f) * 127 + std::copysign(0.5f, value)); }
static uint8_t wholeByte(float value) { return uint8_t(clamp01(value) * 255 + 0.5f); }

Vertex::Vertex(Vec3 position, Vec3 normal, Color color, Vec2 uv, float glow, float sway)
    : position(position)
    , colorAndGlow{wholeByte(color.r), wholeByte(color.g), wholeByte(color.b), wholeByte(glow)}
    , uv(uv) {
    setNormal(normal);
    normalAndSway[3] = signedByte(sway);
}

void Vertex::setNormal(Vec3 normal) {
    normalAndSway[0] = signedByte(normal.x);
    normalAndSway[1] = signedByte(normal.y);
    normalAndSway[2] = signedByte(normal.z);
}

Bounds MeshData::bounds() const {
    Bounds bounds;
    for (const Vertex& vertex : vertices) bounds.add(vertex.position);
    return bounds;
}

/// What turns normals as `pose` turns surfaces, whatever its scale; it also mirrors them when `pose` does.
static Mat4 forNormals(const Mat4& pose) {
    Vec3 x = pose.direction({1, 0, 0}), y = pose.direction({0, 1, 0}), z = pose.direction({0, 0, 1});
    Vec3 a = cross(y, z), b = cross(z, x), c = cross(x, y);
    return {{a.x, a.y, a.z, 0, b.x, b.y, b.z, 0, c.x, c.y, c.z, 0, 0, 0, 0, 1}};
}

void MeshData::append(const MeshData& other, const Mat4& pose) {
    auto first = uint32_t(vertices.size());
    Mat4 turn = forNormals(pose);
    bool mirrored = dot(pose.direction({1, 0, 0}), turn.direction({1, 0, 0})) < 0;
    for (Vertex vertex : other.vertices) {
        vertex.position = pose.point(vertex.position);
        vertex.setNormal(normalized(turn.direction(vertex.normal())) * (mirrored ? -1.f : 1.f));
        vertices.push_back(vertex);
    }
    for (size_t i = 0; i + 2 < other.indices.size(); i += 3) {
        const uint32_t* corner = &other.indices[i];
        indices.insert(indices.end(),
                       {first + corner[0], first + corner[mirrored ? 2 : 1], first + corner[mirrored ? 1 : 2]});
    }
}

} // namespace engine
