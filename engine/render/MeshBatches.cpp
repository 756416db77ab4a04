#include "engine/render/MeshBatches.h"

#include <GLES3/gl3.h>
#include <cstddef>
#include <tuple>

namespace engine {

/// Whether one shader with the same values can draw both.
static bool sameSurface(const Material& a, const Material& b) {
    return a.surface == b.surface && a.texture == b.texture && a.values() == b.values();
}

void MeshBatches::sort(std::vector<const MeshRenderer*>& renderers) {
    auto key = [](const MeshRenderer* r) {
        const Material& material = r->material();
        return std::tuple(std::hash<Name>()(material.surface), material.texture.get(), r->mesh().get());
    };
    std::stable_sort(renderers.begin(), renderers.end(), [&](auto* a, auto* b) { return key(a) < key(b); });
}

void MeshBatches::set(const std::vector<const MeshRenderer*>& renderers) {
    batches_.clear();
    instances_.clear();
    for (const MeshRenderer* next : renderers) {
        const MeshRenderer* last = batches_.empty() ? nullptr : batches_.back().first;
        if (!last || last->mesh() != next->mesh() || !sameSurface(last->material(), next->material()))
            batches_.push_back({next, instances_.size(), 0});
        std::span<const MeshInstance> instances = next->instances();
        batches_.back().count += int(instances.size());
        instances_.insert(instances_.end(), instances.begin(), instances.end());
    }
    if (!buffer_) buffer_ = {glGenBuffers, glDeleteBuffers};
    glBindBuffer(GL_ARRAY_BUFFER, buffer_);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(instances_.size() * sizeof(MeshInstance)), instances_.data(),
                 GL_STREAM_DRAW);
}

void MeshBatches::draw(const std::function<void(const Material&)>& prepare) const {
    auto value = [&](unsigned location, unsigned type, size_t offset) {
        glEnableVertexAttribArray(location);
        glVertexAttribPointer(location, 4, type, type != GL_FLOAT, sizeof(MeshInstance),
                              reinterpret_cast<const void*>(offset));
        glVertexAttribDivisor(location, 1);
    };
    const Material* last = nullptr;
    for (const Batch& batch : batches_) {
        const Material& material = batch.first->material();
        if (!last || !sameSurface(*last, material)) prepare(material);
        last = &material;
        batch.first->mesh()->bind();
        glBindBuffer(GL_ARRAY_BUFFER, buffer_);
        size_t start = batch.start * sizeof(MeshInstance);
        for (unsigned row = 0; row < 3; row++) value(4 + row, GL_FLOAT, start + row * sizeof(Vec4));
        value(7, GL_UNSIGNED_BYTE, start + offsetof(MeshInstance, color));
        value(8, GL_UNSIGNED_BYTE, start + offsetof(MeshInstance, traits));
        batch.first->mesh()->draw(batch.count);
    }
}

} // namespace engine
