#include "engine/render/MeshBatches.h"

#include <GLES3/gl3.h>
#include <algorithm>
#include <tuple>

namespace engine {

/// Whether one shader with the same values can draw both.
static bool sameSurface(const Material& a, const Material& b) {
    return a.surface == b.surface && a.texture == b.texture && a.values() == b.values();
}

void MeshBatches::clear() {
    meshes_.clear();
    surfaces_.clear();
}

size_t MeshBatches::surfaceOf(const Material& material) {
    auto same = [&](const Material* known) { return sameSurface(*known, material); };
    const auto found = std::ranges::find_if(surfaces_, same);
    const auto index = size_t(found - surfaces_.begin());
    if (found == surfaces_.end()) surfaces_.push_back(&material);
    return index;
}

void MeshBatches::add(const MeshRenderer& renderer, float order, float detail) {
    const std::span<const MeshInstance> instances = renderer.instances();
    const Vec4* rows = instances[0].rows;
    auto stretch = [&](float Vec4::*axis) { return length(Vec3{rows[0].*axis, rows[1].*axis, rows[2].*axis}); };
    const float scale = std::max({stretch(&Vec4::x), stretch(&Vec4::y), stretch(&Vec4::z)});
    const Mesh& mesh = *renderer.mesh();
    const int level = mesh.levelFor(detail / scale);
    const size_t surface = surfaceOf(renderer.material());

    MeshPages& pages = meshPages();
    std::vector<MeshSeat>& seats = renderer.seats_.now();
    while (seats.size() < instances.size()) seats.push_back(pages.take(mesh));
    for (size_t i = 0; i < instances.size(); i++) {
        pages[seats[i].page].set(seats[i].number, instances[i]);
        meshes_.push_back({{seats[i], level}, order, surface, &mesh});
    }
}

/// The indices stay as they are as long as the same is seen.
void MeshBatches::join() {
    auto key = [](const Drawn& drawn) {
        return std::tuple(drawn.order, drawn.surface, drawn.seat.page, drawn.seat.firstVertex);
    };
    std::ranges::sort(meshes_, {}, key);
    const bool isKept =
        indices_ && edition_ == meshPages().edition() &&
        std::ranges::equal(meshes_, joined_, {}, [](const Drawn& drawn) -> const Joined& { return drawn; });
    if (!indices_) indices_ = {glGenBuffers, glDeleteBuffers};
    if (isKept) return;
    edition_ = meshPages().edition();
    joined_.assign(meshes_.begin(), meshes_.end());
    std::vector<uint16_t> indices;
    for (const Drawn& drawn : meshes_)
        for (uint16_t corner : drawn.mesh->triangles(drawn.level))
            indices.push_back(uint16_t(drawn.seat.firstVertex + corner));
    glBindBuffer(GL_ARRAY_BUFFER, indices_); // a place where no page keeps it
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(indices.size() * sizeof(uint16_t)), indices.data(), GL_STREAM_DRAW);
}

void MeshBatches::draw(const std::function<void(const Material&)>& prepare) {
    if (empty()) return;
    join();
    size_t first = 0;
    for (auto next = meshes_.begin(); next != meshes_.end();) {
        const Drawn& start = *next;
        if (next == meshes_.begin() || start.surface != std::prev(next)->surface) prepare(*surfaces_[start.surface]);
        size_t count = 0;
        for (; next != meshes_.end() && next->surface == start.surface && next->seat.page == start.seat.page; ++next)
            count += next->mesh->triangles(next->level).size();
        meshPages()[start.seat.page].bind();
        glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices_);
        glDrawElements(GL_TRIANGLES, int(count), GL_UNSIGNED_SHORT,
                       reinterpret_cast<const void*>(first * sizeof(uint16_t)));
        first += count;
    }
}

} // namespace engine
