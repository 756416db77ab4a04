/*
 * Gathers the instances of a picture and draws them in joined calls. For each picture clear()
 * comes first, then add() for each renderer, which gives its instances seats in the pages, then
 * draw(), which sorts them and makes one step of each run with the same surface and page.
 * Materials are kept as pointers, so they must stay in place until draw() is done.
 */
#include "engine/render/MeshBatches.h"

#include <GLES3/gl3.h>
#include <algorithm>
#include <tuple>

namespace engine {

/// Whether one shader with the same values can draw both.
static bool sameSurface(const Material& a, const Material& b) {
    return a.surface == b.surface && a.texture == b.texture && a.values() == b.values();
}

// The steps stay, so that the next picture can use their indices again.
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
    // There must be at least one instance; the first decides the level for all of them.
    const Vec4* rows = instances[0].rows;
    auto stretch = [&](float Vec4::*axis) { return length(Vec3{rows[0].*axis, rows[1].*axis, rows[2].*axis}); };
    const float scale = std::max({stretch(&Vec4::x), stretch(&Vec4::y), stretch(&Vec4::z)});
    const Mesh& mesh = *renderer.mesh();
    // Turns world units into those of the mesh: at a scale of 2, a detail of 0.1 allows an error
    // of 0.05.
    const int level = mesh.levelFor(detail / scale);
    const size_t surface = surfaceOf(renderer.material());

    MeshPages& pages = meshPages();
    // Empty again after a change of edition; otherwise the seats of earlier pictures are reused
    // and only missing ones are taken.
    std::vector<MeshSeat>& seats = renderer.seats_.now();
    while (seats.size() < instances.size()) seats.push_back(pages.take(mesh));
    for (size_t i = 0; i < instances.size(); i++) {
        pages[seats[i].page].set(seats[i].number, instances[i]);
        meshes_.push_back({{seats[i], level}, order, surface, &mesh});
    }
}

void MeshBatches::Step::show(std::span<const Drawn> meshes) {
    // Seat and level are enough to compare, since a seat holds the vertices of one mesh throughout
    // an edition.
    if (std::ranges::equal(meshes, joined, {}, [](const Drawn& drawn) -> const Joined& { return drawn; })) return;
    joined.assign(meshes.begin(), meshes.end());
    std::vector<uint16_t> corners;
    // Indices count from the start of the page: corner 2 of a mesh whose first vertex is 300
    // becomes 302. The page's limit of corners keeps this within 16 bits.
    for (const Drawn& drawn : meshes)
        for (uint16_t corner : drawn.mesh->triangles(drawn.level))
            corners.push_back(uint16_t(drawn.seat.firstVertex + corner));
    count = int(corners.size());
    if (!indices) indices = {glGenBuffers, glDeleteBuffers};
    glBindBuffer(GL_ARRAY_BUFFER, indices); // a place where no page keeps it
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(corners.size() * sizeof(uint16_t)), corners.data(), GL_STREAM_DRAW);
}

void MeshBatches::draw(const std::function<void(const Material&)>& prepare) {
    std::ranges::sort(meshes_, {}, [](const Drawn& drawn) {
        // Page and first vertex bring together what can be joined, and repeat the same sequence
        // for the same seats, without which show() would upload again.
        return std::tuple(drawn.order, drawn.surface, drawn.seat.page, drawn.seat.firstVertex);
    });
    // A seat of the new edition may equal an old one and yet hold another mesh, so the comparison
    // in show() would be wrong.
    if (std::exchange(edition_, meshPages().edition()) != meshPages().edition()) steps_.clear();
    size_t number = 0;
    for (auto first = meshes_.begin(), end = first; first != meshes_.end(); first = end) {
        auto isApart = [&](const Drawn& drawn) {
            return drawn.surface != first->surface || drawn.seat.page != first->seat.page;
        };
        end = std::find_if(first, meshes_.end(), isApart);
        if (number == steps_.size()) steps_.emplace_back();
        Step& step = steps_[number++];
        step.show({first, end});
        // A change of page alone needs no new shader values.
        if (first == meshes_.begin() || first->surface != std::prev(first)->surface)
            prepare(*surfaces_[first->surface]);
        // The index buffer's binding belongs to the vertex array, so the page must be bound before
        // it.
        meshPages()[first->seat.page].bind();
        glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, step.indices);
        glDrawElements(GL_TRIANGLES, step.count, GL_UNSIGNED_SHORT, nullptr);
    }
}

} // namespace engine
