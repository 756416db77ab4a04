#pragma once

#include "engine/render/MeshData.h"
#include "engine/render/MeshPages.h"

#include <memory>

namespace engine {

/// Triangles that can be drawn, with the data they were made from. Many objects share one.
class Mesh : public std::enable_shared_from_this<Mesh> {
public:
    explicit Mesh(MeshData data); ///< of no more than 65536 vertices
    ~Mesh();
    /// The mesh that was made of the same data before, as long as anybody has it, or else a new one.
    static std::shared_ptr<const Mesh> shared(MeshData data);

    const MeshData& data() const { return data_; }
    const Bounds& bounds() const { return bounds_; }

    /// The coarsest of its levels that strays by no more than `error` from its true shape. They are found beside the
    /// main thread when they are first wanted; until then it has only the true one.
    int levelFor(float error) const;
    /// Three indices for each triangle of a level.
    const std::vector<uint16_t>& triangles(int level) const { return levels_[size_t(level)].triangles; }
    mutable MeshSeats leftSeats; ///< that hold its vertices, but no instance any more

private:
    /// Some of its triangles, seen from afar, look like all of them.
    struct Level {
        float error;
        std::vector<uint16_t> triangles;
    };
    std::vector<Level> makeLevels() const;

    MeshData data_;
    Bounds bounds_;
    mutable std::vector<Level> levels_;
    mutable bool wantsLevels_ = true;
};

} // namespace engine
