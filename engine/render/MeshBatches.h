#pragma once

#include "engine/render/MeshRenderer.h"

#include <functional>

namespace engine {

/// Draws many meshes with few calls: all that share a mesh and a surface at once.
class MeshBatches {
public:
    /// So that those which can be drawn at once stand together.
    static void sort(std::vector<const MeshRenderer*>& renderers);
    /// Copies to the graphics chip what is to be drawn from now on, in this order.
    void set(const std::vector<const MeshRenderer*>& renderers);
    /// `prepare` is told of each material whose values a shader must have before the next meshes are drawn.
    void draw(const std::function<void(const Material&)>& prepare) const;

private:
    struct Batch {
        const MeshRenderer* first;
        size_t start;
        int count;
    };
    std::vector<Batch> batches_;
    std::vector<MeshInstance> instances_;
    GpuHandle buffer_;
};

} // namespace engine
