#include "engine/render/Mesh.h"

#include <GLES3/gl3.h>
#include <cstddef>

namespace engine {

namespace {

struct PackedVertex {
    Vec3 position;
    int8_t normal[4]; ///< and sway
    uint8_t color[4]; ///< and glow in place of alpha
    Vec2 uv;
};

PackedVertex pack(const Vertex& v) {
    auto small = [](float value) { return int8_t(std::lround(clamp(value, -1.f, 1.f) * 127)); };
    auto byte = [](float value) { return uint8_t(std::lround(clamp01(value) * 255)); };
    return {v.position,
            {small(v.normal.x), small(v.normal.y), small(v.normal.z), small(v.sway)},
            {byte(v.color.r), byte(v.color.g), byte(v.color.b), byte(v.glow)},
            v.uv};
}

} // namespace

Mesh::Mesh(MeshData data)
    : data_(std::move(data))
    , bounds_(data_.bounds()) {}

void Mesh::upload() const {
    std::vector<PackedVertex> packed;
    packed.reserve(data_.vertices.size());
    for (const Vertex& vertex : data_.vertices) packed.push_back(pack(vertex));

    array_ = {glGenVertexArrays, glDeleteVertexArrays};
    vertices_ = {glGenBuffers, glDeleteBuffers};
    indices_ = {glGenBuffers, glDeleteBuffers};
    glBindVertexArray(array_);
    glBindBuffer(GL_ARRAY_BUFFER, vertices_);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(packed.size() * sizeof(PackedVertex)), packed.data(), GL_STATIC_DRAW);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices_);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(data_.indices.size() * 4), data_.indices.data(), GL_STATIC_DRAW);

    auto value = [](unsigned location, int count, unsigned type, size_t offset) {
        glEnableVertexAttribArray(location);
        glVertexAttribPointer(location, count, type, type != GL_FLOAT, sizeof(PackedVertex),
                              reinterpret_cast<const void*>(offset));
    };
    value(0, 3, GL_FLOAT, offsetof(PackedVertex, position));
    value(1, 4, GL_BYTE, offsetof(PackedVertex, normal));
    value(2, 4, GL_UNSIGNED_BYTE, offsetof(PackedVertex, color));
    value(3, 2, GL_FLOAT, offsetof(PackedVertex, uv));
}

void Mesh::bind() const {
    if (!array_) upload();
    glBindVertexArray(array_);
}

void Mesh::draw(int instances) const {
    glDrawElementsInstanced(GL_TRIANGLES, int(data_.indices.size()), GL_UNSIGNED_INT, nullptr, instances);
}

} // namespace engine
