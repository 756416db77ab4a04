#pragma once

#include "engine/render/GpuHandle.h"
#include "engine/render/MeshData.h"

#include <memory>

namespace engine {

/// Triangles that can be drawn, with the data they were made from. Many objects share one.
class Mesh : public std::enable_shared_from_this<Mesh> {
public:
    explicit Mesh(MeshData data);
    /// The mesh that was made of the same data before, as long as anybody has it, or else a new one.
    static std::shared_ptr<const Mesh> shared(MeshData data);

    const MeshData& data() const { return data_; }
    const Bounds& bounds() const { return bounds_; }

    // For the renderer. Shaders find position, normal with sway, colour with glow, and uv at `location` 0 to 3.
    void bind() const; ///< copies it to the GPU at first use
    /// The coarsest of its levels that strays by no more than `error` from its true shape. They are found beside the
    /// main thread when they are first wanted; until then it has only the true one.
    int levelFor(float error) const;
    void draw(int level, int instances) const;

private:
    /// Some of its triangles, seen from afar, look like all of them.
    struct Level {
        float error;
        std::vector<uint32_t> indices;
    };
    std::vector<Level> makeLevels() const;
    void upload() const;
    bool hasShortIndices() const;

    MeshData data_;
    Bounds bounds_;
    mutable std::vector<Level> levels_;
    mutable bool wantsLevels_ = true;
    mutable GpuHandle array_, vertices_, indices_;
};

} // namespace engine
