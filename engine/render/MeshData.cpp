/*
 * Packs normal, sway, colour and glow into bytes, held within range, and finds the bounds of all
 * vertices.
 */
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
    // The fourth byte is the sway and stays as it is.
    normalAndSway[0] = signedByte(normal.x);
    normalAndSway[1] = signedByte(normal.y);
    normalAndSway[2] = signedByte(normal.z);
}

Bounds MeshData::bounds() const {
    Bounds bounds;
    for (const Vertex& vertex : vertices) bounds.add(vertex.position);
    return bounds;
}

} // namespace engine
