#pragma once

#include "engine/render/MeshRenderer.h"

#include <functional>

namespace engine {

/// Draws many meshes with few calls: all that share a mesh and a surface at once.
class MeshBatches {
public:
    void clear();
    /// Those of a lower `order` are drawn first. Nobody sees details smaller than `detail`.
    void add(const MeshRenderer& renderer, float order, float detail);
    bool empty() const { return meshes_.empty(); }
    /// `prepare` is told of each material whose values a shader must have before the next meshes are drawn.
    void draw(const std::function<void(const Material&)>& prepare);

private:
    struct Drawn {
        const MeshRenderer* renderer;
        float order;
        int level; ///< of the mesh
    };
    struct Batch {
        Drawn first;
        size_t start;
        int count;
    };
    void collect();

    std::vector<Drawn> meshes_;
    std::vector<Batch> batches_;
    std::vector<MeshInstance> instances_;
    GpuHandle buffer_;
};

} // namespace engine
