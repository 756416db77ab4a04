#include "engine/render/MeshBatches.h"

#include <GLES3/gl3.h>
#include <algorithm>
#include <cstddef>
#include <tuple>

namespace engine {

/// Whether one shader with the same values can draw both.
static bool sameSurface(const Material& a, const Material& b) {
    return a.surface == b.surface && a.texture == b.texture && a.values() == b.values();
}

void MeshBatches::clear() { meshes_.clear(); }

void MeshBatches::add(const MeshRenderer& renderer, float order, float detail) {
    const Vec4* rows = renderer.instances()[0].rows;
    auto stretch = [&](float Vec4::*axis) { return length(Vec3{rows[0].*axis, rows[1].*axis, rows[2].*axis}); };
    float scale = std::max({stretch(&Vec4::x), stretch(&Vec4::y), stretch(&Vec4::z)});
    meshes_.push_back({&renderer, order, renderer.mesh()->levelFor(detail / scale)});
}

void MeshBatches::collect() {
    auto key = [](const Drawn& drawn) { return std::tuple(drawn.order, drawn.renderer->mesh().get(), drawn.level); };
    std::sort(meshes_.begin(), meshes_.end(), [&](auto& a, auto& b) { return key(a) < key(b); });
    batches_.clear();
    instances_.clear();
    for (const Drawn& next : meshes_) {
        const Drawn* last = batches_.empty() ? nullptr : &batches_.back().first;
        if (!last || last->renderer->mesh() != next.renderer->mesh() || last->level != next.level ||
            !sameSurface(last->renderer->material(), next.renderer->material()))
            batches_.push_back({next, instances_.size(), 0});
        std::span<const MeshInstance> instances = next.renderer->instances();
        batches_.back().count += int(instances.size());
        instances_.insert(instances_.end(), instances.begin(), instances.end());
    }
    if (!buffer_) buffer_ = {glGenBuffers, glDeleteBuffers};
    glBindBuffer(GL_ARRAY_BUFFER, buffer_);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(instances_.size() * sizeof(MeshInstance)), instances_.data(),
                 GL_STREAM_DRAW);
}

void MeshBatches::draw(const std::function<void(const Material&)>& prepare) {
    if (empty()) return;
    collect();
    auto value = [&](unsigned location, int count, unsigned type, size_t offset) {
        glEnableVertexAttribArray(location);
        glVertexAttribPointer(location, count, type, type != GL_FLOAT, sizeof(MeshInstance),
                              reinterpret_cast<const void*>(offset));
        glVertexAttribDivisor(location, 1);
    };
    const Material* last = nullptr;
    for (const Batch& batch : batches_) {
        const Mesh& mesh = *batch.first.renderer->mesh();
        const Material& material = batch.first.renderer->material();
        if (!last || !sameSurface(*last, material)) prepare(material);
        last = &material;
        mesh.bind();
        glBindBuffer(GL_ARRAY_BUFFER, buffer_);
        size_t start = batch.start * sizeof(MeshInstance);
        for (unsigned row = 0; row < 3; row++) value(4 + row, 4, GL_FLOAT, start + row * sizeof(Vec4));
        value(7, 4, GL_UNSIGNED_BYTE, start + offsetof(MeshInstance, color));
        value(8, 1, GL_FLOAT, start + offsetof(MeshInstance, glow));
        mesh.draw(batch.first.level, batch.count);
    }
}

} // namespace engine
