#pragma once

#include "engine/render/MeshRenderer.h"

#include <functional>

namespace engine {

/// Draws many meshes with few calls: all that share a surface and a page, at once.
class MeshBatches {
public:
    void clear();
    /// Adds a mesh. Those of a lower `order` are drawn first. Nobody sees details smaller than `detail`.
    void add(const MeshRenderer& renderer, float order, float detail);
    /// `prepare` is told of each material whose values a shader must have before the next meshes are drawn.
    void draw(const std::function<void(const Material&)>& prepare);

private:
    /// Triangles that stand in the indices.
    struct Joined {
        MeshSeat seat;
        int level;
        bool operator==(const Joined&) const = default;
    };
    struct Drawn : Joined {
        float order;
        size_t surface;
        const Mesh* mesh;
    };
    /// What is drawn at once. Its indices stay as they are as long as it shows the same.
    struct Step {
        std::vector<Joined> joined;
        GpuHandle indices;
        int count = 0; ///< of the indices
        void show(std::span<const Drawn> meshes);
    };
    size_t surfaceOf(const Material& material);

    std::vector<Drawn> meshes_;
    std::vector<const Material*> surfaces_; ///< one for each that needs a shader or values of its own
    std::vector<Step> steps_;
    unsigned edition_ = 0; ///< of their seats
};

} // namespace engine
