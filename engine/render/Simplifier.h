#pragma once

#include "engine/render/MeshData.h"

namespace engine {

/// Finds fewer triangles between the vertices of a mesh that look the same from afar.
class Simplifier {
public:
    explicit Simplifier(const MeshData& mesh);

    enum class Edges { Sharp, Soft }; ///< Soft: the light may change at sharp edges, where that is too small to see
    /// Three indices each. Their surface strays no further than `error` from the true one.
    std::vector<uint32_t> simplify(float error, Edges edges);

private:
    template <class Visit> void eachEdge(Visit visit) const;
    uint32_t piece(uint32_t place);

    const MeshData& mesh_;
    // Vertices at the same place count as one here.
    std::vector<Vec3> places_;
    std::vector<uint32_t> vertices_; ///< the first at each place
    std::vector<uint32_t> corners_;  ///< of all triangles
    // Places that triangles connect make a piece. One of them stands for it; the others lead there.
    std::vector<uint32_t> next_;
    std::vector<bool> open_; ///< a skin that lies on other pieces, and no body
};

} // namespace engine
