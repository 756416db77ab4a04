/*
 * Keeps a mesh's data together with levels of ever fewer triangles over the same vertices. It
 * begins with the full level; the first call of levelFor() has the coarser ones made, and they are
 * put in on the main thread. shared() finds a living mesh again by its data.
 */
#include "engine/render/Mesh.h"

#include "engine/app/MainThread.h"
#include "engine/fields/Error.h"
#include "engine/render/Simplifier.h"
#include "engine/time/Clocks.h"

#include <string_view>
#include <unordered_map>
#include <utility>

namespace engine {

// Valid indices fit, since the constructor refuses more than 65536 vertices.
static std::vector<uint16_t> shortened(const std::vector<uint32_t>& indices) {
    return {indices.begin(), indices.end()};
}

Mesh::Mesh(MeshData data)
    : data_(std::move(data))
    , bounds_(data_.bounds())
    , levels_{{0, shortened(data_.indices)}} {
    if (data_.vertices.size() > 0x10000) throw Error("a mesh has more than 65536 vertices");
}

Mesh::~Mesh() { meshPages().waste(leftSeats.now().size() * data_.vertices.size()); }

std::shared_ptr<const Mesh> Mesh::shared(MeshData data) {
    static std::unordered_map<size_t, std::weak_ptr<const Mesh>> known;
    const std::string_view bytes(reinterpret_cast<const char*>(data.vertices.data()),
                                 data.vertices.size() * sizeof(Vertex));
    // The hash covers the vertices alone, so meshes that differ only in indices share an entry,
    // and the comparison below tells them apart.
    std::weak_ptr<const Mesh>& last = known[std::hash<std::string_view>()(bytes)];
    if (auto mesh = last.lock(); mesh && mesh->data() == data) return mesh;
    auto mesh = std::make_shared<const Mesh>(std::move(data));
    last = mesh;
    return mesh;
}

std::vector<Mesh::Level> Mesh::makeLevels() const {
    std::vector<Level> levels{{0, shortened(data_.indices)}};
    Simplifier simplifier(data_);
    for (float error : {0.008f, 0.012f, 0.017f, 0.024f, 0.034f, 0.05f, 0.07f, 0.1f}) {
        std::vector<uint32_t> fewer = simplifier.simplify(error);
        // A level must save more than a fifth: after 3000 indices, 2400 are too many and 2397 are
        // kept.
        if (fewer.size() < levels.back().triangles.size() * 4 / 5) levels.push_back({error, shortened(fewer)});
    }
    return levels;
}

int Mesh::levelFor(float error) const {
    if (std::exchange(wantsLevels_, false)) {
        // This keeps the mesh alive until its levels arrive, so a shared_ptr must own it already.
        auto take = [mesh = shared_from_this()](std::vector<Level> levels) { mesh->levels_ = std::move(levels); };
        if (clocks().played()) // its pictures show at once what a player sees after a moment
            take(makeLevels());
        else
            besideMainThread([take, this]() mutable { // which it leaves before the mesh may end
                onMainThread([take = std::move(take), levels = makeLevels()] { take(levels); });
            });
    }
    size_t level = levels_.size();
    // Goes from the coarsest down: with errors {0, 0.008, 0.017}, an error of 0.01 gives level 1.
    while (level-- > 1)
        if (levels_[level].error <= error) return int(level);
    return 0;
}

} // namespace engine
